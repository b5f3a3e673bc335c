using System.Collections;

namespace Qelmarch.Game;

/// <summary>Routines whose end must come, whatever happens on the way.</summary>
static class Steps
{
    /// <summary>
    /// Runs steps, and those that they wait for, to their end. A fault ends them and is handed over; whoever waits for this goes on.
    /// </summary>
    public static IEnumerator Guarded(IEnumerator steps, Action<Exception> failed)
    {
        var open = new Stack<IEnumerator>([steps]);
        while (open.TryPeek(out IEnumerator? current))
        {
            object? wait;
            try
            {
                if (!current.MoveNext())
                {
                    open.Pop();
                    continue;
                }
                wait = current.Current;
            }
            catch (Exception fault)
            {
                while (open.TryPop(out IEnumerator? rest)) (rest as IDisposable)?.Dispose();
                failed(fault);
                yield break;
            }
            if (wait is IEnumerator inner) open.Push(inner);
            else yield return wait;
        }
    }

    /// <summary>Waits until something is so, but no longer than that.</summary>
    public static IEnumerator Until(Func<bool> so, double seconds)
    {
        double end = Clock.SinceStart + seconds;
        while (!so() && Clock.SinceStart < end) yield return null;
    }
}
