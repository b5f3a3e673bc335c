using SkiaSharp;
using static Qelmarch.Art.LifeLoop;

namespace Qelmarch.Art;

/// <summary>Short scenes of the story, shown on the map while people speak of them.</summary>
static class StoryScenes
{
    const int Owing = 20000, NotOwing = 20063, Watchman = 20021, Dusk = 22049, Stone = 20016, Timber = 20017, Gambler = 30305, Sour = 20036;

    static readonly SKColor Plank = Ink.Hex("#9A6E48"), Flame = Ink.Hex("#FFB45A"), White = Ink.Hex("#F5F0E4"),
        Gap = Ink.Hex("#10162C"), Night = Ink.Hex("#2B3858"), Mist = Ink.Hex("#EEF0EC");

    public static readonly Dictionary<string, LifeLoop> All = new()
    {
        ["places"] = new(4, (g, t) => Builder(g, t, Timber, Tool.None, 62)) { Pictures = 8 },
        ["planes-nothing"] = new(2.4f, PlanesNothing) { Pictures = 16 },
        ["runs-home"] = new(.5f, (g, t) => Runner(g, t, Of(Gambler, Mood.Crying) with { Tool = Tool.None }, 90)) { Pictures = 8 },
        ["die-turns"] = new(.6f, DieTurns) { Pictures = 12 },
        ["planed"] = new(4, (g, t) => Builder(g, t, Timber, Tool.Plane, 62)) { Pictures = 8 },
        ["charges"] = new(.5f, Charges) { Pictures = 8 },
        ["groom"] = new(4, (g, t) => Builder(g, t, Timber, Tool.None, 62, true)) { Pictures = 12 },
        ["bride"] = new(4, (g, t) => Builder(g, t, Stone, Tool.None, -62, true)) { Pictures = 12 },
        ["feeds"] = new(1.6f, Feeds) { Pictures = 14 },
        ["bench-goes-in"] = new(.8f, BenchGoesIn) { Pictures = 10 },
        ["winds-up"] = new(.4f, (g, t) => Drums(g, t, false)) { Pictures = 6 },
        ["drums"] = new(.8f, (g, t) => Drums(g, t, true)) { Pictures = 8 },
        ["boom"] = new(1, (g, _) => g.Text("咚", 0, 0, 84, Ink.GoldHigh, Align.Centre, Fonts.Brush, outline: 9)) { Pictures = 1, Shines = true },
        ["boom-goes-far"] = new(1.3f, GoesFar) { Pictures = 9, Shines = true },
        ["one-shoe"] = new(1.4f, OneShoe) { Pictures = 16 },
        ["name-falls"] = Falling("阿顺"), ["name-falls-2"] = Falling("二牛"), ["name-falls-3"] = Falling("春生"), ["name-falls-4"] = Falling("小满"),
        ["name-left"] = new(3, static (g, t) => Name(g, "程渡", 54, .86f + .14f * Wave(t))) { Pictures = 8, Shines = true },
        ["two-beds"] = new(1, (g, _) => TwoBeds(g)) { Pictures = 1, Shines = true },
        ["holds"] = new(1, (g, _) => Holds(g)) { Pictures = 1, Shines = true },
        ["hangs"] = new(2.8f, Hangs) { Pictures = 24, Shines = true },
        ["pulls"] = new(.9f, Pulls) { Pictures = 8, Shines = true },
        ["note"] = new(3, (g, t) => Note(g, t, 0)) { Pictures = 8, Shines = true },
        ["note-burns"] = new(1.2f, (g, t) => Note(g, t, 1)) { Pictures = 8, Shines = true },
        ["note-burnt"] = new(3, (g, t) => Note(g, t, 2)) { Pictures = 8, Shines = true },
        ["note-dark"] = new(1, (g, t) => Note(g, t, 3)) { Pictures = 1 },
        ["four"] = new(1, (g, _) => Dumplings(g, 0)) { Pictures = 1 },
        ["two-and-two"] = new(1, (g, _) => Dumplings(g, 34)) { Pictures = 1 },
        ["hungry-hand"] = new(1, (g, _) => Dumplings(g, 34, isHungry: true)) { Pictures = 1 },
        ["mouth-shut"] = new(4, Shut) { Pictures = 5 },
        ["dozes"] = new(4, Dozes) { Pictures = 20 },
        ["dream"] = new(5, static (g, t) => Idlers.Snore(g, 0, -48, t)) { Pictures = 16 },
        ["bowl-full"] = new(1, (g, _) => Bottom(g, false)) { Pictures = 1, Shines = true },
        ["bowl-date"] = new(1, (g, _) => Bottom(g, true)) { Pictures = 1, Shines = true },
        ["reads"] = new(4, Reads) { Pictures = 12 },
        ["iou"] = new(1, (g, _) => Iou(g, false)) { Pictures = 1, Shines = true },
        ["iou-signed"] = new(1, (g, _) => Iou(g, true)) { Pictures = 1, Shines = true },
        ["drawers-full"] = new(1, (g, _) => Drawers(g, true)) { Pictures = 1 },
        ["drawers-empty"] = new(1, (g, _) => Drawers(g, false)) { Pictures = 1 },
        ["slips"] = new(5, Slips) { Pictures = 12 },
        ["tide-runs"] = Tale(Runs), ["tide-ship"] = Tale(Bites), ["tide-rope"] = Tale(Hauls), ["tide-girl"] = Tale(Comes), ["tide-slips"] = Tale(SlipsIn),
        ["tide-bowl"] = Tale(LetsGo), ["tide-two"] = Tale(Leap), ["tide-shut"] = Tale(Over),
    };

