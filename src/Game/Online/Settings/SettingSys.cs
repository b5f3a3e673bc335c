/*
 * Ties the settings system to its base, typed with itself.
 */
namespace Qelmarch.Game;

public sealed class SettingSys : CGameOverlapSys<SettingSys>;
