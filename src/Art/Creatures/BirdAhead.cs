/*
 * Draws a goose or a gull standing on the line y = 0, with negative y upwards. Front and Away
 * share Draw, which paints the legs, then body, neck and head as one shape, then the wings, and
 * last the tail or the face. Later shapes cover earlier ones, so this order matters. The pose
 * comes from the Stance alone, and the two presets differ just in colours, sizes and extras.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>A bird seen from the front or from behind. Neck is the height of its neck, Head half the width of its head.</summary>
sealed record BirdAhead(string Down, string Wings, string Bill, string Foot, float Neck, float Head)
{
    public static readonly BirdAhead
        Goose = new("#FBF6EA", "#FBF6EA", "#F28C28", "#EE8A2E", 124, 15) { Knob = true },
        Gull = new("#FBF6EA", "#9FAAB4", "#EDB23E", "#E79A76", 88, 19) { Tips = "#3A3A42" };

    /// <summary>True for geese: they have a knob on the bill, and a cabbage leaf in it.</summary>
    public bool Knob { get; init; }
    /// <summary>
    /// Colour of the wing tips and of the tail. With null, the wing gets feather lines and the tail
    /// takes the colour of Down.
    /// </summary>
    public string? Tips { get; init; }

    public void Front(SKCanvas g, Stance s) => Draw(g, s, false);
    public void Away(SKCanvas g, Stance s) => Draw(g, s, true);

    void Draw(SKCanvas g, Stance s, bool away) => g.At(0, 0, () =>
    {
        SKColor down = Ink.Hex(Down), foot = Ink.Hex(Foot);
        float wide = Neck > 100 ? 36 : 31;
        foreach (int e in (int[])[-1, 1])
        {
            // Only the foot whose side has the sign of Step rises: at Step .5 the one at positive
            // x is up by 3.5 and the other stays down.
            float lift = MathF.Max(0, s.Step() * e) * 7;
            g.Limb($"M{e * 13} -22V{-4 - lift}", 7, 6, foot.Dark(.12f), 1.5f);
            g.Shape($"M{e * 13 - 3} {-7 - lift}H{e * 13 + 3}L{e * 13 + 12} {1 - lift}L{e * 13 + 4} {3 - lift}L{e * 13} {1 - lift}"
                + $"L{e * 13 - 4} {3 - lift}L{e * 13 - 12} {1 - lift}Z", foot, 3, 1.5f);
        }
        // The bob of the head fades as Stride grows, and is gone at Stride 1.
        float head = -Neck - s.Wave() * 1.5f * (1 - s.Stride);
        using (var body = Limbs.Join(
            ((PathData)($"M0 -84C{wide - 4} -84 {wide + 4} -52 {wide} -34C{wide - 6} -10 {6 - wide} -10 {-wide} -34"
                + $"C{-wide - 4} -52 {4 - wide} -84 0 -84Z")).ToPath(),
            Limbs.Taper($"M0 -70V{head}", 32, Head * 1.25f), Brushwork.OvalPath(0, head, Head, Head * .95f)))
            g.Shape(body, down, 3.8f, 5);
        // Spread swings the wings out: for the one at positive x the angle goes from 4 at Spread 0
        // to -58 at 1, and the other mirrors it.
        foreach (int e in (int[])[-1, 1]) g.At(e * (wide - 7), -66, () => Wing(g, down), 1, e * (4 - s.Spread * 62), e < 0);
        if (away)
        {
            g.Shape("M-15 -30Q-16 -50 0 -56Q16 -50 15 -30L7 -24L0 -30L-7 -24Z", Ink.Hex(Tips ?? Down), 3.2f, 3);
            g.Line("M-5 -32V-44M5 -32V-44", Ink.Hex(Tips ?? Down).Dark(.4f), 2);
        }
        else g.At(0, head, () => Face(g, s));
    }, turn: s.Step() * 5);

    void Wing(SKCanvas g, SKColor down)
    {
        using var wing = ((PathData)"M-6 -8Q10 -10 13 8Q16 32 4 48Q0 44 -1 38Q-6 36 -5 28Q-10 10 -6 -8Z").ToPath();
        g.Shape(wing, Ink.Hex(Wings), 3.2f, 3);
        if (Tips != null) g.Inside(wing, () => g.Fill("M-12 30H20V60H-12Z", Ink.Hex(Tips)));
        else g.Line("M-1 38Q3 32 3 22M-5 28Q-1 22 -1 14", down.Dark(.4f), 2.2f);
    }

    void Face(SKCanvas g, Stance s)
    {
        var bill = Ink.Hex(Bill);
        float open = s.Open * 12;
        foreach (int e in (int[])[-1, 1])
        {
            // Passing -e slants angry brows down towards the bill. Eye draws no brow in a calm
            // mood, so a calm bird gets its own on the next line.
            g.Eye(e * Head * .62f, -3, 4.4f, s.Mood, -e);
            if (s.Mood == Mood.Calm) g.Line($"M{e * Head * .95f} -10.5L{e * Head * .25f} -7", Ink.Black, 3);
        }
        if (open > 1) g.Oval(0, 12 + open * .5f, 7, 4 + open * .5f, Ink.Hex("#C9403A"), 2.8f, 0);
        // The leaf shows only while the bill is shut, which holds up to an Open of 1/12. Goose
        // alone would mean the field of this record, so the namespace is needed.
        if (Knob && open <= 1) g.At(-9, 12, () => Art.Goose.Leaf(g), turn: 8 + s.Wave() * 5);
        g.Shape("M-8 0Q0 -7 8 0Q13 9 9 13Q0 18 -9 13Q-13 9 -8 0Z", bill, 3.2f, 2.5f);
        g.Dot(-3.4f, 6, 1.3f, 2, bill.Dark(.6f));
        g.Dot(3.4f, 6, 1.3f, 2, bill.Dark(.6f));
        if (Knob) g.Oval(0, -5, 7, 6, bill.Dark(.08f), 3, 2);
    }
}
