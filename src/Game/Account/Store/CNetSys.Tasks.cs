namespace Qelmarch.Game.Account;

// The main line, the bounties, and whatever else the player has taken on.
public sealed partial class CNetSys
{
    /// <summary>Bounties come in rings of ten.</summary>
    public const int RingLength = 10;
    const int UsualRings = 5;
    /// <summary>Three tasks later everybody speaks of something else; their order counts in tens.</summary>
    const int TalkOfTheTown = 30;

    /// <summary>The further the main line has come, the more rings there are in a day.</summary>
    public int RingsADay => (int)(FindTask(tasklistCS.main_task.current_task)?.tab_data.rewardtask_count ?? UsualRings);

    /// <summary>Nothing for branch tasks, of which there may be many.</summary>
    public TaskCS? GetTaskCS(TaskType type) => type switch
    {
        TaskType.E_Main => tasklistCS.main_task,
        TaskType.E_Reward => tasklistCS.reward_task,
        _ => null,
    };

    public uint GetTaskId(TaskType type) => GetTaskCS(type)?.current_task ?? 0;

    /// <summary>The place in the current ring, from 1 on.</summary>
    public int GetTaskTodayNum(TaskType type) => GetTaskCS(type) is { } task ? task.today_count % RingLength + 1 : 0;

    /// <summary>Rings finished today.</summary>
    public int GetRewardTaskRing() => tasklistCS.reward_task.complete_task_count;

    /// <summary>Bounties that today still has, with the one that he is at.</summary>
    public int BountiesLeft => Math.Max(0, (RingsADay - GetRewardTaskRing()) * RingLength - GetTaskTodayNum(TaskType.E_Reward) + 1);

    public static bool IsTaskComplete(TaskCS task) => task.schedule.TrueForAll(goal => goal.have_count >= goal.count);

    /// <summary>
    /// All of the main line has been told. Its last task stays, because what is open in the world hangs on how far he has come; that
    /// it is done is noted where the bounties count their rings.
    /// </summary>
    public bool IsMainLineOver => tasklistCS.main_task.complete_task_count == tasklistCS.main_task.current_task;

    /// <summary>Whether the main line asks for it.</summary>
    public bool IsMainSchedule(uint conditionId) => tasklistCS.main_task.schedule.Exists(goal => goal.id == conditionId);

    /// <summary>Whether the main line has come as far as that task.</summary>
    public bool IsMainTaskUnLock(uint taskId) => OrderOf(tasklistCS.main_task.current_task) >= OrderOf(taskId);

    /// <summary>Whether a task of the main line was done so lately that people still speak of it.</summary>
    public bool IsNews(uint taskId) => (int)OrderOf(tasklistCS.main_task.current_task) - (int)OrderOf(taskId) is > 0 and <= TalkOfTheTown;

    /// <summary>Whoever comes only after he has gone was there before, too.</summary>
    public bool IsIn(Art.Chapter chapter)
    {
        (uint from, uint until) = ((uint)chapter.From, (uint)chapter.Until);
        bool hasCome = from == 0 || IsMainTaskUnLock(from), isThere = until == 0 || !IsMainTaskUnLock(until);
        return from != 0 && until != 0 && OrderOf(from) > OrderOf(until) ? hasCome || isThere : hasCome && isThere;
    }

    /// <summary>Takes on a task. The one that he is at goes on, unless it has to begin anew.</summary>
    public void SetCurrentTask(TaskType type, uint taskId, bool anew = false)
    {
        TaskCS? task = GetTaskCS(type);
        if (task == null) tasklistCS.pub_task.Add(task = new());
        else if (!anew && task.current_task == taskId) return;
        task.current_task = taskId;
        task.schedule = [.. FindTask(taskId)?.condition.Select(goal => new TaskScheduleOneCS { id = goal.id, count = goal.count }) ?? []];
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    /// <summary>Something happened that tasks may ask for.</summary>
    public void TryAddTaskSchedule(uint conditionId, uint amount)
    {
        foreach (TaskCS task in (TaskCS[])[tasklistCS.main_task, tasklistCS.reward_task, .. tasklistCS.pub_task])
            if (task.schedule.Find(goal => goal.id == conditionId) is { } goal) goal.have_count = Math.Min(goal.have_count.Plus(amount), goal.count);
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    /// <summary>A task is handed in; a bounty counts for the day. Only branch tasks need to be named.</summary>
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
