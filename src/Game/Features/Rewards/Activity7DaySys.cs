/*
 * Declares an overlap system that takes its behaviour from CGameOverlapSys.
 */
namespace Qelmarch.Game;

public sealed class Activity7DaySys : CGameOverlapSys<Activity7DaySys>;
