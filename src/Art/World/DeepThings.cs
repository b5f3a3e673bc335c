/*
 * Draws single objects of the deep places, each standing on the ground at y = 0 and growing
 * upwards into negative y. The methods are independent of each other, keep no state and put the
 * canvas to use directly. They paint from back to front, mostly a shadow first and details last,
 * so moving a call changes what covers what. Shared colours such as Wood and Iron come from
 * ThingParts, shadows and ready-made pieces from Props.
 */
using SkiaSharp;
using static Qelmarch.Art.ThingParts;

namespace Qelmarch.Art;

/// <summary>Things deep below: salt, wells, the lamp, the ribs.</summary>
static class DeepThings
{
    /// <summary>
    /// The seed only sets the heights of the three large crystals, with remainders by 3, 4 and 5,
    /// so the shapes repeat after 60 seeds. Seed 7 gives 78, 87 and 122.
    /// </summary>
    public static void SaltCrystal(SKCanvas g, int seed)
    {
        Props.Shadow(g, 52, 12, 3, 0, .36f);
        var salt = Ink.Hex("#EAF4F4");
        // The two small crystals come last because they stand in front of the others.
        foreach (var (x, h, w, turn) in ((float, float, float, float)[])[(-24, 66 + seed % 3 * 12, 15, -16),
            (26, 60 + seed % 4 * 9, 14, 17), (0, 104 + seed % 5 * 9, 19, 2), (-8, 40, 12, -30), (14, 38, 12, 28)])
            g.At(x, 2, () =>
            {
                g.Shape($"M{-w} 2V{-h * .8f}L0 {-h}L{w} {-h * .78f}V2Z", salt, 3, 0);
                // The shaded right side, and after it the bright top. Both keep 1 or 2 away from
                // the outer edge so as not to cover the outline.
                g.Fill($"M{w * .2f} 2V{-h * .74f}L{w - 1} {-h * .77f}V2Z", Ink.Hex("#9CC0CC"));
                g.Fill($"M{-w + 1} {-h * .79f}L0 {-h + 2}L{w * .2f} {-h * .74f}Z", SKColors.White);
            }, turn: turn);
    }

