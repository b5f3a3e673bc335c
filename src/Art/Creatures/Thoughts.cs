/*
 * Paints four figures that share the walking legs from Walkers and draw their bodies through a
 * Sketch of size 1. What belongs to the trunk goes into the action given to OnLegs, so it bobs and
 * tilts with the step. Tails, clouds, rain and arms are drawn outside it and stay out of that
 * movement. The stance values Open, Reach, Fall, Spread and Punch change the shapes directly, and
 * a calm mood adds small idle details to three of the figures.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>The four weaknesses in the endless tower, which stands in the main hero's own head.</summary>
static class Thoughts
{
    static readonly SKColor Blush = Ink.Hex("#E8836E");

    /// <summary>Greed: a bun with a large mouth.</summary>
    public static void Greed(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        var dough = Ink.Hex("#F7EBD2");
        // The mouth never closes fully. The corners of the lower lip are at -30 + open, so they go
        // from -20 when s.Open is 0 down to 0 when it is 1.
        float open = 10 + s.Open * 20;
        Walkers.OnLegs(p, s, 12, 15, dough.Dark(.2f), () =>
        {
            p.Shape("M-48 -32C-52 -62 -28 -82 -6 -86Q2 -98 10 -86C34 -82 54 -60 48 -32C44 -6 26 0 0 0C-28 0 -44 -8 -48 -32Z", dough, 6);
            p.Line("M2 -88Q-10 -74 -26 -72M2 -88Q0 -76 -6 -68M4 -88Q10 -76 12 -68M4 -88Q18 -76 32 -72", dough.Dark(.35f), 2.8f);
            p.Shape($"M-26 -36Q6 -46 40 -37Q42 {-30 + open} 8 {-27 + open}Q-26 {-30 + open} -26 -36Z", Ink.Hex("#7E2F34"), 0, 3);
            p.Fill($"M-10 {-31 + open}Q8 {-48 + open} 26 {-32 + open}Q8 {-25 + open} -10 {-31 + open}Z", Ink.Hex("#E0707A"));
            p.Eye(-10, -55, 6.4f, s);
            p.Eye(20, -56, 6.2f, s, -1);
            p.Dot(-28, -44, 6, 4, Blush.Alpha(.7f));
            p.Dot(42, -45, 5, 3.6f, Blush.Alpha(.7f));
            // The top of this drop follows only half of open and its lower end follows all of it,
            // so it stretches as the mouth opens: about 19 long at s.Open 0 and 29 at 1.
            p.Shape($"M34 {-30 + open * .5f}Q42 {-22 + open} 38 {-16 + open + s.Wave() * 2}Q32 {-18 + open} 31 {-28 + open * .6f}Z",
                Ink.Hex("#BFE0EA"), 1, 2);
        });
        // Arm draws the arm and also returns where the hand ended, which is needed to place the
        // chopsticks.
        var hand = p.Arm(s, 42, -52, -18, 8, dough);
        p.At(hand.X, hand.Y - 12, () =>
        {
            p.Shape("M-3 22L-7 -42H-2L2 22Z", Ink.Hex("#B23A2B"), 1, 2.8f);
            p.Shape("M5 22L11 -41H16L10 22Z", Ink.Hex("#B23A2B"), 1, 2.8f);
            // The fist comes after both sticks so that it seems to hold them. Its 16 down nearly
            // cancels the 12 up above, which keeps it close to the end of the arm.
            p.Oval(4, 16, 8, 7.5f, dough, 2);
        }, turn: -10 + s.Punch * 74);
    }

    /// <summary>Sloth: a sleepy pillow.</summary>
    public static void Sloth(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        SKColor linen = Ink.Hex("#D9D6EC"), quilt = Ink.Hex("#6C5C94");
        float nod = s.Mood == Mood.Calm ? s.Wave() * 4 : 0;
        // A growing s.Fall moves the outer edge of the quilt to the right, towards the body, so it
        // folds in.
        float fold = s.Fall * 26;
        p.Shape($"M-34 -96C{-70 + fold} -70 {-64 + fold} -30 {-78 + fold} {-2 + nod * .4f}Q-50 6 -22 -2L-20 -80Z", quilt, 5);
        foreach (var (x, y) in ((float, float)[])[(-58, -26), (-47, -56), (-38, -20)]) p.Dot(x, y, 4, 4, quilt.Light(.45f));
        // OnLegs sets its own tilt for the step, so the nod needs a second At inside it. The two
        // turns add up around the same foot point.
        Walkers.OnLegs(p, s, 14, 14, linen.Dark(.25f), () => p.At(0, 0, () =>
        {
            p.Shape("M-40 -86Q-50 -98 -34 -94Q4 -84 40 -95Q54 -98 46 -85Q36 -46 46 -10Q52 4 38 -1Q2 -8 -34 0Q-50 4 -43 -10Q-34 -46 -40 -86Z", linen, 6);
            p.Line("M-28 -78Q4 -72 34 -79M-30 -14Q2 -20 34 -14", quilt.Light(.3f), 3);
            p.Eye(-8, -50, 7, s, lid: linen.Dark(.18f));
            p.Eye(18, -50, 6.8f, s, -1, lid: linen.Dark(.18f));
            p.Line("M-16 -38q6 5 12 1M13 -37q6 4 11 -1", linen.Dark(.4f), 2.2f);
            // A calm pillow breathes through its mouth even when s.Open is 0: the height is 3 + .3
            // * 6 = 4.8 in the middle of the wave. Max lets a wider s.Open win.
            if (s.Open > .1f || s.Mood == Mood.Calm)
                p.Oval(6, -29, 6, 3 + MathF.Max(s.Open, .3f + s.Wave() * .3f) * 6, Ink.Hex("#6E2E4C"), 0, 2.6f);
            else p.Line("M0 -29h11", Ink.Black, 2.4f);
            p.Shape("M-44 -90Q-30 -122 10 -112Q-10 -104 -4 -92Q-24 -98 -44 -90Z", quilt.Light(.12f), 3);
            p.Oval(14, -110, 6, 6, Ink.White, 1.5f);
        }, turn: nod));
        p.Arm(s, 34, -58, -24, 10, linen);
        if (s.Mood == Mood.Calm) for (int i = 0; i < 2; i++)
        {
            // The two letters are half a cycle apart. At phase .25 one is at (48, -99) with size
            // 17.5, and the other at (56, -113) with size 22.5 and less than half the alpha.
            float up = (s.Phase + i * .5f) % 1;
            g.Sign("Z", 44 + up * 16, -92 - up * 28, 15 + up * 10, Ink.White.Alpha(1 - up * up), Fonts.Bold, 3 * (1 - up));
        }
    }

    /// <summary>Envy: a mirror.</summary>
    public static void Envy(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        SKColor bronze = Ink.Hex("#C08C3E"), glass = Ink.Hex("#CFE6DC");
        // Seven equal feathers differ only in their turn, from -84 to 30 in steps of 19. With
        // s.Fall at 1 the fan shrinks to a fifth, -16.8 to 6. It is drawn first, so the mirror
        // covers the quills.
        for (int i = 0; i < 7; i++) p.At(-8, -40, () =>
        {
            p.Limb("M0 0L0 -72", 4, 3, Ink.Hex("#4E8A6A"), 1);
            p.Oval(0, -80, 10, 14, Ink.Hex("#3F8F78"), 2);
            p.Dot(0, -80, 6, 8, Ink.Hex("#EBC052"));
            p.Dot(0, -79, 3.4f, 4.6f, Ink.Hex("#2F4F8A"));
        }, turn: (-84 + i * 19) * (1 - s.Fall * .8f) + s.Wave(1, i * .05f) * 2 - s.Spread * 6);
        Walkers.OnLegs(p, s, 18, 11, bronze.Dark(.2f), () =>
        {
            p.Oval(0, -46, 43, 45, bronze, 5);
            p.Oval(0, -46, 34, 36, glass, 0, 3);
            p.Brush("M-24 -54Q-18 -74 2 -77", 7, SKColors.White.Alpha(.9f));
            p.Line("M20 -30l8 -10M24 -22l8 -10", SKColors.White.Alpha(.8f), 3);
            for (int i = 0; i < 10; i++)
            {
                float a = i / 10f * MathF.Tau;
                // The radii 38.6 and 40.6 put the studs near the middle of the bronze ring,
                // between the glass and the outer edge.
                p.Dot(MathF.Cos(a) * 38.6f, -46 + MathF.Sin(a) * 40.6f, 2, 2, bronze.Dark(.5f));
            }
            p.Eye(-7, -50, 6.4f, s);
            p.Eye(15, -51, 6.2f, s, -1);
            if (s.Mood == Mood.Calm) p.Line("M-15 -60L0 -59M8 -66Q16 -70 24 -63", Ink.Black, 3.2f);   // one eyebrow up
            Walkers.Mouth(p, s, 5, -33, 7);
        });
        p.Arm(s, 36, -56, -30, 8, bronze);
    }

    /// <summary>Regret: a letter that was never sent, under a rain cloud.</summary>
    public static void Regret(SKCanvas g, Stance s)
    {
        var p = new Sketch(g, 1);
        SKColor paper = Ink.Hex("#EFE6D0"), cloud = Ink.Hex("#7C8A9C");
        Walkers.OnLegs(p, s, 10, 13, paper.Dark(.3f), () =>
        {
            p.Shape("M-38 -24L-44 -44L-30 -62L-12 -68L6 -64L26 -68L42 -48L38 -30L44 -14L24 0L2 -4L-20 2L-38 -8Z", paper, 5);
            // These folds begin and end on the outline above, so moving a corner of the letter
            // means moving its fold too.
            p.Line("M-30 -62L-16 -44L-40 -34M26 -68L20 -54L42 -48M-20 2L-14 -12L2 -4M24 0L28 -14L44 -14", paper.Dark(.35f), 2.6f);
            p.Line("M-6 -58H14M-2 -52H18", Ink.Soft.Alpha(.6f), 2);
            p.Eye(-5, -34, 6.4f, s);
            p.Eye(17, -35, 6.2f, s, -1);
            if (s.Mood == Mood.Calm) p.Line("M-14 -42L1 -47M11 -48L26 -43", Ink.Black, 3);
            // The limit of .2 is above the .15 inside Mouth, so that call always draws an open
            // mouth here. Below it the line curves up in the middle, with its corners down.
            if (s.Open > .2f) Walkers.Mouth(p, s, 6, -19, 6);
            else p.Line("M0 -17Q6 -22 12 -17", Ink.Black, 2.4f);
        });
        for (int i = 0; i < 5; i++)
        {
            // The drops fall twice per phase and start at -92, behind the cloud that is painted
            // later, so their return to the top is hidden.
            float fall = (s.Phase * 2 + i * .37f) % 1;
            p.Line($"M{-28 + i * 15} {-92 + fall * 50}l-2 8", Ink.Hex("#9CC3D5").Alpha(1 - fall * .5f), 3);
        }
        float drift = s.Reach * 26;
        // The ovals are joined into one path so that the cloud gets a single outline. The same
        // drift goes into all of them and into the lightning below.
        using var sky = Limbs.Join(Brushwork.OvalPath(-20 + drift, -100, 20, 14), Brushwork.OvalPath(2 + drift, -110, 24, 18),
            Brushwork.OvalPath(26 + drift, -102, 20, 14), Brushwork.OvalPath(4 + drift, -98, 34, 11));
        p.Shape(sky, cloud, 5);
        if (s.Open > .6f)
            p.Shape($"M{6 + drift} -92L{-6 + drift} -66H{6 + drift}L{-2 + drift} -40L{22 + drift} -72H{10 + drift}L{20 + drift} -92Z",
                Ink.Hex("#FFD34A"), 0, 3);
    }
}
