namespace Qelmarch.Game;

public sealed class HeroGongSys : CGameSys<HeroGongSys>
{
    public static void OpenPage(HeroEntry? hero) { }
}