    /// <summary>A beam of daylight that falls into a well.</summary>
    public static void WellLight(SKCanvas g, bool bucket)
    {
        var light = Ink.Hex(bucket ? "#FFF2C4" : "#C4D4FF");
        // Starts fully transparent, so that the beam has no visible beginning, and is strongest
        // just before the middle.
        using (var beam = Brushwork.Blend(new(-150, -560, 150, 30), [light.Alpha(0), light.Alpha(.42f), light.Alpha(.2f)], [0, .45f, 1]))
        using (var cone = ((PathData)"M-74 -560H74L170 0Q150 46 0 46T-170 0Z").ToPath())
        {
            beam.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8);
            g.DrawPath(cone, beam);
        }
        using (var pool = Brushwork.Wash(light.Alpha(.42f)))
        {
            pool.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 7);
            g.DrawOval(0, 0, 158, 44, pool);
        }
        // Without the bucket, only the light is wanted, in its cooler colour.
        if (!bucket) return;
        Props.Shadow(g, 34, 8, 0, 6);
        // Black below and straw above along the same line: 7 against 4 leaves an outline of 1.5 on
        // both sides.
        g.Line("M0 -560V-104", Ink.Black, 7);
        g.Line("M0 -560V-104", Straw, 4);
        g.Band("M-30 -62Q0 -148 30 -62", Iron, 5);
        g.Shape("M-34 -64H34L27 -8Q0 -2 -27 -8Z", Wood, 3.6f, 6);
        g.Band("M-32 -46H32M-29 -22H29", Iron, 5);
        g.Oval(0, -64, 34, 9, Ink.Hex("#7FB4C4"), 3, 0);
    }

    /// <summary>A huge lamp that was never lit.</summary>
    public static void GreatLamp(SKCanvas g)
    {
        Props.Shadow(g, 150, 28, 8, 0, .48f);
        var stone = Ink.Hex("#9C98A4");
        // Built from the ground up. Each part begins about 2 below the top of the one before, so
        // that no gap shows between them.
        g.Shape("M-134 10L-116 -22H116L134 10Z", stone, 4, 6);
        g.Shape("M-54 -20L-40 -122H40L54 -20Z", stone.Dark(.06f), 4, 7);
        g.Shape("M-104 -120H104L86 -150H-86Z", stone, 4, 5);
        g.Shape("M-86 -150V-256H86V-150Z", stone.Light(.06f), 4, 7);
        foreach (float x in (float[])[-42, 42])
        {
            g.Shape($"M{x - 27} -160V-222Q{x} -254 {x + 27} -222V-160Z", Ink.Hex("#221C2C"), 3.4f, 0);
            g.Line($"M{x - 26} -222L{x + 10} -160M{x - 26} -200L{x - 6} -160M{x - 27} -186Q{x - 12} -186 {x - 12} -160",
                SKColors.White.Alpha(.5f), 1.8f);
        }
        g.Shape("M-150 -244Q-90 -262 -64 -318H64Q90 -262 150 -244Q0 -226 -150 -244Z", stone.Dark(.12f), 4, 7);
        g.Oval(0, -334, 24, 23, stone, 4, 4);
        g.At(150, 12, () => Props.Sign(g, "谁有火？", 23));
    }

    /// <summary>
    /// One curve painted three times: the dark stroke of 58 shows about 4.5 on both sides of the
    /// pale one of 49, and a thin white one gives the shine.
    /// </summary>
    public static void Rib(SKCanvas g)
    {
        Props.Shadow(g, 40, 11, 0, 0, .4f);
        g.Brush("M-6 10C-70 -120 -50 -270 92 -336", 58, Ink.Hex("#5A2A3E"), .95f, .4f);
        g.Brush("M-6 8C-70 -120 -50 -270 90 -332", 49, Ink.Hex("#F4DCD0"), .95f, .38f);
        g.Brush("M-22 -20C-62 -130 -42 -240 44 -302", 13, SKColors.White.Alpha(.75f), .6f, .1f);
    }

    /// <summary>Unfinished things: half a wall, half a face, a very long scarf, and a lamp above them.</summary>
    public static void Unfinished(SKCanvas g)
    {
        Props.Shadow(g, 230, 26, 4, 2, .42f);
        var brick = Ink.Hex("#C4806A");
        // The division is in integers, so the rows hold 5, 5, 4, 3, 2 and 2 bricks and the wall
        // breaks off in steps to the right. Odd rows are shifted by 14 to stagger the joints.
        for (int row = 0; row < 6; row++) for (int i = 0; i < 5 - row * 3 / 4; i++)
            g.Shape($"M{-224 + i * 36 + row % 2 * 14} {2 - row * 21}v-20h34v20Z", brick.Light(i % 3 * .1f), 2.8f, 2);
        // The legs of the easel come before the canvas, which hides their middle.
        g.Band("M-30 6L10 -190L50 6M10 -190L4 -206", Wood, 8);
        g.Shape("M-44 -50V-176H64V-50Z", Ink.White, 3.6f, 3);
        // The features stop at x = 10, the middle of the canvas from -44 to 64; the other half
        // stays blank.
        g.Line("M10 -152Q-26 -150 -22 -108T10 -72", Ink.Black, 4);
        g.Oval(-8, -116, 4, 5, Ink.Black, 0, 0);
        g.Line("M-10 -92Q0 -84 10 -86", Ink.Black, 3.4f);
        g.Fill("M10 -156Q-30 -160 -28 -112Q-16 -140 10 -138Z", Ink.Hair);
        g.Shape("M-58 -46H78V-56H-58Z", Wood, 3, 2);
        g.Band("M110 -42Q148 -70 180 -34Q206 4 170 10T92 12Q70 18 96 26", Cloth, 26);
        // The stripe follows the scarf but stops one bend earlier, so the last piece is plain.
        g.Band("M110 -42Q148 -70 180 -34Q206 4 170 10T92 12", Ink.Hex("#E8C06A"), 6);
        g.Band("M84 -30L140 -74M92 -66L130 -20", Straw, 5);
        Props.Lantern(g, -70, -168, 1.3f);
        g.Line("M-70 -172V-206H10", Wood.Dark(.3f), 5);
    }
}
