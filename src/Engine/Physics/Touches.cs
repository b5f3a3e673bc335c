using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Finds colliders that touch. Changes are reported once a frame, when everything has moved.</summary>
public static class Touches
{
    readonly record struct Pair(Collider A, Collider B);

    /// <summary>All colliders that are on, about sorted by their left edges.</summary>
    static readonly List<Collider> All = [];
    static readonly List<Pair> Touching = [];
    /// <summary>Pairs that have begun and ended to touch in this frame.</summary>
    static readonly List<Pair> Met = [], Parted = [];

    /// <summary>The collider under a point; of several, the one that stands lowest, which is in front.</summary>
    public static Collider? At(Vector2 point, string layer)
    {
        Collider? found = null;
        foreach (Collider collider in All)
        {
            if (collider.Object.Layer != layer || !collider.IsThere || !collider.Contains(point)) continue;
            if (found == null || collider.Object.WorldPosition.Y < found.Object.WorldPosition.Y) found = collider;
        }
        return found;
    }

    internal static void Add(Collider collider) => All.Add(collider);
    internal static void Drop(Collider collider) => All.Remove(collider);

    internal static void Report()
    {
        bool moved = false;
        foreach (Collider collider in All)
        {
            collider.Settle();
            if (collider.Moved) moved = true;
        }
        FindParted();
        if (moved) FindMet();

        // Reported only now, because components may move, add and remove colliders when they are told.
        foreach (Pair pair in Parted)
        {
            Tell(pair.A, pair.B, false);
            Tell(pair.B, pair.A, false);
        }
        foreach (Pair pair in Met)
        {
            if (!pair.A.IsThere || !pair.B.IsThere) continue;   // an earlier report has switched one off
            Touching.Add(pair);
            Tell(pair.A, pair.B, true);
            Tell(pair.B, pair.A, true);
        }
        Parted.Clear();
        Met.Clear();
    }

    static void FindParted()
    {
        for (int i = Touching.Count - 1; i >= 0; i--)
        {
            (Collider a, Collider b) = Touching[i];
            bool unmoved = !a.Moved && !b.Moved;
            if (a.IsThere && b.IsThere && (unmoved || a.Outline.Meets(b.Outline))) continue;
            Parted.Add(Touching[i]);
            Touching.RemoveAt(i);
        }
    }

    /// <summary>Finds new pairs. Sorted by their left edges, each collider is compared only with those that begin before it ends.</summary>
    static void FindMet()
    {
        // The order hardly changes from frame to frame, so an insertion sort is fastest.
        for (int i = 1; i < All.Count; i++)
        {
            Collider moving = All[i];
            int at = i;
            for (; at > 0 && All[at - 1].Outline.Low.X > moving.Outline.Low.X; at--) All[at] = All[at - 1];
            All[at] = moving;
        }
        for (int i = 0; i < All.Count; i++)
        {
            Collider left = All[i];
            for (int k = i + 1; k < All.Count && All[k].Outline.Low.X <= left.Outline.High.X; k++)
            {
                Collider right = All[k];
                if (!left.Moved && !right.Moved || left.Object == right.Object) continue;
                if (left.Outline.Meets(right.Outline) && !IsKnown(left, right)) Met.Add(new(left, right));
            }
        }
        foreach (Collider collider in All) collider.Moved = false;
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
        All.Clear();
    }
}
