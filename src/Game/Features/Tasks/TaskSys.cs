namespace Qelmarch.Game;

public sealed class TaskSys : CGameOverlapSys<TaskSys>;
