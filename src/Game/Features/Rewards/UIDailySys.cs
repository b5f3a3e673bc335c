/*
 * Adds nothing of its own; its behaviour comes from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class UIDailySys : CGameOverlapSys<UIDailySys>;
