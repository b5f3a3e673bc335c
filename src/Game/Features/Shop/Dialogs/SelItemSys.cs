/*
 * Has an empty body, so its behaviour comes from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class SelItemSys : CGameOverlapSys<SelItemSys>;
