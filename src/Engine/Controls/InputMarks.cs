using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>The caret, the selection, and the line below a text that is being composed.</summary>
internal sealed class InputMarks : Graphic
{
    static readonly SKColor Gold = new(0xF0, 0xD7, 0x9A);
    float sinceChange;

    internal bool Live;
    internal float Caret, Height;
    /// <summary>X is where it begins, Y where it ends.</summary>
    internal Vector2 Selection, Underline;

    /// <summary>Shows the caret at once. After a while it blinks.</summary>
    internal void ShowCaret() => sinceChange = 0;

    protected internal override void OnUpdate() => sinceChange += Clock.RealStep;

    protected internal override void Draw(Pen pen)
    {
        if (!Live) return;
        Vector2 size = pen.PlaceRect(Object);
        float top = (size.Y - Height) / 2;
        if (Selection.Y > Selection.X) pen.Canvas.DrawRect(Selection.X, top, Selection.Y - Selection.X, Height, pen.Paint(Gold.WithAlpha(90)));
        if (Underline.Y > Underline.X) pen.Canvas.DrawRect(Underline.X, top + Height, Underline.Y - Underline.X, 1.5f, pen.Paint(Gold));
        if (sinceChange % 1 < .6f) pen.Canvas.DrawRect(Caret, top, 2, Height, pen.Paint(Gold));
    }
}
