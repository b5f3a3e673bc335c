namespace Qelmarch.Game;

public sealed class BagSys : CGameOverlapSys<BagSys>;
