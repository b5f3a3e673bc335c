/*
 * Paints rank signs, each a Picture of 68 by 72 whose callback does the drawing. Medal makes the
 * three coloured ones from a metal and a ribbon colour, with the scalloped outline from Edge;
 * Token has a simpler drawing of its own. In both, the ribbon tails come first and the coin after
 * them, so that it hides their upper ends.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Signs of ranks: three medals on ribbons, and a plain token for all lower ranks.</summary>
static class Medals
{
    const float Middle = 34, Height = 28, Radius = 21;
    const int Waves = 12;

    public static readonly Picture Gold = Medal("#F0C04A", "#C8432F"), Silver = Medal("#C9D2DA", "#3F6F94"), Bronze = Medal("#C98450", "#55793F");

    public static readonly Picture Token = new(68, 72, g =>
    {
        foreach (bool mirror in (ReadOnlySpan<bool>)[false, true])
            g.At(Middle, 0, () => g.Shape("M-1 40L-13 38L-14 61L-8 57L-3 63Z", Ink.GoldLow.Dark(.35f), 3, 2), mirror: mirror);
        g.Oval(Middle, Height, Radius - 2, Radius - 2, Ink.GoldLow.Dark(.15f), 4, 3);
        using var rim = Brushwork.Pen(Ink.Gold.Alpha(.6f), 2);
        g.DrawCircle(Middle, Height, Radius - 6, rim);
    });

    static Picture Medal(string metal, string ribbon) => new(68, 72, g =>
    {
        SKColor coin = Ink.Hex(metal);
        foreach (bool mirror in (ReadOnlySpan<bool>)[false, true])
            g.At(Middle, 0, () => g.Shape("M-2 40L-20 38L-23 66L-14 61L-8 69Z", Ink.Hex(ribbon), 3, 2), mirror: mirror);
        using SKPath edge = Edge();
        g.Shape(edge, coin.Dark(.12f), 4, 3);
        g.Oval(Middle, Height, Radius - 3, Radius - 3, coin.Light(.12f), 0, 2);
        g.Brush("M20 20Q25 12 34 11", 4, SKColors.White.Alpha(.7f));
    });

    static SKPath Edge()
    {
        using var edge = new SKPathBuilder();
        edge.MoveTo(At(0));
        // Eight points for each of the 12 waves, 96 in all; MoveTo has set point 0, and Close
        // joins the last one back to it.
        for (int i = 1; i < Waves * 8; i++) edge.LineTo(At(MathF.Tau * i / (Waves * 8)));
        edge.Close();
        return edge.Detach();

        static SKPoint At(float turn)
        {
            // Swings between 21 and 24.6, so the inner disc of radius 18 leaves a rim at least 3
            // wide. Turn 0 is a crest at the top, at y 28 - 24.6 = 3.4.
            float radius = Radius + 1.8f + 1.8f * MathF.Cos(turn * Waves);
            return new(Middle + radius * MathF.Sin(turn), Height - radius * MathF.Cos(turn));
        }
    }
}
