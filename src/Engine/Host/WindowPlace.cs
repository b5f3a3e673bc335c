using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Remembers place and size of the window, but not those of full screen.</summary>
public sealed class WindowPlace(Preferences kept)
{
    const string Width = "Width", Height = "Height", X = "MiddleX", Y = "MiddleY";
    const int Unknown = int.MinValue;

    /// <summary>Size that Find has returned.</summary>
    SKSizeI found;

    /// <summary>Middle of the window the last time, which tells its display; null the first time.</summary>
    public SKPointI? Middle => kept.Get(X, Unknown) != Unknown ? new(kept.Get(X, 0), kept.Get(Y, 0)) : null;

    /// <param name="scale">Factor by which the display enlarges everything. The size is kept without it, so that the window looks as large on others.</param>
    public void Keep(SKRectI window, float scale)
    {
        kept.Set(X, window.MidX);
        kept.Set(Y, window.MidY);
        if (window.Size == found) return;   // a window that was cut to a small display keeps its size for larger ones
        kept.Set(Width, (int)MathF.Round(window.Width / scale));
        kept.Set(Height, (int)MathF.Round(window.Height / scale));
    }

    /// <summary>Place and size for the window on a display, smaller than last time if there is no room.</summary>
    public SKRectI Find(SKRectI room, float scale)
    {
        float width = kept.Get(Width, (int)Screen.Design.X), height = kept.Get(Height, (int)Screen.Design.Y);
        float zoom = Math.Min(scale, Math.Min(room.Width / width, room.Height / height));
        SKSizeI size = new((int)MathF.Round(width * zoom), (int)MathF.Round(height * zoom));
        found = size;
        SKPointI middle = Middle ?? new(room.MidX, room.MidY);
        int left = Math.Clamp(middle.X - size.Width / 2, room.Left, room.Right - size.Width);
        int top = Math.Clamp(middle.Y - size.Height / 2, room.Top, room.Bottom - size.Height);
        return SKRectI.Create(left, top, size.Width, size.Height);
    }
}
