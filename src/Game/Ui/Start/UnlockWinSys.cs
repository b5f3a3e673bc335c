/*
 * Declares an overlap system whose whole behaviour comes from its base class.
 */
namespace Qelmarch.Game;

public sealed class UnlockWinSys : CGameOverlapSys<UnlockWinSys>;
