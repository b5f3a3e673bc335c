using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A sprite in a rectangle of the interface; one with borders is stretched between them.</summary>
public class Image : Graphic
{
    /// <summary>Draws nothing, where no sprite at all would be a filled rectangle.</summary>
    static readonly Sprite Unpainted = new(new Picture(1, 1));

    StillCopy? still;

    /// <summary>Null fills the rectangle with the colour, unless that is white: a missing picture leaves no white box.</summary>
    [Setting] public Sprite? Sprite;
    /// <summary>Shown in place of Sprite, for example while a button is pressed; null for none.</summary>
    public Sprite? Override;
    /// <summary>The sprite that is drawn. Override counts once it has been painted.</summary>
    public Sprite? Shown => Override?.Picture.Image != null ? Override : Sprite;
    /// <summary>Share of the picture that is seen, from 0 to 1: from the left, or from the bottom with <see cref="Upwards"/>.</summary>
    [Setting] public float Fill = 1;
    [Setting] public bool Upwards;
    /// <summary>True when the picture keeps its proportions within the rectangle.</summary>
    [Setting] public bool KeepShape;
    /// <summary>
    /// True when the picture fills the rectangle without changing its proportions. The rest reaches beyond the rectangle, least on the side of the
    /// pivot. Pictures with borders above and below grow between them instead.
    /// </summary>
    [Setting] public bool Cover;

    /// <summary>Shows a picture of a film at its own size, with the film's origin at the object's place.</summary>
    public void Play(Sprite? moment)
    {
        Sprite = moment ?? Unpainted;
        if (moment == null) return;
        Object.Rect!.Pivot = moment.Pivot;
        Object.Rect.Resize(moment.Size);
    }

    protected internal override void Draw(Pen pen)
    {
        if (Fill <= 0 || Colour.Alpha == 0) return;
        if (Shown == null && Colour == SKColors.White) return;
        Vector2 size = pen.PlaceRect(Object);
        if (Shown is not { } sprite)
        {
            pen.Canvas.DrawRect(Filled(new(0, 0, size.X, size.Y)), pen.Paint(Colour));
            return;
        }
        if (sprite.Picture.Image is not { } pixels) return;

        SKRect target = Place(pen.Canvas, sprite, size);
        SKPaint paint = pen.Tint(Colour);
        if (Fill < 1)
        {
            pen.Canvas.Save();
            pen.Canvas.ClipRect(Filled(target));
        }
        if (StillCopy.IsWorthIt(pixels, target)) (still ??= new()).Draw(pen.Canvas, sprite, pixels, target, paint);
        else SpritePainter.Draw(pen.Canvas, sprite, pixels, target, paint);
        if (Fill < 1) pen.Canvas.Restore();
    }

    protected internal override void OnDisabled() => still?.Forget();

    /// <summary>The part of a rectangle that `Fill` leaves.</summary>
    SKRect Filled(SKRect whole)
    {
        if (Fill >= 1) return whole;
        return Upwards
            ? new(whole.Left, whole.Bottom - whole.Height * Fill, whole.Right, whole.Bottom)
            : new(whole.Left, whole.Top, whole.Left + whole.Width * Fill, whole.Bottom);
    }

    /// <summary>Rectangle into which the sprite is drawn. If its borders have to keep their shape as well, the canvas is scaled instead.</summary>
    SKRect Place(SKCanvas canvas, Sprite sprite, Vector2 room)
    {
        if (!KeepShape && !Cover) return new(0, 0, room.X, room.Y);
        (Vector2 size, float scale) = (sprite.Size, room.X / sprite.Size.X);
        if (Cover && sprite.Border.Top > 0 && room.Y > size.Y * scale)
        {
            canvas.Scale(scale);
            return new(0, 0, size.X, room.Y / scale);
        }
        SKRect fitted = Fitted(room, size);
        if (sprite.Border == SKRect.Empty) return fitted;
        canvas.Translate(fitted.Left, fitted.Top);
        canvas.Scale(fitted.Width / size.X);
        return new(0, 0, size.X, size.Y);
    }

    SKRect Fitted(Vector2 room, Vector2 size)
    {
        (float across, float up) = (room.X / size.X, room.Y / size.Y);
        float scale = Cover ? Math.Max(across, up) : Math.Min(across, up);
        Vector2 held = Cover && Shown is { } sprite ? new(sprite.Pivot.X, 1 - sprite.Pivot.Y) : new(.5f);
        Vector2 low = (room - size * scale) * held;
        return new(low.X, low.Y, low.X + size.X * scale, low.Y + size.Y * scale);
    }
}
