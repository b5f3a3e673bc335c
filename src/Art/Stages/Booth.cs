using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Where guests are asked in: three of them before their hills, room for buttons below. 636 x 642.</summary>
static class Booth
{
    public static void Draw(SKCanvas g, SKColor tint, params string[] guests)
    {
        var r = new SKRect(0, 0, 636, 642);
        using var box = Controls.RoundPath(SKRect.Inflate(r, -5, -5), 18);
        g.Inside(box, () =>
        {
            Hills.Draw(g, r, tint, guests.Length + tint.Red, top: .36f); g.Glow(r.MidX, r.Top + 300, 330, Ink.Paper.Alpha(.7f));
            foreach (int i in (int[])[0, 2, 1])
            {
                Look guest = Heroes.All[guests[i]];
                // Whatever the one in front holds up would hide a neighbour.
                if (i == 1) guest = guest with { Tool = Tool.None, Off = Tool.None };
                g.At(r.MidX - 181 + (i - 1) * 178, r.Top + (i == 1 ? 82 : 116), () => Portrait.Bust(g, guest), i == 1 ? 1.06f : .96f);
            }
            var foot = new SKRect(r.Left, r.Bottom - 260, r.Right, r.Bottom);
            using var dark = Brushwork.Blend(foot, [Ink.Lacquer.Alpha(0), Ink.Lacquer.Alpha(.97f), Ink.Lacquer], [0, .45f, 1]);
            g.DrawRect(foot, dark);
        });
        Pieces.Card.Draw(g, r);
    }
}
