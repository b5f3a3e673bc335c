using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>
/// The light of the hour on the open map, lamps in the evening, and a shower now and then. By day and in dry weather it draws nothing.
/// </summary>
public sealed class MapSky : Renderer
{
    /// <summary>Drawing order of the rain: over everything that stands on a map, under the names.</summary>
    const int RainOrder = FootLine.Sky + 50000;
    /// <summary>Added to a picture's drawing order, so that the night doesn't darken it.</summary>
    public const int Bright = RainOrder + 20000;

    /// <summary>The colour that white has on the ground at night.</summary>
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
    /// <summary>Of so many draws, one gives a shower.</summary>
    const int DrawsPerShower = 6;
    const int ShowerMinutes = 5;
    /// <summary>Seconds in which a shower reaches its full strength, and in which it ends.</summary>
    const float RiseSeconds = 14;
    /// <summary>Volume of the sound of the strongest rain, from 0 to 1.</summary>
    const float RainVolume = .34f;

    /// <summary>A map is dark when its light is below this, from 0 to 255.</summary>
    const byte Dark = 200;
    /// <summary>Greatest opacity of the light under the role, from 0 to 255.</summary>
    const byte LanternAlpha = 230;

    readonly Rainfall shower = new();
    readonly List<SpriteRenderer> lamps = [];
    /// <summary>Light that the role carries.</summary>
    SpriteRenderer lantern = null!;
    Art.Map land = null!;
    /// <summary>Sound of the rain; null before the first shower.</summary>
    SoundSource? sound;
    /// <summary>Strength of the rain, from 0 to 1.</summary>
    float rain;
    /// <summary>Opacity of the lamps, from 0 to 1; -1 before it was set for the first time.</summary>
    float lampLight = -1;
    /// <summary>Seconds for which the map was seen.</summary>
    double now;

    /// <summary>The colour that white has on the painted ground now.</summary>
    public static SKColor OnLand { get; private set; } = SKColors.White;

    public static bool IsDark => OnLand.Red < Dark;

    /// <summary>The colour for scenery that stands among people: with the camera's light it looks like the ground.</summary>
    public static SKColor OnThings { get; private set; } = SKColors.White;

    /// <summary>Adds hours and weather to a map that has them.</summary>
    public static void Spread(SceneObject map, Art.Map land, uint id)
    {
        (OnLand, OnThings) = (SKColors.White, SKColors.White);
        FightSky.Begin(id, snows: land.Air == "place-snow");
        if (!land.HasHours && !land.Rains) return;
        var sky = new SceneObject("Sky", map).Add(new MapSky { Order = RainOrder });
        sky.land = land;
        sky.lantern = new SceneObject("Lantern", sky.Object) { LocalScale = new(1.5f, 1, 1) }
            .Add(new SpriteRenderer { Sprite = Assets.Sprite("light", "320"), Order = FootLine.Ground, Shines = true });
        if (!land.HasHours) return;
        foreach ((SKPoint at, int width) in land.Lamps) sky.AddLamp(at, width);
    }

    void AddLamp(SKPoint at, int width)
    {
        var lamp = new SceneObject("Lamp", Object) { LocalPosition = new(MapLand.ToWorld(at), 0) };
        lamps.Add(lamp.Add(new SpriteRenderer { Sprite = Assets.Sprite("light", $"{width}"), Order = FootLine.Ground, Shines = true, Enabled = false }));
    }

    /// <summary>Strength of the rain from 0 to 1. It follows from the time and the map alone, so a shower is still there when the player returns.</summary>
    public static float RainAt(DateTime time, uint map)
    {
        double minutes = time.Ticks / (double)TimeSpan.TicksPerMinute;
        double draw = Math.Floor(minutes / DrawMinutes);
        // Large odd factors make a random number of the draw and the map.
        uint random = ((uint)draw * 2654435761 ^ map * 40503) * 2246822519;
        if ((random >> 16) % DrawsPerShower != 0) return 0;
        double passed = (minutes - draw * DrawMinutes) * 60, left = ShowerMinutes * 60 - passed;
        return (float)Math.Clamp(Math.Min(passed, left) / RiseSeconds, 0, 1);
    }

    static (SKColor Light, float Lamps) LightAt(float hour)
    {
        int next = 1;
        while (Day[next].Hour < hour) next++;
        var from = Day[next - 1];
        var to = Day[next];
        float part = (hour - from.Hour) / (to.Hour - from.Hour);
        return (Mix(from.Light, to.Light, part), float.Lerp(from.Lamps, to.Lamps, part));
    }

