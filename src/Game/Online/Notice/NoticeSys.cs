/*
 * Gives notices a system of their own, all behaviour inherited from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class NoticeSys : CGameOverlapSys<NoticeSys>;
