namespace Qelmarch.Game;

// What people say about tasks, and what comes of it.
public sealed partial class TaskSys
{
    /// <summary>The role has come to somebody. False when that has nothing to do with a task: he talks of his own affairs then.</summary>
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
        Instance.told = task.tab_data.id;
        Preferences.Player.Set(ToldOf, (int)task.tab_data.id);
        StorySys.OpenStoryUI(talk);
        return true;
    }

    /// <summary>
    /// Back on the map after a fight: whoever waited for it speaks at once, and so do those who walk along, even if he went off before anybody had told
    /// him what it was about.
    /// </summary>
    public void AutoTaskEndDialog(TaskType type)
    {
        if (!mainProgressPending) return;
        mainProgressPending = false;
        if (CheckIsTaskEnd(type)) TryCheckTaskIfComplete();
        else
        {
            battleOverDiagId ??= StorySys.LastLineOf(GetTaskByType(type)?.tab_data.begin_dialog_id ?? 0)?.next_dialog_id ?? 0;
            StorySys.OpenStoryUI(battleOverDiagId.Value);
        }
    }

    /// <summary>Some talks at the end of a task begin by themselves.</summary>
    public static bool TryCheckTaskIfComplete()
    {
        if (!CheckIsTaskEnd(TaskType.E_Main) || GetTaskByType(TaskType.E_Main)?.tab_data is not { end_dialog_auto: true } task) return false;
        StorySys.OpenStoryUI(task.end_dialog_id);
        return true;
    }

    /// <summary>The last line of a talk of the main line has been said.</summary>
    internal void GoOnAfter(ResStoryInfo line)
    {
        uint current = Account.GetTaskId(TaskType.E_Main);
        battleOverDiagId = line.next_dialog_id;
        switch (line.option_type)
        {
            case StoryFuncEnum.E_Close:
                Notify.Event.Fire(GameMsgID.E_SpawnTaskMonster, new NotifyGameSpawn(current, line.id));
                TryCheckTaskIfComplete();
                break;
            case StoryFuncEnum.E_CompleteTask:
                battleOverDiagId = null;
                if (current == FeastSys.Task) CGameRoot.OverlapState(SystemEnum.Feast);
                else CompleteTask(current);
                break;
            case StoryFuncEnum.E_Battle:
                Fight(line.battle_id);
                break;
        }
    }

    /// <summary>Whoever the task is about is challenged: the one whom the line names, or the first.</summary>
    static void Fight(uint foe)
    {
        if (GetTaskByType(TaskType.E_Main) is not { task_type: TaskTgtType.E_NpcBattle or TaskTgtType.E_Hunt } task) return;
        if (foe == 0) foe = task.condition.FirstOrDefault()?.id ?? 0;
        if (!task.condition.Exists(goal => goal.id == foe)) return;
        MapSceneSys.Instance.Begin(new(BattleType.E_TaskNpc, foe, task.task_type == TaskTgtType.E_Hunt ? 1 : task.tab_data.monster_level));
    }
}
