namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    /// <summary>Bounties come in rings of ten, so many rings a day.</summary>
    public const int RingLength = 10, RingsADay = 5;

    public TaskCS? GetTaskCS(TaskType type) => type switch { TaskType.E_Main => tasklistCS.main_task, TaskType.E_Reward => tasklistCS.reward_task, _ => null };

    /// <summary>The place in the current ring, from 1 on.</summary>
    public int GetTaskTodayNum(TaskType type) => GetTaskCS(type) is { } task ? task.today_count % RingLength + 1 : 0;

    /// <summary>Rings finished today.</summary>
    public int GetRewardTaskRing() => tasklistCS.reward_task.complete_task_count;

    public void CompleteTask(TaskType type)
    {
        if (GetTaskCS(type) is not { } task) return;
        task.today_count++;
        task.total_count++;
        if (type == TaskType.E_Reward)
        {
            task.current_task = 0;
            if (task.today_count % RingLength == 0) task.complete_task_count++;
        }
        LocalSave(SaveRequestId.E_TaskListCS);
    }
}
