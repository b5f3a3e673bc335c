namespace Qelmarch.Game.Account;

// How late it is in the story, by tasks of the main line and their lines: people and things come and go by that.
public sealed partial class CNetSys
{
    /// <summary>The lines of a task have its number and two digits more.</summary>
    const uint LinesOfTask = 100, FirstLine = 1000 * LinesOfTask;

    /// <summary>What people have said since the game began, or the player has skipped.</summary>
    readonly HashSet<uint> said = [];

    /// <summary>Whoever comes only after he has gone was there before, too.</summary>
    public bool IsIn(Art.Chapter chapter)
    {
        (uint from, uint until) = ((uint)chapter.From, (uint)chapter.Until);
        bool hasCome = from == 0 || HasCome(from), isThere = until == 0 || !HasCome(until);
        return from != 0 && until != 0 && MomentOf(from) > MomentOf(until) ? hasCome || isThere : hasCome && isThere;
    }

    /// <summary>Whether it is as late as that task, or as that line of it.</summary>
    internal bool HasCome(uint moment)
    {
        uint task = tasklistCS.main_task.current_task;
        if (moment < FirstLine) return OrderOf(task) >= OrderOf(moment);
        // Lines are in no order: some are only said when a fight is lost, or won.
        return task == moment / LinesOfTask ? said.Contains(moment) : OrderOf(task) > OrderOf(moment / LinesOfTask);
    }

    static uint MomentOf(uint moment) =>
        moment >= FirstLine ? OrderOf(moment / LinesOfTask) * LinesOfTask + moment % LinesOfTask : OrderOf(moment) * LinesOfTask;

    /// <summary>It happened before his eyes.</summary>
    public void Witness(uint line) => said.Add(line);
}
