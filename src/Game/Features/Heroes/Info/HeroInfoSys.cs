namespace Qelmarch.Game;

public sealed class HeroInfoSys : CGameSys<HeroInfoSys>
{
    ETabType module = ETabType.Hero_Team;
    uint wanted;

    /// <summary>Opens the page on a hero.</summary>
    public static void Open(ETabType module, uint heroId)
    {
        (Instance.module, Instance.wanted) = (module, heroId);
        CGameRoot.SwitchState(SystemEnum.MainHeroInfo);
    }
}
