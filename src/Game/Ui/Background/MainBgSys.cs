namespace Qelmarch.Game;

public sealed class UIMainBgView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!;
}

/// <summary>The picture behind main states that have no map and no picture of their own.</summary>
public sealed class MainBgSys() : PageSys<MainBgSys, UIMainBgView>("uimainbg/uimainbg")
{
    /// <summary>Main states in which the picture is shown.</summary>
    static readonly SystemEnum[] ShownIn =
    [
        SystemEnum.BattleArray, SystemEnum.BattleGroundHeroPick, SystemEnum.EnemyArray,
        SystemEnum.Enroll, SystemEnum.HeroDetail, SystemEnum.MainHeroInfo,
    ];

    protected override void SysInit() => CGameRoot.stateEnterCallback += OnStateEnter;

    protected override void SysEnter()
    {
        base.SysEnter();
        OnStateEnter(CGameRoot.mCurState);
    }

    void OnStateEnter(SystemEnum state)
    {
        if (state == SystemEnum.FirstLoad || !IsSysEnter) return;
        View.ViewRoot.Active = ShownIn.Contains(state);
    }
}
