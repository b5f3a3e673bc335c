using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Finds colliders that touch. Changes are reported once a frame, when everything has moved.</summary>
public static class Touches
{
    readonly record struct Pair(Collider A, Collider B);

    static readonly List<Collider> Live = [];
    static readonly List<Pair> Touching = [], Came = [], Went = [];

    /// <summary>The collider under a point; of several, the one that stands lowest, which is in front.</summary>
    public static Collider? At(Vector2 point, string layer)
    {
        Collider? found = null;
        foreach (Collider one in Live)
        {
            if (one.Object.Layer != layer || !one.IsThere || !one.Contains(point)) continue;
            if (found == null || one.Object.WorldPosition.Y < found.Object.WorldPosition.Y) found = one;
        }
        return found;
    }

    internal static void Add(Collider one) => Live.Add(one);
    internal static void Drop(Collider one) => Live.Remove(one);

    internal static void Report()
    {
        bool moved = false;
        foreach (Collider one in Live)
        {
            one.Settle();
            moved |= one.Moved;
        }
        FindParted();
        if (moved) FindNew();

        // Reported only now, because components may move, add and remove colliders when they are told.
        foreach (Pair pair in Went)
        {
            Tell(pair.A, pair.B, false);
            Tell(pair.B, pair.A, false);
        }
        foreach (Pair pair in Came)
        {
            if (!pair.A.IsThere || !pair.B.IsThere) continue;   // an earlier report has switched it off
            Touching.Add(pair);
            Tell(pair.A, pair.B, true);
            Tell(pair.B, pair.A, true);
        }
        Went.Clear();
        Came.Clear();
    }

    static void FindParted()
    {
        for (int i = Touching.Count - 1; i >= 0; i--)
        {
            (Collider a, Collider b) = Touching[i];
            bool unmoved = !a.Moved && !b.Moved;
            if (a.IsThere && b.IsThere && (unmoved || a.Outline.Meets(b.Outline))) continue;
            Went.Add(Touching[i]);
            Touching.RemoveAt(i);
        }
    }

    /// <summary>Finds new pairs. Sorted by their left edges, each collider is compared only with those that begin before it ends.</summary>
    static void FindNew()
    {
        // The order hardly changes from frame to frame, so an insertion sort is fastest.
        for (int i = 1; i < Live.Count; i++)
        {
            Collider one = Live[i];
            int at = i;
            for (; at > 0 && Live[at - 1].Outline.Low.X > one.Outline.Low.X; at--) Live[at] = Live[at - 1];
            Live[at] = one;
        }
        for (int i = 0; i < Live.Count; i++)
        {
            Collider one = Live[i];
            for (int k = i + 1; k < Live.Count && Live[k].Outline.Low.X <= one.Outline.High.X; k++)
            {
                Collider other = Live[k];
                if (!one.Moved && !other.Moved || one.Object == other.Object) continue;
                if (one.Outline.Meets(other.Outline) && !IsKnown(one, other)) Came.Add(new(one, other));
            }
        }
        foreach (Collider one in Live) one.Moved = false;
    }

    static bool IsKnown(Collider a, Collider b) => Touching.Contains(new(a, b)) || Touching.Contains(new(b, a));

    static void Tell(Collider who, Collider other, bool entered)
    {
        IReadOnlyList<Component> parts = who.Object.Components;
        for (int i = 0; i < parts.Count; i++)
        {
            if (parts[i] is not ITouch touch || parts[i].IsGone) continue;
            try
            {
                if (entered) touch.OnEntered(other);
                else touch.OnLeft(other);
            }
            catch (Exception fault) { Log.Fault(fault, $"{touch.GetType().Name} of {who.Object}"); }
        }
    }

    internal static void Clear()
    {
        Touching.Clear();
        Live.Clear();
    }
}
