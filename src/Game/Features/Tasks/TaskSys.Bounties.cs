namespace Qelmarch.Game;

// Small wrongs of the day, ten to a ring. Every region that the story has reached has some.
public sealed partial class TaskSys
{
    /// <summary>Hands out the next bounty. False when he is at one, or has done all of today.</summary>
    public static bool GetRewardTask()
    {
        if (!CheckIsTaskEmpty(TaskType.E_Reward)) return false;
        if (Account.GetRewardTaskRing() >= Account.RingsADay)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NoRingsLeft, Account.RingsADay);
            return false;
        }
        ResTaskData[] open = [.. TableResMgr.All<ResTaskData>().Where(task => task.type != TaskType.E_Reward && Account.IsMainTaskUnLock(task.tab_data.id))
            .SelectMany(task => task.unlock_rewardtask).Select(id => GetTaskDataById((uint)id)).OfType<ResTaskData>()];
        if (open.Length == 0) return false;
        AddTasks(Chance.Of(open).tab_data.id, TaskType.E_Reward);
        PlaceBounties();
        AudioManager.Instance.PlaySound(Sounds.TaskTaken);
        return true;
    }

    /// <summary>Whoever hands out bounties tells of the next one; then, or when he has told it before, the player may read it up.</summary>
    public static void AskForBounty()
    {
        if (GetRewardTask()) StorySys.OpenStoryUI(GetTaskByType(TaskType.E_Reward)!.tab_data.begin_dialog_id, _ => Open(TaskType.E_Reward));
        else if (!CheckIsTaskEmpty(TaskType.E_Reward)) Open(TaskType.E_Reward);
    }

    /// <summary>Whoever is wanted on the map where the role is comes into sight.</summary>
    public static void PlaceBounties()
    {
        if (GetTaskByType(TaskType.E_Reward) is not { } task || CheckIsTaskEnd(TaskType.E_Reward)) return;
        foreach (Condition goal in task.condition.Where(goal => goal.scene == Account.roleSpawnCS.map_id))
            Notify.Event.Fire(GameMsgID.E_SpawnRewardMonster, new NotifyGameSpawn(goal.id));
    }
}
