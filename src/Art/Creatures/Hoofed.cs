/*
 * Draws sheep, horses and camels from the side, facing positive x, with the ground near y = 0 and
 * negative y upwards. Draw works out the slant of the neck and the place of the head first,
 * because mane, neck, bell and head depend on them. It then paints from back to front: tail, legs,
 * mane, trunk with neck, markings, bell and head. Fleece selects the shape of the trunk and its
 * markings. GrazerAhead reads the same record for its views and borrows Bell.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Wool and Windblown build the trunk from curls; the others use a smooth one, to which Humps adds
/// two humps. Stone also brings the mane, the seal and the caught foreleg.
/// </summary>
enum Fleece { Short, Wool, Windblown, Humps, Stone }

/// <summary>Sheep, horses and camels: a trunk on four thin legs, and a neck of any length.</summary>
sealed record Hoofed(string Coat, string Face, Fleece Fleece, float Legs, float Neck, float Upright)
{
    /// <summary>
    /// Something at the mouth, painted last and in the coordinates of the head, so that it moves
    /// and turns with it. Null draws nothing.
    /// </summary>
    public Action<SKCanvas, Stance>? Mouthful { get; init; }
    public bool Haughty { get; init; }

    public void Draw(SKCanvas g, Stance s)
    {
        SKColor c = Ink.Hex(Coat), face = Ink.Hex(Face);
        bool woolly = Fleece is Fleece.Wool or Fleece.Windblown;
        // Step moves the legs in crosswise pairs. Stiff turns hind legs and forelegs opposite
        // ways: at Fall 1 and Step 0 the hind ones get -12 and the fore ones 12, so a beaten
        // animal lies with its legs apart.
        float step = s.Step() * 13, stiff = s.Fall * 12, top = -Legs;
        g.Limb($"M-40 {top - 26}Q-58 {top - 24} {-60 + s.Wave() * 4} {top - 2}", woolly ? 14 : 7, woolly ? 10 : 11, c.Dark(.1f));
        var leg = woolly ? face : c;
        // The stone horse has one foreleg caught behind the other.
        bool hobbled = Fleece == Fleece.Stone;
        // The two darker legs are on the far side and must come before the near ones.
        Leg(g, -22, -step - stiff, leg.Dark(.3f));
        Leg(g, hobbled ? 38 : 34, step + stiff - (hobbled ? 24 : 0), leg.Dark(.3f));
        Leg(g, -36, step - stiff, leg);
        Leg(g, 22, -step + stiff + (hobbled ? 10 : 0), leg);

        // Reach lowers the head towards the enemy. The head of a beaten animal lies level with its back.
        float angle = (Upright + s.Reach * (s.Reach > 0 ? 34 : 20) + s.Fall * (88 - Upright)) * MathF.PI / 180;
        // The angle is measured from the vertical, and the neck starts at 38, top - 30. An angle
        // of 30 degrees and a Neck of 60 put the head at 68, top - 82. At Fall 1 and Reach 0 the
        // angle is 88 whatever Upright is, so the neck lies almost flat.
        var head = new SKPoint(38 + MathF.Sin(angle) * Neck, top - 30 - MathF.Cos(angle) * Neck);
        // The mane goes before the trunk, so that the neck covers the inner ends of its blocks.
        if (Fleece == Fleece.Stone) Mane(g, head, top, c);
        // Lowers the control point of the neck. The curve follows by half of it, so the middle of
        // a camel's neck hangs by 11 and that of the others by 2.
        float sag = Fleece == Fleece.Humps ? 22 : 4;
        using (var trunk = Limbs.Join(Trunk(top, s),
            Limbs.Taper($"M30 {top - 22}Q{(30 + head.X) / 2 + sag * .6f} {(top - 22 + head.Y) / 2 + sag} {head}",
            woolly ? 30 : 32, woolly ? 24 : 20)))
        {
            g.Shape(trunk, c, 3.7f, 5);
            g.Inside(trunk, () => Coatwork(g, top, c));
        }
        // The bell hangs 42 percent of the way up the neck and 12 below its middle line, so it
        // follows the head when the neck moves.
        if (Haughty) g.At(38 + (head.X - 38) * .42f, top - 30 + (head.Y - top + 30) * .42f + 12, () => Bell(g, s));
        g.At(head.X, head.Y, () => Head(g, s, c, face), turn: (Haughty ? -14 : 6) + s.Reach * 14 + s.Fall * 10);
    }

    void Leg(SKCanvas g, float x, float swing, SKColor c) => g.At(x, -Legs - 8, () =>
    {
        float length = Legs + 2;
        g.Limb($"M0 0Q{-swing * .1f} {length * .5f} 0 {length}", 15, 9, c, 2);
        g.Shape($"M-6 {length - 3}H6L8 {length + 6}H-7Z", Ink.Hex("#4A3B36"), 3, 1.5f);
    }, turn: -swing);

    /// <summary>
    /// Builds the trunk without the neck, which Draw joins to it. The caller owns the path and must
    /// dispose it.
    /// </summary>
    SKPath Trunk(float top, Stance s)
    {
        if (Fleece is not (Fleece.Wool or Fleece.Windblown))
        {
            var plain = ((PathData)($"M-48 {top - 14}C-52 {top - 44} -24 {top - 46} 0 {top - 42}C26 {top - 48} 52 {top - 42} 48 {top - 12}"
                + $"C44 {top + 6} 20 {top + 2} 0 {top + 4}C-24 {top + 8} -44 {top + 6} -48 {top - 14}Z")).ToPath();
            return Fleece == Fleece.Humps
                ? Limbs.Join(plain, ((PathData)$"M-42 {top - 30}Q-32 {top - 78} -10 {top - 34}Q8 {top - 82} 28 {top - 34}Z").ToPath())
                : plain;
        }
        List<SKPath> curls = [Brushwork.OvalPath(-4, top - 20, 46, 30)];
        // Thirteen curls overlap around the oval and give the outline its waves.
        for (int i = 0; i < 13; i++)
        {
            float a = i / 13f * MathF.Tau;
            curls.Add(Brushwork.OvalPath(-4 + MathF.Cos(a) * 44, top - 20 + MathF.Sin(a) * 28, 14, 13));
        }
        if (Fleece == Fleece.Windblown)
            for (int i = 0; i < 7; i++)
            {
                // The tufts start at 26 and go back in steps of 11, their tips 48 behind their
                // roots, so the wind seems to come from the front. The i * .13f shifts the wave a
                // little for each tuft, which makes the gust run along the back.
                float x = 26 - i * 11, y = top - 48 + MathF.Abs(i - 2) * 3, gust = s.Wave(2, i * .13f) * 4;
                curls.Add(((PathData)$"M{x + 8} {y + 16}Q{x - 8} {y - 12} {x - 40} {y - 13 + gust}Q{x - 26} {y + 2} {x - 20} {y + 24}Z").ToPath());
                curls.Add(((PathData)($"M-34 {top - 40 + i * 8}Q-62 {top - 42 + i * 7} {-78 + i % 3 * 8} {top - 34 + i * 7 + gust}"
                    + $"Q-60 {top - 26 + i * 7} -34 {top - 22 + i * 6}Z")).ToPath());
            }
        return Limbs.Join([.. curls]);
    }

    void Coatwork(SKCanvas g, float top, SKColor c)
    {
        switch (Fleece)
        {
            case Fleece.Wool:
                foreach (var (x, y) in ((float, float)[])[(-32, -30), (-8, -36), (16, -28), (-22, -8), (6, -10), (28, -8)])
                    g.Line($"M{x} {top + y}q7 -9 13 0q1 8 -7 7", c.Dark(.35f), 2.6f);
                break;
            case Fleece.Windblown:
                // The product is taken before the remainder, so the strokes lie 0, 7, 14, 21, 2, 9
                // and 16 lower: they fill the flank in two slanting rows.
                for (int i = 0; i < 7; i++) g.Brush($"M{28 - i * 9} {top - 34 + i * 7 % 26}q-14 -6 -28 0", 3.6f, c.Dark(.3f), .5f, 0);
                break;
            case Fleece.Humps:
                g.Fill($"M-46 {top - 20}Q-28 {top - 70} -10 {top - 34}Q10 {top - 74} 30 {top - 30}Q10 {top - 18} -10 {top - 22}"
                    + $"Q-30 {top - 16} -46 {top - 20}Z", c.Dark(.22f));
                break;
            case Fleece.Stone:
                g.Line($"M-40 {top - 30}l10 8l-4 9l9 6M8 {top - 44}l4 10l-7 6M34 {top - 2}l-8 -7l3 -8", c.Dark(.45f), 2.4f);
                g.Oval(-8, top - 20, 17, 17, Ink.PaperShade.Light(.4f), 3, 2);
                using (var ring = Brushwork.Pen(Ink.Cinnabar, 2)) g.DrawCircle(-8, top - 20, 13, ring);
                // The baseline is 7 below the middle of the disc, which centres a character of
                // size 20: TextMid uses .36 of the size for the same purpose.
                g.Sign("馬", -8, top - 13, 20, Ink.Cinnabar, Fonts.Bold);
                break;
        }
    }

    /// <summary>The mane of the stone horse, in hewn blocks.</summary>
    void Mane(SKCanvas g, SKPoint head, float top, SKColor c)
    {
        for (int i = 0; i < 5; i++)
        {
            // t runs from 0 at the head to 1 at the root of the neck, so the five blocks spread
            // evenly over a neck of any length or slant.
            float t = i / 4f, x = head.X - 12 + (16 - head.X) * t * .9f, y = head.Y - 14 + (top - 30 - head.Y) * t;
            g.Shape($"M{x + 12} {y - 4}L{x - 10} {y - 9}L{x - 13} {y + 8}L{x + 9} {y + 16}Z", c.Dark(.28f), 3, 2);
        }
    }

    void Head(SKCanvas g, Stance s, SKColor c, SKColor face)
    {
        bool woolly = Fleece is Fleece.Wool or Fleece.Windblown;
        // The wind holds the ears 26 degrees back at all times, and the curl on the forehead turns
        // by .4 of that.
        float open = s.Open * 9, gust = Fleece == Fleece.Windblown ? -26 : 0;
        g.At(-4, -12, () => g.Shape(woolly ? "M0 -4Q-18 -12 -27 0Q-20 9 -2 7Z" : "M-7 4Q-13 -12 -4 -22Q5 -12 5 4Z", face.Dark(.12f), 3.2f,
            2), turn: (woolly ? -6 : 0) + gust + s.Wave() * 4);
        // The lower jaw is painted before the skull, which hides its joint. Below an Open of about
        // .11 there is no jaw, and a line marks the closed mouth.
        if (open > 1)
            g.Shape($"M8 12Q24 {12 + open} 33 {11 + open}Q32 {20 + open} 20 {19 + open}Q8 {17 + open} 2 12Z", face.Dark(.2f), 3, 2);
        g.Shape("M-17 0C-19 -19 -4 -23 8 -19C20 -14 27 -5 36 0C43 5 40 16 30 17C14 20 -12 20 -17 0Z", face, 3.6f, 3.5f);
        g.Line("M34 5Q31 7 32 9", Ink.Black, 2.6f);
        if (open <= 1) g.Line(Haughty ? "M39 14Q28 8 20 14" : "M37 14Q28 16 21 12", Ink.Black, 2.4f);
        g.Eye(5, -4, 5, s.Mood, 1, lid: Haughty ? c.Dark(.15f) : null);
        if (woolly)
            using (var curl = Limbs.Join(Brushwork.OvalPath(-9, -15, 10, 9), Brushwork.OvalPath(1, -20, 9, 8),
                Brushwork.OvalPath(-16, -6, 8, 8)))
                g.At(0, 0, () => g.Shape(curl, c, 3.2f, 2.5f), turn: gust * .4f);
        if (Haughty) g.Shape("M-14 -12Q-14 -30 -2 -26Q10 -30 9 -17Q-2 -22 -14 -12Z", c.Dark(.22f), 3, 2);
        Mouthful?.Invoke(g, s);
    }

    /// <summary>
    /// The band stays still while the bell swings around the point where it hangs. The origin is
    /// the place on the neck, which both views choose for themselves.
    /// </summary>
    public static void Bell(SKCanvas g, Stance s)
    {
        g.Band("M-17 -8Q-4 6 12 2", Ink.Cinnabar, 5);
        g.At(2, 3, () =>
        {
            g.Shape("M-9 16Q-7 0 0 0Q7 0 9 16L12 21H-12Z", Ink.Hex("#D9A53A"), 3, 3);
            g.Dot(0, 24, 3.2f, 3.2f, Ink.Black);
        }, turn: s.Wave() * 9);
    }

    public static void HalfAPage(SKCanvas g, Stance s)
    {
        // The page disappears once the mouth opens to .2.
        if (s.Open < .2f) g.At(32, 14, () =>
        {
            g.Shape("M-6 -2L20 -5L23 20L16 17L10 23L4 18L-3 22Z", Ink.White, 2.8f, 2.5f);
            g.Line("M1 2L16 0M1 7L17 5M2 12L12 11", Ink.Soft, 1.8f);
        }, turn: 8 + s.Wave(2) * 5);
    }

    /// <summary>Drops of a camel's spit.</summary>
    public static void Spit(SKCanvas g, Stance s)
    {
        // Both conditions must hold, so a mouth opened in another mood stays dry. The drops are
        // placed from the origin of the head, in front of a mouth that ends near x = 40.
        if (s.Open > .6f && s.Mood == Mood.Angry)
            foreach (var (x, y, r) in ((float, float, float)[])[(56, 15, 7), (72, 11, 4.6f), (67, 24, 3.6f), (84, 17, 3)])
                g.Oval(x, y, r * 1.25f, r, Ink.Hex("#CFE8E6"), 2.4f, 1.5f);
    }
}
