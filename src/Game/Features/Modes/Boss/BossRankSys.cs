/*
 * Shows the ranks of one boss and lets the player take the reward of the rank that this week's
 * damage reaches. OpenSys stores boss and instance before it opens the page, because AddFunction
 * reads title, figure and ranks by them. RefreshUI then draws what can change, on entry, on
 * E_BossRankUpdate and after a reward was asked for. Percent links both halves: it picks the
 * marked rank and is what the claim passes on.
 */
namespace Qelmarch.Game;

/// <summary>The kill ranks of a boss: the more damage it took in a week, the better the week's one reward.</summary>
public sealed class BossRankSys() : PageSys<BossRankSys, UIBossRankView>("uiboss/uibossrank")
{
    /// <summary>
    /// The first finds the table rows of the boss, the second the player's own damage and reward
    /// for it.
    /// </summary>
    uint bossId, instanceId;
    List<ResBossRankData> ranks = [];

    public static void OpenSys(uint boss, uint instance)
    {
        Instance.bossId = boss;
        Instance.instanceId = instance;
        CGameRoot.OverlapState(SystemEnum.BossRank);
    }

    /// <summary>Health of all fighters on the boss's side.</summary>
    public static long LifeOf(ResMonsterData boss, uint level) =>
        Math.Max(1, boss.battle_list.Count) * (long)(TableResMgr.GetRecordById<TabMonsterAttrData>(level)?.tab_data.hp ?? 0);

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.ButtonGet, Sounds.Tap, AskToTake);
        View.Question_Image.Text = GameUtil.GetText(BossTexts.RankHelp);
        View.Title_Text.Text = GameUtil.GetText(BossTexts.RankTitle, TableResMgr.GetRecordById<TabBossData>(bossId)?.boss_name ?? "");
        View.Boss.Show(LookOf(bossId));
        // Has to be loaded before RefreshUI, which binds this list; the cell callback reads it by
        // index.
        ranks = CNetSys.GetBossRanks(bossId);
        View.RankLooper.onCellInit = (cell, i) => cell.Get<UIBossRankCellView>()!.Show(ranks[i], Utility.Fill(ranks[i].rank_desc, ranks[i].data.kill_value));
        View.RankLooper.onCellSelected = static (cell, _, selected) => cell.Get<UIBossRankCellView>()!.Selected.Active = selected;
        RefreshUI();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_BossRankUpdate, RefreshUI);

    /// <summary>Figure of a boss; 0 for an unknown one.</summary>
    public static uint LookOf(uint bossId) => TableResMgr.GetRecordById<ResMonsterData>(bossId)?.data.model_id ?? 0;

    /// <summary>Damage that the boss took this week, in percent of its health.</summary>
    double Percent
    {
        // Multiplying by 100.0 first makes the division one of doubles. With 1,000 health per
        // fighter and three in the battle list, LifeOf gives 3,000, so 750 damage is 25 percent.
        // An unknown boss counts as 0.
        get
        {
            if (TableResMgr.GetRecordById<ResMonsterData>(bossId) is not { } monster) return 0;
            if (TableResMgr.GetRecordById<TabBossData>(bossId) is not { } row) return 0;
            return Account.GetBossRankKillValue(instanceId) * 100.0 / LifeOf(monster, row.tab_data.level);
        }
    }

    void RefreshUI()
    {
        // When no rank is reached, nothing gets selected below, so an earlier mark must be removed
        // here.
        View.RankLooper.ClearSelectCell();
        View.RankLooper.BindDataSource(ranks);
        ResBossRankData? reached = CNetSys.GetBossRank(bossId, Percent);
        if (reached != null) View.RankLooper.SelectCell(ranks.IndexOf(reached));
        string damage = GameUtil.GetText(BossTexts.DamageOfWeek, $"{Account.GetBossRankKillValue(instanceId):N0}");
        View.TextKillValue.Text = $"{damage}\n(<color=#ffff00>{Percent:f2}%</color>)";
        // A DateTime in its binary form; 0 means that no time is recorded and leaves the text
        // empty.
        long reset = Account.bossSpawnCS.week_last_record;
        View.ResetTimeTxt.Text = reset == 0 ? "" : GameUtil.GetText(BossTexts.LastReset, $"{DateTime.FromBinary(reset):yyyy/M/d H:mm:ss}");
        bool isTaken = Account.IsGetBossRankReward(instanceId);
        // Without a reached rank the button can still be tapped, so that AskToTake can tell the
        // player why there is nothing to take. Only a taken reward locks it.
        View.ButtonGet.Interactable = !isTaken;
        View.ButtonGet.SetReady(reached != null && !isTaken);
        View.TextBtnState.Text = GameUtil.GetText(isTaken ? BossTexts.IsTaken : BossTexts.Take);
    }

    void AskToTake()
    {
        if (CNetSys.GetBossRank(bossId, Percent) is not { } reached)
        {
            MessageTipSys.ShowMessage(RefusalTexts.BossHardlyFelt);
            return;
        }
        ConfirmWinSys.Ask(GameUtil.GetText(BossTexts.TakeRank, GameUtil.ColorText($"{reached.data.rank}", ETextColor.Normal_Yellow)), () =>
        {
            // Percent is worked out again on the player's yes, so the damage of that moment
            // counts, not that of the question.
            Account.TakeBossRank(bossId, instanceId, Percent);
            RefreshUI();
        });
    }
}
