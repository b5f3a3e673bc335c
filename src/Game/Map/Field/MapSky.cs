using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// What the hour and the weather make of the open land: less light, lamps that come on in the evening, and a shower now and then. By day
/// and when it is dry nothing of it is drawn.
/// </summary>
public sealed class MapSky : Renderer
{
    /// <summary>Over everything that stands on a map, under the names.</summary>
    const int Veil = FootLine.Sky + 50000;
    /// <summary>Added to a foot line: what has to be found in the dark.</summary>
    public const int Bright = Veil + 20000;

    static readonly SKColor Night = new(0x72, 0x82, 0xBE);

    /// <summary>From each hour on to the next: what its light makes of white, and how much of the lamps is seen.</summary>
    static readonly (float Hour, SKColor Light, float Lamps)[] Day =
    [
        (0, Night, 1), (4.6f, Night, 1), (5.8f, new(0xB6, 0xA6, 0xC0), .5f), (6.8f, new(0xFF, 0xEE, 0xE6), 0), (8, SKColors.White, 0),
        (16, SKColors.White, 0), (17.4f, new(0xFF, 0xE6, 0xC8), 0), (18.6f, new(0xE8, 0xB8, 0xA4), .45f), (19.8f, new(0x9C, 0x94, 0xC0), 1),
        (21.4f, Night, 1), (24, Night, 1),
    ];

    /// <summary>People are the last that the night takes: they lose so much of what the land loses.</summary>
    const float OfTheHour = .36f;
    /// <summary>And so much of it lies over the picture behind a fight: a film covers more than light takes.</summary>
    const float InFights = .76f;

    /// <summary>So many hours go by in a second when the story jumps to another.</summary>
    const float Hurry = 4, DayLong = 24;

    /// <summary>Sun and moon are only seen when more than so many hours lie ahead. They rise and set at these.</summary>
    const float Soon = .5f, Sunrise = 5.5f, Sunset = 18.5f, Rays = 12;
    static readonly SKColor Sun = new(0xFF, 0xE4, 0x90), Rim = new(0xE8, 0xA0, 0x3C), Moon = new(0xF4, 0xF0, 0xDC), Spots = new(0xD2, 0xCE, 0xC0);

    /// <summary>Every so many minutes one place in so many has a shower of that length; it comes and goes in some seconds.</summary>
    const int Spell = 11, OneOf = 6, Shower = 5;
    const float Comes = 14, RainVolume = .34f;
    static readonly SKColor Cloud = new(0x3C, 0x50, 0x64, 0x34);

    /// <summary>Land whose light is below that lies in the dark at any hour.</summary>
    const byte Dark = 200, LanternLight = 230;

    readonly SKPaint line = new() { Style = SKPaintStyle.Stroke };
    readonly Rainfall shower = new();
    readonly List<SpriteRenderer> lamps = [];
    SpriteRenderer lantern = null!;
    Art.Map land = null!;
    SoundSource? sound;
    float rain, lit = -1, now, hour = -1, heavens;

    /// <summary>The land that all this is true of.</summary>
    public static uint Place { get; private set; }

    /// <summary>What lies over the open land at this hour. Fights are fought in the same light.</summary>
    public static SKColor Hour { get; private set; }

    /// <summary>What the hour leaves of the painted land.</summary>
    public static SKColor OnLand { get; private set; } = SKColors.White;

    /// <summary>Night lies over the land, or falls.</summary>
    public static bool IsDark => OnLand.Red < Dark;

    /// <summary>The same of things that the story puts up, for a camera that sees by the light of people.</summary>
    public static SKColor OnThings { get; private set; } = SKColors.White;

    /// <summary>The lamps of those fights, and how much of them is seen.</summary>
    public static (IEnumerable<(SKPoint At, float Wide, float High)> All, float Lit) FightLamps { get; private set; } = ([], 0);

    /// <summary>What comes down on those fights.</summary>
    public static (float Rain, bool Snow) Falling { get; private set; }

    public static void Spread(SceneObject map, Art.Map land, uint id)
    {
        (Place, Hour, OnLand, OnThings) = (id, default, SKColors.White, SKColors.White);
        (FightLamps, Falling) = (([], 0), (0, land.Air == "place-snow"));
        if (!land.HasHours && !land.Rains) return;
        var sky = new SceneObject("Sky", map).Add(new MapSky { Order = Veil });
        sky.land = land;
        sky.lantern = new SceneObject("Lantern", sky.Object) { LocalScale = new(1.5f, 1, 1) }
            .Add(new SpriteRenderer { Sprite = Assets.Sprite("light", "320"), Order = FootLine.Ground, Shines = true });
        if (land.HasHours)
            foreach ((SKPoint at, int width) in land.Lamps)
                sky.lamps.Add(new SceneObject("Lamp", sky.Object) { LocalPosition = new(MapLand.ToWorld(at), 0) }
                    .Add(new SpriteRenderer { Sprite = Assets.Sprite("light", $"{width}"), Order = FootLine.Ground, Shines = true, Enabled = false }));
    }

