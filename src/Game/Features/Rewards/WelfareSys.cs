/*
 * Adds no members; the type argument ties CGameOverlapSys to this class.
 */
namespace Qelmarch.Game;

public sealed class WelfareSys : CGameOverlapSys<WelfareSys>;
