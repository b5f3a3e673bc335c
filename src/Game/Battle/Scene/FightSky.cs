using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Light and weather in fights on the open map, which sets them.</summary>
static class FightSky
{
    static readonly SKColor Moon = new(0xF4, 0xF0, 0xDC), Spots = new(0xD2, 0xCE, 0xC0);
    static readonly SKColor Cloud = new(0x3C, 0x50, 0x64, 0x34);

    /// <summary>Id of the map whose light and weather these are.</summary>
    public static uint Map { get; private set; }

    /// <summary>The colour that lies over the background.</summary>
    public static SKColor Hour { get; set; }

    /// <summary>Lamps in the background, and their opacity from 0 to 1.</summary>
    public static (IEnumerable<(SKPoint At, float Wide, float High)> All, float Lit) Lamps { get; set; }

    /// <summary>Strength of the rain from 0 to 1, and whether it snows.</summary>
    public static (float Rain, bool Snow) Falling { get; set; }

    /// <summary>Begins with daylight and without rain.</summary>
    public static void Begin(uint map, bool snows)
    {
        Map = map;
        Hour = default;
        Lamps = ([], 0);
        Falling = (0, snows);
    }

    /// <summary>Colour of the clouds over everything while it rains.</summary>
    public static SKColor CloudsOf(float rain) => Cloud.WithAlpha((byte)(Cloud.Alpha * rain));

    /// <param name="seen">Opacity from 0 to 1.</param>
    public static void DrawMoon(Pen pen, float x, float y, float size, float seen)
    {
        for (int i = 3; i > 1; i--) pen.Canvas.DrawCircle(x, y, size * (.8f + i * .35f), pen.Paint(Moon.WithAlpha((byte)(seen * 26))));
        pen.Canvas.DrawCircle(x, y, size, pen.Paint(Moon.WithAlpha((byte)(seen * 255))));
        DrawSpots(pen, x, y, size, seen);
    }

    static void DrawSpots(Pen pen, float x, float y, float size, float seen)
    {
        SKPaint paint = pen.Paint(Spots.WithAlpha((byte)(seen * 255)));
        pen.Canvas.DrawCircle(x - size * .3f, y - size * .24f, size * .24f, paint);
        pen.Canvas.DrawCircle(x + size * .36f, y + size * .1f, size * .17f, paint);
        pen.Canvas.DrawCircle(x - size * .1f, y + size * .46f, size * .13f, paint);
    }
}