    static Look Of(int id, Mood mood = Mood.Sad) => Figures.ById[id].Look! with { Rest = mood };

    // 半桥镇: the two halves of the bridge meet.

    /// <summary>One of the two builders, at the end of a half bridge. Steam rises while the builder blushes.</summary>
    static void Builder(SKCanvas g, float t, int id, Tool tool, float yaw, bool blushes = false)
    {
        Look k = Of(id, Mood.Calm) with { Tool = tool, Off = Tool.None, Back = Tool.None };
        if (blushes) k = k with { Skin = Ink.Mix(k.Skin, Ink.Hex("#E2452E"), .5f) };
        Props.Shadow(g, 15, 5);
        g.At(0, 0, () => FieldActor.Person(g, k, yaw, Wave(t), FieldTask.Stand, t is > .6f and < .66f), Idlers.Size);
        if (!blushes) return;
        for (int i = 0; i < 3; i++)
        {
            float u = (t * 2 + i * .33f) % 1;
            Puff(g, (i - 1) * 13 + Wave(u, 1, i * .3f) * 3, -74 - u * 22, 3.5f + u * 5, SKColors.White.Alpha(.85f * Hump(u, 0, 1)), .25f);
        }
    }

    /// <summary>榫娘 runs with a door over her head.</summary>
    static void Charges(SKCanvas g, float t)
    {
        Look k = Of(Stone, Mood.Crying) with { Tool = Tool.None };
        float bob = -4 * MathF.Abs(Wave(t));
        Runner(g, t, k, -90);
        g.At(-4, -79 + bob, () =>
        {
            g.Shape("M-58 -8L56 -12L60 0L-55 5Z", Ink.Hex("#A5603A"), 3, 2); g.Line("M-55 -2L58 -6M-22 -9L-19 3M20 -11L23 1", Ink.Hex("#6E3A2A"), 1.8f);
        }, turn: -5 + Wave(t, 1, .2f) * 3);
        foreach (int e in (int[])[-1, 1])
        {
            g.Limb($"M{e * 8 - 2} -34Q{e * 17 - 3} -50 {e * 15 - 4} {-70 + bob}", 6, 5, k.Skin, 2);
            g.Oval(e * 15 - 4, -73 + bob, 4, 4, k.Skin, 2, 1);
        }
    }

    static void Runner(SKCanvas g, float t, Look k, float yaw)
    {
        Props.Shadow(g, 15, 5);
        for (int i = 0; i < 3; i++)
        {
            float u = (t + i * .33f) % 1;
            Puff(g, -MathF.Sign(yaw) * (18 + u * 26), -3 - u * 7, 3 + u * 5, Ink.Hex("#E9DFC8").Alpha(.7f * (1 - u)), .3f);
        }
        g.At(0, 0, () => FieldActor.Person(g, k, yaw, Wave(t), FieldTask.Walk), Idlers.Size);
    }

    /// <summary>卯公 planes an empty bench.</summary>
    static void PlanesNothing(SKCanvas g, float t)
    {
        Look k = Of(Timber, Mood.Calm) with { Tool = Tool.None };
        float way = Wave(t) * 17;
        Props.Shadow(g, 50, 10);
        g.At(-4 + way * .25f, -12, () => FieldActor.Person(g, k, 24, 0, FieldTask.Stand, t is > .5f and < .56f), Idlers.Size, way * .25f);
        foreach (int x in (int[])[-40, 40]) g.Shape($"M{x - 4} 6V-16h8V6Z", Plank.Dark(.3f), 2.4f, 1);
        g.Shape("M-52 -12L-45 -30H45L52 -12V-6H-52Z", Plank.Light(.2f), 2.8f, 0); g.Line("M-50 -12H50", Plank.Dark(.3f), 2);
        foreach (int e in (int[])[-1, 1])
        {
            g.Limb($"M{e * 10 - 3 + way * .4f} -42Q{e * 13 + way * .8f} -32 {e * 7 + 4 + way} -27", 8, 7, k.Robe, 2.2f);
            g.Oval(e * 7 + 5 + way, -24, 4.2f, 3.6f, k.Skin, 2.2f, 1);
        }
    }

