namespace Qelmarch.Game;

public sealed class UIMaskSys : CGameOverlapSys<UIMaskSys>;
