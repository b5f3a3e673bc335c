namespace Qelmarch.Game;

public sealed class BattleArraySys : CGameOverlapSys<BattleArraySys>;
