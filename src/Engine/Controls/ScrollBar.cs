using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Shows how much there is in the scroll view above it, and where one is. Nothing when all of it is seen.</summary>
public sealed class ScrollBar : Graphic
{
    [Setting] public SKColor Track = new(0x22, 0x1C, 0x1A, 0xB0);

    public ScrollBar() => (Colour, TakesTaps) = (new(0xC9, 0xA1, 0x5A), false);

    protected internal override void Draw(Pen pen)
    {
        if (Object.GetAbove<ScrollView>() is not { } scroll || scroll.Seen is not { Length: < .999f } seen) return;
        Vector2 size = pen.PlaceRect(Object);
        bool upright = size.Y >= size.X;
        float length = upright ? size.Y : size.X, round = Math.Min(size.X, size.Y) / 2;
        Bar(0, length, Track);
        float from = Math.Clamp(seen.Start, 0, 1) * length, to = Math.Clamp(seen.Start + seen.Length, 0, 1) * length;
        Bar(Math.Min(from, length - 4 * round), Math.Max(to, from + 4 * round), Colour);

        void Bar(float begin, float end, SKColor colour) =>
            pen.Canvas.DrawRoundRect(upright ? new SKRect(0, begin, size.X, end) : new SKRect(begin, 0, end, size.Y), round, round, pen.Paint(colour));
    }
}
