using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Brush stroke across the screen after the last hit on a boss.</summary>
sealed class BrushStroke : Renderer
{
    /// <summary>Draw order over the dusk and behind figures that stand out.</summary>
    const int OverDusk = 34;
    /// <summary>Half of the length, in fight units.</summary>
    const float Long = 9;
    /// <summary>Half of the greatest thickness, in fight units.</summary>
    const float Thick = .34f;
    /// <summary>Slope of the stroke, in radians.</summary>
    const float Slant = .2f;
    /// <summary>Seconds in which the stroke is drawn.</summary>
    const float DrawnSeconds = .09f;
    /// <summary>Seconds until the stroke begins to fade.</summary>
    const float FadeFromSeconds = .3f;
    const float FadeSeconds = .4f;
    static readonly SKColor White = new(0xFF, 0xF6, 0xE2);
    /// <summary>Thin lines beside the stroke. Start and end are shares of the half length, the other numbers fight units.</summary>
    static readonly (float Aside, float From, float To, float Thick)[] Hairs = [(.36f, -.5f, .95f, .05f), (-.33f, -.9f, .35f, .06f), (.47f, .1f, .8f, .03f)];

    SKPath stroke = null!;
    float age = float.MaxValue;

    protected override void OnCreated()
    {
        Order = OverDusk;
        using var edge = new SKPathBuilder();
        edge.MoveTo(-Long, 0);
        edge.CubicTo(-Long * .6f, Thick * .5f, -Long * .2f, Thick, Long * .1f, Thick * .9f);
        edge.CubicTo(Long * .5f, Thick * .7f, Long * .8f, Thick * .3f, Long, 0);
        edge.CubicTo(Long * .7f, -Thick * .2f, Long * .4f, -Thick * .8f, 0, -Thick * .8f);
        edge.CubicTo(-Long * .4f, -Thick * .7f, -Long * .7f, -Thick * .1f, -Long, 0);
        edge.Close();
        foreach ((float aside, float from, float to, float thick) in Hairs)
            edge.AddPoly([new(from * Long, aside), new((from + to) / 2 * Long, aside + thick), new(to * Long, aside)], close: true);
        stroke = edge.Detach();
    }

    /// <param name="back">Direction of the stroke: 1 to the right, -1 to the left.</param>
    public void Draw(Vector2 through, float back)
    {
        age = 0;
        Object.LocalPosition = new(through, 0);
        Object.LocalScale = new(back, 1, 1);
    }

    protected override void OnUpdate() => age += Clock.RealStep;

    protected override void Draw(Pen pen)
    {
        float left = Math.Clamp(1 - (age - FadeFromSeconds) / FadeSeconds, 0, 1);
        if (left == 0) return;
        float drawn = Math.Min(age / DrawnSeconds, 1);
        pen.Place(Matrix3x2.CreateTranslation(Long, 0) * Matrix3x2.CreateScale(drawn, left) * Matrix3x2.CreateTranslation(-Long, 0)
            * Matrix3x2.CreateRotation(Slant) * Object.World2D);
        pen.Canvas.DrawPath(stroke, pen.Paint(White.WithAlpha((byte)(left * 255))));
    }

    protected override void OnDestroyed() => stroke.Dispose();
}
