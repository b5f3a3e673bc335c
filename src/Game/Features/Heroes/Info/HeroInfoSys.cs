namespace Qelmarch.Game;

public sealed class HeroInfoSys : CGameSys<HeroInfoSys>;
