namespace Qelmarch.Game;

public sealed class RapidWearSys : CGameOverlapSys<RapidWearSys>;
