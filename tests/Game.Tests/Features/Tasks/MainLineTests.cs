using Qelmarch.Game.Tests.Account;
using Qelmarch.Game.Tests.Battle;
using Qelmarch.Game.Tests.Ui;

namespace Qelmarch.Game.Tests.Features.Tasks;

public sealed class MainLineTests
{
    const uint Hunt = 1014, Bounty = 3001;

    static CNetSys Account => CNetSys.Instance;
    static ResTaskData[] Line => [.. TableResMgr.All<ResTaskData>().Where(task => task.type == TaskType.E_Main).OrderBy(task => task.tab_data.order)];

    [Fact]
    public void Main_line_pays_every_task_once_when_the_game_restarts_in_each()
    {
        var disk = new MemoryDisk();
        ResTaskData[] line = Line;
        for (int i = 0; i < line.Length; i++)
            using (new Visit(disk))
            {
                if (i > 0) End(line[i - 1]);
                Begin(line[i]);
            }
        using (new Visit(disk)) End(line[^1]);
        using (new Visit(disk))
        {
            Assert.Null(TaskSys.GetTaskByType(TaskType.E_Main));
            Assert.True(line.All(task => Account.IsMainTaskUnLock(task.tab_data.id)));
            Assert.DoesNotContain(line, task => TaskSys.TryNpcTask(TaskType.E_Main, task.tab_data.end_npc_id) || TaskSys.CompleteTask(task.tab_data.id));
        }
    }

    [Fact]
    public void Hunt_has_a_talk_after_each_fight_when_nobody_explained_it()
    {
        using var visit = new Visit(new());
        ResTaskData hunt = TaskSys.GetTaskDataById(Hunt)!;
        TaskSys.AddTasks(hunt.tab_data.id, TaskType.E_Main);
        foreach (Condition goal in hunt.condition)
        {
            TaskSys.Instance.TryAddCondition(goal.id);
            TaskSys.Instance.AutoTaskEndDialog(TaskType.E_Main);
            Talk.ToTheEnd();
        }
    }

    [Fact]
    public void Explained_hunt_stays_explained_to_the_same_player_after_a_restart()
    {
        var disk = new MemoryDisk();
        Preferences settings;
        using (new Visit(disk))
        {
            settings = Preferences.Player;
            TaskSys.AddTasks(Hunt, TaskType.E_Main);
            Assert.Null(TaskSys.NextPrey(TaskSys.GetTaskDataById(Hunt)!));
            Assert.True(TaskSys.TryNpcTask(TaskType.E_Main, TaskSys.GetTaskDataById(Hunt)!.tab_data.end_npc_id));
            Talk.ToTheEnd();
        }
        using (new Visit(disk, settings)) Assert.NotNull(TaskSys.NextPrey(TaskSys.GetTaskByType(TaskType.E_Main)!));

        var otherPlayer = new MemoryDisk();
        using (new Visit(otherPlayer)) TaskSys.AddTasks(Hunt, TaskType.E_Main);
        using (new Visit(otherPlayer, settings)) Assert.Null(TaskSys.NextPrey(TaskSys.GetTaskByType(TaskType.E_Main)!));
    }

    [Fact]
    public void Bounty_is_followed_once_the_player_sets_out_for_it()
    {
        using var visit = new Visit(new());
        TaskSys.AddTasks(Hunt, TaskType.E_Main);
        TaskSys.AddTasks(Bounty, TaskType.E_Reward);
        Assert.Equal(TaskType.E_Main, TaskSys.Followed?.type);
        TaskSys.Open(TaskType.E_Reward);
        UIManager.Instance.GetUI<UITaskPageView>("uitask/uitaskpage")!.BtnGo.Clicked!();
        Assert.Equal(TaskType.E_Reward, TaskSys.Followed?.type);
    }

