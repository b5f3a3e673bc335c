using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// The light of the hour on the open map, lamps in the evening, and a shower now and then. By day and in dry weather it draws nothing.
/// </summary>
public sealed class MapSky : Renderer
{
    /// <summary>Drawing order of the rain: over everything that stands on a map, under the names.</summary>
    const int Veil = FootLine.Sky + 50000;
    /// <summary>Added to a picture's drawing order, so that the night doesn't darken it.</summary>
    public const int Bright = Veil + 20000;

    static readonly SKColor Night = new(0x72, 0x82, 0xBE);

    /// <summary>The colour that white has at an hour of the day, and the opacity of lamps from 0 to 1. Hours between two rows are mixed.</summary>
    static readonly (float Hour, SKColor Light, float Lamps)[] Day =
    [
        (0, Night, 1), (4.6f, Night, 1), (5.8f, new(0xB6, 0xA6, 0xC0), .5f), (6.8f, new(0xFF, 0xEE, 0xE6), 0), (8, SKColors.White, 0),
        (16, SKColors.White, 0), (17.4f, new(0xFF, 0xE6, 0xC8), 0), (18.6f, new(0xE8, 0xB8, 0xA4), .45f), (19.8f, new(0x9C, 0x94, 0xC0), 1),
        (21.4f, Night, 1), (24, Night, 1),
    ];

    /// <summary>Share of the night's darkness that falls on people, so that they can be found.</summary>
    const float ShareOnPeople = .36f;
    /// <summary>Share of the night's darkness that lies over the background of a fight.</summary>
    const float ShareInFights = .76f;

    /// <summary>Minutes after which each map draws anew whether it has a shower.</summary>
    const int DrawMinutes = 11;
    /// <summary>One map in so many has a shower.</summary>
    const int MapsPerShower = 6;
    const int ShowerMinutes = 5;
    /// <summary>Seconds in which a shower reaches its full strength, and in which it ends.</summary>
    const float RiseSeconds = 14;
    const float RainVolume = .34f;

    /// <summary>A map is dark when its light is below this, from 0 to 255.</summary>
    const byte Dark = 200;
    const byte LanternAlpha = 230;

    readonly Rainfall shower = new();
    readonly List<SpriteRenderer> lamps = [];
    SpriteRenderer lantern = null!;
    Art.Map land = null!;
    SoundSource? sound;
    float rain, lit = -1, now;

    /// <summary>The colour that white has on the painted ground at this hour.</summary>
    public static SKColor OnLand { get; private set; } = SKColors.White;

    public static bool IsDark => OnLand.Red < Dark;

    /// <summary>The colour for scenery that stands among people: with the camera's light it looks like the ground.</summary>
    public static SKColor OnThings { get; private set; } = SKColors.White;

