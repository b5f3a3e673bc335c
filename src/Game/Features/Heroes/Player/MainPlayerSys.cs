namespace Qelmarch.Game;

public sealed class MainPlayerSys : CGameOverlapSys<MainPlayerSys>;
