namespace Qelmarch.Game;

public sealed class ConfirmWinSys : CGameOverlapSys<ConfirmWinSys>;
