namespace Qelmarch.Game;

/// <summary>
/// What the player has won: fights and sweeps lay it out here, and when the page opens on a win it goes to the account, once.
/// </summary>
public sealed partial class BattleResultSys : CGameOverlapSys<BattleResultSys>
{
    Action<bool>? closeAction;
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

    static CNetSys Account => CNetSys.Instance;

    /// <summary>The end of a fight or a sweep. Whoever waits for the page to close hears whether it was won.</summary>
    public void OpenSys(bool win, Action<bool>? closed = null)
    {
        (isWin, closeAction) = (win, closed);
        CGameRoot.SwitchOverlapUIState(SystemEnum.BattleResult);
    }

    public void Close()
    {
        (Action<bool>? closed, bool won) = (closeAction, isWin);
        closeAction = null;
        CGameRoot.CloseOverlapState(SystemEnum.BattleResult);   // first: whoever waits may lay out the next fight
        closed?.Invoke(won);
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        if (isWin) TakeRewards();
        else rewardItems.Clear();
    }

    protected override void SysLeave() => Clear();

    public void Clear()
    {
        (exp, gold, diamond, expBonus, goldBonus, mainOnly, useMedicine, isWin) = (0, 0, 0, 0, 0, false, false, false);
        rewardItems = [];
    }
}