    /// <summary>A die that spins on a table.</summary>
    static void DieTurns(SKCanvas g, float t)
    {
        float x = Wave(t) * 5;
        g.Dot(x, -38, 9, 3, Ink.Black.Alpha(.3f));
        g.At(x, -46, () =>
        {
            g.Shape("M-6.5 -6.5H6.5V6.5H-6.5Z", Ink.White, 2.2f, 2); g.Dot(0, 0, 2.4f, 2.4f, Ink.Cinnabar);
        }, turn: t * 360);
        g.Line($"M{x - 13} -44q-3 5 2 8M{x + 13} -48q4 -5 -1 -9", White, 2);
    }

    /// <summary>The main hero feeds somebody with a spoon, too high for the mouth.</summary>
    static void Feeds(SKCanvas g, float t)
    {
        Look k = Of(Owing, Mood.Happy) with { Tool = Tool.None };
        float give = Hold(t, .2f, .7f, .12f), up = give * 7;
        Props.Shadow(g, 15, 5);
        g.At(0, -up, () => FieldActor.Person(g, k, -78, 0, FieldTask.Stand), Idlers.Size, -4 * give);
        float x = -26 - give * 7, y = -44 - give * 12;
        g.Line($"M{x + 4} {y}l-17 -5", Ink.Black, 6); g.Line($"M{x + 3} {y}l-16 -5", Plank.Light(.3f), 3.4f);
        g.Oval(x - 17, y - 6, 6, 4.6f, Plank.Light(.2f), 2.2f, 1);
        if (t is > .08f and < .55f) g.Dot(x - 17, y - 9, 4, 2.6f, White);
        g.Limb($"M-3 {-36 - up}Q-14 -34 {x} {y}", 8, 6, k.Robe, 2.2f); g.Oval(x, y, 4.2f, 4.2f, k.Skin, 2.2f, 1);
    }

    /// <summary>A man carries a bench indoors.</summary>
    static void BenchGoesIn(SKCanvas g, float t)
    {
        Look k = Of(Sour, Mood.Happy) with { Tool = Tool.None };
        Props.Shadow(g, 15, 5);
        g.At(0, 0, () => FieldActor.Person(g, k, -80, Wave(t) * .7f, FieldTask.Walk), Idlers.Size);
        g.At(-12, -30 - MathF.Abs(Wave(t)) * 2, () =>
        {
            g.Line("M-20 0l-5 17M20 0l5 17", Plank.Dark(.3f), 5); g.Shape("M-30 -5H30V2H-30Z", Plank.Light(.15f), 2.6f, 1);
        }, turn: Wave(t) * 3);
        g.Limb("M0 -38Q-4 -28 -12 -29", 7, 6, k.Robe, 2.2f); g.Oval(-14, -29, 4, 4, k.Skin, 2.2f, 1);
    }

    // 更鼓岭: the watchman beats the great drum.

    static void Drums(SKCanvas g, float t, bool hits)
    {
        Look k = Of(Watchman, Mood.Angry) with { Tool = Tool.None, Off = Tool.None };
        float shake = hits ? 0 : Wave(t) * 2, back = hits ? Hump(t, .1f, .6f) * 10 : 0;
        Props.Shadow(g, 16, 5);
        g.At(0, 0, () => FieldActor.Person(g, k, 76, 0, FieldTask.Stand), Idlers.Size, hits ? 12 - back * .4f : -15 + shake * .4f);
        var (handX, handY, turn) = hits ? (26 - back, -44f - back * .4f, 14 - back * 3) : (-25 + shake, -72f, -128 + shake);
        g.At(handX, handY, () =>
        {
            g.Line("M-4 0H38", Ink.Black, 9); g.Line("M-3 0H38", Plank.Light(.2f), 5); g.Oval(42, 0, 10, 9, Ink.Cinnabar, 2.8f, 3);
        }, turn: turn);
        g.Limb(hits ? $"M6 -38Q16 -34 {handX} {handY}" : $"M-4 -40Q-20 -44 {handX} {handY}", 9, 7, k.Robe, 2.2f);
        g.Oval(handX, handY, 4.6f, 4.6f, k.Skin, 2.2f, 1);
    }

    /// <summary>Sound that spreads in rings. It is drawn small and shown large.</summary>
    static void GoesFar(SKCanvas g, float t)
    {
        for (int i = 0; i < 3; i++)
        {
            float u = (t + i / 3f) % 1, r = 18 + u * 70;
            using var pen = Brushwork.Pen(Flame.Alpha(.85f * (1 - u)), 3.6f * (1 - u) + .6f);
            g.DrawOval(0, -16, r, r * .62f, pen);
        }
    }

