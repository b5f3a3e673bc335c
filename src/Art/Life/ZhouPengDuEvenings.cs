using SkiaSharp;
using static Qelmarch.Art.LifeLoop;

namespace Qelmarch.Art;

/// <summary>Things in 粥棚渡 that the evenings after the story leave behind.</summary>
static class ZhouPengDuEvenings
{
    static readonly SKColor Wood = Ink.Hex("#9A7048"), Straw = Ink.Hex("#D9BE7C"), Leaf = Ink.Hex("#9DBB6A"), Cloth = Ink.Hex("#55789A"),
        Lamp = Ink.Hex("#FFCF7A"), Earth = Ink.Hex("#8A6244"), Pebble = Ink.Hex("#C4BCA8");

    public static readonly Dictionary<string, LifeLoop> All = new()
    {
        ["littlebowl"] = new(5, LittleBowl) { Pictures = 24 },
        ["fourcoins"] = new(6, FourCoins) { Pictures = 12 },
        ["curtain"] = new(5, Curtain) { Pictures = 20 },
        ["hatched"] = new(1, (g, _) => Hatched(g, false)) { Pictures = 1 },
        ["hatched-out"] = new(1, (g, _) => Hatched(g, true)) { Pictures = 1 },
        ["doorboat"] = new(6, (g, t) => DoorBoat(g, t, Ink.Hex("#A5483A"))) { Pictures = 24 },
        ["whiteboat"] = new(6, (g, t) => DoorBoat(g, t, Ink.Hex("#F2EDE0"))) { Pictures = 24 },
        ["datestone"] = new(1, (g, _) => Bed(g)) { Pictures = 1 },
        ["datesprout"] = new(4, Sprout) { Pictures = 16 },
        ["lightbehind"] = new(4, LightBehind) { Pictures = 16, Shines = true },
        ["joy"] = new(1, (g, _) => Joy(g)) { Pictures = 1 },
    };

    /// <summary>A small bowl that is kept warm on a stool.</summary>
    static void LittleBowl(SKCanvas g, float t)
    {
        Props.Shadow(g, 17, 5);
        foreach (int e in (int[])[-1, 1]) g.Shape($"M{e * 11 - 2.5f} 2L{e * 9 - 2.5f} -14h5L{e * 11 + 2.5f} 2Z", Wood.Dark(.2f), 2.2f, 1);
        g.Shape("M-16 -13V-18H16V-13Z", Wood.Light(.2f), 2.4f, 1.5f);
        g.Shape("M-9 -28H9Q8 -19 3 -18H-3Q-8 -19 -9 -28Z", Ink.Hex("#F6EEDC"), 2.4f, 2);
        g.Dot(0, -28, 8, 2.6f, Ink.White); g.Dot(2, -28, 1.8f, 1.2f, Ink.Cinnabar);
        g.At(0, -30, () => Everywhere.Smoke(g, t, Ink.Hex("#FFFBF0"), .26f, .6f));
    }

    /// <summary>Four coins under the short leg of a table.</summary>
    static void FourCoins(SKCanvas g, float t)
    {
        for (int i = 0; i < 4; i++) g.Oval(i % 2, -i * 2.6f, 7, 2.8f, Ink.GoldHigh, 1.6f, 0);
        float shine = Hump(t, .1f, .3f);
        if (shine > 0) g.Line($"M{7 - shine * 6} -10H{7 + shine * 6}M7 {-10 - shine * 6}V{-10 + shine * 6}", SKColors.White, 1.8f);
    }

    /// <summary>A curtain in place of a door, with light behind it.</summary>
    static void Curtain(SKCanvas g, float t)
    {
        float sway = Wave(t) * 2.4f, late = Wave(t, 1, -.12f) * 3;
        g.Fill("M-20 -51H20V-5H-20Z", Lamp);
        g.Fill("M-20 -14H20V-5H-20Z", Wood.Light(.1f));
        foreach (int e in (int[])[-1, 1])
        {
            float x = e * 10.5f;
            g.Shape($"M{x - 10} -51H{x + 10}Q{x + 10 + sway * .5f} -36 {x + 9 + late} -21Q{x + late} -18 {x - 9 + late} -21"
                + $"Q{x - 10 + sway * .5f} -36 {x - 10} -51Z", Cloth, 2.2f, 2);
            g.Line($"M{x - 6 + sway * .4f} -33q3 -4 6 0t6 0", Ink.Paper, 1.8f);
        }
        g.Line("M-24 -52H24", Wood.Dark(.3f), 4);
    }

    /// <summary>A cabbage in a nest of straw. In the end it flowers.</summary>
    static void Hatched(SKCanvas g, bool isOut)
    {
        g.Oval(0, -3, 25, 9, Straw, 2.4f, 3);
        for (int i = 0; i < 7; i++) g.Line($"M{i * 7 - 24} {-2 + i % 2 * 3}l{6 - i % 3 * 4} {5 - i % 2 * 9}", Straw.Dark(.3f), 1.6f);
        g.Shape("M-14 -8Q-17 -22 -6 -25Q2 -29 9 -23Q17 -19 13 -7Q0 -1 -14 -8Z", Leaf, 2.4f, 2.5f);
        g.Shape("M-6 -7Q-9 -18 0 -21Q9 -18 6 -7Q0 -4 -6 -7Z", Leaf.Light(.45f), 1.8f, 1.5f);
        if (!isOut) return;
        g.Line("M0 -19V-40M0 -28L-8 -36M0 -25L8 -34", Leaf.Dark(.2f), 2.6f);
        foreach (var (x, y) in ((float, float)[])[(0, -43), (-9, -38), (9, -36), (-3, -37), (4, -40)])
            g.Oval(x, y, 3.4f, 3, Ink.Hex("#F4D24A"), 1.4f, 0);
    }

