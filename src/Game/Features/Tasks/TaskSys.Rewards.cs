namespace Qelmarch.Game;

// Handing in tasks.
public sealed partial class TaskSys
{
    [Ref(typeof(ResGameResInfo))] const uint TaskDone = 11000001;

    /// <summary>Pays a task and begins the next one of its line. False when the player doesn't have the task, or it isn't done.</summary>
    public static bool CompleteTask(uint id)
    {
        if (GetTaskDataById(id) is not { } task || EntryOf(task) is not { } entry || !IsDone(task, entry)) return false;
        switch (task.type)
        {
            case TaskType.E_Main:
                Winnings.SetTaskRewards(task, EBattleResultType.MainTask);
                Account.CompleteTask(TaskType.E_Main);
                AddTasks(task.tab_data.next_task_id, TaskType.E_Main);
                Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
                break;
            case TaskType.E_Reward:
                Winnings.SetTaskRewards(Account.GetRewardTaskRing() + 1, Account.GetTaskTodayNum(TaskType.E_Reward), EBattleResultType.RewardTask);
                Account.CompleteTask(TaskType.E_Reward);
                Account.TriggerDaily(AchieveEnum.E_GetRingReward, 1);
                break;
            default:
                Winnings.SetTaskRewards(task, EBattleResultType.BranchTask);
                Account.CompleteTask(TaskType.E_Branch, id);
                break;
        }
        TaskSigns.Renew();
        UICommonSys.PlayEffectAtAnchor(TaskDone, EffectAnchor.E_Top);
        AudioManager.Instance.PlaySound(Sounds.TaskDone);
        if (task.tab_data.guide_id != 0) MainGamePageSys.Instance.ShowAround(task.tab_data.guide_id);
        return true;
    }

    /// <summary>The account's record of a task; null when the player doesn't have it.</summary>
    static TaskCS? EntryOf(ResTaskData task) => task.type switch
    {
        TaskType.E_Main or TaskType.E_Reward => GetTaskByType(task.type) == task ? Account.GetTaskCS(task.type) : null,
        _ => Account.tasklistCS.pub_task.Find(branch => branch.current_task == task.tab_data.id),
    };
}