    /// <summary>A guard, woken by the drum, hops about with one shoe.</summary>
    static void OneShoe(SKCanvas g, float t)
    {
        Look k = GengGuLingLife.Guard with { Rest = Mood.Surprised, Barefoot = true };
        float hop = MathF.Abs(Wave(t, 2)) * 9;
        Props.Shadow(g, 14 - hop * .4f, 4.6f);
        g.At(0, -hop, () =>
        {
            FieldActor.Person(g, k, Wave(t) * 50, .2f, FieldTask.Jump);
            g.At(30, -62, () =>
            {
                g.Shape("M-13 0Q-14 -6 -7 -6H4Q13 -6 13 -1Q13 2 9 2H-10Q-13 2 -13 0Z", Ink.Hex("#D8C49C"), 2.6f, 1);
                g.Shape("M0 -4Q4 -13 11 -7Q14 -3 13 0Q6 2 0 0Z", Ink.Hex("#B4566A"), 2.4f, 1);
            }, turn: -30 + Wave(t, 2) * 12);
        }, Idlers.Size, Wave(t) * 6);
    }

    // Names fall out of the blade that had swallowed them.

    static LifeLoop Falling(string name) => new(3.4f, (g, t) => g.At(Wave(t, 2) * 5, -128 * (1 - Noise.Step(0, .62f, t)), () =>
        Name(g, name, 25, Hold(t, .02f, .98f, .14f)), turn: Wave(t, 2) * 9 * (1 - t))) { Pictures = 16, Shines = true };

    static void Name(SKCanvas g, string name, float size, float lit)
    {
        g.Glow(0, -size * .4f, size * 1.7f, Flame.Alpha(.55f * lit));
        g.Text(name, 0, 0, size, Ink.Hex("#FFF0C0").Alpha(lit), Align.Centre, Fonts.Brush, outline: lit > .5f ? size * .13f : 0);
    }

    // 汤圆岭: the room under the great steamer.

    /// <summary>Two empty beds. One has the name 欠 carved into it; on the other the first stroke of a name was begun.</summary>
    static void TwoBeds(SKCanvas g)
    {
        SKColor earth = Ink.Hex("#3A2622"), wood = Ink.Hex("#B07A48");
        g.Glow(0, -150, 262, Flame.Alpha(.5f));
        using var hollow = ((PathData)"M-262 0C-284 -120 -236 -262 -120 -288C-40 -312 74 -310 148 -282C244 -250 284 -110 260 0Q0 34 -262 0Z").ToPath();
        g.Shape(hollow, earth, 6, 0);
        g.Inside(hollow, () =>
        {
            g.Glow(0, -290, 280, Ink.Hex("#FFD9A0").Alpha(.75f)); g.Fill("M-280 -66H280V40H-280Z", Ink.Hex("#5E4030"));
            foreach (var (x, lean) in ((float, float)[])[(-150, 26), (-40, 8), (70, -14), (170, -30)])   // light through the laths
                g.Fill($"M{x - 13} -310h26L{x + lean + 34} -10h-68Z", Ink.Hex("#FFE6B0").Alpha(.13f), 6);
            for (int i = 0; i < 9; i++) Puff(g, -210 + i * 52, -268 + i % 3 * 14, 26, Mist.Alpha(.4f), .4f);
        });
        Bed(-122, Ink.Hex("#B4503C")); Bed(122, Ink.Hex("#4F7F96"));
        g.Text("欠", -122, -138, 62, earth, Align.Centre, Fonts.Brush);
        g.Brush("M96 -160Q118 -166 140 -163", 8, earth, .7f, .5f);
        g.At(147, -166, () =>
        {   // the knife still sticks in the wood
            g.Shape("M-4 0L-6 -20H6L4 0Z", Ink.Hex("#AEB8BC"), 2.8f, 1); g.Shape("M-7 -20L-8 -50Q0 -56 8 -50L7 -20Z", wood.Dark(.3f), 3, 2);
        }, turn: 34);
        foreach (var (x, y, turn) in ((float, float, float)[])[(84, -112, 20), (150, -106, -30), (172, 4, 12), (66, 6, -18)])   // shavings under the knife
            g.At(x, y, () => g.Line("M-7 0q4 -8 8 -2t6 1", Ink.Hex("#E6C694"), 3), turn: turn);

        void Bed(float x, SKColor quilt) => g.At(x, 0, () =>
        {
            g.Fill("M-100 -6H100L92 12H-92Z", Ink.Black.Alpha(.35f), 6);
            g.Shape("M-84 -96V-178Q-84 -202 0 -204Q84 -202 84 -178V-96Z", wood, 4.4f, 5);
            g.Line("M-70 -108V-176Q-66 -190 0 -191Q66 -190 70 -176V-108", wood.Dark(.3f), 2.6f);
            g.Shape("M-84 -104H84L94 -16V0H-94V-16Z", wood.Dark(.12f), 4.4f, 4);
            g.Shape("M-50 -112Q-54 -92 -44 -86H44Q54 -92 50 -112Q0 -122 -50 -112Z", White, 3.6f, 4);
            g.Shape("M-80 -84Q0 -96 80 -84L91 -22Q0 -8 -91 -22Z", quilt, 4, 6); g.Line("M-82 -68Q0 -80 82 -68", White, 6);
            for (int i = 0; i < 3; i++) g.Text("枣", -46 + i * 46, -33 + i % 2 * 5, 20, quilt.Light(.35f), Align.Centre, Fonts.Brush);
        });
    }

