namespace Qelmarch.Game.Account;

// What the player has done to a boss in a week, and what that brings him: in its week, or late and for half of its diamonds.
public sealed partial class CNetSys
{
    [Ref(typeof(ResControlValInfo))] const uint TriesADay = 9002, BoughtTriesADay = 9003, PriceOfTry = 9004;

    public static int BossTries => GameUtil.GetControlValInt(TriesADay);
    public static int BossBuys => GameUtil.GetControlValInt(BoughtTriesADay);
    public static int BossTryPrice => GameUtil.GetControlValInt(PriceOfTry);

    public int GetBossTriesLeft(uint instanceId) => Math.Max(0, BossTries - GetBossChallengeCount(instanceId));
    public int GetBossBuysLeft(uint instanceId) => Math.Max(0, BossBuys - GetBossBuyCount(instanceId));

    /// <summary>Only what has been used can be bought back.</summary>
    public bool CheckBuyBossTry(uint instanceId)
    {
        if (GetBossBuysLeft(instanceId) == 0) return Refuse(Because.NoBuysLeft);
        return GetBossChallengeCount(instanceId) > 0 || Refuse(Because.NothingToBuyBack);
    }

    public bool BuyBossTry(uint instanceId)
    {
        if (!CheckBuyBossTry(instanceId)) return false;
        if (!ReduceMoney(ECoinType.Diamond, (ulong)BossTryPrice)) return Refuse(ShortOf.Diamonds);
        BuyBossChallengeCount(instanceId);
        MessageTipSys.ShowMessage(News.TryBought);
        return true;
    }

    /// <summary>The ladder of a boss, the hardest tier first.</summary>
    public static List<ResBossRankData> GetBossRanks(uint bossId) => [.. TableResMgr.All<ResBossRankData>().Where(rank => rank.data.boss_id == bossId)];

    /// <summary>The tier that so much of a boss is worth; null below the lowest.</summary>
    public static ResBossRankData? GetBossRank(uint bossId, double percent) =>
        double.IsFinite(percent) ? GetBossRanks(bossId).Find(rank => (long)percent >= rank.data.kill_value) : null;

    public static List<RewardEntry> GetBossRankRewards(ResBossRankData rank) =>
    [
        new(AppHelper.DiamondID, (int)rank.data.diamond), new(AppHelper.CoinID, (int)rank.data.gold),
        .. rank.reward.Select(static item => new RewardEntry(item)),
    ];

    /// <summary>Once a week, whatever is done to the boss afterwards.</summary>
    public bool TakeBossRank(uint bossId, uint instanceId, double percent)
    {
        if (GetBossRank(bossId, percent) is not { } rank) return Refuse(Because.BossHardlyFelt);
        if (!SetBossRankReward(instanceId, (int)rank.data.rank)) return false;
        Grant(GetBossRankRewards(rank), Deeds.TookBossRank + DeedOf(bossId));
        MessageTipSys.ShowMessage(News.BossRankTaken);
        return true;
    }

    public static double GetKillPercent(BossRankCS week) => week.rank_value * 100.0 / BossLife;

    /// <summary>What a past week still brings; null when that was taken, or when it wasn't worth anything.</summary>
    public static ResBossRankData? GetUntakenRank(uint bossId, BossRankCS week) =>
        week.reward_id <= 0 && GetKillPercent(week) >= 1 ? GetBossRank(bossId, GetKillPercent(week)) : null;

    public static uint GetLatePrice(ResBossRankData rank) => rank.data.diamond / 2;

    /// <summary>Past weeks are paid for together, or none of them.</summary>
    public bool TakeBossWeeks(uint bossId, uint instanceId, IReadOnlyCollection<BossRankCS> weeks)
    {
        var due = weeks.Select(week => (Week: week, Rank: GetUntakenRank(bossId, week))).Where(static entry => entry.Rank != null).ToList();
        if (GetBossSpawnData(instanceId) == null || due.Count == 0) return Refuse("没有奖励可以领取!");
        if (!ReduceMoney(ECoinType.Diamond, (ulong)due.Sum(static entry => GetLatePrice(entry.Rank!)))) return Refuse("元宝不足!");
        foreach ((BossRankCS week, ResBossRankData? rank) in due) week.reward_id = (int)rank!.data.rank;
        LocalSave(SaveRequestId.E_BossSpawnCS);
        Grant(due.SelectMany(static entry => GetBossRankRewards(entry.Rank!)), Deeds.TookPastBossRank + DeedOf(bossId));
        MessageTipSys.ShowMessage("领取成功!");
        return true;
    }

    /// <summary>The log knows two bosses by name.</summary>
    static uint DeedOf(uint bossId) => bossId switch { 1202 => 1, 1203 => 2, _ => 0 };

    void Grant(IEnumerable<RewardEntry> rewards, uint deed)
    {
        List<RewardEntry> all = [.. rewards.GroupBy(static reward => reward.id)
            .Select(static same => new RewardEntry(same.Key, same.Sum(static one => one.count)))];
        AddItems(all);
        RecordItemsAction(deed, all);
    }
}
