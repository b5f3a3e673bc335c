namespace Qelmarch.Game;

public sealed class HeroRiseSys : CGameSys<HeroRiseSys>
{
    public static void OpenSys(HeroEntry? hero) { }
}
