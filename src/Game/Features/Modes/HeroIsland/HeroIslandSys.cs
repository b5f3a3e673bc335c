namespace Qelmarch.Game;

public sealed class HeroIslandSys : CGameSys<HeroIslandSys>;