    /// <summary>From 0 to 1, by the clock: whoever leaves a shower and comes back finds it still there.</summary>
    public static float RainAt(DateTime time, uint place)
    {
        double minutes = time.Ticks / (double)TimeSpan.TicksPerMinute, spell = Math.Floor(minutes / Spell), passed = (minutes - spell * Spell) * 60;
        uint chance = ((uint)spell * 2654435761 ^ place * 40503) * 2246822519;
        return (chance >> 16) % OneOf != 0 ? 0 : (float)Math.Clamp(Math.Min(passed, Shower * 60 - passed) / Comes, 0, 1);
    }

    public static SKColor CloudsOf(float rain) => Cloud.WithAlpha((byte)(Cloud.Alpha * rain));

    static (SKColor Light, float Lamps) LightAt(float hour)
    {
        int next = Math.Max(1, Array.FindIndex(Day, one => one.Hour >= hour));
        (var from, var to) = (Day[next - 1], Day[next]);
        float part = (hour - from.Hour) / (to.Hour - from.Hour);
        return (Mix(from.Light, to.Light, part), float.Lerp(from.Lamps, to.Lamps, part));
    }

    /// <summary>A film that does to white what this light does.</summary>
    static SKColor FilmOf(SKColor light)
    {
        int least = Math.Min(light.Red, Math.Min(light.Green, light.Blue)), thick = byte.MaxValue - least;
        return thick == 0 ? default : new(Part(light.Red), Part(light.Green), Part(light.Blue), (byte)thick);
        byte Part(byte of) => (byte)((of - least) * byte.MaxValue / thick);
    }

    /// <summary>The hour that a task of the main line asks for on this map. Null when the clock decides.</summary>
    float? HourOfStory()
    {
        CNetSys account = CNetSys.Instance;
        foreach ((Art.Chapter when, float hour) in land.Hours)
            if (account.IsIn(when)) return hour;
        return null;
    }

    /// <summary>Night falls and day breaks before one's eyes, and time never runs back.</summary>
    static float Passed(float from, float to) =>
        from < 0 ? to : (from + Math.Min((to - from + DayLong) % DayLong, Hurry * Clock.Step)) % DayLong;

    static SKColor Mix(SKColor a, SKColor b, float part)
    {
        return new(Between(a.Red, b.Red), Between(a.Green, b.Green), Between(a.Blue, b.Blue));
        byte Between(byte from, byte to) => (byte)float.Lerp(from, to, part);
    }

    protected override void OnUpdate()
    {
        if (heavens == 0 && !Attention.IsMapSeen) return;   // but a sun on its way doesn't stand still while somebody explains something
        now += Clock.Step;
        DateTime time = PlatformTime.Now;
        float? told = HourOfStory();
        float aim = told ?? (float)time.TimeOfDay.TotalHours;
        bool hurries = land.HasHours && hour >= 0 && (aim - hour + DayLong) % DayLong > Soon;
        heavens = Math.Clamp(heavens + (hurries ? Clock.Step : -Clock.Step) * 3, 0, 1);
        (OnLand, float lamps) = land.HasHours ? LightAt(hour = Passed(hour, aim)) : (SKColors.White, 0);
        Hour = FilmOf(Mix(SKColors.White, OnLand, InFights));
        ShowPeople();
        CarryLantern(lamps);
        if (land.Rains) Rain(told == null ? RainAt(time, Place) : 0);
        if (lamps == lit) return;
        lit = lamps;
        FightLamps = (land.FightLamps, lit);
        foreach (SpriteRenderer lamp in this.lamps) (lamp.Enabled, lamp.Colour) = (lit > 0, SKColors.White.WithAlpha((byte)(lit * 255)));
    }

