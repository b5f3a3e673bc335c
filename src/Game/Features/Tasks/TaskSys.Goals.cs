namespace Qelmarch.Game;

// What a task asks for, as pages and the map say it.
public sealed partial class TaskSys
{
    /// <summary>Names of the enemies, and how many of them are beaten. Empty for tasks without a fight.</summary>
    public static string GoalsOf(ResTaskData task, TaskCS entry) =>
        string.Join("　　", entry.schedule.Select(goal => GoalOf(task.task_type, goal)).OfType<string>());

    /// <summary>The first goal that isn't reached; null when all are.</summary>
    public static Condition? NextGoal(ResTaskData task) =>
        task.condition.Find(goal => Account.GetTaskCS(task.type)?.schedule.Exists(done => done.id == goal.id && done.have_count < done.count) == true);

    /// <summary>The next monsters to hunt; null when the task goes on with a talk, as it does before it was explained.</summary>
    public static Condition? NextPrey(ResTaskData task) => task.task_type != TaskTgtType.E_Hunt || IsUnexplained(task) ? null : NextGoal(task);

    /// <summary>True until an NPC has explained the task. Bounties are explained when they are given.</summary>
    static bool IsUnexplained(ResTaskData task) =>
        task is { type: TaskType.E_Main, tab_data.begin_dialog_id: not 0 } && task.tab_data.id != Instance.explainedTask;

    /// <summary>True for monsters that appear on the map with a line of a talk.</summary>
    public static bool ComeWithTalk(uint monsterId) => EntranceOf(monsterId) > 0;

    /// <summary>Line of the story with which the monsters appear; 0 when they are always there.</summary>
    static uint EntranceOf(uint monsterId) => TableResMgr.GetRecordById<ResMonsterData>(monsterId)?.data.dialog_id ?? 0;

    /// <summary>Shows the task's monsters again on a map that the player has left after the talk.</summary>
    static void ReturnMonsters()
    {
        if (GetTaskByType(TaskType.E_Main) is not { } task || NextPrey(task) is not { } hunt) return;
        uint line = EntranceOf(hunt.id);
        if (line != 0) Notify.Event.Fire(GameMsgID.E_SpawnTaskMonster, new NotifyGameSpawn(task.tab_data.id, line));
    }

    /// <summary>Map and NPC where the task goes on, for the task page.</summary>
    public static string WayOf(ResTaskData task, TaskCS entry)
    {
        if (IsDone(task, entry) || NextPrey(task) == null) return GameUtil.GetText(TaskTexts.GoTo, MapName(task.tab_data.end_scene_id), PersonOf(task));
        return GameUtil.GetText(TaskTexts.FightAt, MapName(task.condition[0].scene), PersonOf(task));
    }

    /// <summary>The NPC where the task goes on, and its map when that is another one.</summary>
    static string WayFromHere(ResTaskData task) => task.tab_data.end_scene_id == MapSceneSys.Instance.mapid
        ? GameUtil.GetText(TaskTexts.See, PersonOf(task))
        : GameUtil.GetText(TaskTexts.GoTo, MapName(task.tab_data.end_scene_id), PersonOf(task));

    static string PersonOf(ResTaskData task) => TableResMgr.GetRecordById<TabNPCData>(task.tab_data.end_npc_id)?.npc_name ?? "";

    /// <summary>What to do next, for the strip of the main page. Empty when there is nothing, on maps that are visited once, and in the tower.</summary>
    public static string Errand
    {
        get
        {
            uint here = MapSceneSys.Instance.mapid;
            if (MapSceneSys.Instance.IsEmptied) return GameUtil.GetText(TaskTexts.MapIsEmpty);
            if (MapSceneSys.Instance.IsMapOnce(here) || MapSceneSys.Instance.IsEndlessRoom()) return "";
            if (Followed is not { } task || Account.GetTaskCS(task.type) is not { } entry) return "";
            if (NextPrey(task) is not { } hunt) return WayFromHere(task);
            if (hunt.scene != here) return GameUtil.GetText(TaskTexts.GoTo, MapName(hunt.scene), PreyOf(hunt.id) ?? "");
            return GoalOf(task.task_type, entry.schedule.Find(goal => goal.id == hunt.id)!) ?? "";
        }
    }

    /// <summary>Progress of the task that asked for a beaten monster, and where to go when it is done. Empty when no task did.</summary>
    public static string ProgressBy(uint monsterId)
    {
        foreach (TaskType type in (TaskType[])[TaskType.E_Main, TaskType.E_Reward])
        {
            if (GetTaskByType(type) is not { task_type: TaskTgtType.E_Hunt } task || Account.GetTaskCS(type) is not { } entry) continue;
            if (entry.schedule.Find(goal => goal.id == monsterId) is not { } goal) continue;
            return GoalOf(task.task_type, goal) + (IsDone(task, entry) ? $"　　{WayFromHere(task)}" : "");
        }
        return "";
    }

    /// <summary>Name and progress of a goal; null for goals without a fight.</summary>
    static string? GoalOf(TaskTgtType kind, TaskScheduleOneCS goal)
    {
        string? name = kind switch
        {
            TaskTgtType.E_NpcBattle => TableResMgr.GetRecordById<TabNPCData>(goal.id)?.npc_name,
            TaskTgtType.E_Hunt => PreyOf(goal.id),
            _ => null,
        };
        if (name == null) return null;
        string count = $"{goal.have_count}/{goal.count}";
        if (goal.count > 1) count = GameUtil.GetText(TaskTexts.Groups, count);
        return $"{name}　{GameUtil.ColorText(count, goal.have_count >= goal.count)}";
    }

    static string? PreyOf(uint monsterId) => TableResMgr.GetRecordById<ResMonsterData>(monsterId)?.monster_name;

    static string MapName(uint id) => TableResMgr.GetRecordById<ResMapData>(id)?.name ?? "";
}