    [Fact]
    public void Hunt_begins_anew_when_a_new_version_asks_for_other_monsters()
    {
        var disk = new MemoryDisk();
        using (new Visit(disk))
        {
            TaskSys.AddTasks(Hunt, TaskType.E_Main);
            Account.tasklistCS.main_task.schedule = [new() { id = 120301, count = 4, have_count = 2 }];
            CNetSys.LocalSave(SaveRequestId.E_TaskListCS);
        }
        using (new Visit(disk))
            Assert.Equal(TaskSys.GetTaskDataById(Hunt)!.condition.Select(static goal => (goal.id, 0u)),
                Account.tasklistCS.main_task.schedule.Select(static goal => (goal.id, goal.have_count)));
    }

    [Fact]
    public void Finished_story_goes_on_when_a_new_version_has_more_tasks()
    {
        var disk = new MemoryDisk();
        using (new Visit(disk))
        {
            TaskSys.AddTasks(Hunt, TaskType.E_Main);
            Account.tasklistCS.main_task.complete_task_count = (int)Hunt;   // the last task of the old version
            Assert.Null(TaskSys.GetTaskByType(TaskType.E_Main));
            CNetSys.LocalSave(SaveRequestId.E_TaskListCS);
        }
        using (new Visit(disk)) Assert.Equal(TaskSys.GetTaskDataById(Hunt)!.tab_data.next_task_id, TaskSys.GetTaskByType(TaskType.E_Main)?.tab_data.id);
    }

    [Fact]
    public void Removed_tasks_lock_neither_the_story_nor_the_bounties()
    {
        var disk = new MemoryDisk();
        using (new Visit(disk))
        {
            Account.tasklistCS.main_task = new() { current_task = 1, total_count = 3 };
            Account.tasklistCS.reward_task.current_task = 1;
            CNetSys.LocalSave(SaveRequestId.E_TaskListCS);
        }
        using (new Visit(disk))
        {
            Assert.Equal(Line[3], TaskSys.GetTaskByType(TaskType.E_Main));
            Assert.True(TaskSys.GetRewardTask());
        }
    }

    /// <summary>Hears the task's first talk and reaches all goals.</summary>
    static void Begin(ResTaskData task)
    {
        if (TaskSys.CheckIsTaskEmpty(TaskType.E_Main)) TaskSys.AddTasks(1000, TaskType.E_Main);
        Assert.Equal(task.tab_data.id, TaskSys.GetTaskByType(TaskType.E_Main)?.tab_data.id);
        if (task.condition.Count == 0) return;
        Assert.False(TaskSys.CompleteTask(task.tab_data.id));
        Assert.True(TaskSys.TryNpcTask(TaskType.E_Main, task.tab_data.end_npc_id));
        Talk.ToTheEnd();
        foreach (Condition goal in task.condition)
            for (int i = 0; i < goal.count; i++) TaskSys.Instance.TryAddCondition(goal.id);
    }

    /// <summary>Hands in the task.</summary>
    static void End(ResTaskData task)
    {
        (ulong coins, ulong diamonds) = (Account.accountCS.coin, Account.accountCS.diamond);
        Assert.True(TaskSys.TryNpcTask(TaskType.E_Main, task.tab_data.end_npc_id));
        Talk.ToTheEnd();
        Assert.Equal((coins + task.tab_data.gold, diamonds + task.tab_data.diamond), (Account.accountCS.coin, Account.accountCS.diamond));
        Assert.All(task.reward, static gift => Assert.True(Account.IsContainHero(gift.id) || Account.GetItemCount(gift.id) >= gift.count));
        Assert.False(TaskSys.CompleteTask(task.tab_data.id));
    }

    /// <summary>The game from its start until the player closes it.</summary>
    sealed class Visit : IDisposable
    {
        readonly TestGame game;

        public Visit(MemoryDisk disk, Preferences? settings = null)
        {
            game = new TestGame();
            if (settings != null) Preferences.Player = settings;
            game.Load(disk).Begin();
            SystemSweepTests.Home(game);   // some tasks end with a guide to the buttons of the main page
        }

        public void Dispose()
        {
            Device.TellQuitting();
            game.Dispose();
        }
    }
}
