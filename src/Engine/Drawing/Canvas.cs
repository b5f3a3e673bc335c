using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Draws the graphics below it in tree order, as one piece. A canvas below another one is a piece of its own.</summary>
public sealed class Canvas : Renderer
{
    protected internal override void Draw(Pen pen)
    {
        Group.LayAllOver(Object.Parent, pen);   // what a nested canvas hangs below still fades and greys it
        Draw(Object, pen);
    }

    static void Draw(SceneObject thing, Pen pen)
    {
        (float alpha, Tone tone, float light, Matrix3x2 view) = (pen.Alpha, pen.Tone, pen.Light, pen.View);
        thing.Group?.LayOver(pen);
        if (thing.Control is { IsLive: true } control) control.LayOver(pen);
        if (pen.Alpha > 0)
        {
            Mask? mask = thing.Mask is { IsLive: true } live ? live : null;
            if (mask != null)
            {
                pen.Canvas.Save();
                Vector2 size = pen.PlaceRect(thing);
                pen.Canvas.ClipRect(new SKRect(-mask.Margin, -mask.Margin, size.X + mask.Margin, size.Y + mask.Margin), antialias: true);
            }
            if (thing.Graphic is { IsLive: true } graphic) Draw(graphic, pen);
            IReadOnlyList<SceneObject> children = thing.Children;
            for (int i = 0; i < children.Count; i++) if (children[i].Active && children[i].Canvas == null) Draw(children[i], pen);
            if (mask != null) pen.Canvas.Restore();
        }
        (pen.Alpha, pen.Tone, pen.Light, pen.View) = (alpha, tone, light, view);
    }

    /// <summary>Draws one graphic. If it fails, the others are still drawn.</summary>
    static void Draw(Graphic graphic, Pen pen)
    {
        int saved = pen.Canvas.SaveCount;
        try { graphic.Draw(pen); }
        catch (Exception fault)
        {
            pen.Canvas.RestoreToCount(saved);
            Log.Fault(fault, $"Drawing {graphic.Object}");
        }
    }
}
