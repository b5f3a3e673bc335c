namespace Qelmarch.Game;

/// <summary>How a fight or a sweep has ended. When it opens on a win, what was won goes to the account.</summary>
public sealed partial class BattleResultSys() : PageSys<BattleResultSys, UIBattleResultView>("uibattlearray/uibattleresult")
{
    Action<bool>? closeAction;
    /// <summary>Null after a sweep.</summary>
    BattleSys? fight;
    bool showFx;
    List<Learner> learners = [];

    public bool isWin { get; private set; }

    /// <summary>The end of a fight or a sweep. Whoever waits for the page to close hears whether it was won.</summary>
    /// <param name="fight">Its statistics can be read on the page.</param>
    /// <param name="showFx">It was a surprise.</param>
    public void OpenSys(bool win, Action<bool>? closed = null, BattleSys? fight = null, bool showFx = false)
    {
        (isWin, closeAction, this.fight, this.showFx) = (win, closed, fight, showFx);
        CGameRoot.SwitchOverlapUIState(SystemEnum.BattleResult);
        if (!IsSysEnter) Finish(win);   // without its page nobody would ever lead the player back
    }

    public override void Close()
    {
        bool won = isWin;
        base.Close();   // first: whoever waits may lay out the next fight
        Finish(won);
    }

    void Finish(bool won)
    {
        (Action<bool>? closed, closeAction, fight) = (closeAction, null, null);
        closed?.Invoke(won);
    }

    protected override void SysEnter()
    {
        Settle();
        base.SysEnter();
    }

    void Settle()
    {
        learners = [];
        if (fight is { setup.type: BattleType.E_Boss } && Won.SetWoundDrops(fight)) isWin = true;
        if (!isWin || IsSparring)
        {
            Won.Clear();
            return;
        }
        learners = fight == null && Won.Exp == 0 ? [] : [.. Won.Learners.Select(static hero => new Learner(hero))];
        Won.Give(IsShown);
    }

    /// <summary>Heroes aren't prizes in a row with rice: they say themselves that they have come.</summary>
    static bool IsShown(BagItem item) => item.ItemData?.type != ItemType.E_Hero;

    protected override void SysLeave()
    {
        Clear();
        payOut?.Stop();   // the next result may come before this one was told to its end
        base.SysLeave();
    }
}
