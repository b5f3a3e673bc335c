using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Panel that invites guests: three of them before their land, with room for buttons below. 636 x 642.</summary>
static class Booth
{
    public static void Draw(SKCanvas g, string land, params string[] guests)
    {
        var r = new SKRect(0, 0, 636, 642);
        using var box = Controls.RoundPath(SKRect.Inflate(r, -5, -5), 18);
        g.Inside(box, () =>
        {
            Cards.Land(g, r, land, 2, -1);
            g.Glow(r.MidX, r.Top + 250, 330, Ink.Paper.Alpha(.5f));
            foreach (int i in (int[])[0, 2, 1])
            {
                float size = i == 1 ? 1.16f : 1.02f;
                g.At(r.MidX - 181 * size + (i - 1) * 204, r.Top + (i == 1 ? 92 : 64), () => Portrait.Bust(g, Heroes.All[guests[i]]), size);
            }
            var foot = new SKRect(r.Left, r.Bottom - 220, r.Right, r.Bottom);
            using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.97f), Ink.Lacquer], [0, .45f, 1]);
            g.DrawRect(foot, dark);
        });
        Pieces.Card.Draw(g, r);
    }
}
