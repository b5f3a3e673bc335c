/*
 * Draws the animal that a Hoofed describes, seen along its length, with the hooves near y = 0 and
 * negative y upwards. Colours, leg height, neck and fleece come from that record, so a change
 * there alters the side view and these views together. Front and Away use the same legs, trunk and
 * head but paint them in different orders, because what is farther from the viewer must be covered
 * by what is nearer.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Sheep, horses and camels from the front and from behind.</summary>
sealed record GrazerAhead(Hoofed Beast)
{
    SKColor Coat => Ink.Hex(Beast.Coat);
    SKColor Skin => Ink.Hex(Beast.Face);
    /// <summary>
    /// Woolly beasts have legs in the colour of the face, a trunk of curls and no separate neck.
    /// </summary>
    bool Woolly => Beast.Fleece is Fleece.Wool or Fleece.Windblown;
    float Top => -Beast.Legs;

    public void Front(SKCanvas g, Stance s)
    {
        Legs(g, s);
        Trunk(g, s);
        Head(g, s, false);
    }

    public void Away(SKCanvas g, Stance s)
    {
        // From behind, the head is the farthest part, so it goes first and the trunk hides its
        // lower edge. The tail comes last, over the trunk.
        Head(g, s, true);
        Legs(g, s);
        Trunk(g, s);
        float x = 9 + s.Wave() * 4;
        if (Woolly)
        {
            g.At(0, Top - 34, () => g.Shape("M-8 -2Q0 -9 8 -2Q13 8 8 15L4 11L0 20L-4 11L-8 15Q-13 8 -8 -2Z", Coat, 3.2f, 3), turn: s.Wave(2) * 9);
            return;
        }
        g.Limb($"M0 {Top - 32}Q{x} {Top - 30} {x} {Top - 4}", 6, 6, Coat.Dark(.1f), 1);
        g.Shape($"M{x - 5} {Top - 8}Q{x - 9} {Top + 8} {x} {Top + 16}Q{x + 9} {Top + 8} {x + 5} {Top - 8}Z", Coat.Dark(.4f), 3, 2);
    }

    void Legs(SKCanvas g, Stance s)
    {
        var c = Woolly ? Skin : Coat;
        // The outer, darker pair is farther away: it is painted first and stands 4 higher. Way
        // pairs the legs crosswise: at Step .5 those at -21 and 14 rise by 4 while the others stay
        // down.
        foreach (var (x, way, dim) in ((float, int, float)[])[(-21, 1, .3f), (21, -1, .3f), (-14, -1, 0), (14, 1, 0)])
        {
            float lift = MathF.Max(0, s.Step() * way) * 8, foot = (dim > 0 ? -4 : 0) - lift;
            g.Limb($"M{x} {Top - 8}V{foot - 6}", 14, 9, c.Dark(dim), 2);
            g.Shape($"M{x - 6} {foot - 8}H{x + 6}L{x + 7} {foot}H{x - 7}Z", Ink.Hex("#4A3B36").Dark(dim), 3, 1.5f);
        }
    }

    void Trunk(SKCanvas g, Stance s)
    {
        if (!Woolly)
        {
            // Both humps of a camel stand in one line from here, so one is drawn. A curve rises
            // only halfway to its control point: from Top - 34 towards Top - 84 it peaks at Top -
            // 59.
            using var barrel = Beast.Fleece == Fleece.Humps
                ? Limbs.Join(Brushwork.OvalPath(0, Top - 18, 30, 28), ((PathData)$"M-21 {Top - 34}Q0 {Top - 84} 21 {Top - 34}Z").ToPath())
                : Brushwork.OvalPath(0, Top - 18, 29, 28);
            g.Shape(barrel, Coat, 3.7f, 5);
            return;
        }
        List<SKPath> curls = [Brushwork.OvalPath(0, Top - 20, 33, 30)];
        for (int i = 0; i < 11; i++)
        {
            // Eleven curls stand about 33 degrees apart around the first oval, starting at its
            // top.
            float a = i / 11f * MathF.Tau;
            curls.Add(Brushwork.OvalPath(MathF.Sin(a) * 31, Top - 20 - MathF.Cos(a) * 28, 13, 12));
        }
        if (Beast.Fleece == Fleece.Windblown) for (int i = 0; i < 7; i++)
        {
            // The tufts fan from -1.5 to 1.5 radians over the back. The middle one, with i = 3,
            // points straight up; the others lean outwards because the tip lies at 1.5 times x.
            float a = (i - 3) * .5f, gust = s.Wave(2, i * .13f) * 3, x = MathF.Sin(a) * 34, y = Top - 22 - MathF.Cos(a) * 30;
            curls.Add(((PathData)$"M{x - 10} {y + 8}L{x * 1.5f + gust} {y - 18}L{x + 10} {y + 8}Z").ToPath());
        }
        // Join returns the first oval with the rest merged in and disposes the others, so this one
        // using frees all the curls.
        using var fleece = Limbs.Join([.. curls]);
        g.Shape(fleece, Coat, 3.7f, 5);
        foreach (var (x, y) in ((float, float)[])[(-24, -30), (14, -34), (-10, -8), (16, -8)])
            g.Line($"M{x} {Top + y}q6 -8 11 0q1 7 -6 6", Coat.Dark(.35f), 2.6f);
    }

    void Head(SKCanvas g, Stance s, bool away)
    {
        // Upright is the slant of the neck in degrees from the vertical, and only its height shows
        // from here: at 60 a neck of 80 lifts the head by 40. Reach lowers the head by up to 8 at
        // a Reach of 1.
        float up = Beast.Upright * MathF.PI / 180, y = Top - 30 - MathF.Cos(up) * Beast.Neck - (away ? 6 : 0) + s.Wave() * 1.2f + s.Reach * 8;
        if (!Woolly) g.Limb($"M0 {Top - 22}V{y + 6}", 28, 22, Coat);
        if (Beast.Haughty && !away) g.At(2, Top - 30, () => Hoofed.Bell(g, s));
        g.At(0, y, () =>
        {
            // From behind, the skull of a woolly beast is covered with wool, so it takes the
            // colour of the coat.
            var c = away && Woolly ? Coat : Skin;
            string ear = Woolly ? "M-4 -5Q12 -12 23 -1Q16 8 -2 6Z" : "M-5 4Q-8 -14 3 -23Q10 -12 6 4Z";
            foreach (int e in (int[])[-1, 1])
                g.At(e * 12, -12, () => g.Shape(ear, Skin.Dark(.12f), 3.2f, 2), 1, e * (8 + s.Wave() * 4), e < 0);
            g.Shape("M-17 -10C-17 -25 17 -25 17 -10C17 2 14 12 13 22C11 32 -11 32 -13 22C-14 12 -17 2 -17 -10Z", c, 3.6f, 3.5f);
            if (!away) Face(g, s);
            if (Woolly) using (var curl = Limbs.Join(Brushwork.OvalPath(-9, -20, 10, 9), Brushwork.OvalPath(3, -25, 11, 9), Brushwork.OvalPath(12, -18, 8, 8)))
                g.Shape(curl, Coat, 3.2f, 2.5f);
            else if (Beast.Haughty) g.Shape("M-13 -14Q-16 -32 -3 -28Q10 -34 13 -14Q0 -20 -13 -14Z", Coat.Dark(.22f), 3, 2);
            else g.Shape("M-6 -30H6V-8L0 -3L-6 -8Z", Coat.Dark(.28f), 3, 2);
        });
    }

    void Face(SKCanvas g, Stance s)
    {
        var lid = Beast.Haughty ? Coat.Dark(.15f) : (SKColor?)null;
        g.Eye(-9, -4, 4.8f, s.Mood, 1, lid: lid);
        g.Eye(9, -4, 4.8f, s.Mood, -1, lid: lid);
        g.Line("M-6 14Q-4 16 -4 18M6 14Q4 16 4 18", Ink.Black, 2.6f);
        if (s.Open > .1f) g.Oval(0, 25, 5, 2 + s.Open * 5, Ink.Hex("#8A3A36"), 2.4f, 0);
        else g.Line(Beast.Haughty ? "M-8 26Q0 21 8 26" : "M-6 23Q0 27 6 23", Ink.Black, 2.4f);
        // A Mouthful is placed for the head in side view. The shift brings the page that HalfAPage
        // puts at 32, 14 to -2, 26, which is on the mouth of this face. It is left out for other
        // fleeces, windblown ones included.
        if (Beast.Fleece == Fleece.Wool) g.At(-34, 12, () => Beast.Mouthful?.Invoke(g, s));
    }
}
