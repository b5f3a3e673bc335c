using System.Collections;

namespace Qelmarch.Game;

/// <summary>Three steps that are done while the screen is covered. Each of them may be null.</summary>
sealed record Transition(Action? Before, Func<IEnumerator>? Loader, Action? After, bool IsClash = false)
{
    public static readonly Transition None = new(null, null, null);
}
