namespace Qelmarch.Game;

/// <summary>Page with the result of a fight or a sweep. When it opens after a win, the account gets the rewards.</summary>
public sealed partial class BattleResultSys() : PageSys<BattleResultSys, UIBattleResultView>("uibattlearray/uibattleresult")
{
    Action<bool>? closeAction;
    /// <summary>Fight whose result is shown; null after a sweep.</summary>
    BattleSys? fight;
    BattlePlan? Plan => fight?.setup as BattlePlan;
    bool showFx;
    List<Learner> learners = [];

    public bool isWin { get; private set; }

    protected override void SysInit()
    {
        base.SysInit();
        Notify.Event.Register(GameMsgID.E_RewardsReady, this, args => OpenSys(true, (args as NotifyRewards)?.closed));
    }

    /// <summary>Opens the page. `closed` is told whether the fight was won when the page closes.</summary>
    /// <param name="fight">Fight whose statistics the page offers.</param>
    /// <param name="showFx">True to show the result as a surprise.</param>
    public void OpenSys(bool win, Action<bool>? closed = null, BattleSys? fight = null, bool showFx = false)
    {
        isWin = win;
        closeAction = closed;
        this.fight = fight;
        this.showFx = showFx;
        CGameRoot.SwitchOverlapUIState(SystemEnum.BattleResult);
        if (!IsSysEnter) Finish(win);   // the player would never get back to the map without the page
    }

    public override void Close()
    {
        bool won = isWin;
        base.Close();   // first, because `closed` may lay out the next fight
        Finish(won);
    }

    void Finish(bool won)
    {
        Action<bool>? closed = closeAction;
        closeAction = null;
        fight = null;
        closed?.Invoke(won);
    }

    protected override void SysEnter()
    {
        GiveRewards();
        base.SysEnter();
    }

    /// <summary>Gives the rewards of a win. A boss that has lost enough health counts as beaten.</summary>
    void GiveRewards()
    {
        learners = [];
        if (fight != null && Plan?.SetRewardsAfter(fight) == true) isWin = true;
        if (!isWin || IsSparring)
        {
            Won.Clear();
            return;
        }
        learners = fight == null && Won.Exp == 0 ? [] : [.. Won.Learners.Select(static hero => new Learner(hero))];
        Won.Give(IsShown);
    }

    /// <summary>True for all items but heroes, who are announced on their own.</summary>
    static bool IsShown(BagItem item) => item.ItemData?.type != ItemType.E_Hero;

    protected override void SysLeave()
    {
        Clear();
        rewardAnimation?.Stop();   // it may still be counting when the next result opens
        base.SysLeave();
    }
}
