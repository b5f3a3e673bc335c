using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Backgrounds of errands that heroes run while the player is away: a road, a tower, four gates.</summary>
static class Errands
{
    /// <summary>Pixels at the top that only high windows show.</summary>
    public const int Above = 180;

    public static void Road(SKCanvas g)
    {
        g.Save();
        g.Translate(80, -98);
        Backdrop.Battle(g, Regions.ById("FengZhengDian"));
        g.Restore();
        var low = new SKRect(0, 268, 1334, 750);
        var dark = Ink.LacquerLow;
        using var shade = Brushwork.Blend(low, [dark.Alpha(0), dark.Alpha(.92f), dark], [0, .15f, .7f]);
        g.DrawRect(low, shade);
    }

    public static void Tower(SKCanvas g)
    {
        using (var air = Brushwork.Blend(new(0, 88, 0, 730), [Ink.Hex("#3E3A66"), Ink.Hex("#8E7AA8"), Ink.Hex("#E8C8B8")]))
            g.DrawRect(0, -Above, 1334, 750 + Above, air);
        for (int i = 0; i < 6; i++) Atmosphere.Mist(g, 230 + i * 90, 170 + i * 96, 190, 54, .55f, Ink.Hex("#F4E6EC"));
        // The tower's top lies above the picture.
        var stone = Ink.Hex("#C9BCCB");
        for (int i = 0; i < 12; i++)
        {
            float y = 636 - i * 74, w = 122 - i * 7;
            g.Shape($"M{392 - w} {y}V{y - 52}H{392 + w}V{y}Z", stone.Dark(i * .02f), 4, 8);
            g.Fill($"M378 {y}V{y - 30}q14 -16 28 0V{y}Z", Ink.Hex(i == 4 ? "#FFD27A" : "#5A4E6E"));
            Buildings.Roof(g, 392, y - 50, w + 30, 24, new(Ink.Hex("#4E5A7E"), stone, stone));
        }
        for (int i = 0; i < 3; i++) Atmosphere.Mist(g, 330 + i * 90, 104 + i * 20, 190, 60, .85f, Ink.Hex("#B9A8CC"));
        for (int i = 0; i < 3; i++) Atmosphere.Mist(g, 470 - i * 90, -20 - i * 30, 190, 50, .7f, Ink.Hex("#8E7AA8"));
        g.Shade(new(0, 560, 1334, 750), 0, .8f);
    }

    /// <summary>The wall with the four gates of the sealed places.</summary>
    public static void Wall(SKCanvas g)
    {
        SKColor[] night = [Ink.Hex("#3E2F49"), Ink.Hex("#54384A"), Ink.Hex("#2E2127")];
        using (var plaster = Brushwork.Blend(new(0, 88, 0, 730), night)) g.DrawRect(0, -Above, 1334, 750 + Above, plaster);
        for (int row = -5; row < 5; row++)
            for (int stone = 0; stone < 9; stone++)
                if ((row * 5 + 35 + stone * 3) % 7 < 3)
                    g.Shape($"M{180 + stone * 140 + (row & 1) * 70} {112 + row * 52}h92v26h-92Z", Ink.Hex("#6A4D60").Alpha(.35f), 0, 0);
        g.Shade(new(0, 250, 1334, 750), 0, .7f);
    }

    /// <summary>A gate in the wall; (0, 0) is the middle of its threshold.</summary>
    public static void Gate(SKCanvas g, string wood, bool open)
    {
        var c = Ink.Hex(wood);
        if (open) g.Glow(0, -82, 150, Ink.Hex("#FFD98A").Alpha(.7f));
        g.Shape("M-112 0V-114Q0 -212 112 -114V0Z", Ink.Hex("#6E6660"), 5, 6);
        g.Shape("M-84 0V-102Q0 -178 84 -102V0Z", open ? c.Light(.25f) : c.Dark(.4f), 5, 0);
        if (open)
        {
            g.Glow(0, -62, 74, Ink.Hex("#FFF0C0").Alpha(.8f));
            g.Fill("M-30 -2L-14 -72H14L30 -2Z", Ink.Hex("#FFF6DC").Alpha(.6f));
            return;
        }
        g.Line("M0 -2V-136", Ink.Black, 4);
        foreach (int e in (int[])[-1, 1])
        {
            g.Oval(e * 16, -58, 7, 9, Ink.Gold, 3, 1);
            for (int n = 0; n < 6; n++) g.Dot(e * (40 + n % 2 * 20), -88 + n / 2 * 28, 4, 4, Ink.GoldLow);
        }
    }
}
