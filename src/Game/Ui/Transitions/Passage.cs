using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// What is done while the player can't see it: something at once, something that takes its time, something at the end. Any of
/// them may be missing.
/// </summary>
sealed record Passage(Action? Before, Func<IEnumerator>? Loader, Action? After, bool IsClash = false)
{
    public static readonly Passage None = new(null, null, null);
}
