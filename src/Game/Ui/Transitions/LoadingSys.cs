namespace Qelmarch.Game;

public sealed class LoadingSys : CGameOverlapSys<LoadingSys>;
