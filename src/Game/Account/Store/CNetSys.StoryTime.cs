namespace Qelmarch.Game.Account;

// How late it is in the story, by tasks of the main line and by the evenings after it: people and things come and go by that.
public sealed partial class CNetSys
{
    /// <summary>
    /// What is said on the first evening after the main line has numbers from here on, on the second from twice as many on, and so forth; before
    /// that it is the evening of the last task. At <see cref="Scene"/> stands the name of what happens then in front of everybody, and behind that,
    /// line after line, what is said.
    /// </summary>
    public const uint Evening = 1000000, Scene = 940000;

    /// <summary>The lines of a task have its number and two digits more.</summary>
    const uint LinesOfTask = 100, FirstLine = 1000 * LinesOfTask;

    /// <summary>What people have said since the game began, or the player has skipped.</summary>
    readonly HashSet<uint> said = [];

    uint ThisEvening => (uint)tasklistCS.days_after * Evening;

    /// <summary>What is to happen this evening hasn't yet, or not to the end.</summary>
    public bool IsEveningOpen => TableResMgr.GetRecordById<TabStoryData>(Math.Max(tasklistCS.evening_line, ThisEvening + Scene) + 1) != null;

    /// <summary>Whoever comes only after he has gone was there before, too.</summary>
    public bool IsIn(Art.Chapter chapter)
    {
        (uint from, uint until) = ((uint)chapter.From, (uint)chapter.Until);
        bool hasCome = from == 0 || HasCome(from), isThere = until == 0 || !HasCome(until);
        return from != 0 && until != 0 && MomentOf(from) > MomentOf(until) ? hasCome || isThere : hasCome && isThere;
    }

    /// <summary>Whether it is as late as that task, as that line of it, or as that line of an evening after the last one.</summary>
    internal bool HasCome(uint moment)
    {
        uint task = tasklistCS.main_task.current_task;
        if (moment >= Evening) return Math.Max(ThisEvening, tasklistCS.evening_line) >= moment;
        if (moment < FirstLine) return OrderOf(task) >= OrderOf(moment);
        // Lines are in no order: some are only said when a fight is lost, or won.
        return task == moment / LinesOfTask ? said.Contains(moment) : OrderOf(task) > OrderOf(moment / LinesOfTask);
    }

    static uint MomentOf(uint moment) => moment switch
    {
        >= Evening => moment,
        >= FirstLine => OrderOf(moment / LinesOfTask) * LinesOfTask + moment % LinesOfTask,
        _ => OrderOf(moment) * LinesOfTask,
    };

    /// <summary>It happened before his eyes. Whoever skips some lines has been given what belongs to them, too.</summary>
    public void Witness(uint line)
    {
        said.Add(line);
        if (!IsMainLineOver || line / Evening != tasklistCS.days_after || line <= tasklistCS.evening_line) return;
        for (uint said = Math.Max(tasklistCS.evening_line, ThisEvening + Scene) + 1; said <= line; said++)
            AddItems((TableResMgr.GetRecordById<TabTaskRewardData>(said)?.reward ?? []).Select(static gift => new RewardEntry(gift.id, gift.count)));
        tasklistCS.evening_line = line;
        LocalSave(SaveRequestId.E_TaskListCS);
    }

    /// <summary>What was to happen on an evening waits for him: nobody misses how something began.</summary>
    void CountDaysAfter()
    {
        if (!IsMainLineOver || IsEveningOpen) return;
        tasklistCS.days_after++;
        LocalSave(SaveRequestId.E_TaskListCS);
        Notify.Event.Fire(GameMsgID.E_StoryGoesOn);
    }
}
