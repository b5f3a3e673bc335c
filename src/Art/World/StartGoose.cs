using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// The goose on the first picture, which looks at the pointer. The body stands still; neck and head have a drawing for every
/// direction.
/// </summary>
static class StartGoose
{
    /// <summary>Drawings of neck and head: all directions for a pointer far away, then all for a near one.</summary>
    const int Directions = 36, Drawings = 2 * Directions;
    /// <summary>Seconds of all drawings played as a movement, at fifteen a second.</summary>
    public const float Turns = Drawings / 15f;

    static readonly SKColor Feathers = Ink.Hex("#FFFDF6"), Bill = Ink.Hex("#EE9434");
    static readonly SKPoint Crown = new(54, -158);

    public static SKRect Room => new(-16, -206, 128, -60);

    public static void Body(SKCanvas g)
    {
        Props.Shadow(g, 74, 14, 4, 2, .4f);
        foreach (float x in (float[])[-16, 14])
        {
            g.Band($"M{x} -18L{x + 3} -2", Bill, 6);
            g.Shape($"M{x - 8} 5L{x} -4L{x + 22} 0L{x + 20} 7Z", Bill, 2.8f, 0);
        }
        g.Shape("M-104 -82Q-74 -78 -46 -84Q-12 -96 16 -88Q42 -96 62 -84Q68 -62 54 -38Q34 -12 -10 -13Q-58 -14 -78 -46Q-90 -64 -104 -82Z", Feathers, 4, 7);
        g.Shape("M-86 -68Q-36 -90 18 -70Q16 -38 -24 -34Q-62 -36 -86 -68Z", Ink.Hex("#F6F0E2"), 3, 4);
        g.Line("M-66 -58Q-34 -54 -10 -62M-52 -47Q-26 -44 -4 -52", Ink.Mist, 2.6f);
    }

    /// <summary>Where the goose looks at a moment of the movement: x to the right, y down, z towards the viewer.</summary>
    static (float X, float Y, float Z) Towards(float t)
    {
        float at = t * Drawings, angle = at / Directions * MathF.Tau, reach = at < Directions ? 1.25f : .5f;
        float yaw = MathF.Cos(angle) * reach, pitch = -MathF.Sin(angle) * reach * .55f;
        return (MathF.Sin(yaw) * MathF.Cos(pitch), MathF.Sin(pitch), MathF.Cos(yaw) * MathF.Cos(pitch));
    }

    public static void Gaze(SKCanvas g, float t)
    {
        var look = Towards(t);
        float x = Crown.X + look.X * 7, y = Crown.Y + look.Y * 9;
        g.Oval(x, y, 20, 19, Feathers, 4, 3);
        Neck(g, x, y + 15);
        foreach (int side in (int[])[-1, 1]) Eye(g, x, y, look, side);
        Beak(g, x, y, look);
    }

    /// <summary>The neck from the throat to the breast, open at both ends.</summary>
    static void Neck(SKCanvas g, float x, float y)
    {
        using var shape = ((PathData)($"M16 -88C38 -98 {x - 16} {y + 42} {x - 11} {y}V{y - 5}H{x + 11}V{y}C{x + 5} {y + 34} 68 -106 63 -72"
            + $"Q40 -60 16 -84Z")).ToPath();
        using (var wash = Brushwork.Wash(Feathers)) g.DrawPath(shape, wash);
        g.Inside(shape, () => g.Line($"M{x + 11} {y}C{x + 5} {y + 34} 68 -106 63 -72", Feathers.Dark(.22f), 12));
        g.Line($"M16 -88C38 -98 {x - 16} {y + 42} {x - 11} {y}M{x + 11} {y}C{x + 5} {y + 34} 68 -106 63 -72",
            Ink.Mix(Ink.Black, Feathers.Dark(.7f), .35f), 2.2f);
    }

    static void Eye(SKCanvas g, float x, float y, (float X, float Y, float Z) look, int side)
    {
        // The eyes are 62 degrees to the side of the bill, and a little above it.
        const float Along = .47f, Across = .88f;
        float flat = MathF.Sqrt(look.X * look.X + look.Z * look.Z), rightX = look.Z / flat, rightZ = -look.X / flat;
        float ex = look.X * Along + rightX * Across * side, ez = look.Z * Along + rightZ * Across * side;
        if (ez < -.12f) return;
        float px = x + ex * 14.5f, py = y + look.Y * 8 - 3, narrow = .45f + .55f * MathF.Sqrt(Math.Max(0, ez));
        g.Dot(px, py, 4.6f * narrow, 5.2f, Ink.Black);
        g.Dot(px + look.X * 1.2f - .6f, py - 1.8f, 1.5f * narrow, 1.6f, SKColors.White);
        if (ez < .2f) return;
        // The brow comes down towards the bill, for a severe look.
        float inner = px + (look.X * 7 - rightX * side * 4) * narrow, outer = px - (look.X * 7 - rightX * side * 4) * narrow;
        g.Line($"M{outer} {py - 11}L{inner} {py - 6}", Ink.Black, 3.2f);
    }

    static void Beak(SKCanvas g, float x, float y, (float X, float Y, float Z) look)
    {
        float rx = x + look.X * 14, ry = y + 3 + look.Y * 9, tx = x + look.X * 47, ty = y + 7 + look.Y * 34;
        float length = MathF.Max(.01f, MathF.Sqrt((tx - rx) * (tx - rx) + (ty - ry) * (ty - ry))), nx = -(ty - ry) / length, ny = (tx - rx) / length;
        const float Root = 9.5f, Tip = 4.5f;
        using var ends = new SKPathBuilder();
        ends.AddOval(new SKRect(rx - Root * .8f, ry - Root, rx + Root * .8f, ry + Root));
        ends.AddOval(new SKRect(tx - Tip, ty - Tip, tx + Tip, ty + Tip));
        using var round = ends.Detach();
        using var between = Brushwork.Polygon([new(rx + nx * Root, ry + ny * Root), new(tx + nx * Tip, ty + ny * Tip),
            new(tx - nx * Tip, ty - ny * Tip), new(rx - nx * Root, ry - ny * Root)]);
        using var bill = length > Root - Tip ? round.Op(between, SKPathOp.Union) ?? round : round;
        g.Shape(bill, Bill, 3.2f, 2);
        g.Line($"M{rx + (tx - rx) * .25f} {ry + (ty - ry) * .25f + 2}L{tx} {ty + 1}", Ink.Hex("#A85A1E"), 2);
    }
}
