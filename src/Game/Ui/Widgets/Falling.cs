using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Draws rain, snow, petals or sparks in its rectangle.</summary>
public sealed class Falling : Graphic
{
    /// <summary>One drop, flake or spark.</summary>
    /// <param name="X">Place at second 0, as a share of the width.</param>
    /// <param name="Y">Place at second 0, as a share of the height.</param>
    /// <param name="Pace">Factor for the speed.</param>
    /// <param name="Size">Factor for thickness, length and brightness.</param>
    /// <param name="Phase">Angle at which it begins to sway.</param>
    readonly record struct Piece(float X, float Y, float Pace, float Size, float Phase);

    Piece[] pieces = [];

    [Setting] public int Count = 60;
    /// <summary>Pixels per second, to the right and down.</summary>
    [Setting] public Vector2 Way = new(0, 60);
    [Setting] public float Thickness = 3;
    /// <summary>Length of a stroke in pixels; 0 draws round pieces.</summary>
    [Setting] public float Length;
    /// <summary>Pixels by which pieces sway to each side.</summary>
    [Setting] public float Sway;
    /// <summary>True when pieces fade on their way.</summary>
    [Setting] public bool Fades;

    public Falling() => TakesTaps = false;

    protected override void Draw(Pen pen)
    {
        if (pieces.Length != Count) pieces = Scatter(Count);
        Vector2 size = pen.PlaceRect(Object), along = Length == 0 ? default : Vector2.Normalize(Way) * Length;
        float now = (float)(Clock.SinceStart % 3600);
        foreach (Piece piece in pieces)
        {
            Vector2 went = Way * piece.Pace * now;
            float x = Share(piece.X + went.X / size.X), y = Share(piece.Y + went.Y / size.Y);
            float wayLeft = Way.Y < 0 ? y : 1 - y;
            float visible = Fades ? wayLeft : 1;
            SKColor colour = Colour.WithAlpha((byte)(Colour.Alpha * visible * (.5f + .5f * piece.Size)));
            Vector2 at = new(x * size.X + Sway * MathF.Sin(now * (.6f + piece.Pace) + piece.Phase), y * size.Y);
            float thick = Thickness * (.5f + .5f * piece.Size);
            if (Length == 0) pen.Canvas.DrawCircle(at.X, at.Y, thick / 2, pen.Paint(colour));
            else pen.Canvas.DrawLine(at.X, at.Y, at.X + along.X * piece.Size, at.Y + along.Y * piece.Size, pen.Stroke(colour, thick));
        }
    }

    /// <summary>Lets a piece that has left the rectangle come in again on the other side.</summary>
    static float Share(float place) => place - MathF.Floor(place);

    /// <summary>Uses a fixed seed, so that the game's own random numbers stay the same.</summary>
    static Piece[] Scatter(int count)
    {
        var random = new Random(5);
        return [.. Enumerable.Range(0, count).Select(_ => new Piece(random.NextSingle(), random.NextSingle(), .7f + random.NextSingle() * .6f,
            .3f + random.NextSingle() * .7f, random.NextSingle() * MathF.Tau))];
    }
}
