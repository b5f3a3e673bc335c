/*
 * Declares PracticeSys without members; its behaviour comes from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class PracticeSys : CGameOverlapSys<PracticeSys>;