    // 悬灯栈: a plank road breaks.

    /// <summary>The main hero lies at the edge of the gap and holds on to somebody below.</summary>
    static void Holds(SKCanvas g)
    {
        g.Glow(-10, -10, 130, Flame.Alpha(.34f));
        g.Fill("M-34 -2L-42 -22L-30 -34L-38 -66H50L44 -44L56 -30L46 -2Z", Gap);
        foreach (var (x, y, turn) in ((float, float, float)[])[(-40, -54, 12), (-36, -30, -9), (-40, -10, 16), (54, -50, -14), (56, -24, 10), (52, -8, -18)])
            g.At(x, y, () => g.Shape("M-13 -6L9 -7L15 -2L8 1L13 5L-13 6Z", Plank, 2.4f, 1.6f), 1, x > 0 ? 180 + turn : turn);
        g.Limb("M-30 -16Q-4 -10 10 20", 8, 6, Of(Owing).Skin, 2.2f);
        g.At(-70, -21, () => FieldActor.Person(g, Of(Owing), 90, 0, FieldTask.Stand), Idlers.Size, 84);
        g.Oval(11, 22, 4.4f, 4.4f, Of(Owing).Skin, 2.2f, 1);
    }

    /// <summary>不欠 hangs by one hand, and coins fall out of her purse.</summary>
    static void Hangs(SKCanvas g, float t)
    {
        for (int i = 0; i < 4; i++)
        {
            float u = (t + i * .25f) % 1, x = 26 + i * 5;
            g.Oval(x, 74 + u * u * 84, 4.2f * MathF.Abs(Wave(u, 2)) + 1, 4.2f, Ink.GoldHigh.Alpha(1 - u * u), 1.4f * (1 - u), 0);
        }
        g.At(0, 0, () =>
        {
            g.At(13, 78, () => FieldActor.Person(g, Of(NotOwing, Mood.Surprised), 0, .3f + Wave(t, 2) * .12f, FieldTask.Jump), Idlers.Size);
            g.Limb("M5 46Q-6 24 0 3", 9, 8, White, 2.2f);
            g.Oval(0, 0, 4.2f, 4.2f, Of(NotOwing).Skin, 2.2f, 1);
        }, turn: Wave(t) * 9);
    }

    static void Pulls(SKCanvas g, float t)
    {
        Props.Shadow(g, 15, 5);
        g.At(0, 0, () => FieldActor.Person(g, Of(Watchman), 90, 0, FieldTask.Stand), Idlers.Size, -20 - Wave(t) * 5);
        g.Limb("M-8 -30Q8 -22 24 -20", 8, 7, Ink.Hex("#4B3B63"), 2.2f);
    }

    // 驼铃井: the inn at midnight.

