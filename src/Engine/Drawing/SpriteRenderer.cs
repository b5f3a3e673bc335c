using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>A sprite standing in the world.</summary>
public sealed class SpriteRenderer : Renderer
{
    [Setting] public Sprite? Sprite;
    /// <summary>Multiplies the picture.</summary>
    [Setting] public SKColor Colour = SKColors.White;
    [Setting] public bool FlipX;
    [Setting] public Tone Tone;

    protected internal override void Draw(Pen pen)
    {
        if (Sprite?.Picture.Image is not { } pixels || Colour.Alpha == 0) return;
        for (SceneObject? above = Object; above != null; above = above.Parent) above.Group?.LayOver(pen);
        if (Tone > pen.Tone) pen.Tone = Tone;

        float unit = 1 / Sprite.UnitsPerWorld;
        pen.Place(new Matrix3x2(FlipX ? -unit : unit, 0, 0, -unit, 0, 0) * Object.World2D);
        (float left, float top) = (-Sprite.Pivot.X * Sprite.Size.X, (Sprite.Pivot.Y - 1) * Sprite.Size.Y);
        SpritePainter.Draw(pen.Canvas, Sprite, pixels, new SKRect(left, top, left + Sprite.Size.X, top + Sprite.Size.Y), pen.Tint(Colour));
    }

    /// <summary>Moves everything below an object to one place in the drawing order, keeping their order among themselves.</summary>
    public static void Reorder(SceneObject thing, int order)
    {
        foreach (Renderer renderer in thing.AllBelow<Renderer>()) renderer.Order = order;
    }
}
