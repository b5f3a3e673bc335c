/*
 * Has an empty body, so its behaviour comes from CGameSys.
 */
namespace Qelmarch.Game;

public sealed class RechargeSys : CGameSys<RechargeSys>;
