using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Where the player had the window the last time, and how large, apart from full screen.</summary>
public sealed class WindowPlace(Preferences kept)
{
    const string Width = "Width", Height = "Height", X = "MiddleX", Y = "MiddleY";
    const int Unknown = int.MinValue;

    SKSizeI found;

    /// <summary>Which tells the display it was on; null the first time.</summary>
    public SKPointI? Middle => kept.Get(X, Unknown) != Unknown ? new(kept.Get(X, 0), kept.Get(Y, 0)) : null;

    /// <param name="scale">What the display enlarges everything by: without it the window looks as large on any other.</param>
    public void Keep(SKRectI window, float scale)
    {
        kept.Set(X, window.MidX);
        kept.Set(Y, window.MidY);
        if (window.Size == found) return;   // one that had no room this time may have it the next
        kept.Set(Width, (int)MathF.Round(window.Width / scale));
        kept.Set(Height, (int)MathF.Round(window.Height / scale));
    }

    /// <summary>The same window on a display, as far as that has room.</summary>
    public SKRectI Find(SKRectI room, float scale)
    {
        float width = kept.Get(Width, (int)Screen.Design.X), height = kept.Get(Height, (int)Screen.Design.Y);
        float zoom = Math.Min(scale, Math.Min(room.Width / width, room.Height / height));
        SKSizeI size = found = new((int)MathF.Round(width * zoom), (int)MathF.Round(height * zoom));
        SKPointI middle = Middle ?? new(room.MidX, room.MidY);
        int left = Math.Clamp(middle.X - size.Width / 2, room.Left, room.Right - size.Width);
        int top = Math.Clamp(middle.Y - size.Height / 2, room.Top, room.Bottom - size.Height);
        return SKRectI.Create(left, top, size.Width, size.Height);
    }
}
