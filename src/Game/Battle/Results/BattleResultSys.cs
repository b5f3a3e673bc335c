namespace Qelmarch.Game;

/// <summary>
/// What the player has won: fights and sweeps lay it out here, and when the page opens on a win it goes to the account, once.
/// </summary>
public sealed partial class BattleResultSys() : PageSys<BattleResultSys, UIBattleResultView>("uibattlearray/uibattleresult")
{
    Action<bool>? closeAction;
    /// <summary>Null after a sweep.</summary>
    BattleSys? fight;
    bool showFx, hasFled;
    EBattleResultType resultType;
    /// <summary>What was beaten, for the log.</summary>
    string sourceText = "";

    public bool isWin { get; private set; }
    public List<BagItem> rewardItems { get; private set; } = [];
    public uint exp { get; private set; }
    public ulong gold { get; private set; }
    public ulong diamond { get; private set; }
    /// <summary>What the month card adds.</summary>
    public uint expBonus { get; private set; }
    public ulong goldBonus { get; private set; }
    /// <summary>Only the player's own hero learns from it.</summary>
    public bool mainOnly { get; private set; }
    /// <summary>Medicines for experience work on it.</summary>
    public bool useMedicine { get; private set; }

    /// <summary>The end of a fight or a sweep. Whoever waits for the page to close hears whether it was won.</summary>
    /// <param name="fight">Its statistics can be read on the page.</param>
    /// <param name="showFx">It was a surprise.</param>
    public void OpenSys(bool win, Action<bool>? closed = null, BattleSys? fight = null, bool showFx = false, bool hasFled = false)
    {
        (isWin, closeAction, this.fight, this.showFx, this.hasFled) = (win, closed, fight, showFx, hasFled);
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

    protected override void SysLeave()
    {
        Clear();
        payOut?.Stop();   // the next result may come before this one was told to its end
        base.SysLeave();
    }

    public void Clear()
    {
        (exp, gold, diamond, expBonus, goldBonus, mainOnly, useMedicine, isWin) = (0, 0, 0, 0, 0, false, false, false);
        rewardItems = [];
    }
}
