/*
 * Checks how progress of tasks is capped, kept and reset, and how bounties add up to rings.
 * SetCurrentTask begins a task, TryAddTaskSchedule reports progress and CompleteTask ends it; the
 * tests then read the records of the account.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class TaskTests : AccountFixture
{
    const uint Fight = 1001, Foe = 141001, Bounty = 3001, Wanted = 130101;

    [Fact]
    public void Task_progress_stops_at_the_goal_and_is_lost_only_by_a_restart()
    {
        Account.SetCurrentTask(TaskType.E_Main, Fight);
        Account.SetCurrentTask(TaskType.E_Branch, Fight);
        TaskCS main = Account.tasklistCS.main_task;
        Assert.True(Account.IsMainSchedule(Foe) && !CNetSys.IsTaskComplete(main));
        Account.TryAddTaskSchedule(Foe, 2);
        // Added to the earlier progress, this would overflow a uint; both tasks have to stay at
        // their goal of 1. Setting the same task again keeps that, unless anew is true.
        Account.TryAddTaskSchedule(Foe, uint.MaxValue);
        Account.SetCurrentTask(TaskType.E_Main, Fight);
        Assert.Equal((1u, 1u), (main.schedule[0].have_count, Account.tasklistCS.pub_task[0].schedule[0].have_count));
        Assert.True(CNetSys.IsTaskComplete(main));
        Account.SetCurrentTask(TaskType.E_Main, Fight, anew: true);
        Assert.Equal(0u, main.schedule[0].have_count);

        Account.CompleteTask(TaskType.E_Branch, Fight);
        Assert.Empty(Account.tasklistCS.pub_task);
        // Completing the branch task doesn't move the main line, which is still at 1001, so 1002
        // stays locked.
        Assert.Equal((true, true, false), (Account.IsMainTaskUnLock(1000), Account.IsMainTaskUnLock(Fight), Account.IsMainTaskUnLock(1002)));
    }

    [Fact]
    public void Ten_bounties_make_a_ring()
    {
        for (int i = 1; i <= 10; i++)
        {
            Assert.Equal((i, 0), (Account.GetTaskTodayNum(TaskType.E_Reward), Account.GetRewardTaskRing()));
            Account.SetCurrentTask(TaskType.E_Reward, Bounty);
            Account.TryAddTaskSchedule(Wanted, 1);
            Account.CompleteTask(TaskType.E_Reward);
            Assert.Equal(0u, Account.GetTaskId(TaskType.E_Reward));
        }
        // The tenth bounty closes the ring: the number goes back to 1 and the ring to 1. A new day
        // clears the ring but not the total.
        Assert.Equal((1, 1), (Account.GetTaskTodayNum(TaskType.E_Reward), Account.GetRewardTaskRing()));
        Account.NewDay();
        Assert.Equal((0, 10), (Account.GetRewardTaskRing(), Account.tasklistCS.reward_task.total_count));
    }
}
