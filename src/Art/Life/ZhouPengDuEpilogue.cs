using SkiaSharp;
using static Qelmarch.Art.LifeLoop;

namespace Qelmarch.Art;

/// <summary>粥棚渡 after the story: what the last tasks leave behind.</summary>
static class ZhouPengDuEpilogue
{
    static readonly SKColor Wood = Ink.Hex("#9A7048"), Leaf = Ink.Hex("#9DBB6A"), Cloth = Ink.Hex("#55789A"),
        Lamp = Ink.Hex("#FFCF7A");

    public static readonly Dictionary<string, LifeLoop> All = new()
    {
        ["littlebowl"] = new(5, LittleBowl) { Pictures = 24 },
        ["curtain"] = new(5, Curtain) { Pictures = 20 },
        ["doorboat"] = new(6, DoorBoat) { Pictures = 24 },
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
        g.Dot(0, -28, 8, 2.6f, Ink.White);
        g.Dot(2, -28, 1.8f, 1.2f, Ink.Cinnabar);
        g.At(0, -30, () => Everywhere.Smoke(g, t, Ink.Hex("#FFFBF0"), .26f, .6f));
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

    /// <summary>A boat made of a front door and a shop's counter.</summary>
    static void DoorBoat(SKCanvas g, float t)
    {
        SKColor paint = Ink.Hex("#A5483A");
        float roll = Wave(t) * 2.4f, lift = Wave(t, 1, .2f) * 1.6f, wind = Wave(t, 2, .1f) * 3;
        g.Fill("M-54 6Q0 18 56 5L46 13Q0 20 -42 13Z", Ink.Hex("#1E2A2E").Alpha(.36f), 3);
        g.At(0, lift, () =>
        {
            g.Line("M-4 -12V-82", Ink.Black, 6.6f);
            g.Line("M-4 -12V-82", Wood.Light(.1f), 3.6f);
            g.Shape($"M0 -80Q{26 + wind} -64 {32 + wind} -32L0 -24Z", Ink.Hex("#F0E4C6"), 2.6f, 3);
            g.Shape($"M8 {-50}Q{14 + wind * .5f} -60 {20 + wind * .5f} -50Q{18 + wind * .5f} -40 10 -38Z", Leaf, 2, 1.5f);
            g.Line($"M10 -40L{16 + wind * .5f} -54", Leaf.Light(.5f), 1.6f);
            g.Shape("M-54 -18H54L44 8H-44Z", paint, 2.8f, 3.6f);
            g.Line("M-49 -5H49", paint.Dark(.35f), 1.8f);
            foreach (float x in (float[])[-36, -24]) foreach (float y in (float[])[-12, 2]) g.Oval(x, y, 2.4f, 2.4f, Ink.GoldHigh, 1.3f, 0);
            using (var ring = Brushwork.Pen(Ink.Black, 4.6f))
            {
                g.DrawCircle(-6, -2, 5, ring);
                ring.Color = Ink.GoldHigh;
                ring.StrokeWidth = 2.2f;
                g.DrawCircle(-6, -2, 5, ring);
            }
            g.Shape("M10 -16H44L40 2H10Z", Wood.Light(.3f), 2, 1.5f);
            g.Text("半价", 26, -2, 14, Ink.Black, Align.Centre, Fonts.Bold);
        }, turn: roll);
        g.Line($"M-46 9q{10 + lift} 4 20 2M22 11q10 1 20 -3", SKColors.White.Alpha(.6f), 2);
    }

    /// <summary>Light around a closed door.</summary>
    static void LightBehind(SKCanvas g, float t)
    {
        float glow = .8f + Wave(t, 2) * .08f + Wave(t, 3, .3f) * .06f;
        g.Fill("M-20 -3H20L32 12H-32Z", Lamp.Alpha(.4f * glow), 5);
        g.Fill("M-80 -14V-60H-24V-14Z", Lamp.Alpha(.3f * glow), 9);
        g.Fill("M-67 -25V-48H-37V-25Z", Lamp.Alpha(glow));
        g.Line("M-52 -48V-25M-67 -36H-37", Wood, 2.4f);
        g.Line("M-18 -5H18", Lamp.Alpha(glow), 3.4f);
        g.Line("M0 -48V-6", Lamp.Alpha(.75f * glow), 2);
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