    /// <summary>A boat made of a front door and a shop's counter.</summary>
    static void DoorBoat(SKCanvas g, float t, SKColor paint)
    {
        float roll = Wave(t) * 2.4f, lift = Wave(t, 1, .2f) * 1.6f, wind = Wave(t, 2, .1f) * 3;
        g.Fill("M-54 6Q0 18 56 5L46 13Q0 20 -42 13Z", Ink.Hex("#1E2A2E").Alpha(.36f), 3);
        g.At(0, lift, () =>
        {
            g.Line("M-4 -12V-82", Ink.Black, 6.6f); g.Line("M-4 -12V-82", Wood.Light(.1f), 3.6f);
            g.Shape($"M0 -80Q{26 + wind} -64 {32 + wind} -32L0 -24Z", Ink.Hex("#F0E4C6"), 2.6f, 3);
            g.Shape($"M8 {-50}Q{14 + wind * .5f} -60 {20 + wind * .5f} -50Q{18 + wind * .5f} -40 10 -38Z", Leaf, 2, 1.5f);
            g.Line($"M10 -40L{16 + wind * .5f} -54", Leaf.Light(.5f), 1.6f);
            g.Shape("M-54 -18H54L44 8H-44Z", paint, 2.8f, 3.6f);
            g.Line("M-49 -5H49", paint.Dark(.35f), 1.8f);
            foreach (float x in (float[])[-36, -24]) foreach (float y in (float[])[-12, 2]) g.Oval(x, y, 2.4f, 2.4f, Ink.GoldHigh, 1.3f, 0);
            using (var ring = Brushwork.Pen(Ink.Black, 4.6f))
            {
                g.DrawCircle(-6, -2, 5, ring);
                ring.Color = Ink.GoldHigh; ring.StrokeWidth = 2.2f;
                g.DrawCircle(-6, -2, 5, ring);
            }
            g.Shape("M10 -16H44L40 2H10Z", Wood.Light(.3f), 2, 1.5f);
            g.Text("半价", 26, -2, 14, Ink.Black, Align.Centre, Fonts.Bold);
        }, turn: roll);
        g.Line($"M-46 9q{10 + lift} 4 20 2M22 11q10 1 20 -3", SKColors.White.Alpha(.6f), 2);
    }

    /// <summary>A bed of earth in which a date stone was planted.</summary>
    static void Bed(SKCanvas g)
    {
        g.Oval(0, -3, 21, 9, Earth, 2.2f, 2.5f); g.Dot(-3, -6, 11, 4, Earth.Light(.2f));
        for (int i = 0; i < 9; i++)
        {
            float a = i * MathF.Tau / 9;
            g.Oval(MathF.Cos(a) * 24, -2 + MathF.Sin(a) * 10, 4.6f, 3.6f, Pebble, 1.9f, 1.2f);
        }
        g.Line("M15 -4V-30", Ink.Black, 5); g.Line("M15 -4V-30", Wood, 2.6f);
        g.Shape("M4 -30H28V-42H4Z", Wood.Light(.3f), 2.2f, 1.5f); g.Text("平", 16, -31.5f, 11, Ink.Black, Align.Centre, Fonts.Bold);
    }

    static void Sprout(SKCanvas g, float t)
    {
        Bed(g);
        float nods = Wave(t) * 1.6f;
        g.Line($"M-3 -6Q-3 -13 {-3 + nods * .5f} -18", Leaf.Dark(.25f), 2.8f);
        foreach (int e in (int[])[-1, 1])
            g.At(-3 + nods * .5f, -18, () => g.Shape("M0 0Q3 -9 12 -8Q10 1 0 0Z", Leaf, 1.8f, 1.2f), mirror: e < 0, turn: nods * 2);
    }

    /// <summary>Light around a closed door.</summary>
    static void LightBehind(SKCanvas g, float t)
    {
        float glow = .8f + Wave(t, 2) * .08f + Wave(t, 3, .3f) * .06f;
        g.Fill("M-20 -3H20L32 12H-32Z", Lamp.Alpha(.4f * glow), 5);
        g.Fill("M-80 -14V-60H-24V-14Z", Lamp.Alpha(.3f * glow), 9);
        g.Fill("M-67 -25V-48H-37V-25Z", Lamp.Alpha(glow)); g.Line("M-52 -48V-25M-67 -36H-37", Wood, 2.4f);
        g.Line("M-18 -5H18", Lamp.Alpha(glow), 3.4f); g.Line("M0 -48V-6", Lamp.Alpha(.75f * glow), 2);
    }

    /// <summary>Strips of red paper on both posts of the shed.</summary>
    static void Joy(SKCanvas g)
    {
        foreach (int e in (int[])[-1, 1])
            g.At(e * 218, -86, () =>
            {
                g.Shape("M0 -25L25 0L0 25L-25 0Z", Ink.Cinnabar, 2.6f, 2.5f);
                g.Text("囍", 0, 9, 25, Ink.GoldHigh, Align.Centre, Fonts.Bold);
            });
    }
}
