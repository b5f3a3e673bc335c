using System.Collections;

namespace Qelmarch.Game;

/// <summary>Steps that many routines have in common.</summary>
static class Steps
{
    /// <summary>Waits until something is so, but no longer than that.</summary>
    public static IEnumerator Until(Func<bool> so, double seconds)
    {
        double end = Clock.SinceStart + seconds;
        while (!so() && Clock.SinceStart < end) yield return null;
    }
}
