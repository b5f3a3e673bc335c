namespace Qelmarch.Game;

// The main story, bounties and branch tasks.
public sealed partial class CNetSys
{
    /// <summary>Bounties of a ring.</summary>
    public const int RingLength = 10;
    /// <summary>Rings in a day when the task table doesn't say.</summary>
    const int UsualRings = 5;

    /// <summary>Rings of bounties in a day. The main story raises them.</summary>
    public int RingsADay => (int)(FindTask(tasklistCS.main_task.current_task)?.tab_data.rewardtask_count ?? UsualRings);

    /// <summary>Record of a type of task; null for branch tasks, which can be several.</summary>
    public TaskCS? GetTaskCS(TaskType type) => type switch
    {
        TaskType.E_Main => tasklistCS.main_task,
        TaskType.E_Reward => tasklistCS.reward_task,
        _ => null,
    };

    public uint GetTaskId(TaskType type) => GetTaskCS(type)?.current_task ?? 0;

    /// <summary>Place of the current task in its ring, from 1 on.</summary>
    public int GetTaskTodayNum(TaskType type) => GetTaskCS(type) is { } task ? task.today_count % RingLength + 1 : 0;

    /// <summary>Rings of bounties finished today.</summary>
    public int GetRewardTaskRing() => tasklistCS.reward_task.complete_task_count;

    /// <summary>Bounties left today, with the current one.</summary>
    public int BountiesLeft => Math.Max(0, (RingsADay - GetRewardTaskRing()) * RingLength - GetTaskTodayNum(TaskType.E_Reward) + 1);

    public static bool IsTaskComplete(TaskCS task) => task.schedule.TrueForAll(goal => goal.have_count >= goal.count);

    /// <summary>True when the main story is over. Its last task stays the current one, as maps and heroes depend on it.</summary>
    public bool IsMainLineOver => tasklistCS.main_task.complete_task_count == tasklistCS.main_task.current_task;

    /// <summary>True when the current task of the main story asks for a condition.</summary>
    public bool IsMainSchedule(uint conditionId) => tasklistCS.main_task.schedule.Exists(goal => goal.id == conditionId);

    /// <summary>True when the main story has reached a task.</summary>
    public bool IsMainTaskUnLock(uint taskId) => IsMainTaskUnLock(TaskType.E_Main, taskId);

    /// <summary>True when the present task of a type has the place of a task in the story, or a later one.</summary>
    public bool IsMainTaskUnLock(TaskType type, uint taskId) => GetTaskCS(type) is { } task && OrderOf(task.current_task) >= OrderOf(taskId);

    /// <summary>True when a task of the main story has unlocked the map.</summary>
    internal bool IsMapUnlocked(uint mapId) => TableResMgr.All<ResTaskData>()
        .Any(task => task.type != TaskType.E_Reward && task.lock_mapid.Contains((int)mapId) && IsMainTaskUnLock(task.tab_data.id));

    /// <summary>True while the main story is in a chapter. If the chapter ends before it starts, true outside of the gap.</summary>
    public bool IsIn(Art.Chapter chapter)
    {
        uint from = (uint)chapter.From;
        uint until = (uint)chapter.Until;
        bool hasBegun = from == 0 || IsMainTaskUnLock(from);
        bool hasEnded = until != 0 && IsMainTaskUnLock(until);
        bool hasGap = from != 0 && until != 0 && OrderOf(from) > OrderOf(until);
        return hasGap ? hasBegun || !hasEnded : hasBegun && !hasEnded;
    }

    /// <summary>Takes on a task. The current one keeps its progress, unless <paramref name="anew"/> is set.</summary>
    public void SetCurrentTask(TaskType type, uint taskId, bool anew = false)
    {
        TaskCS? task = GetTaskCS(type);
        if (task == null)
        {
            task = new();
            tasklistCS.pub_task.Add(task);
        }
        else if (task.current_task == taskId && !anew) return;
        task.current_task = taskId;
        task.schedule = [.. FindTask(taskId)?.condition.Select(goal => new TaskScheduleOneCS { id = goal.id, count = goal.count }) ?? []];
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    /// <summary>Counts something for the tasks that ask for it.</summary>
    public void TryAddTaskSchedule(uint conditionId, uint amount)
    {
        foreach (TaskCS task in (TaskCS[])[tasklistCS.main_task, tasklistCS.reward_task, .. tasklistCS.pub_task])
            if (task.schedule.Find(goal => goal.id == conditionId) is { } goal) goal.have_count = Math.Min(goal.have_count.Plus(amount), goal.count);
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    /// <summary>Finishes a task. Only branch tasks need their id.</summary>
    public void CompleteTask(TaskType type, uint taskId = 0)
    {
        if (GetTaskCS(type) is not { } task)
        {
            if (tasklistCS.pub_task.Find(branch => branch.current_task == taskId) is { } done) TaskAbandon(done);
            return;
        }
        task.today_count++;
        task.total_count++;
        if (type == TaskType.E_Reward)
        {
            task.current_task = 0;
            if (task.today_count % RingLength == 0) task.complete_task_count++;
        }
        else if (FindTask(task.current_task) is { tab_data.next_task_id: 0 }) task.complete_task_count = (int)task.current_task;
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    /// <summary>Removes a bounty or a branch task.</summary>
    public void TaskAbandon(TaskCS task)
    {
        if (task == tasklistCS.reward_task) task.current_task = 0;
        else tasklistCS.pub_task.Remove(task);
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    void ResetRewardTaskRing()
    {
        if (tasklistCS.reward_task is not { today_count: > 0 } task) return;
        task.complete_task_count = task.today_count = 0;
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    static ResTaskData? FindTask(uint id) => TableResMgr.GetRecordById<ResTaskData>(id);

    static uint OrderOf(uint taskId) => FindTask(taskId)?.tab_data.order ?? 0;
}
