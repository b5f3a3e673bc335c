/*
 * Closes CGameOverlapSys over its own type and adds no members.
 */
namespace Qelmarch.Game;

public sealed class HeroPickSys : CGameOverlapSys<HeroPickSys>;
