using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The template that a list makes its cells of.</summary>
internal static class CellBox
{
    /// <summary>Without one that is named, the first child serves.</summary>
    public static string? Missing(object? named, SceneObject list) =>
        named == null && list.Children.Count == 0 ? "A list needs a template for its cells: its first child" : null;

    /// <summary>
    /// The room that a template takes in its parent with all that is seen of it, also beyond its own rectangle. In its parent: the
    /// page around it may be growing just now.
    /// </summary>
    public static Vector2 Measure(SceneObject template)
    {
        SceneObject around = template.Parent!;
        (Vector2 low, Vector2 high) = (new(float.MaxValue), new(float.MinValue));
        Add(template);
        return high - low;

        void Add(SceneObject thing)
        {
            if (thing.Rect is { } rect)
            {
                Vector2 a = around.ToLocal(thing.ToWorld(rect.Low)), b = around.ToLocal(thing.ToWorld(rect.High));
                (low, high) = (Vector2.Min(low, Vector2.Min(a, b)), Vector2.Max(high, Vector2.Max(a, b)));
            }
            foreach (SceneObject child in thing.Children) if (child.Active) Add(child);
        }
    }
}
