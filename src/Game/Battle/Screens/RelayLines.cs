using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// The plan of a team, scratched into the ground between the places: arrows from hand to hand, which are drawn one after the other whenever it changes.
/// </summary>
sealed class RelayLines : Graphic
{
    const float Seconds = .28f, Wide = 7, Edge = 4, Head = 20;
    /// <summary>Of a place, seen from the side: arrows end at its rim. And how far they swing out, so that the way back is another.</summary>
    const float Across = 74, Deep = 28, Swing = .2f;
    static readonly SKColor Ink = new(0x22, 0x1C, 0x1A, 0xB0);
    static readonly SKColor[] Colours = [new(0xFF, 0xD8, 0x5A), new(0x8F, 0xE0, 0xB8), new(0xFF, 0xA9, 0x8A)];

    (SceneObject From, SceneObject To, SKColor Colour)[] arrows = [];
    double began;

    public RelayLines() => TakesTaps = false;

    /// <summary>Each has its own, here and where it is written.</summary>
    public static SKColor ColourOf(int relay) => Colours[relay % Colours.Length];

    public void Show(SceneObject[][] relays)
    {
        (SceneObject, SceneObject, SKColor)[] now = [.. relays.SelectMany(static (relay, i) =>
            relay.Zip(relay.Skip(1), (from, to) => (from, to, ColourOf(i))))];
        if (!now.SequenceEqual(arrows)) (arrows, began) = (now, Clock.SinceStart);
    }

    protected override void Draw(Pen pen)
    {
        pen.Place(Object.World2D);
        float drawn = (float)(Clock.SinceStart - began) / Seconds;
        for (int i = 0; i < arrows.Length && drawn > i; i++) DrawArrow(pen, arrows[i].From, arrows[i].To, arrows[i].Colour, Math.Min(1, drawn - i));
    }

    static void DrawArrow(Pen pen, SceneObject start, SceneObject goal, SKColor colour, float share)
    {
        float size = start.LocalScale.X;
        Vector2 from = start.Rect!.AnchoredPosition, to = goal.Rect!.AnchoredPosition, way = to - from;
        Vector2 bend = (from + to) / 2 + new Vector2(way.Y, -way.X) * Swing;
        (from, to) = (Rim(from, bend), Rim(to, bend));
        Vector2 tip = At(share), along = Vector2.Normalize(tip - At(share - .08f)) * Head * size, aside = new Vector2(-along.Y, along.X) * .6f;
        using var line = new SKPathBuilder();
        line.MoveTo(from.X, from.Y);
        // The part of the curve that is there already is a curve, too.
        Vector2 part = Vector2.Lerp(from, bend, share), neck = tip - along;
        line.QuadTo(part.X, part.Y, neck.X, neck.Y);
        using var head = new SKPathBuilder();
        head.AddPoly([Point(tip), Point(neck + aside), Point(neck - aside)], close: true);
        using SKPath shaft = line.Detach(), arrow = head.Detach();
        pen.Canvas.DrawPath(shaft, pen.Stroke(Ink, (Wide + Edge) * size));
        pen.Canvas.DrawPath(arrow, pen.Stroke(Ink, Edge * size));
        pen.Canvas.DrawPath(shaft, pen.Stroke(colour, Wide * size));
        pen.Canvas.DrawPath(arrow, pen.Paint(colour));

        Vector2 At(float t) => Vector2.Lerp(Vector2.Lerp(from, bend, t), Vector2.Lerp(bend, to, t), t);
        Vector2 Rim(Vector2 middle, Vector2 towards)
        {
            Vector2 aim = towards - middle;
            return middle + aim / (aim / new Vector2(Across, Deep)).Length() * size;
        }
        static SKPoint Point(Vector2 at) => new(at.X, at.Y);
    }
}
