namespace Qelmarch.Game;

public sealed class HeroGrowSys : CGameOverlapSys<HeroGrowSys>;
