/*
 * Lists the recorded weeks of one boss and sells the rewards that were left untaken. OpenSys sets
 * boss and instance first, then AddFunction builds the page from them. RefreshHistory redraws
 * list, tally and total price, while Fill draws a single week. The button of a cell and the one
 * for all weeks both end in Take, which redraws only after a success.
 */
namespace Qelmarch.Game;

/// <summary>The past weeks of a boss. A reward that wasn't taken in its week can be had later, for diamonds.</summary>
public sealed class BossRanklistSys() : PageSys<BossRanklistSys, UIBossRanklistPageView>("uiboss/uibossranklistpage")
{
    /// <summary>Weeks that one picture of the tally counts.</summary>
    const int WeeksPerTally = 5;

    uint bossId, instanceId;

    /// <summary>
    /// Read anew at each use, so the page keeps no copy that could grow stale; a boss without a
    /// record gives an empty list.
    /// </summary>
    List<BossRankCS> Weeks => Account.GetBossSpawnData(instanceId)?.rank_list ?? [];

    public static void OpenSys(uint boss, uint instance)
    {
        Instance.bossId = boss;
        Instance.instanceId = instance;
        CGameRoot.OverlapState(SystemEnum.BossRanklist);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        // Hands over the whole list, also weeks that were taken or reached no rank; nothing is
        // filtered on this side.
        View.AddListeners(View.ButtonGetAll, Sounds.Gift, () => Take(Weeks));
        View.Title_Text.Text = GameUtil.GetText(BossTexts.PastWeeks, TableResMgr.GetRecordById<TabBossData>(bossId)?.boss_name ?? "");
        View.Boss.Show(BossRankSys.LookOf(bossId));
        View.Looper.onCellInit = (cell, i) => Fill(cell.Get<UIBossRankCellView>()!, Weeks[i]);
        RefreshHistory(backToStart: true);
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_BossRankUpdate, () => RefreshHistory(backToStart: true));

    void RefreshHistory(bool backToStart)
    {
        View.Looper.BindDataSource(Weeks, backToStart);
        View.Empty_Text.Object.Active = Weeks.Count == 0;
        View.Late.Active = Weeks.Count > 0;
        for (int i = 0; i < View.Tally.Children.Count; i++)
        {
            // Each picture takes up to five weeks and leaves the rest to the next. Seven weeks
            // give 5 strokes, then 2, then 0, and pictures with 0 are hidden. Weeks beyond the
            // last child aren't drawn.
            int strokes = Math.Clamp(Weeks.Count - WeeksPerTally * i, 0, WeeksPerTally);
            View.Tally.Children[i].Get<Image>()!.Sprite = strokes > 0 ? Assets.Sprite($"scene/tally-{strokes}") : null;
            View.Tally.Children[i].Active = strokes > 0;
        }
        View.ButtonGetAll.SetReady(Weeks.Exists(week => CNetSys.GetUntakenRank(bossId, week) != null));
        // Adds up only weeks with an untaken rank; the others count as 0.
        double cost = Weeks.Sum(week => CNetSys.GetUntakenRank(bossId, week) is { } rank ? CNetSys.GetLatePrice(rank) : 0);
        PriceTag.Show(View.AllCost, ECoinType.Diamond, cost);
    }

    void Fill(UIBossRankCellView cell, BossRankCS week)
    {
        double percent = CNetSys.GetKillPercent(week);
        // For example, 49.999 becomes 4999.9, then 4999, and shows as 49.99 instead of 50.
        double shownPercent = Math.Truncate(percent * 100) / 100;   // two decimals, never rounded up
        string time = week.last_record == 0 ? "--" : $"{DateTime.FromBinary(week.last_record):yyyy/M/d H:mm:ss}";
        cell.Show(RankOf(week), GameUtil.GetText(BossTexts.PastWeek, shownPercent, time));
        cell.Geted.Active = week.reward_id > 0;
        ResBossRankData? untaken = CNetSys.GetUntakenRank(bossId, week);
        cell.ButtonGet.Object.Active = untaken != null;
        // The button is hidden by now, so it needs neither price nor listener.
        if (untaken == null) return;
        PriceTag.Show(cell.GetCostDiamond, ECoinType.Diamond, CNetSys.GetLatePrice(untaken));
        cell.AddListeners(cell.ButtonGet, Sounds.Gift, () => Take([week]));
    }

    /// <summary>Rank whose reward was taken; without one, the rank that the week's damage reaches. Null below the lowest rank.</summary>
    ResBossRankData? RankOf(BossRankCS week)
    {
        // Here reward_id is compared with the number of a rank, so it isn't the id of an item. The
        // taken rank wins over the one that the damage would give.
        if (week.reward_id > 0) return CNetSys.GetBossRanks(bossId).Find(rank => rank.data.rank == week.reward_id);
        double percent = CNetSys.GetKillPercent(week);
        return percent >= 1 ? CNetSys.GetBossRank(bossId, percent) : null;
    }

    void Take(IReadOnlyCollection<BossRankCS> weeks)
    {
        if (Account.TakeBossWeeks(bossId, instanceId, weeks)) RefreshHistory(backToStart: false);
    }
}