    /// <summary>
    /// The main hero at a table with a note of debt and a lamp. Stage 0 shows the note whole, 1 burning, 2 with a burnt corner, 3 in
    /// the dark.
    /// </summary>
    static void Note(SKCanvas g, float t, int stage)
    {
        float f = .85f + .15f * Wave(t, 2); bool isLit = stage < 3;
        if (isLit) g.Glow(30, -48, 96, Flame.Alpha(.34f * f));
        Props.Shadow(g, 62, 13);
        g.At(-8, -16, () => FieldActor.Person(g, Of(Owing), 0, 0, FieldTask.Sit), .74f);
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 48 - 4} 8V-12h8V8Z", Plank.Dark(.3f), 2.4f, 1);
        g.Shape("M-60 -6L-52 -36H52L60 -6V0H-60Z", Plank.Light(.12f), 3, 0); g.Line("M-58 -6H58", Plank.Dark(.3f), 2.2f);
        g.Shape(stage == 0 ? "M-36 -9L-31 -33H13L16 -9Z" : "M-36 -9L-31 -33H2Q4 -27 9 -27Q8 -21 14.4 -20L16 -9Z", Ink.Hex("#FFF4DA"), 2.2f, 0);
        if (stage > 0) g.Line("M2 -33Q4 -27 9 -27Q8 -21 14.4 -20", Ink.Hex("#4A2A1E"), 3.2f);
        for (int i = 0; i < 6; i++) g.Text("欠此子一个家"[i].ToString(), -25 + i % 3 * 12, i < 3 ? -22 : -11, 11, Ink.Black, Align.Centre, Fonts.Bold);
        if (stage == 1)
        {
            g.Glow(8, -32, 34, Flame.Alpha(.8f * f));
            g.Fill($"M1 -27Q-3 -38 {6 + Wave(t, 3) * 3} {-52 - 6 * f}Q19 -38 14 -23Q8 -18 1 -27Z", Ink.Hex("#FF8A34"));
            g.Fill($"M5 -27Q3 -35 {8 + Wave(t, 4) * 2} {-42 - 4 * f}Q14 -33 11 -25Z", Ink.Hex("#FFE9A0"));
        }
        g.Shape("M30 -18H46L43 -12H33Z", Ink.Hex("#8A5A3A"), 2.2f, 1.5f); g.Shape("M34 -18V-34H42V-18Z", Ink.Hex("#F4E4C4"), 2.2f, 1.5f);
        g.Line("M38 -34v-4", Ink.Black, 1.8f);
        if (isLit) g.Fill($"M34 -38Q33 -46 {38 + Wave(t, 2) * 1.4f} {-54 - 2 * f}Q43 -46 42 -38Q38 -35 34 -38Z", Ink.Hex("#FFD27A"));
        else for (int i = 0; i < 3; i++) Puff(g, 38 + i % 2 * 5, -44 - i * 10, 3 + i * 1.6f, Ink.Hex("#D8D8E0").Alpha(.5f - i * .12f));
        if (stage < 2) return;
        g.Shape("M-59 -17H-37Q-39 -5 -44 -4H-52Q-57 -5 -59 -17Z", Ink.White, 2.4f, 2); g.Dot(-48, -17, 10, 3.2f, Ink.Hex("#8A6A44"));
    }

    // 汤圆岭: grandmother tells a story with dumplings.

    static void Dumplings(SKCanvas g, float apart, bool isHungry = false)
    {
        g.Translate(0, -9);
        g.Fill("M-118 -14H118V-8H-118Z", Ink.Black.Alpha(.3f), 3);
        g.Shape("M-112 -14L-102 -52H102L112 -14V-8H-112Z", Ink.Hex("#E6C694"), 3, 0); g.Line("M-110 -14H110", Plank, 2.2f);
        for (int i = 0; i < 14; i++) g.Dot(i * 37 % 190 - 95, -20 - i * 13 % 27, 3.4f, 1.6f, SKColors.White.Alpha(.75f));
        for (int i = 0; i < 4; i++)
        {
            float x = -51 + i * 34 + (i < 2 ? -apart * .5f : apart * .7f), y = -32;
            g.Dot(x + 3, y + 11, 15, 5, Ink.Black.Alpha(.22f)); g.Oval(x, y, 15, 13.5f, Ink.Hex("#FFFDF6"), 2.6f, 3);
            g.Dot(x - 5, y - 5, 4, 2.6f, SKColors.White);
        }
        if (!isHungry) return;
        g.Limb("M126 -96Q112 -66 92 -48", 17, 15, Ink.Hex("#4B3B63"), 2.8f); g.Line("M86 -54L99 -42", Ink.Hex("#C9A15A"), 4);
        g.Oval(86, -43, 7, 6.4f, Of(Watchman).Skin, 2.6f, 1.4f); g.Line("M81 -40l-5 4M85 -37l-3 6", Of(Watchman).Skin, 4.4f);
    }

    /// <summary>暮, the mountain, with its mouth closed.</summary>
    static void Shut(SKCanvas g, float t)
    {
        Creature dusk = Figures.ById[Dusk].Creature!;
        g.At(0, 0, () => (dusk with { Body = static (on, s) => Shades.Dusk(on, s with { Open = -1, Mood = Mood.Happy }) }).Draw(g, "idle", t), Idlers.Size);
    }

    /// <summary>The watchman asleep, with his gong as a pillow.</summary>
    static void Dozes(SKCanvas g, float t)
    {
        g.Oval(-20, -34, 17, 18, Ink.Gold, 2.8f, 3); g.Dot(-20, -34, 6, 6.4f, Ink.GoldHigh);
        Idlers.Sits(g, Of(Watchman), -20, -16 - Wave(t) * 1.6f, true);
        Idlers.Snore(g, 2, -38, t);
    }

    /// <summary>不欠 reads in a book.</summary>
    static void Reads(SKCanvas g, float t)
    {
        Props.Shadow(g, 15, 5);
        g.At(0, 0, () =>
        {
            FieldActor.Person(g, Of(NotOwing) with { Tool = Tool.None, Off = Tool.None }, 0, Wave(t) * .5f, FieldTask.Stand, t is > .6f and < .66f);
            g.Shape("M-29 -44Q-14 -50 0 -43Q14 -50 29 -44V-17Q14 -23 0 -16Q-14 -23 -29 -17Z", Ink.Hex("#8A5A3A"), 3, 2);
            g.Shape("M-25 -45Q-12 -50 0 -44V-20Q-12 -26 -25 -21ZM25 -45Q12 -50 0 -44V-20Q12 -26 25 -21Z", Ink.Hex("#FFF4DA"), 2, 0);
            for (int i = 0; i < 4; i++) g.Line($"M{-20 + i * 5} -41v15M{5 + i * 5} -41v{15 - i * 3}", Ink.Soft, 1.7f);
            foreach (int e in (int[])[-1, 1]) g.Oval(e * 27, -27, 4.6f, 4.6f, Of(NotOwing).Skin, 2.6f, 1);
        }, Idlers.Size);
    }

    /// <summary>A bowl seen from above: full, or with a date on its bottom.</summary>
    static void Bottom(SKCanvas g, bool isEmpty)
    {
        g.Glow(0, -44, 104, Ink.Hex("#FFE6B0").Alpha(.6f));
        g.Oval(0, -34, 54, 38, White.Dark(.14f), 3.4f, 5); g.Oval(0, -42, 62, 38, White, 3.4f, 0);
        g.Oval(0, -40, 52, 30, isEmpty ? Ink.Hex("#E6DCC4") : Ink.Hex("#FFF8E6"), 2.4f, 0);
        g.Band("M-57 -42A57 34 0 0 1 57 -42", Ink.Indigo, 2);
        if (!isEmpty) return;
        g.Dot(2, -28, 34, 14, Ink.Hex("#F4ECD8")); g.Dot(3, -27, 17, 6, Ink.Black.Alpha(.2f));
        g.Oval(0, -34, 15, 10.5f, Ink.Hex("#A8342C"), 2.8f, 3); g.Line("M-8 -36q4 -4 9 -3M-3 -30q5 2 10 -1", Ink.Hex("#7A1E1E"), 1.7f);
        g.Dot(-5, -38, 4, 2, SKColors.White.Alpha(.8f));
    }

    // 两清渡: the house of settled accounts.

    /// <summary>The note of debt with its burnt corner, with or without a signature.</summary>
    static void Iou(SKCanvas g, bool isSigned)
    {
        g.Glow(0, -62, 96, Ink.Hex("#FFE0A0").Alpha(.5f));
        g.Shape("M-46 0L-43 -120H30Q31 -109 41 -108Q40 -100 47 -98L46 0Q0 5 -46 0Z", Ink.Hex("#FFF6E0"), 3, 3);
        g.Line("M30 -120Q31 -109 41 -108Q40 -100 47 -98", Ink.Hex("#4A2A1E"), 4);
        for (int i = 0; i < 6; i++) g.Text("欠此子一个家"[i].ToString(), 19, -94 + i * 17, 18, Ink.Black, Align.Centre, Fonts.Brush);
        if (isSigned) for (int i = 0; i < 2; i++) g.Text("莫还"[i].ToString(), -20, -46 + i * 33, 33, Ink.Cinnabar, Align.Centre, Fonts.Brush);
    }

    /// <summary>Open drawers for the paper tower, full or empty.</summary>
    static void Drawers(SKCanvas g, bool areFull)
    {
        for (int row = 0; row < 5; row++) for (int i = 0; i < 4; i++)
        {
            float half = 74 - row * 9, x = (i - 1.5f) * half * .5f, y = -row * 58 - 24 + i * 7 % 9;
            if (row == 0 && i is 1 or 2) continue;
            g.Shape($"M{x - 12} {y - 12}h24v14h-24Z", Ink.Hex("#1E1E22"), 2.4f, 0);
            if (areFull) g.Shape($"M{x - 9} {y}l-2 -19l9 -3l2 8l4 -9l7 4l-3 19Z", SKColors.White, 1.8f, 0);
            g.Shape($"M{x - 14} {y}h28l2 14h-32Z", Ink.Hex("#D8D6CE"), 2.6f, 2); g.Dot(x, y + 7, 2.4f, 2.4f, Ink.Black);
        }
    }

    /// <summary>Slips of paper that rise out of the drawers.</summary>
    static void Slips(SKCanvas g, float t)
    {
        for (int i = 0; i < 9; i++)
        {
            float u = (t + i * .382f) % 1, x = (i - 4) * 15 + Wave(u, 2, i * .2f) * 11;
            float seen = Hump(u, 0, 1);
            g.At(x, -u * 180, () => g.Shape("M-5 -7H5V7H-5Z", SKColors.White.Alpha(seen), 1.6f * seen, 0), 1, Wave(u, 2, i * .3f) * 50);
        }
    }

    // 沉船滩: an old woman's tale, told in the steam of her pot.

    static LifeLoop Tale(Action<SKCanvas, float> scene) => new(4, (g, t) =>
    {
        foreach (var (x, y, r) in ((float, float, float)[])[(-96, -62, 46), (-52, -92, 50), (4, -98, 54), (64, -98, 54), (112, -72, 48), (-50, -48, 48),
            (10, -46, 50), (62, -46, 46), (108, -42, 40), (20, -8, 18)])
            Puff(g, x, y + Wave(t, 1, x * .01f) * 1.5f, r, Mist.Alpha(.9f), .2f);
        g.At(-12, -2, () => scene(g, t));
    }) { Pictures = 4, Shines = true };

    /// <summary>The mountain 暮 at the end of the beach, its mouth open from 0 upwards.</summary>
    static void Mouth(SKCanvas g, float open)
    {
        float up = -56 - open * 15, low = -56 + open * 15;
        g.Fill($"M22 {up}Q24 {up - 18} 38 {up - 24}L52 {up - 44}L64 {up - 34}L80 {up - 56}L98 {up - 30}Q116 {up - 16} 118 {up}Z", Night);
        g.Fill($"M20 {low}H118Q120 -26 108 -20H34Q20 -26 20 {low}Z", Night);
        if (open > .1f) g.Fill($"M24 {up - 1}H118V{low + 1}H22Q34 -56 24 {up - 1}Z", Ink.Hex("#8A3448"));
        for (int i = 0; i < 5; i++) g.Fill($"M{27 + i * 17} {up - 1}l6 {2 + open * 9}l6 {-2 - open * 9}Z", SKColors.White);
        g.Dot(48, up - 17, 3.4f, 3.4f, Ink.Hex("#FFC45E"));
    }

    /// <summary>A small figure of the tale, leaning by some degrees.</summary>
    static void One(SKCanvas g, float x, float y, SKColor robe, float lean, float size = 1) => g.At(x, y, () =>
    {
        g.Fill("M-6 0L-4 -17Q0 -21 4 -17L6 0Z", robe); g.Line("M-3 0v4M3 0v4", Night, 2.6f);
        g.Line("M1 -14L12 -13", robe.Dark(.15f), 3.6f); g.Dot(0, -23, 5.6f, 5.6f, Night);
    }, size, lean);

    static readonly SKColor Father = Ink.Hex("#C0483A"), Mother = Ink.Hex("#D89A3A"), Apron = Ink.Hex("#5E8A6A"), Robe = Ink.Hex("#6E86B8"),
        Child = Ink.Hex("#E0668A");

    static void Sea(SKCanvas g, float t, float strong = 1)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = -112 + i * 27, sway = Wave(t, 1, i * .2f) * 4;
            g.Line($"M{x + sway} {-20 + i % 2 * 6}q9 {-7 * strong} 18 0t14 -1", Ink.Hex("#5E88B0"), 2.8f);
        }
    }

    static void Ship(SKCanvas g, float x)
    {
        g.Fill($"M{x - 40} -54H{x + 20}L{x + 14} -34H{x - 28}Z", Ink.Hex("#7A4E3A")); g.Line($"M{x - 14} -54V-92", Ink.Hex("#7A4E3A"), 3.4f);
        g.Fill($"M{x - 11} -90Q{x + 12} -78 {x + 8} -60H{x - 11}Z", Ink.Hex("#C9A97A"));
    }

    static void Rope(SKCanvas g, float slack) => g.Line($"M-104 -36Q-40 {-38 + slack} 40 -78", Ink.Hex("#8A6A44"), 2.6f);

    static void Bowl(SKCanvas g, float x, float y)
    {
        g.Glow(x, y - 2, 13, Flame.Alpha(.7f)); g.Fill($"M{x - 5} {y - 3}H{x + 5}Q{x + 4} {y + 3} {x} {y + 3}T{x - 5} {y - 3}Z", Ink.Cinnabar);
    }

    static void Runs(SKCanvas g, float t)
    {
        Mouth(g, .1f); Sea(g, t, 1.6f);
        for (int i = 0; i < 3; i++) g.Line($"M{-62 + i * 24 + Wave(t) * 4} -50h13l-5 -4m5 4l-5 4", Ink.Hex("#5E88B0"), 2.6f);
        One(g, -98, -34, Ink.Hex("#C9825E"), 0);
    }

    static void Bites(SKCanvas g, float t)
    {
        Ship(g, 34); Mouth(g, 1.3f); Sea(g, t);
    }

    static void Crew(SKCanvas g, float t, bool isWhole)
    {
        float pull = -16 + Wave(t, 2) * 4;
        One(g, -44, -30, Father, pull); One(g, -62, -30, Mother, pull); One(g, -80, -30, Apron, pull);
        if (isWhole) One(g, -98, -30, Robe, pull);
    }

    static void Hauls(SKCanvas g, float t)
    {
        Mouth(g, .35f); Rope(g, 0); Crew(g, t, true); Sea(g, t);
    }

    static void Comes(SKCanvas g, float t)
    {
        Hauls(g, t); One(g, -70, -64, Child, 10, .72f); Bowl(g, -57, -74);
    }

    static void SlipsIn(SKCanvas g, float t)
    {
        Mouth(g, .5f); Rope(g, 0); Crew(g, t, true); Sea(g, t, 2);
        One(g, 26, -50, Child, 74, .72f); Bowl(g, 12, -66);
    }

    static void LetsGo(SKCanvas g, float t)
    {
        Mouth(g, 1.2f); Rope(g, 34); Crew(g, t, false); Sea(g, t, 2);
        One(g, 0, -40, Robe, 38); Bowl(g, 20, -54);
    }

    static void Leap(SKCanvas g, float t)
    {
        Mouth(g, 1.3f); One(g, 46, -46, Father, 30); One(g, 64, -44, Mother, 24); Sea(g, t);
        One(g, -80, -30, Apron, 12); One(g, -20, -30, Robe, 60);
    }

    static void Over(SKCanvas g, float t)
    {
        Mouth(g, 0); Sea(g, t, .5f); One(g, -80, -32, Apron, 0); One(g, -40, -32, Robe, 24); Bowl(g, -26, -40);
    }
}
