/*
 * Takes all its behaviour from the generic base, adding nothing.
 */
namespace Qelmarch.Game;

public sealed class BattleResultSys : CGameOverlapSys<BattleResultSys>;
