namespace Qelmarch.Game;

public sealed class SelSuitSys : CGameOverlapSys<SelSuitSys>;
