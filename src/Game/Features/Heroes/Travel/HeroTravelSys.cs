namespace Qelmarch.Game;

public sealed class HeroTravelSys : CGameOverlapSys<HeroTravelSys>;
