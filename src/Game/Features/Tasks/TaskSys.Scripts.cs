namespace Qelmarch.Game;

// Members that only scripts use.
public sealed partial class TaskSys
{
    /// <summary>What the present task of a type asks for. A talk when there is no task.</summary>
    [Promised] public static TaskTgtType GetTaskType(TaskType type) => GetTaskByType(type)?.task_type ?? TaskTgtType.E_Dialog;
    [Promised] public static bool CheckIsDialogTask(TaskType type) => GetTaskByType(type)?.task_type == TaskTgtType.E_Dialog;

    /// <summary>First line of the talk about a task that isn't done; 0 when there is none.</summary>
    [Promised] public static uint GetTaskStartDialogId(TaskType type) => GetTaskByType(type)?.tab_data.begin_dialog_id ?? 0;
    /// <summary>First line of the talk that hands in a task; 0 when there is none.</summary>
    [Promised] public static uint GetTaskEndDialogId(TaskType type) => GetTaskByType(type)?.tab_data.end_dialog_id ?? 0;

    /// <summary>Points at an NPC, or at the passage to a map when the NPC isn't here. The next talk or task ends it.</summary>
    [Promised] public static void SetDialogTip(uint mapId, uint npcId) => TaskSigns.PointAt([npcId, mapId]);
    [Promised] public static void HideDialogTip() => TaskSigns.PointAt([]);

    /// <summary>Hands in a task by its row. False when the player doesn't have it, or it isn't done.</summary>
    [Promised] public static bool CompleteTask(ResTaskData task) => CompleteTask(task.tab_data.id);

    /// <summary>Hands in the present task of a type. False when it isn't done.</summary>
    [Promised] public static bool CompleteReferTask(TaskType type) => CompleteTask(Account.GetTaskId(type));
}
