/*
 * Gives the real-name page its system, all behaviour inherited from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class RealNameSys : CGameOverlapSys<RealNameSys>;
