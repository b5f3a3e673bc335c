using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Makes a window only as high as the list or text in it needs. Its greatest height is that of the page's file, and on high screens what they have
/// beyond the design, too.
/// </summary>
public sealed class Snug : Component
{
    /// <summary>Name of the scroll view whose content is measured.</summary>
    [Setting] public string Around = "";
    [Setting] public float Least = 240;

    float high;
    ScrollView? inner;

    protected override void OnCreated() => high = Object.Rect!.Size.Y;

    protected override void OnLayout()
    {
        inner ??= Object.FindByName(Around)?.Get<ScrollView>();
        if (inner?.Content?.Rect is not { } content) return;
        Vector2 size = Object.Rect!.Size;
        float most = high + Screen.Size.Y - Screen.Design.Y;
        float height = Math.Clamp(size.Y + content.Size.Y - inner.Viewport.Rect!.Size.Y, Math.Min(Least, most), most);
        if (Math.Abs(height - size.Y) > .5f) Object.Rect.Resize(size with { Y = height });
    }
}
