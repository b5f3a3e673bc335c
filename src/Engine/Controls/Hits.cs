/*
 * Goes through cameras, canvases and children from last to first and tests children before their
 * parent, so that the list begins with the frontmost hit.
 */
using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Finds what lies under a point of the screen, front first.</summary>
internal static class Hits
{
    public static void Collect(Vector2 pixel, List<SceneObject> found, bool onlyFirst = false)
    {
        IReadOnlyList<Renderer> things = Renderer.All;
        for (int c = Camera.All.Count - 1; c >= 0; c--)
        {
            Vector2 at = Camera.All[c].ToWorld(pixel);
            for (int i = things.Count - 1; i >= 0; i--)
            {
                if (things[i] is not Canvas canvas || !Camera.All[c].Sees(canvas) || IsOpenAbove(canvas.Object)) continue;
                if (Walk(canvas.Object, at, found, onlyFirst)) return;
            }
        }
    }

    static bool Walk(SceneObject thing, Vector2 at, List<SceneObject> found, bool onlyFirst)
    {
        if (thing.Group is { IsLive: true, BlocksTaps: false }) return false;
        if (thing.Mask is { IsLive: true } && !thing.Rect!.Contains(at)) return false;
        for (int i = thing.Children.Count - 1; i >= 0; i--)
        {
            SceneObject child = thing.Children[i];
            // A child with a canvas of its own is left out, as Collect reaches it through
            // Renderer.All and could otherwise add it twice.
            if (child.Active && child.Canvas == null && Walk(child, at, found, onlyFirst)) return true;
        }
        if (thing.Graphic is not { IsLive: true, TakesTaps: true } graphic || !thing.Exists() || !graphic.IsHit(at)) return false;
        found.Add(thing);
        // True ends the whole search, up through Collect; false lets parents and whatever lies
        // behind be added too.
        return onlyFirst;
    }

    /// <summary>True when a group above the canvas lets taps through.</summary>
    static bool IsOpenAbove(SceneObject thing)
    {
        // Walk checks the canvas's own group but starts at a nested canvas directly, so the groups
        // above it are checked here.
        for (SceneObject? above = thing.Parent; above != null; above = above.Parent)
            if (above.Group is { IsLive: true, BlocksTaps: false }) return true;
        return false;
    }
}
