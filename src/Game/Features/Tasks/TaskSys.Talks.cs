namespace Qelmarch.Game;

// Talks about tasks, and what follows them.
public sealed partial class TaskSys
{
    /// <summary>Begins the talk that an NPC has about a task. False when it has none: the NPC says a line of its own then.</summary>
    public static bool TryNpcTask(TaskType type, uint npcId)
    {
        if (!CheckIsTaskNpc(type, npcId) || GetTaskByType(type) is not { } task) return false;
        bool isEnd = CheckIsTaskEnd(type);
        if (type == TaskType.E_Reward)
        {
            if (isEnd) StorySys.OpenStoryUI(task.tab_data.end_dialog_id, _ => CompleteTask(task.tab_data.id));
            return isEnd;
        }
        uint talk = isEnd ? task.tab_data.end_dialog_id : task.tab_data.begin_dialog_id;
        if (talk == 0) return false;
        Instance.explainedTask = task.tab_data.id;
        Preferences.Player.Set(ExplainedTask, (int)task.tab_data.id);
        StorySys.OpenStoryUI(talk);
        return true;
    }

    /// <summary>After a fight for the main line, begins the talk that hands in the task, or the one that follows the fight.</summary>
    public void AutoTaskEndDialog(TaskType type)
    {
        if (!isTalkPending) return;
        isTalkPending = false;
        if (CheckIsTaskEnd(type))
        {
            TryCheckTaskIfComplete();
            return;
        }
        // Without a talk before the fight, the story goes on where the task's first talk ends.
        uint firstTalk = GetTaskByType(type)?.tab_data.begin_dialog_id ?? 0;
        lineAfterFight ??= StorySys.LastLineOf(firstTalk)?.next_dialog_id ?? 0;
        StorySys.OpenStoryUI(lineAfterFight.Value);
    }

    /// <summary>Begins the talk that hands in the main task, if it begins by itself. False when it doesn't.</summary>
    public static bool TryCheckTaskIfComplete()
    {
        if (!CheckIsTaskEnd(TaskType.E_Main) || GetTaskByType(TaskType.E_Main)?.tab_data is not { end_dialog_auto: true } task) return false;
        StorySys.OpenStoryUI(task.end_dialog_id);
        return true;
    }

    /// <summary>Does what the last line of a story talk says.</summary>
    internal void GoOnAfter(ResStoryInfo line)
    {
        uint current = Account.GetTaskId(TaskType.E_Main);
        lineAfterFight = line.next_dialog_id;
        switch (line.option_type)
        {
            case StoryFuncEnum.E_Close:
                Notify.Event.Fire(GameMsgID.E_SpawnTaskMonster, new NotifyGameSpawn(current, line.id));
                TryCheckTaskIfComplete();
                break;
            case StoryFuncEnum.E_CompleteTask:
                lineAfterFight = null;
                CompleteTask(current);
                break;
            case StoryFuncEnum.E_Battle:
                TaskDialog2Battle(TaskType.E_Main, line.battle_id);
                break;
        }
    }

    /// <summary>Begins a fight of the present task of a type.</summary>
    /// <param name="enemyId">One of the task's enemies; 0 for the first one.</param>
    public static void TaskDialog2Battle(TaskType type, uint enemyId)
    {
        if (GetTaskByType(type) is not { task_type: TaskTgtType.E_NpcBattle or TaskTgtType.E_Hunt } task) return;
        if (enemyId == 0) enemyId = task.condition.FirstOrDefault()?.id ?? 0;
        if (!task.condition.Exists(goal => goal.id == enemyId)) return;
        MapSceneSys.Instance.Begin(new TaskFight(enemyId, level: task.task_type == TaskTgtType.E_Hunt ? 1 : task.tab_data.monster_level));
    }
}
