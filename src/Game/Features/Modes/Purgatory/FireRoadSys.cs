namespace Qelmarch.Game;

public sealed class FireRoadSys : CGameOverlapSys<FireRoadSys>;
