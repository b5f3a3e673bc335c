using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// One moment of an animation: where it lies on the sheet, and where its upper left corner belongs, in pixels of the sheet from the
/// point at which the animation plays.
/// </summary>
public readonly record struct Frame(SKRectI Area, SKPointI Offset);

/// <summary>The moments of an animation on one picture, each cut to what is drawn. They follow each other at equal steps.</summary>
public sealed class Sheet : IDisposable
{
    /// <summary>Pixels between neighbours, or they would bleed into each other when the sheet is drawn smaller.</summary>
    const int Gap = 2;
    const int Widest = 2048;

    public SKBitmap Picture { get; }
    public IReadOnlyList<Frame> Frames { get; }

    Sheet(SKBitmap picture, Frame[] frames)
    {
        Picture = picture;
        Frames = frames;
    }

    internal static Sheet Of(Animation animation, float density, int count)
    {
        var room = animation.Room;
        int width = (int)MathF.Ceiling(room.Width * density), height = (int)MathF.Ceiling(room.Height * density);
        var corner = new SKPointI((int)MathF.Round(room.Left * density), (int)MathF.Round(room.Top * density));
        // A loop leads back to its start by itself; other animations end with their last moment.
        int steps = animation.Loops ? count : Math.Max(1, count - 1);
        var moments = new (SKBitmap? Cut, SKPointI Offset)[count];
        using (var easel = Brushwork.Blank(width, height))
        using (var g = new SKCanvas(easel))
        {
            g.Translate(-corner.X, -corner.Y);
            g.Scale(density);
            var known = new Dictionary<float, int>();
            for (int i = 0; i < count; i++)
            {
                float moment = animation.RoundMoment(i / (float)steps);
                if (!known.TryAdd(moment, i))
                {
                    moments[i] = moments[known[moment]];
                    continue;
                }
                g.Clear();
                animation.Draw(g, moment);
                g.Flush();
                var box = Content(easel);
                if (box.IsEmpty) continue;
                var cut = new SKBitmap(easel.Info.WithSize(box.Width, box.Height));
                Copy(easel, box, cut, 0, 0);
                moments[i] = (cut, new(corner.X + box.Left, corner.Y + box.Top));
                // A pose that is held is stored only once.
                if (i > 0 && moments[i - 1].Cut is { } last && last.GetPixelSpan().SequenceEqual(cut.GetPixelSpan()))
                {
                    cut.Dispose();
                    moments[i].Cut = last;
                }
            }
        }
        return Pack(moments);
    }

    static Sheet Pack((SKBitmap? Cut, SKPointI Offset)[] moments)
    {
        SKBitmap[] cuts = [.. moments.Select(m => m.Cut).OfType<SKBitmap>().Distinct().OrderByDescending(c => c.Height)];
        int widest = cuts.Select(c => c.Width).DefaultIfEmpty(1).Max();
        // Which width wastes least depends on how the cuts fit, so some are tried.
        var (areas, size) = Enumerable.Range(1, 8)
            .Select(columns => Rows(cuts, Math.Clamp(columns * (widest + Gap), widest, Math.Max(widest, Widest))))
            .MinBy(r => (long)r.Size.Width * r.Size.Height);
        var sheet = Brushwork.Blank(size.Width, size.Height);
        sheet.Erase(SKColors.Transparent);
        foreach (var (cut, at) in areas) Copy(cut, SKRectI.Create(cut.Width, cut.Height), sheet, at.Left, at.Top);
        Frame[] frames = [.. moments.Select(m => m.Cut == null ? default : new Frame(areas[m.Cut], m.Offset))];
        foreach (var cut in cuts) cut.Dispose();
        return new(sheet, frames);
    }

    /// <summary>Lays the cuts out in rows, the highest first: rows of similar height waste little.</summary>
    static (Dictionary<SKBitmap, SKRectI> Areas, SKSizeI Size) Rows(SKBitmap[] cuts, int most)
    {
        var areas = new Dictionary<SKBitmap, SKRectI>();
        int x = 0, y = 0, row = 0, width = 1;
        foreach (var cut in cuts)
        {
            if (x > 0 && x + cut.Width > most)
            {
                x = 0;
                y += row + Gap;
                row = 0;
            }
            areas[cut] = SKRectI.Create(x, y, cut.Width, cut.Height);
            x += cut.Width + Gap;
            row = Math.Max(row, cut.Height);
            width = Math.Max(width, x - Gap);
        }
        return (areas, new(width, Math.Max(1, y + row)));
    }

    static SKRectI Content(SKBitmap picture)
    {
        int left = picture.Width, right = 0, top = -1, bottom = 0;
        var pixels = picture.GetPixelSpan();
        for (int y = 0; y < picture.Height; y++)
        {
            var row = pixels.Slice(y * picture.RowBytes, picture.Width * 4);
            int first = row.IndexOfAnyExcept((byte)0);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y + 1;
            left = Math.Min(left, first / 4);
            right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / 4 + 1);
        }
        return top < 0 ? SKRectI.Empty : new(left, top, right, bottom);
    }

    static void Copy(SKBitmap from, SKRectI area, SKBitmap to, int x, int y)
    {
        Span<byte> source = from.GetPixelSpan(), target = to.GetPixelSpan();
        for (int row = 0; row < area.Height; row++)
            source.Slice((area.Top + row) * from.RowBytes + area.Left * 4,
                area.Width * 4).CopyTo(target[((y + row) * to.RowBytes + x * 4)..]);
    }

    public void Dispose() => Picture.Dispose();
}
