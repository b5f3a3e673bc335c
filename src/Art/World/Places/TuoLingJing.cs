/*
 * Sets out a desert region and draws its clay houses, well, palms and travellers' landmarks.
 * Things ties names to drawing delegates, which run when a canvas is passed in. House, Canopy and
 * Camel share the Cloth colours, and Clay is common to the houses and the bell arch. Palm serves
 * both as a wild plant and as a placed one, while stairs, herb beds and ore seams are borrowed
 * from two other regions and only recoloured here.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>驼铃井: a desert town that goes down in rings to its well.</summary>
static class TuoLingJing
{
    static readonly SKColor Clay = Ink.Hex("#DDAE74");
    /// <summary>
    /// House and Camel choose among the first four with % 4, and House keeps index 4 for the pale
    /// stripe on its door, so the stripe always differs from the cloth. Canopy uses all five.
    /// </summary>
    static readonly string[] Cloth = ["#C8452F", "#3F8A96", "#E8B43C", "#7A4A86", "#F2E4C4"];

    public static readonly Region Region = new(111024, "TuoLingJing", "驼铃井",
        new("#C9924E", "#E0B068", "#F2CE8C", "#F4DCAC", "#1E3440", "#4A7A86") { Waves = .08f, Slab = Ink.Hex("#D9A878") })
    {
        Open = Footing.Sand,
        Path = Footing.Sand,
        Wild = [(g, n) => Props.Rock(g, n, Ink.Hex("#CC9860")), (g, n) => Plants.Reeds(g, n, Ink.Hex("#A9A056")), Palm],
        Density = .2f,
        Tufts = Ink.Hex("#B4954E"),
        Light = Ink.Hex("#FFD27A"),
        Shade = Ink.Hex("#8A3A3A"),
        Cliff = Ink.Hex("#CF9558"),
        Sky = new("#E09A6A", "#FFE4A4", "#C4885A"),
        Far = Skyline.Dunes,
        Horizon = ["clay-house", "canopy", "deep-well", "camel", "clay-house"],
        Things = new()
        {
            ["clay-house"] = new(House) { Evening = [(0, -24, 110)] },
            ["camel"] = new(Camel),
            ["canopy"] = new(Canopy) { Solid = false, Evening = [(-160, -140, 70), (160, -140, 70)] },
            ["deep-well"] = new((g, _) => Well(g)) { Evening = [(-60, -160, 70), (0, -40, 130)] },
            ["steps"] = new((g, _) => ShaiShuPo.Steps(g, Ink.Hex("#EBC48C"))) { Flat = true, Opens = true, Floor = Footing.Stone },
            ["palm"] = new(Palm) { Common = true },
            ["bell-arch"] = new((g, _) => BellArch(g)) { Solid = false },
            ["mirage"] = new(Mirage) { Solid = false },
            ["great-bones"] = new((g, _) => Bones(g)),
            ["sand-stall"] = new((g, _) =>
            {
                Props.Stall(g, Ink.Hex("#E8B43C"));
                // Three heaps of sand, each 30 wide and 30 apart, stand edge to edge from -45 to
                // 45. They come after the stall so that they lie on it.
                foreach (int i in (int[])[-1, 0, 1]) g.Shape($"M{i * 30 - 15} -26q15 -30 30 0Z", Ink.Hex("#F2D08A"), 2.6f, 2);
                g.At(96, 6, () => Props.Sign(g, "新沙上市"));
            }),
            ["herb-bed"] = new((g, n) => TangYuanLing.HerbBed(g, n, Ink.Hex("#B47E44"), Ink.Hex("#8E9A56"))) { Flat = true },
            ["ore-seam"] = new((g, n) => TangYuanLing.OreSeam(g, n, Ink.Hex("#C08A58"), Ink.Hex("#FFF0D4"))) { Flat = true },
        },
    };

    static void House(SKCanvas g, int seed)
    {
        Props.Shadow(g, 106, 18, 6, 0, .4f);
        bool tall = seed % 2 == 0;
        // The upper room is drawn before the main block, which then covers its foot at -74.
        if (tall)
        {
            g.Shape("M-30 -74V-138H62V-74Z", Clay.Light(.12f), 3.4f, 5);
            g.Shape("M4 -84V-112Q16 -126 28 -112V-84Z", Ink.Hex("#5A3426"), 3, 0);
            g.Shape("M-36 -138h104v-9h-104Z", Clay.Light(.3f), 3, 2);
        }
        g.Shape("M-88 6L-84 -82H84L88 6Z", Clay, 3.6f, 6);
        g.Shape("M-92 -80H92V-92H-92Z", Clay.Light(.25f), 3, 2);
        for (int i = 0; i < 6; i++) g.Shape($"M{-76 + i * 29} -86v9h7v-9Z", Ink.Hex("#8A5A3A"), 2, 0);
        // tall and the door colour come from the same seed, so they are linked: tall houses get
        // cloth 0 or 2, low ones 1 or 3.
        g.Shape("M-22 6V-42Q0 -68 22 -42V6Z", Ink.Hex(Cloth[seed % 4]), 3.2f, 4);
        g.Line("M0 -54V4", Ink.Hex(Cloth[4]), 3);
        foreach (float x in (float[])[-56, 56])
        {
            g.Shape($"M{x - 12} -28V-46Q{x} -60 {x + 12} -46V-28Z", Ink.Hex("#5A3426"), 3, 0);
            g.Line($"M{x} -54v26", Clay, 2.4f);
        }
    }

    static void Canopy(SKCanvas g, int seed)
    {
        Props.Shadow(g, 150, 22, 14, 8, .26f);
        foreach (float x in (float[])[-160, 160]) g.Shape($"M{x - 4} 4V-150h8V4Z", Ink.Hex("#8A6242"), 2.8f, 1.5f);
        for (int i = 0; i < 4; i++)
        {
            // Each cloth ends at the height where the next begins: the first goes from -146 to
            // -134, the second back to -146. Four cloths of 78, set 80 apart, fill the span from
            // -158 to 160.
            float x = -158 + i * 80, y = -146 + (i % 2) * 12;
            g.Shape($"M{x} {y}Q{x + 38} {y + 30} {x + 78} {y + (i % 2 == 0 ? 12 : -12)}L{x + 72} {y + 46}Q{x + 36} {y + 66} {x + 4} {y + 36}Z",
                Ink.Hex(Cloth[(i + seed) % 5]), 3, 5);
        }
    }

    static void Camel(SKCanvas g, int seed)
    {
        var c = Ink.Hex(seed % 2 == 0 ? "#C48E54" : "#B47A46");
        Props.Shadow(g, 72, 14);
        // Body, neck and saddlecloth follow in this order, so the neck overlaps the chest and the
        // cloth lies between the humps.
        g.Shape("M-56 4Q-70 -30 -44 -44Q-34 -84 -18 -46Q-4 -46 4 -48Q18 -86 32 -44Q62 -40 60 -10Q60 4 46 4Z", c, 3.6f, 6);
        g.Shape("M46 -16Q64 -40 62 -78L58 -88Q70 -104 88 -90L100 -82Q98 -70 80 -72Q82 -40 64 -4Z", c.Light(.08f), 3.4f, 4);
        g.Line("M76 -84h7", Ink.Black, 3);
        g.Shape("M-34 -46Q-8 -34 24 -46L28 -14Q0 -4 -36 -14Z", Ink.Hex(Cloth[seed % 4]), 3, 3);
        g.Line("M-34 -24Q0 -14 27 -24", Ink.GoldHigh, 3);
        g.Oval(66, -46, 6, 7, Ink.GoldHigh, 2.6f, 1.5f);
        g.Shape("M-50 4q20 -14 44 0ZM10 4q20 -14 44 0Z", c.Dark(.1f), 3, 0);
    }

    static void Well(SKCanvas g)
    {
        Props.Shadow(g, 150, 40, 6, -30);
        // Depth comes from four ovals that shrink and darken while their centres move down from
        // -46 to -32. They need this order, as each covers the middle of the one before.
        g.Oval(0, -46, 140, 66, Ink.Hex("#E8C08A"), 4, 8);
        g.Oval(0, -48, 108, 48, Ink.Hex("#A8683F"), 3.4f, 0);
        g.Dot(0, -40, 100, 39, Ink.Hex("#4A3434"));
        g.Dot(0, -32, 80, 27, Ink.Hex("#12242E"));
        g.Line("M-40 -30q18 -6 36 0t34 2", Ink.Hex("#8FC4CC"), 3);
        g.Band("M-112 -30L-64 -186M112 -30L64 -186", Ink.Hex("#8A5A3A"), 11);
        g.Band("M-84 -176H84", Ink.Hex("#9A6A44"), 13);
        g.Oval(0, -176, 17, 17, Ink.Hex("#7A5034"), 3, 3);
        g.Line("M10 -166V-62", Ink.Hex("#E8D4A4"), 3.4f);
        // The bucket is drawn over the rope's lower end.
        g.Shape("M-4 -66h28l-4 26h-20Z", Ink.Hex("#9A6A44"), 3, 2);
        g.Oval(-60, -160, 8, 10, Ink.GoldHigh, 2.8f, 2);
    }

    static void Palm(SKCanvas g, int seed)
    {
        Props.Shadow(g, 52, 13);
        // A generator made from the seed gives the same palm at each redraw. lean is taken before
        // h; swapping the two calls would change the shape of existing palms.
        var r = new Random(seed);
        float lean = r.Between(-24, 24), h = r.Between(112, 142);
        var leaf = Ink.Hex("#8A9A4E");
        g.Brush($"M0 5Q{lean * .1f} {-h * .5f} {lean} {-h}", 19, Ink.Hex("#8A5E3A"), .95f, .55f);
        for (int i = 1; i < 9; i++)
        {
            float t = i / 9f;
            // t * t follows the trunk's bend closely: with a lean of 18, the ring at t = 1/3 is
            // centred on 2, where the trunk is at 2.8. The loop skips t = 0 and t = 1, so foot and
            // crown stay bare.
            g.Line($"M{lean * t * t - 7} {-h * t}q7 5 14 0", Ink.Hex("#5E3E2A"), 2.6f);
        }
        for (int i = 0; i < 9; i++)
        {
            // The angles run from -2.95 to -.19, an arc over the crown. The middle leaf's tip ends
            // about 10 above the crown, while the outer ones droop some 19 below it.
            float a = -2.95f + i * .345f, x = MathF.Cos(a) * 74, y = MathF.Sin(a) * 36;
            var c = i % 2 == 0 ? leaf : leaf.Dark(.2f);
            // A wide dark stroke under a narrower one leaves an edge of about 2.5 on both sides.
            foreach (var (wide, tone) in ((float, SKColor)[])[(19, leaf.Dark(.6f)),
                (14, c)]) g.Brush($"M{lean} {-h}Q{lean + x * .6f} {-h + y - 24} {lean + x} {-h + y + 26}", wide, tone, .5f, .1f);
        }
        foreach (int e in (int[])[-1, 0, 1]) g.Oval(lean + e * 9, -h + 9 + (e == 0 ? 4 : 0), 6.4f, 8, Ink.Hex("#B4552E"), 2.4f, 2);
    }

    /// <summary>An arch with bells, which travellers ring when they leave and return.</summary>
    static void BellArch(SKCanvas g)
    {
        foreach (float x in (float[])[-150, 150])
        {
            Props.Shadow(g, 34, 9, x);
            g.Shape($"M{x - 26} 6L{x - 20} -196H{x + 20}L{x + 26} 6Z", Clay, 3.6f, 6);
            g.Shape($"M{x - 28} -196v-14h56v14Z", Clay.Light(.25f), 3, 2);
            g.Band($"M{x - 22} -120H{x + 22}", Ink.Hex("#3F8A96"), 9);
        }
        g.Shape("M-184 -206H184V-232H-184Z", Clay.Light(.1f), 3.6f, 5);
        g.Shape("M-70 -226H70V-262Q0 -286 -70 -262Z", Ink.Hex("#C8452F"), 3.4f, 4);
        g.Text("驼铃井", 0, -236, 33, Ink.GoldHigh, Align.Centre, Fonts.Brush);
        for (int i = 0; i < 7; i++)
        {
            // i * 5 % 3 gives 0, 2, 1, 0, 2, 1, 0, so the bells hang at -176, -150 and -163 in
            // turn and neighbours differ in height.
            float x = -105 + i * 35, y = -176 + i * 5 % 3 * 13;
            g.Line($"M{x} -206V{y}", Ink.Hex("#5A3426"), 2.4f);
            g.Shape($"M{x - 11} {y + 22}Q{x - 8} {y} {x} {y - 2}Q{x + 8} {y} {x + 11} {y + 22}Z", Ink.GoldHigh, 2.8f, 3);
            g.Dot(x, y + 25, 3.4f, 3.4f, Ink.Hex("#7A5A2C"));
        }
    }

    /// <summary>A mirage of houses. People can walk through it.</summary>
    static void Mirage(SKCanvas g, int seed)
    {
        using (var pale = new SKPaint { Color = SKColors.White.Alpha(.5f) })
        {
            // The houses are painted at full strength into a layer, which Restore then blends in
            // at half strength. Fading the shapes one by one would let walls show through the
            // roofs that overlap them.
            g.SaveLayer(pale);
            var c = Ink.Hex(seed % 2 == 0 ? "#F4E0F0" : "#D4ECF4");
            int floors = 3 + seed % 3;
            for (int i = 0; i < floors; i++)
            {
                float w = 74 - i * 9, y = -i * 62;
                g.Shape($"M{-w} {y}V{y - 44}H{w}V{y}Z", c, 3, 5);
                // The number of windows follows the width: five for the ground floor, where w is
                // 74, and two for a fifth floor, where w is 38. Stopping at w - 10 keeps the last
                // one, 12 wide, within the wall.
                for (float x = -w + 16; x < w - 10; x += 26) g.Shape($"M{x} {y - 10}v-17q6 -9 12 0v17Z", Ink.Hex("#9A7AA4"), 2, 0);
                g.Shape($"M{-w - 20} {y - 42}Q0 {y - 58} {w + 20} {y - 42}L{w - 8} {y - 64}H{-w + 8}Z", Ink.Hex("#B48AB4"), 3, 4);
            }
            g.Shape($"M-12 {-floors * 62}L0 {-floors * 62 - 46}L12 {-floors * 62}Z", Ink.GoldHigh, 2.6f, 2);
            g.Restore();
        }
        // These streaks come after Restore, so they keep their own strength and cross the houses
        // like haze.
        for (int i = 0; i < 6; i++) g.Brush($"M{-110 + i * 13} {4 - i * 31}q50 -12 100 0t100 0", 9, SKColors.White.Alpha(.46f), .2f, .1f);
    }

    static void Bones(SKCanvas g)
    {
        var bone = Ink.Hex("#F8EED8");
        Props.Shadow(g, 190, 22, 0, 4, .3f);
        for (int i = 0; i < 6; i++)
        {
            // 5f forces a float division; with integers, i / 5 would be 0 until the last rib. The
            // sine makes the ribs rise from 92 at the ends to about 141 in the middle.
            float x = -150 + i * 52, h = 92 + MathF.Sin(i / 5f * MathF.PI) * 52;
            foreach (var (wide, tone) in ((float, SKColor)[])[(21, Ink.Hex("#8A6A4A")),
                (15, bone)]) g.Brush($"M{x} 6Q{x - 30} {-h * .7f} {x + 26} {-h}", wide, tone, .8f, .3f);
        }
        g.Shape("M168 6Q150 -30 178 -52Q214 -72 240 -44Q268 -30 262 -10Q240 4 214 2Q196 12 168 6Z", bone, 3.6f, 6);
        g.Oval(212, -34, 10, 12, Ink.Hex("#6E4A3A"), 2.6f, 0);
        g.Line("M238 -8l18 -6", Ink.Hex("#8A6A4A"), 3);
    }
}
