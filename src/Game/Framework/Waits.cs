using System.Collections;

namespace Qelmarch.Game;

/// <summary>Waits that many routines use.</summary>
static class Waits
{
    /// <summary>Waits until a condition is met, but at most for some real seconds.</summary>
    public static IEnumerator Until(Func<bool> isMet, double seconds)
    {
        double end = Clock.SinceStart + seconds;
        while (!isMet() && Clock.SinceStart < end) yield return null;
    }
}
