using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>One moment of an animation: where it lies on the sheet, and where its upper left corner belongs, in pixels of the sheet from the point it plays at.</summary>
public readonly record struct Frame(SKRectI Area, SKPointI Offset);

/// <summary>The moments of an animation side by side, each cut to what is drawn. They follow each other at even steps.</summary>
public sealed class Sheet : IDisposable
{
    /// <summary>Keeps neighbours from bleeding into each other when the sheet is drawn smaller.</summary>
    const int Gap = 2;
    const int Widest = 2048;

    public SKBitmap Picture { get; }
    public IReadOnlyList<Frame> Frames { get; }
    public float Seconds { get; }
    public float Density { get; }

    Sheet(SKBitmap picture, Frame[] frames, float seconds, float density) { Picture = picture; Frames = frames; Seconds = seconds; Density = density; }

    /// <summary>The moment that is seen so many seconds after the start.</summary>
    public Frame At(float seconds, bool loops)
    {
        if (Seconds <= 0) return Frames[0];
        int i = (int)(seconds / Seconds * Frames.Count);
        return Frames[loops ? i % Frames.Count : Math.Clamp(i, 0, Frames.Count - 1)];
    }

    internal static Sheet Of(Animation animation, float density, int count)
    {
        var room = animation.Room; int width = (int)MathF.Ceiling(room.Width * density), height = (int)MathF.Ceiling(room.Height * density);
        // What loops comes back to its start by itself; anything else ends with its last moment.
        int steps = animation.Loops ? count : Math.Max(1, count - 1);
        var moments = new (SKBitmap? Cut, SKPointI Offset)[count];
        using (var easel = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)))
        using (var g = new SKCanvas(easel))
        {
            g.Scale(density); g.Translate(-room.Left, -room.Top);
            for (int i = 0; i < count; i++)
            {
                g.Clear(); animation.Draw(g, i / (float)steps); g.Flush();
                var box = Content(easel); if (box.IsEmpty) continue;
                var cut = new SKBitmap(easel.Info.WithSize(box.Width, box.Height)); Copy(easel, box, cut, 0, 0);
                moments[i] = (cut, new((int)MathF.Round(room.Left * density) + box.Left, (int)MathF.Round(room.Top * density) + box.Top));
            }
        }
        return Pack(moments, animation.Seconds, density);
    }

    /// <summary>Rows of like height waste little.</summary>
    static Sheet Pack((SKBitmap? Cut, SKPointI Offset)[] moments, float seconds, float density)
    {
        var frames = new Frame[moments.Length]; int x = 0, y = 0, row = 0, width = 1;
        foreach (int i in Enumerable.Range(0, moments.Length).Where(i => moments[i].Cut != null).OrderByDescending(i => moments[i].Cut!.Height))
        {
            var cut = moments[i].Cut!;
            if (x > 0 && x + cut.Width > Widest) { x = 0; y += row + Gap; row = 0; }
            frames[i] = new(SKRectI.Create(x, y, cut.Width, cut.Height), moments[i].Offset);
            x += cut.Width + Gap; row = Math.Max(row, cut.Height); width = Math.Max(width, x - Gap);
        }
        var sheet = new SKBitmap(new SKImageInfo(width, Math.Max(1, y + row), SKColorType.Rgba8888, SKAlphaType.Premul)); sheet.Erase(SKColors.Transparent);
        for (int i = 0; i < moments.Length; i++)
            if (moments[i].Cut is { } cut) { Copy(cut, SKRectI.Create(cut.Width, cut.Height), sheet, frames[i].Area.Left, frames[i].Area.Top); cut.Dispose(); }
        return new(sheet, frames, seconds, density);
    }

    static SKRectI Content(SKBitmap picture)
    {
        int left = picture.Width, right = 0, top = -1, bottom = 0; var pixels = picture.GetPixelSpan();
        for (int y = 0; y < picture.Height; y++)
        {
            var row = pixels.Slice(y * picture.RowBytes, picture.Width * 4); int first = row.IndexOfAnyExcept((byte)0); if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y + 1; left = Math.Min(left, first / 4); right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / 4 + 1);
        }
        return top < 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }

    static void Copy(SKBitmap from, SKRectI area, SKBitmap to, int x, int y)
    {
        Span<byte> source = from.GetPixelSpan(), target = to.GetPixelSpan();
        for (int row = 0; row < area.Height; row++)
            source.Slice((area.Top + row) * from.RowBytes + area.Left * 4, area.Width * 4).CopyTo(target[((y + row) * to.RowBytes + x * 4)..]);
    }

    public void Dispose() => Picture.Dispose();
}
