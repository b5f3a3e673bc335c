namespace Qelmarch.Game;

// What a task asks for, in words.
public sealed partial class TaskSys
{
    /// <summary>Whom to beat, and how many of them so far. Nothing where talking is all there is to do.</summary>
    public static string GoalsOf(ResTaskData task, TaskCS entry) =>
        string.Join("　　", entry.schedule.Select(goal => GoalOf(task.task_type, goal)).OfType<string>());

    /// <summary>What is still to be done; null when all of it is.</summary>
    public static Condition? NextGoal(ResTaskData task) =>
        task.condition.Find(goal => Account.GetTaskCS(task.type)?.schedule.Exists(one => one.id == goal.id && one.have_count < one.count) == true);

    /// <summary>Whom to beat next; null when it is time to talk, be it because nobody has told him yet what this is about.</summary>
    public static Condition? NextPrey(ResTaskData task) => task.task_type != TaskTgtType.E_Hunt || IsUntold(task) ? null : NextGoal(task);

    /// <summary>Bounties are told of when they are given.</summary>
    static bool IsUntold(ResTaskData task) => task is { type: TaskType.E_Main, tab_data.begin_dialog_id: not 0 } && task.tab_data.id != Instance.told;

    /// <summary>They aren't there before somebody has told of them.</summary>
    public static bool ComeWithTalk(uint monsterId) => LineOf(monsterId) > 0;

    /// <summary>What is said when they come; 0 for those who are always there.</summary>
    static uint LineOf(uint monsterId) => TableResMgr.GetRecordById<ResMonsterData>(monsterId)?.data.dialog_id ?? 0;

    /// <summary>Whoever was told of them, and went away or closed the game, finds them where he left them.</summary>
    static void BringPrey()
    {
        if (GetTaskByType(TaskType.E_Main) is { } task && NextPrey(task) is { } prey && LineOf(prey.id) is var line and not 0)
            Notify.Event.Fire(GameMsgID.E_SpawnTaskMonster, new NotifyGameSpawn(task.tab_data.id, line));
    }

    /// <summary>Where to go next, and to whom.</summary>
    public static string WayOf(ResTaskData task, TaskCS entry)
    {
        if (IsDone(task, entry) || NextPrey(task) == null) return GameUtil.GetText(TaskTexts.GoTo, MapName(task.tab_data.end_scene_id), PersonOf(task));
        return GameUtil.GetText(TaskTexts.FightAt, MapName(task.condition[0].scene), PersonOf(task));
    }

    /// <summary>Whom to see next. Names the map only when it is another one.</summary>
    static string WayFromHere(ResTaskData task) => task.tab_data.end_scene_id == MapSceneSys.Instance.mapid
        ? GameUtil.GetText(TaskTexts.See, PersonOf(task))
        : GameUtil.GetText(TaskTexts.GoTo, MapName(task.tab_data.end_scene_id), PersonOf(task));

    static string PersonOf(ResTaskData task) => TableResMgr.GetRecordById<TabNPCData>(task.tab_data.end_npc_id)?.npc_name ?? "";

    /// <summary>What he is about, for the map; nothing where no way leads there.</summary>
    public static string Errand
    {
        get
        {
            uint here = MapSceneSys.Instance.mapid;
            if (MapSceneSys.Instance.IsEmptied) return GameUtil.GetText(TaskTexts.MapIsEmpty);
            if (MapSceneSys.Instance.IsMapOnce(here)) return "";
            if (Followed is not { } task || Account.GetTaskCS(task.type) is not { } entry) return "";
            if (NextPrey(task) is { } prey) return GoalOf(task.task_type, entry.schedule.Find(goal => goal.id == prey.id)!) ?? "";
            return WayFromHere(task);
        }
    }

    /// <summary>How far whoever was beaten has brought a task, and where to go when that was all.</summary>
    public static string ProgressBy(uint foe)
    {
        foreach (TaskType line in (TaskType[])[TaskType.E_Main, TaskType.E_Reward])
        {
            if (GetTaskByType(line) is not { task_type: TaskTgtType.E_Hunt } task || Account.GetTaskCS(line) is not { } entry) continue;
            if (entry.schedule.Find(goal => goal.id == foe) is not { } goal) continue;
            return GoalOf(task.task_type, goal) + (IsDone(task, entry) ? $"　　{WayFromHere(task)}" : "");
        }
        return "";
    }

    static string? GoalOf(TaskTgtType kind, TaskScheduleOneCS goal)
    {
        string? name = kind switch
        {
            TaskTgtType.E_NpcBattle => TableResMgr.GetRecordById<TabNPCData>(goal.id)?.npc_name,
            TaskTgtType.E_Hunt => TableResMgr.GetRecordById<ResMonsterData>(goal.id)?.monster_name,
            _ => null,
        };
        if (name == null) return null;
        string count = $"{goal.have_count}/{goal.count}";
        if (goal.count > 1) count = GameUtil.GetText(TaskTexts.Groups, count);
        return $"{name}　{GameUtil.ColorText(count, goal.have_count >= goal.count)}";
    }

    static string MapName(uint id) => TableResMgr.GetRecordById<ResMapData>(id)?.name ?? "";
}
