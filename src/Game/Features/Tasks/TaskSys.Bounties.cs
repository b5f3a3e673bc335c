namespace Qelmarch.Game;

// Bounties: small tasks, ten to a ring, some rings a day. Each region that the story has reached has its own.
public sealed partial class TaskSys
{
    /// <summary>Gives the player a bounty. False while there is one already, and when all of today are done.</summary>
    public static bool GetRewardTask()
    {
        if (!CheckIsTaskEmpty(TaskType.E_Reward)) return false;
        if (Account.GetRewardTaskRing() >= Account.RingsADay)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NoRingsLeft, Account.RingsADay);
            return false;
        }
        IEnumerable<ResTaskData> reached =
            TableResMgr.All<ResTaskData>().Where(static task => task.type != TaskType.E_Reward && Account.IsMainTaskUnLock(task.tab_data.id));
        ResTaskData[] bounties =
            [.. reached.SelectMany(static task => task.unlock_rewardtask).Select(static id => GetTaskDataById((uint)id)).OfType<ResTaskData>()];
        if (bounties.Length == 0) return false;
        AddTasks(Chance.Of(bounties).tab_data.id, TaskType.E_Reward);
        MapSceneSys.Instance.TryFireRewardTask();
        AudioManager.Instance.PlaySound(Sounds.TaskTaken);
        return true;
    }

    /// <summary>Gives the next bounty, with the talk that explains it, and opens the task page.</summary>
    public static void AskForBounty()
    {
        if (GetRewardTask()) StorySys.OpenStoryUI(GetTaskByType(TaskType.E_Reward)!.tab_data.begin_dialog_id, _ => Open(TaskType.E_Reward));
        else if (!CheckIsTaskEmpty(TaskType.E_Reward)) Open(TaskType.E_Reward);
    }
}
