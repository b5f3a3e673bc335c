namespace Qelmarch.Game;

public sealed class RechargeSys : CGameOverlapSys<RechargeSys>;
