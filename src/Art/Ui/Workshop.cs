using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Marks on the bench of the workshop.</summary>
static class Workshop
{
    /// <summary>The ring in which the equipment lies.</summary>
    public static void Ring(SKCanvas g)
    {
        const float Middle = 115, Radius = 98;
        var gold = Ink.Gold;
        g.Dot(Middle, Middle, Radius + 10, Radius + 10, Ink.Lacquer.Alpha(.62f));
        foreach (var (radius, width) in ((float, float)[])[(Radius, 2.4f), (Radius + 9, 1.4f)])
        {
            using var ring = Brushwork.Pen(gold, width);
            g.DrawCircle(Middle, Middle, radius, ring);
        }
        for (int i = 0; i < 24; i++)
        {
            (float sin, float cos) = MathF.SinCos(i / 24f * MathF.Tau);
            g.Line($"M{Middle + cos * (Radius - 7)} {Middle + sin * (Radius - 7)}L{Middle + cos * Radius} {Middle + sin * Radius}", gold, 2);
        }
    }

    /// <summary>Light for the ring. The page shows as much of it as a blade is full.</summary>
    public static void FullRing(SKCanvas g)
    {
        using var light = Brushwork.Pen(Ink.Hex("#C98BE0"), 7);
        g.DrawCircle(115, 115, 89, light);
    }

    /// <summary>A hole for a gem.</summary>
    public static void Hole(SKCanvas g)
    {
        g.Oval(32, 32, 28, 28, Ink.LacquerLow, 4, 0);
        using var rim = Brushwork.Pen(Ink.GoldLow, 2.6f);
        g.DrawCircle(32, 32, 27, rim);
    }

    public static void ChosenHole(SKCanvas g)
    {
        g.Glow(36, 36, 36, Ink.Hex("#FFC64A").Alpha(.5f));
        using var rim = Brushwork.Pen(Ink.Hex("#FFE08A"), 4);
        g.DrawCircle(36, 36, 28, rim);
    }

    /// <summary>A small flag on a cell, for a word.</summary>
    public static void Flag(SKCanvas g) => g.Shape("M3 2H56V24H3L11 13Z", Ink.Cinnabar, 3, 2);
}
