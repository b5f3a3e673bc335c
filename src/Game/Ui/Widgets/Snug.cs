using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Makes a window only as high as the list or text in it needs. The height in the page's file is the greatest; on a screen that is higher than the
/// design, the difference is added.
/// </summary>
public sealed class Snug : Component
{
    /// <summary>Name of the scroll view whose content is measured.</summary>
    [Setting] public string Around = "";
    /// <summary>Smallest height in pixels.</summary>
    [Setting] public float Least = 240;

    /// <summary>Height in the page's file.</summary>
    float designed;
    ScrollView? inner;

    protected override void OnCreated() => designed = Object.Rect!.Size.Y;

    protected override void OnLayout()
    {
        inner ??= Object.FindByName(Around)?.Get<ScrollView>();
        if (inner?.Content?.Rect is not { } content) return;
        Vector2 size = Object.Rect!.Size;
        float most = designed + Screen.Size.Y - Screen.Design.Y;
        float height = Math.Clamp(size.Y + content.Size.Y - inner.Viewport.Rect!.Size.Y, Math.Min(Least, most), most);
        if (Math.Abs(height - size.Y) > .5f) Object.Rect.Resize(size with { Y = height });
    }
}
