namespace Qelmarch.Game;

/// <summary>A painted ground behind the states that have neither a map nor a picture of their own.</summary>
public sealed class MainBgSys : CGameSys<MainBgSys>
{
    static readonly SystemEnum[] bare =
    [
        SystemEnum.Main,   // as long as no map lies behind it
        SystemEnum.BattleArray, SystemEnum.BattleGroundHeroPick, SystemEnum.Enroll, SystemEnum.EnemyArray, SystemEnum.HeroDetail, SystemEnum.MainHeroInfo,
    ];

    UIMainBgView? view;

    protected override void SysInit() => CGameRoot.stateEnterCallback += OnStateEnter;

    protected override void SysEnter()
    {
        view ??= UIManager.Instance.GetUI<UIMainBgView>("uimainbg/uimainbg");
        view?.UIEnter();
        OnStateEnter(CGameRoot.mCurState);
        base.SysEnter();
    }

    protected override void SysLeave()
    {
        view?.UILeave();
        view = null;
    }

    void OnStateEnter(SystemEnum state)
    {
        if (state is SystemEnum.FirstLoad or SystemEnum.Battle || view == null) return;
        view.ViewRoot.Active = bare.Contains(state);
    }
}
