namespace Qelmarch.Game;

/// <summary>
/// Tasks: the main line, which tells the story and opens the maps, and bounties, ten to a ring. The account stores their progress.
/// </summary>
public sealed partial class TaskSys() : PageSys<TaskSys, UITaskPageView>("uitask/uitaskpage")
{
    /// <summary>Line that follows a fight which hasn't finished the main task. Null when no talk came before the fight.</summary>
    uint? lineAfterFight;
    /// <summary>True from a fight for the main line until the talk about it.</summary>
    bool isTalkPending;

    /// <summary>Key of the preference that keeps `explainedTask`. Each player of a computer has one.</summary>
    static string ExplainedTask => $"ToldOfTask{AccountMag.PlayerID}";
    /// <summary>The last main task that an NPC has explained. The arrow leads to its monsters only then.</summary>
    uint explainedTask;

    /// <summary>True when the arrow leads to the bounty, not along the main line.</summary>
    bool followsBounty;

    protected override void SysInit() => Notify.Event.Register(GameMsgID.E_EnterMap, this, () =>
    {
        MapSceneSys.Instance.gridMapMgr?.Object.GetOrAdd<TaskSigns>();
        if (!isTalkPending) ReturnMonsters();
    });

    /// <summary>Fits the account's tasks to the tables, which a new version may have changed.</summary>
    protected override void SysBuild()
    {
        TaskCS bounty = Account.tasklistCS.reward_task;
        if (GetTaskDataById(bounty.current_task) == null) Account.TaskAbandon(bounty);
        TaskCS main = Account.tasklistCS.main_task;
        if (GetTaskDataById(main.current_task) == null) ReplaceMainTask(main);
        if (Account.IsMainLineOver) AddTasks(GetTaskDataById(main.current_task)?.tab_data.next_task_id ?? 0, TaskType.E_Main);
        if (GetTaskDataById(main.current_task) is { } task && !HasGoalsOf(main, task)) ReAddMainTask(main.current_task);
        bool hasBegun = main.schedule.Exists(static goal => goal.have_count > 0);
        if (hasBegun || Preferences.Player.Get(ExplainedTask, 0) == main.current_task) explainedTask = main.current_task;
    }

    /// <summary>Replaces a main task that no longer exists by the one that follows as many others as the player has finished.</summary>
    static void ReplaceMainTask(TaskCS main)
    {
        uint[] line = [.. TableResMgr.All<ResTaskData>().Where(static task => task.type == TaskType.E_Main)
            .OrderBy(static task => task.tab_data.order).Select(static task => task.tab_data.id)];
        if (line.Length == 0) return;
        AddTasks(line[Math.Min(main.total_count, line.Length - 1)], TaskType.E_Main);
        if (main.total_count >= line.Length) main.complete_task_count = (int)main.current_task;   // the story is over
    }

    /// <summary>False when the goals of a task have changed since the player got it.</summary>
    static bool HasGoalsOf(TaskCS entry, ResTaskData task) =>
        entry.schedule.Select(static goal => (goal.id, goal.count)).SequenceEqual(task.condition.Select(static goal => (goal.id, goal.count)));

    /// <summary>The player's present task of a type; null when there is none.</summary>
    public static ResTaskData? GetTaskByType(TaskType type) =>
        type == TaskType.E_Main && Account.IsMainLineOver ? null : GetTaskDataById(Account.GetTaskId(type));

    /// <summary>The task whose goal the arrow shows. Null when there is nothing to do.</summary>
    public static ResTaskData? Followed
    {
        get
        {
            ResTaskData? main = GetTaskByType(TaskType.E_Main), bounty = GetTaskByType(TaskType.E_Reward);
            return Instance.followsBounty ? bounty ?? main : main ?? bounty;
        }
    }

    public static ResTaskData? GetTaskDataById(uint id) => TableResMgr.GetRecordById<ResTaskData>(id);

    public static bool CheckIsTaskEmpty(TaskType type) => Account.GetTaskId(type) == 0;

    /// <summary>True when the task can be handed in.</summary>
    public static bool CheckIsTaskEnd(TaskType type) => GetTaskByType(type) is { } task && IsDone(task, Account.GetTaskCS(type));

    public static bool CheckIsTaskNpc(TaskType type, uint npcId) => GetTaskByType(type)?.tab_data.end_npc_id == npcId;

    /// <summary>Makes a task the present one of its type. Keeps its progress when it already is.</summary>
    public static void AddTasks(uint id, TaskType type)
    {
        if (id != 0) Account.SetCurrentTask(type, id);
    }

    /// <summary>Begins a task of the main line anew.</summary>
    public static void ReAddMainTask(uint id)
    {
        if (id != 0) Account.SetCurrentTask(TaskType.E_Main, id, anew: true);
    }

    /// <summary>Counts a beaten or found goal for the tasks that ask for it.</summary>
    public void TryAddCondition(uint id)
    {
        if (id == 0) return;
        Account.TryAddTaskSchedule(id, 1);
        isTalkPending |= Account.IsMainSchedule(id);
    }

    static bool IsDone(ResTaskData task, TaskCS? entry) => task.task_type == TaskTgtType.E_Dialog || entry != null && CNetSys.IsTaskComplete(entry);
}
