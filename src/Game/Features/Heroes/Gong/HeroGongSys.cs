namespace Qelmarch.Game;

public sealed class HeroGongSys : CGameSys<HeroGongSys>;
