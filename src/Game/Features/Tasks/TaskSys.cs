namespace Qelmarch.Game;

/// <summary>
/// What the player is to do: the main line, which tells the story and opens the world, and the bounties, ten to a ring. The
/// account keeps how far he is; here stands how it goes on.
/// </summary>
public sealed partial class TaskSys() : PageSys<TaskSys, UITaskPageView>("uitask/uitaskpage")
{
    /// <summary>What is said back on the map after a fight that hasn't finished the task; null: nobody has spoken of the task yet.</summary>
    uint? battleOverDiagId;
    /// <summary>A fight has brought the main line on, and nobody has said anything about it yet.</summary>
    bool mainProgressPending;

    const string ToldOf = "ToldOfTask";
    /// <summary>The last task of the main line that somebody has told the player about: from then on the arrow leads to whom it asks for.</summary>
    uint told;

    /// <summary>The arrow leads along the story, unless he has asked for the way to a bounty.</summary>
    bool followsBounty;

    protected override void SysInit() => Notify.Event.Register(GameMsgID.E_EnterMap, this, () =>
    {
        MapSceneSys.Instance.gridMapMgr?.Object.GetOrAdd<TaskSigns>();
        if (!mainProgressPending) BringPrey();
    });

    /// <summary>A later version may go on where the story once ended.</summary>
    protected override void SysBuild()
    {
        if (Account.IsMainLineOver) AddTasks(GetTaskDataById(Account.GetTaskId(TaskType.E_Main))?.tab_data.next_task_id ?? 0, TaskType.E_Main);
        // It may also ask for others than those whom he was after.
        TaskCS main = Account.tasklistCS.main_task;
        if (GetTaskDataById(main.current_task) is { } task && !main.schedule.Select(static goal => (goal.id, goal.count))
            .SequenceEqual(task.condition.Select(static goal => (goal.id, goal.count)))) ReAddMainTask(main.current_task);
        // Whoever has begun knew why.
        if (main.schedule.Exists(static goal => goal.have_count > 0) || Preferences.Player.Get(ToldOf, 0) == main.current_task) told = main.current_task;
    }

    /// <summary>What he is at now; null when there is nothing to do on that line.</summary>
    public static ResTaskData? GetTaskByType(TaskType type) =>
        type == TaskType.E_Main && Account.IsMainLineOver ? null : GetTaskDataById(Account.GetTaskId(type));

    /// <summary>The task whose goal the arrow shows. Null when there is nothing to do.</summary>
    public static ResTaskData? Followed => (Instance.followsBounty ? GetTaskByType(TaskType.E_Reward) : null) ?? GetTaskByType(TaskType.E_Main);

    public static ResTaskData? GetTaskDataById(uint id) => TableResMgr.GetRecordById<ResTaskData>(id);

    public static bool CheckIsTaskEmpty(TaskType type) => Account.GetTaskId(type) == 0;

    /// <summary>Nothing is left to do but to tell whoever is waiting for it.</summary>
    public static bool CheckIsTaskEnd(TaskType type) => GetTaskByType(type) is { } task && IsDone(task, Account.GetTaskCS(type));

    public static bool CheckIsTaskNpc(TaskType type, uint npcId) => GetTaskByType(type)?.tab_data.end_npc_id == npcId;

    /// <summary>Takes on a task. The one that he is at goes on as it is.</summary>
    public static void AddTasks(uint id, TaskType type)
    {
        if (id != 0) Account.SetCurrentTask(type, id);
    }

    /// <summary>Begins a task of the main line anew.</summary>
    public static void ReAddMainTask(uint id)
    {
        if (id != 0) Account.SetCurrentTask(TaskType.E_Main, id, anew: true);
    }

    /// <summary>Something was beaten or found that tasks may ask for.</summary>
    public void TryAddCondition(uint id)
    {
        if (id == 0) return;
        Account.TryAddTaskSchedule(id, 1);
        mainProgressPending |= Account.IsMainSchedule(id);
    }

    static bool IsDone(ResTaskData task, TaskCS? entry) => task.task_type == TaskTgtType.E_Dialog || entry != null && CNetSys.IsTaskComplete(entry);
}
