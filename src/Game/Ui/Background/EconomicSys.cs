namespace Qelmarch.Game;

public sealed class UIEconomicView : BaseUIView
{
    [Bind] public readonly SceneObject Parent = null!;
}

/// <summary>The player's gold and diamonds, shown over most pages.</summary>
public sealed class EconomicSys() : PageSys<EconomicSys, UIEconomicView>("uieconomic/uieconomic")
{
    /// <summary>Main states in which gold and diamonds are hidden.</summary>
    static readonly SystemEnum[] HiddenIn =
    [
        SystemEnum.FirstLoad, SystemEnum.MaskTransfer, SystemEnum.Battle, SystemEnum.BattleResult,
        SystemEnum.BattleGroundHeroPick, SystemEnum.EnemyArray, SystemEnum.Gamble, SystemEnum.Loading,
    ];

    protected override void SysInit() => CGameRoot.stateEnterCallback += OnStateEnter;

    protected override void AddFunction() => OnStateEnter(CGameRoot.mCurState);

    /// <summary>Shows the bar in any state, until the next one begins.</summary>
    [Promised]
    public void ShowBar(SystemEnum state)
    {
        if (IsSysEnter) View.Parent.Active = true;
    }

    void OnStateEnter(SystemEnum state)
    {
        if (IsSysEnter) View.Parent.Active = !HiddenIn.Contains(state);
    }
}