    /// <summary>The transparent colour that turns white into this light when it is drawn over it.</summary>
    static SKColor FilmOf(SKColor light)
    {
        int darkest = Math.Min(light.Red, Math.Min(light.Green, light.Blue));
        int alpha = byte.MaxValue - darkest;
        return alpha == 0 ? default : new(Part(light.Red), Part(light.Green), Part(light.Blue), (byte)alpha);
        byte Part(byte of) => (byte)((of - darkest) * byte.MaxValue / alpha);
    }

    /// <summary>The hour that the current task prescribes for this map; null when the player's clock counts.</summary>
    float? HourOfStory()
    {
        CNetSys account = CNetSys.Instance;
        // A foreach over this list would leave garbage in each frame.
        for (int i = 0; i < land.Hours.Count; i++)
            if (account.IsIn(land.Hours[i].When)) return land.Hours[i].Hour;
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
        float? storyHour = HourOfStory();
        float hour = storyHour ?? (float)time.TimeOfDay.TotalHours;
        (OnLand, float newLampLight) = land.HasHours ? LightAt(hour) : (SKColors.White, 0);
        FightSky.Hour = FilmOf(Mix(SKColors.White, OnLand, ShareInFights));
        DimPeople();
        CarryLantern(newLampLight);
        if (land.Rains) SetRain(storyHour == null ? RainAt(time, FightSky.Map) : 0);
        if (newLampLight != lampLight) SetLamps(newLampLight);
    }

    /// <summary>Darkens people through the camera, but less than the ground. Scenery among them gets the rest of the ground's darkness.</summary>
    static void DimPeople()
    {
        if (CameraFollow.theCamera is not { } eye) return;
        SKColor people = Mix(SKColors.White, OnLand, ShareOnPeople);
        eye.Light = people;
        OnThings = new(Rest(OnLand.Red, people.Red), Rest(OnLand.Green, people.Green), Rest(OnLand.Blue, people.Blue));
        static byte Rest(byte ofGround, byte ofPeople) => (byte)(ofGround * byte.MaxValue / ofPeople);
    }

    /// <summary>Lays light under the role when lamps are lit, and always under a sky that is dark at all hours.</summary>
    void CarryLantern(float light)
    {
        bool isAlwaysDark = !land.HasHours && Math.Min(land.Light.Red, land.Light.Green) < Dark;
        if (isAlwaysDark) light = 1;
        lantern.Enabled = light > 0 && ClickToMove.Instance is { agent.Animator.Object.IsActive: true };
        if (!lantern.Enabled) return;
        lantern.Object.LocalPosition = new(ClickToMove.Instance!.agent.Position, 0);
        lantern.Colour = SKColors.White.WithAlpha((byte)(light * LanternAlpha));
    }

    /// <param name="strength">From 0 to 1.</param>
    void SetRain(float strength)
    {
        if (strength == rain) return;
        rain = strength;
        FightSky.Falling = (rain, false);
        sound ??= Object.Add(new SoundSource { Clip = Assets.Sound("audios/place-rain"), Loop = true, Enabled = false });
        sound.Volume = rain * RainVolume;
        sound.Enabled = rain > 0;
    }

    /// <param name="light">Opacity from 0 to 1.</param>
    void SetLamps(float light)
    {
        lampLight = light;
        FightSky.Lamps = (land.FightLamps, light);
        foreach (SpriteRenderer lamp in lamps)
        {
            lamp.Enabled = light > 0;
            lamp.Colour = SKColors.White.WithAlpha((byte)(light * byte.MaxValue));
        }
    }

    protected override void Draw(Pen pen)
    {
        if (rain == 0) return;
        pen.Canvas.SetMatrix(SKMatrix.Identity);
        SKRect screen = SKRect.Create(Screen.Pixels.X, Screen.Pixels.Y);
        pen.Canvas.DrawRect(screen, pen.Paint(FightSky.CloudsOf(rain)));
        Vector2 corner = Vector2.Transform(default, Object.World2D * pen.View);
        shower.DrawDrops(pen.Canvas, (float)now, rain, corner);
        shower.DrawRings(pen.Canvas, (float)now, rain, corner);
    }

    protected override void OnDestroyed() => shower.Dispose();
}
