/*
 * Describes a meadow region and draws its props, chiefly kites in several forms. The Region table
 * links prop names to drawing delegates, through which the private methods are called. Most
 * coloured parts index the shared Colors array, so its length and order matter to several methods
 * at once. Each prop is drawn from a local origin at the ground, with up negative, and parts that
 * must pass behind others, such as strings and tails, are drawn first.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>风筝甸: a meadow with hundreds of kites tied to the ground.</summary>
static class FengZhengDian
{
    /// <summary>
    /// Indexes are taken modulo 5, and the windmill names entries 0 and 3 directly, so adding,
    /// removing or reordering colours needs changes in the methods too.
    /// </summary>
    static readonly string[] Colors = ["#E05A48", "#F2B83A", "#4F9FC4", "#F5F0E4", "#8A6AB0"];

    /// <summary>
    /// The names in Horizon match keys of Things and have to be renamed with them. The Evening
    /// positions of the windmill and the felt tent follow their painted doors and tops, so move
    /// those together.
    /// </summary>
    public static readonly Region Region = new(111015, "FengZhengDian", "风筝甸",
        new("#86A84A", "#AEC95C", "#D9E584", "#E6DCA6", "#4A9AB8", "#A6DCE0") { Waves = .09f })
    {
        Wild = [(g, n) => Plants.Reeds(g, n, Ink.Hex("#B9C864")), (g, n) => Props.Rock(g, n, Ink.Hex("#BDBBA6"))],
        Density = .16f,
        Tufts = Ink.Hex("#A4BE54"),
        Light = Ink.Hex("#FFF8C4"),
        Shade = Ink.Hex("#3E7A7A"),
        Cliff = Ink.Hex("#B4B48A"),
        Sky = new("#5FB4DC", "#E9F6E4", "#7FB08A"),
        Far = Skyline.Downs,
        Horizon = ["felt-tent", "kite", "windmill", "kite", "kite"],
        Things = new()
        {
            ["kite"] = new(Kite),
            ["windmill"] = new((g, _) => Windmill(g)) { Evening = [(0, -24, 90), (0, -150, 130)] },
            ["sheep"] = new(Sheep) { Solid = false },
            ["fallen-kite"] = new(FallenKite) { Flat = true },
            ["letter-kite"] = new(LetterKite),
            ["wind-wheels"] = new(WindWheels) { Common = true },
            ["ribbon-pole"] = new((g, _) => RibbonPole(g)),
            ["felt-tent"] = new((g, _) => Felt(g)) { Evening = [(0, -24, 110), (0, -110, 70)] },
        },
    };

    static void Kite(SKCanvas g, int seed)
    {
        // Four sideways offsets and five heights: seed 7 gives x 136 and y -214. Height and main
        // colour both follow seed % 5, so each height always has the same colour. The seed must
        // not be negative, since a negative remainder is no valid index into Colors.
        float x = 70 + seed % 4 * 22, y = -170 - seed % 5 * 22;
        var c = Ink.Hex(Colors[seed % 5]);
        // An offset of 3 out of 5 can never land on the same entry, so the two colours differ for
        // each seed.
        var second = Ink.Hex(Colors[(seed + 3) % 5]);
        Props.Shadow(g, 34, 8, x * .8f, 10, .22f);
        g.Shape("M-5 5L-3 -20h6L5 5Z", Ink.Hex("#8A6242"), 2.6f, 1);
        // The string ends 20 below the kite's centre, where the body painted later covers its end.
        g.Line($"M0 -16Q{x * .7f} {y * .3f} {x} {y + 20}", Ink.Soft.Alpha(.85f), 2);
        g.At(x, y, () =>
        {
            // Tail and bows go before the body, so the tail's top disappears behind it. All parts
            // share the group's tilt and scale.
            g.Band("M-4 42C-22 62 14 76 -8 98S10 126 -6 140", second, 5);
            for (int i = 0; i < 3; i++)
                g.Shape($"M{-8 + i % 2 * 8} {68 + i * 24}l-11 -6v12ZM{-8 + i % 2 * 8} {68 + i * 24}l11 -6v12Z", c, 2.2f, 0);
            // Seeds with remainder 1, such as 1, 4 and 7, make a swallow; the others make a
            // diamond.
            if (seed % 3 == 1)
            {   // a kite in the form of a swallow
                g.Shape("M0 -16Q40 -50 78 -26Q50 -14 30 8Q18 22 22 44L6 28L0 44L-6 28L-22 44Q-18 22 -30 8Q-50 -14 -78 -26Q-40 -50 0 -16Z", c, 3.4f, 4);
                g.Oval(-38, -22, 9, 7, second, 2, 0);
                g.Oval(38, -22, 9, 7, second, 2, 0);
                g.Dot(-6, -8, 3, 3.6f, Ink.Black);
                g.Dot(6, -8, 3, 3.6f, Ink.Black);
            }
            else
            {
                g.Shape("M0 -52L40 -6L0 46L-40 -6Z", c, 3.4f, 4);
                // Only the upper right and lower left quarters get the second colour, which makes
                // a chequered pattern. The spars then cover the seams.
                g.Fill("M0 -50L38 -6H0ZM0 44L-38 -6H0Z", second.Alpha(.9f));
                g.Line("M0 -50V44M-38 -6H38", Ink.Soft, 2.2f);
            }
        }, 1.05f, turn: 14);
    }

    static void Windmill(SKCanvas g)
    {
        Props.Shadow(g, 70, 18, 6, 0);
        g.Shape("M-50 6L-30 -160H30L50 6Z", Ink.Hex("#F0E8D2"), 3.6f, 7);
        // Each course is 5 shorter at both ends, to keep it inside the tower's sloping walls.
        for (int i = 0; i < 4; i++) g.Line($"M{-44 + i * 5} {-20 - i * 38}H{44 - i * 5}", Ink.Hex("#B9A888"), 2);
        g.Shape("M-17 6V-34Q0 -54 17 -34V6Z", Ink.Hex("#6E4A34"), 3, 2);
        Buildings.Thatch(g, 0, -150, 48, 52, Ink.Hex("#B4714A"));
        g.At(0, -158, () =>
        {
            // Save and Restore undo each turn, so the angles do not add up. Six sails at 60
            // degrees close the circle, and an even count lets the two colours alternate all the
            // way round.
            for (int i = 0; i < 6; i++)
            {
                g.Save();
                g.RotateDegrees(i * 60 + 14);
                g.Shape("M-4 0L-6 -116H6L4 0Z", Ink.Hex("#8A6242"), 2.6f, 0);
                g.Shape("M6 -30L42 -44L36 -114L6 -110Z", Ink.Hex(Colors[i % 2 == 0 ? 3 : 0]), 3, 3);
                g.Restore();
            }
            // The hub comes last, to hide where the arms meet.
            g.Oval(0, 0, 11, 11, Ink.Gold, 3, 2);
        });
    }

    static void Sheep(SKCanvas g, int seed)
    {
        Props.Shadow(g, 40, 9);
        foreach (float x in (float[])[-18, -8, 10, 20]) g.Shape($"M{x - 3} 4V-14h6V4Z", Ink.Hex("#3E3634"), 2, 0);
        using var b = new SKPathBuilder();
        // The step of .628 is about a tenth of a full turn in radians, so ten tufts ring the body
        // evenly. The larger oval added next fills the gap in the middle, and all of them are
        // painted as one shape.
        for (int i = 0; i < 10; i++) b.AddOval(SKRect.Create(-15 + 27 * MathF.Cos(i * .628f), -48 + 17 * MathF.Sin(i * .628f), 30, 28));
        b.AddOval(SKRect.Create(-26, -54, 52, 42));
        using var wool = b.Detach();
        g.Shape(wool, Ink.Hex("#FBF6E8"), 3.2f, 5);
        for (int i = 0; i < 5; i++) g.Line($"M{-20 + i * 9} {-40 + i % 2 * 13}q5 5 9 0", Ink.Hex("#C9BEA8"), 2.2f);
        g.Oval(-34, -38, 12, 14, Ink.Hex("#4A403C"), 2.8f, 2);
        g.Oval(-22, -46, 7, 4, Ink.Hex("#4A403C"), 2, 0);
        g.Dot(-38, -40, 2.6f, 3, SKColors.White);
        // The pupil sits .6 left of the white's centre, so the sheep looks the way its head
        // points.
        g.Dot(-38.6f, -40, 1.4f, 1.8f, Ink.Black);
    }

    static void RibbonPole(SKCanvas g)
    {
        Props.Shadow(g, 14, 6);
        g.Shape("M-5 4L-3 -210h6L5 4Z", Ink.Hex("#8A6242"), 3, 1.5f);
        for (int i = 0; i < 6; i++)
        {
            // Ribbons start 15 apart down the pole, and the lower ones reach further. The sixth
            // wraps round to the first colour.
            float y = -204 + i * 15;
            g.Brush($"M2 {y}C40 {y - 26} 70 {y + 22} {110 + i * 7} {y - 6 + i * 5}S{150 + i * 5} {y + 22} {176 + i * 3} {y + 4}", 11,
                Ink.Hex(Colors[i % 5]), .8f, .1f);
        }
    }

    static void Felt(SKCanvas g)
    {
        Props.Shadow(g, 112, 20, 4, 0);
        g.Shape("M-92 6V-58Q0 -78 92 -58V6Q0 16 -92 6Z", Ink.Hex("#F2E8D0"), 3.4f, 7);
        // The roof is wider than the wall by 12 on each side and is drawn over it, which hides the
        // wall's upper edge.
        g.Shape("M-104 -52Q-60 -112 -14 -122H14Q60 -112 104 -52Q0 -76 -104 -52Z", Ink.Hex("#E4D2AC"), 3.4f, 6);
        g.Shape("M-20 8V-50H20V8Z", Ink.Hex("#D0543A"), 3, 3);
        g.Line("M0 -48V6", Ink.GoldHigh, 2.6f);
        g.Line("M-92 -40Q0 -58 92 -40M-92 -30Q0 -48 92 -30", Ink.Hex("#4F9FC4"), 4);
        Props.Steam(g, 4, -122, 40, .45f);
    }

    static void FallenKite(SKCanvas g, int seed)
    {
        // Uses the same colour pairing as the flying kite, so one seed gives matching colours in
        // both.
        var c = Ink.Hex(Colors[seed % 5]);
        var second = Ink.Hex(Colors[(seed + 3) % 5]);
        g.Line("M20 10q30 22 52 4t40 12", Ink.Soft.Alpha(.8f), 2.2f);
        g.At(0, 0, () =>
        {
            g.Shape("M0 -46L38 -4L0 40L-38 -4Z", c, 3.2f, 2);
            g.Fill("M0 -44L36 -4H0ZM0 38L-36 -4H0Z", second.Alpha(.9f));
            g.Line("M0 -44V38M-36 -4H36", Ink.Soft, 2.2f);
            // A patch in the ground's first palette colour makes grass seem to cover part of the
            // kite.
            g.Fill("M6 6l18 -4l-10 14Z", Ink.Hex("#86A84A"));
        }, turn: 62 + seed % 4 * 20);
    }

    /// <summary>A letter tied to a kite's string.</summary>
    static void LetterKite(SKCanvas g, int seed)
    {
        Props.Shadow(g, 20, 7);
        g.Shape("M-7 5L-4 -26h8L7 5Z", Ink.Hex("#8A6242"), 2.8f, 1);
        g.Line("M0 -22Q66 -70 108 -216", Ink.Soft.Alpha(.9f), 2.4f);
        for (int i = 0; i < 7; i++)
        {
            // This evaluates the string's own quadratic curve, so its points (0, -22), (66, -70)
            // and (108, -216) are repeated here and must change with it. Letter 3 has t = .505 and
            // hangs at about (60, -96).
            float t = .16f + i * .115f, x = 2 * t * (1 - t) * 66 + t * t * 108,
                y = -22 * (1 - t) * (1 - t) - 140 * t * (1 - t) - 216 * t * t;
            g.At(x, y, () =>
            {
                g.Shape("M-3 0H17L19 25H-1Z", Ink.Hex("#F8F2E2"), 2.4f, 1);
                g.Line("M3 6h10M3 11h10M4 16h6", Ink.Soft.Alpha(.8f), 1.6f);
                // The tilt varies from -14 to 7 degrees, so the letters flutter unevenly.
                g.Dot(13, 20, 2.6f, 2.6f, Ink.Cinnabar);
            }, turn: -14 + (i * 13 + seed) % 22);
        }
        // Drawn after the string, whose end lies inside the lower half of this diamond and is
        // covered by it.
        g.At(116, -250, () =>
        {
            g.Shape("M0 -52L44 -4L0 46L-44 -4Z", Ink.Hex("#8A3A3A"), 3.6f, 4);
            g.Fill("M0 -50L42 -4H0ZM0 44L-42 -4H0Z", Ink.Hex("#E8CB8A").Alpha(.9f));
            g.Text("信", 0, 12, 36, Ink.White, Align.Centre, Fonts.Brush, 3);
        }, turn: 12);
    }

    static void WindWheels(SKCanvas g, int seed)
    {
        Props.Shadow(g, 34, 7);
        for (int i = 0; i < 3; i++)
        {
            // Heights spread over 26 units: seed 1 puts the three hubs at -63, -80 and -71.
            float x = -24 + i * 24, y = -58 - (i * 17 + seed * 5) % 26;
            g.Line($"M{x} 3V{y}", Ink.Hex("#8A6242"), 4);
            // Opposite blades share a colour and adjacent ones are 3 entries apart, so they always
            // differ. The extra 25 degrees per wheel keeps the three from looking alike.
            for (int k = 0; k < 4; k++) g.At(x, y,
                () => g.Shape("M0 0Q2 -17 15 -15Q13 -4 0 0Z", Ink.Hex(Colors[(i + k % 2 * 3 + seed) % 5]), 2.2f, 0), turn: k * 90 + i * 25);
            g.Oval(x, y, 3, 3, Ink.GoldHigh, 1.6f, 0);
        }
    }
}