    public static void Spread(SceneObject map, Art.Map land, uint id)
    {
        (OnLand, OnThings) = (SKColors.White, SKColors.White);
        FightSky.Begin(id, snows: land.Air == "place-snow");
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

    /// <summary>Strength of the rain from 0 to 1. It follows from the time and the map alone, so a shower is still there when the player returns.</summary>
    public static float RainAt(DateTime time, uint place)
    {
        double minutes = time.Ticks / (double)TimeSpan.TicksPerMinute, spell = Math.Floor(minutes / DrawMinutes), passed = (minutes - spell * DrawMinutes) * 60;
        uint chance = ((uint)spell * 2654435761 ^ place * 40503) * 2246822519;
        return (chance >> 16) % MapsPerShower != 0 ? 0 : (float)Math.Clamp(Math.Min(passed, ShowerMinutes * 60 - passed) / RiseSeconds, 0, 1);
    }

    static (SKColor Light, float Lamps) LightAt(float hour)
    {
        int next = 1;
        while (Day[next].Hour < hour) next++;
        (var from, var to) = (Day[next - 1], Day[next]);
        float part = (hour - from.Hour) / (to.Hour - from.Hour);
        return (Mix(from.Light, to.Light, part), float.Lerp(from.Lamps, to.Lamps, part));
    }

    /// <summary>The transparent colour that turns white into this light when it is drawn over it.</summary>
    static SKColor FilmOf(SKColor light)
    {
        int least = Math.Min(light.Red, Math.Min(light.Green, light.Blue)), thick = byte.MaxValue - least;
        return thick == 0 ? default : new(Part(light.Red), Part(light.Green), Part(light.Blue), (byte)thick);
        byte Part(byte of) => (byte)((of - least) * byte.MaxValue / thick);
    }

    /// <summary>The hour that the current task prescribes for this map; null when the player's clock counts.</summary>
    float? HourOfStory()
    {
        CNetSys account = CNetSys.Instance;
        foreach ((Art.Chapter when, float hour) in land.Hours)
            if (account.IsIn(when)) return hour;
        return null;
    }

    static SKColor Mix(SKColor a, SKColor b, float part)
    {
        return new(Between(a.Red, b.Red), Between(a.Green, b.Green), Between(a.Blue, b.Blue));
        byte Between(byte from, byte to) => (byte)float.Lerp(from, to, part);
    }

    protected override void OnUpdate()
    {
        if (!MapSceneSys.IsMapSeen) return;
        now += Clock.Step;
        DateTime time = PlatformTime.Now;
        float? told = HourOfStory();
        (OnLand, float lamps) = land.HasHours ? LightAt(told ?? (float)time.TimeOfDay.TotalHours) : (SKColors.White, 0);
        FightSky.Hour = FilmOf(Mix(SKColors.White, OnLand, ShareInFights));
        ShowPeople();
        CarryLantern(lamps);
        if (land.Rains) Rain(told == null ? RainAt(time, FightSky.Map) : 0);
        if (lamps == lit) return;
        lit = lamps;
        FightSky.Lamps = (land.FightLamps, lit);
        foreach (SpriteRenderer lamp in this.lamps) (lamp.Enabled, lamp.Colour) = (lit > 0, SKColors.White.WithAlpha((byte)(lit * 255)));
    }

    static void ShowPeople()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        SKColor people = eye.Light = Mix(SKColors.White, OnLand, ShareOnPeople);
        OnThings = new(Rest(OnLand.Red, people.Red), Rest(OnLand.Green, people.Green), Rest(OnLand.Blue, people.Blue));
        static byte Rest(byte of, byte taken) => (byte)(of * byte.MaxValue / taken);
    }

    /// <summary>Lays light under the role wherever it is dark.</summary>
    void CarryLantern(float lamps)
    {
        if (!land.HasHours && Math.Min(land.Light.Red, land.Light.Green) < Dark) lamps = 1;
        lantern.Enabled = lamps > 0 && ClickToMove.Instance is { agent.Animator.Object.IsActive: true };
        if (!lantern.Enabled) return;
        lantern.Object.LocalPosition = new(ClickToMove.Instance!.agent.Position, 0);
        lantern.Colour = SKColors.White.WithAlpha((byte)(lamps * LanternAlpha));
    }

    void Rain(float much)
    {
        if (much == rain) return;
        rain = much;
        FightSky.Falling = (rain, false);
        sound ??= Object.Add(new SoundSource { Clip = Assets.Sound("audios/place-rain"), Loop = true, Enabled = false });
        (sound.Volume, sound.Enabled) = (rain * RainVolume, rain > 0);
    }

    protected override void Draw(Pen pen)
    {
        if (rain == 0) return;
        pen.Canvas.SetMatrix(SKMatrix.Identity);
        SKRect screen = SKRect.Create(Screen.Pixels.X, Screen.Pixels.Y);
        pen.Canvas.DrawRect(screen, pen.Paint(FightSky.CloudsOf(rain)));
        Vector2 corner = Vector2.Transform(default, Object.World2D * pen.View);
        shower.DrawDrops(pen.Canvas, now, rain, corner);
        shower.DrawRings(pen.Canvas, now, rain, corner);
    }

    protected override void OnDestroyed()
    {
        shower.Dispose();
    }
}
