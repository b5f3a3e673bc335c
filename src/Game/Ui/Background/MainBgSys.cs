namespace Qelmarch.Game;

public sealed class UIMainBgView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!;
    /// <summary>Pictures for wide, for usual and for high windows.</summary>
    [Bind] public readonly Image XImage = null!, NormalImg = null!, PadImg = null!;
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
        if (state != SystemEnum.FirstLoad && IsSysEnter) ShowBg(ShownIn.Contains(state));
    }

    public void ShowBg(bool show)
    {
        View.ViewRoot.Active = show;
        Image fitting = (Screen.Pixels.X / Screen.Pixels.Y) switch
        {
            >= 1.6f and <= 1.85f => View.NormalImg,
            >= 1.3f and <= 1.5f => View.PadImg,
            _ => View.XImage,
        };
        foreach (Image picture in (Image[])[View.XImage, View.NormalImg, View.PadImg]) picture.Enabled = picture == fitting;
    }
}
