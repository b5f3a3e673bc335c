namespace Qelmarch.Game.Account;

// How late it is in the story, by tasks of the main line: people and things come and go by that.
public sealed partial class CNetSys
{
    /// <summary>Whoever comes only after he has gone was there before, too.</summary>
    public bool IsIn(Art.Chapter chapter)
    {
        (uint from, uint until) = ((uint)chapter.From, (uint)chapter.Until);
        bool hasCome = from == 0 || IsMainTaskUnLock(from), isThere = until == 0 || !IsMainTaskUnLock(until);
        return from != 0 && until != 0 && OrderOf(from) > OrderOf(until) ? hasCome || isThere : hasCome && isThere;
    }
}
