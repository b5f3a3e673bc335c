/*
 * Adds no members to CGameSys, only closes it over its own type.
 */
namespace Qelmarch.Game;

public sealed class EnemyArraySys : CGameSys<EnemyArraySys>;