    static void ShowPeople()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        SKColor people = eye.Light = Mix(SKColors.White, OnLand, OfTheHour);
        OnThings = new(Rest(OnLand.Red, people.Red), Rest(OnLand.Green, people.Green), Rest(OnLand.Blue, people.Blue));
        static byte Rest(byte of, byte taken) => (byte)(of * byte.MaxValue / taken);
    }

    /// <summary>Whoever plays has to find himself in the dark: light goes with him wherever it's night. It lies under him, or it would fade him.</summary>
    void CarryLantern(float lamps)
    {
        if (!land.HasHours && Math.Min(land.Light.Red, land.Light.Green) < Dark) lamps = 1;
        lantern.Enabled = lamps > 0 && ClickToMove.Instance is { agent.Animator.Object.IsActive: true };
        if (!lantern.Enabled) return;
        lantern.Object.LocalPosition = new(ClickToMove.Instance!.agent.Position, 0);
        lantern.Colour = SKColors.White.WithAlpha((byte)(lamps * LanternLight));
    }

    void Rain(float much)
    {
        if (much == rain) return;
        rain = much;
        Falling = (rain, false);
        sound ??= Object.Add(new SoundSource { Clip = Assets.Sound("audios/place-rain"), Loop = true, Enabled = false });
        (sound.Volume, sound.Enabled) = (rain * RainVolume, rain > 0);
    }

    protected override void Draw(Pen pen)
    {
        if (rain == 0 && heavens == 0) return;
        pen.Canvas.SetMatrix(SKMatrix.Identity);
        SKRect screen = SKRect.Create(Screen.Pixels.X, Screen.Pixels.Y);
        if (heavens > 0) DrawHeavens(pen, Screen.Scale);
        if (rain == 0) return;
        pen.Canvas.DrawRect(screen, pen.Paint(CloudsOf(rain)));
        Vector2 corner = Vector2.Transform(default, Object.World2D * pen.View);
        shower.DrawDrops(pen.Canvas, now, rain, corner);
        shower.DrawRings(pen.Canvas, now, rain, corner);
    }

    /// <summary>They cross the land while a day hurries by, or one would take the changing light for a fault.</summary>
    void DrawHeavens(Pen pen, float scale)
    {
        bool isDay = hour is > Sunrise and < Sunset;
        float night = DayLong - Sunset + Sunrise,
            way = isDay ? (hour - Sunrise) / (Sunset - Sunrise) : (hour - Sunset + DayLong) % DayLong / night, high = MathF.Sin(way * MathF.PI),
            x = Screen.Pixels.X * (.08f + .84f * way), y = Screen.Pixels.Y * (.56f - .3f * high), size = 46 * scale, seen = heavens * Math.Min(1, high * 4);
        SKColor body = isDay ? Sun : Moon;
        for (int i = 5; i > 1; i--) pen.Canvas.DrawCircle(x, y, size * (.7f + i * .4f), pen.Paint(Faint(body, .12f)));
        if (isDay)
        {
            (line.StrokeWidth, line.Color) = (5 * scale, Faint(Sun, .9f));
            for (int i = 0; i < Rays; i++)
            {
                (float up, float along) = MathF.SinCos(i * MathF.Tau / Rays + way * 2);
                float far = size * (i % 2 == 0 ? 1.75f : 1.5f);
                pen.Canvas.DrawLine(x + along * size * 1.25f, y + up * size * 1.25f, x + along * far, y + up * far, line);
            }
        }
        pen.Canvas.DrawCircle(x, y, size + 3 * scale, pen.Paint(Faint(isDay ? Rim : Spots, 1)));
        pen.Canvas.DrawCircle(x, y, size, pen.Paint(Faint(body, 1)));
        if (!isDay) DrawSpots(pen, x, y, size, seen);

        SKColor Faint(SKColor colour, float much) => colour.WithAlpha((byte)(seen * much * 255));
    }

    static void DrawSpots(Pen pen, float x, float y, float size, float seen)
    {
        SKPaint paint = pen.Paint(Spots.WithAlpha((byte)(seen * 255)));
        pen.Canvas.DrawCircle(x - size * .3f, y - size * .24f, size * .24f, paint);
        pen.Canvas.DrawCircle(x + size * .36f, y + size * .1f, size * .17f, paint);
        pen.Canvas.DrawCircle(x - size * .1f, y + size * .46f, size * .13f, paint);
    }

    /// <summary>As it stands over a fight at night.</summary>
    public static void DrawMoon(Pen pen, float x, float y, float size, float seen)
    {
        for (int i = 3; i > 1; i--) pen.Canvas.DrawCircle(x, y, size * (.8f + i * .35f), pen.Paint(Moon.WithAlpha((byte)(seen * 26))));
        pen.Canvas.DrawCircle(x, y, size, pen.Paint(Moon.WithAlpha((byte)(seen * 255))));
        DrawSpots(pen, x, y, size, seen);
    }

    protected override void OnDestroyed()
    {
        line.Dispose();
        shower.Dispose();
    }
}
