using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Finds and measures the template from which a list makes its cells.</summary>
internal static class CellBox
{
    /// <summary>Says what is missing when the list has neither a named template nor a first child; null when nothing is.</summary>
    public static string? Missing(object? named, SceneObject list) =>
        named == null && list.Children.Count == 0 ? "A list needs a template for its cells: its first child" : null;

    /// <summary>Size of a template with all its visible children, in the scale of its parent.</summary>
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
                low = Vector2.Min(low, Vector2.Min(a, b));
                high = Vector2.Max(high, Vector2.Max(a, b));
            }
            foreach (SceneObject child in thing.Children) if (child.Active) Add(child);
        }
    }
}
