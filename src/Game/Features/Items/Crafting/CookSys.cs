namespace Qelmarch.Game;

public sealed class CookSys : CGameOverlapSys<CookSys>;
