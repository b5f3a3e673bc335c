namespace Qelmarch.Game;

public sealed class HeroRiseSys : CGameSys<HeroRiseSys>;
