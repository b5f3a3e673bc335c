/*
 * Adds no members of its own; its behaviour comes from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class AccountSys : CGameOverlapSys<AccountSys>;
