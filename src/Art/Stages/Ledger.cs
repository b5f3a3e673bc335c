using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The book of favours, with slips of paper between its pages.</summary>
static class Ledger
{
    public const float BookletWidth = 576, BookletHeight = 658;

    /// <summary>A thinner book, about the player. In high windows both books stretch between two of their stitches.</summary>
    public static void Booklet(SKCanvas g) => Cover(g, new(4, 4, 552, 634));

    public static void Draw(SKCanvas g)
    {
        var r = new SKRect(4, 4, 976, 634);
        Cover(g, r);
        g.Shape($"M{r.Right - 96} {r.Top + 24}H{r.Right - 34}V{r.Top + 224}H{r.Right - 96}Z", Ink.Hex("#EBDDB8"), 4, 3);
        for (int i = 0; i < 3; i++)
            g.TextMid("人情账"[i].ToString(), r.Right - 65, r.Top + 62 + i * 60, 46, Ink.Black, Align.Centre, Fonts.Brush);
        // a faint bowl in the weave of the cover
        g.At(804, 478, () =>
        {
            g.Line("M-110 -20Q-96 70 -34 82H34Q96 70 110 -20ZM-110 -20Q0 12 110 -20M-44 -58q-20 -26 0 -50t0 -48M0 -64q-20 -26 0 -50t0 -48M44 -58"
                + "q-20 -26 0 -50t0 -48",
                Ink.Hex("#3A4D5C"), 9);
        });
    }

    static void Cover(SKCanvas g, SKRect r)
    {
        for (int i = 4; i > 0; i--) g.Shape($"M{r.Left + 4} {r.Top + i * 3}H{r.Right + i * 3}V{r.Bottom + i * 3}H{r.Left + 4}Z",
            Ink.Hex(i % 2 == 0 ? "#E5D7B4" : "#CDB78C"), 2.6f, 0);
        using (var cover = Controls.RoundPath(r, 8))
        {
            g.Shape(cover, Ink.Hex("#26323E"), 6, 0);
            g.Inside(cover, () =>
            {
                var dry = new Random(4);
                for (int i = 0; i < 160; i++)
                {
                    float y = dry.Between(r.Top, r.Bottom), x = dry.Between(r.Left, r.Right);
                    g.Line($"M{x} {y}h{dry.Between(20, 70)}", Ink.Hex("#2F3D4A"), 2);
                }
                g.Shade(r, 0, .35f);
            });
        }
        g.Line($"M{r.Left + 40} {r.Top}V{r.Bottom}", Ink.Hex("#E5D7B4"), 3.4f);
        for (int i = 0; i < 7; i++) g.Line($"M{r.Left} {r.Top + 44 + i * 90}H{r.Left + 40}", Ink.Hex("#E5D7B4"), 3.4f);
    }

    /// <summary>A slip for one entry, 352 x 72; the chosen one is red.</summary>
    public static void Slip(SKCanvas g, bool on)
    {
        g.Shape("M20 4H350V68H20L4 36Z", on ? Ink.Cinnabar : Ink.Hex("#6B5844"), 5, 4);
        g.Line("M28 11H340M28 61H340", (on ? Ink.GoldHigh : Ink.Gold).Alpha(.7f), 2);
        g.Oval(32, 36, 6, 6, Ink.Lacquer, 2.4f, 0);
    }
}
