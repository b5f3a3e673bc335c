/*
 * Declares ExploreSys without members; its behaviour comes from CGameSys.
 */
namespace Qelmarch.Game;

public sealed class ExploreSys : CGameSys<ExploreSys>;
