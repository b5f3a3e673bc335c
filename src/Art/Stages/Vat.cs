/*
 * Paints a card picture in two steps: the scene inside a rounded clip, then the card over its
 * edge. Inside the clip the order gives the depth: night, glow, person, flames, steam and a dark
 * foot.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A person who is being tempered in a vat over a fire. 438 x 642.</summary>
static class Vat
{
    public static void Draw(SKCanvas g, Look look)
    {
        var r = new SKRect(0, 0, 438, 642);
        using var box = Controls.RoundPath(SKRect.Inflate(r, -5, -5), 16);
        g.Inside(box, () =>
        {
            using (var night = Brushwork.Blend(r, [Ink.Hex("#3A3040"), Ink.Hex("#5A3A34"), Ink.Hex("#2A1D1B")])) g.DrawRect(r, night);
            g.Glow(r.MidX, r.Bottom - 140, 320, Ink.Hex("#FF8A3A").Alpha(.75f));
            // 181 is the middle of the bust before scaling, so 181 * .92 left of the card's middle
            // centres it. The with expression changes a copy, and the caller's look stays as it
            // was.
            g.At(r.MidX - 181 * .92f, r.Top + 98,   // below the person's name
                () => Portrait.Bust(g, look with
                {
                    Over = Over.Vat,
                    Tool = Tool.None,
                    Off = Tool.None,
                    Back = Tool.None,
                    Facing = Facing.Front
                }, Mood.Surprised), .92f);
            for (int i = 0; i < 9; i++) g.At(r.Left + 40 + i * 45, r.Bottom - 132 + i % 2 * 8, () =>
            {
                g.Shape("M0 34C-24 30 -22 4 -8 -10C-8 0 0 0 0 -26C16 -12 26 12 16 26Q10 34 0 34Z", Ink.Hex("#E8703A"), 3, 3);
                g.Fill("M1 32C-10 28 -8 14 2 2C6 14 14 20 8 28Z", Ink.Hex("#FFD86A"));
            }, 1.02f + i % 3 * .14f);
            // i % 3 picks one of three columns and i / 3 one of five rows, each 42 higher. The
            // sine moves the puffs out of line by up to 22.
            for (int i = 0; i < 15; i++)
                g.Glow(r.MidX - 118 + i % 3 * 118 + MathF.Sin(i * 1.9f) * 22, r.Top + 300 - i / 3 * 42, 34 + i * 2.4f, SKColors.White.Alpha(.12f));
            var foot = new SKRect(r.Left, r.Bottom - 124, r.Right, r.Bottom);
            using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.95f), Ink.Lacquer], [0, .3f, 1]);
            g.DrawRect(foot, dark);
        });
        Pieces.Card.Draw(g, r);
    }
}
