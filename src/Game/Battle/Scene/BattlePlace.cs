using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

/// <summary>Background of a fight, with light, weather and the dusk behind portraits.</summary>
public sealed class BattlePlace : Component
{
    /// <summary>Layer that only the fight's camera shows.</summary>
    public const string Layer = "Battle";
    /// <summary>Backgrounds: the usual one, and that of the bridge town before and after its bridge is whole.</summary>
    [Ref(typeof(ResGameResInfo))] const uint UsualPicture = 11500001, HalfBridge = 11500003, JoinedBridge = 11500091;
    /// <summary>Main task from which on the bridge is whole.</summary>
    [Ref(typeof(ResTaskInfo))] const uint BridgeTask = 1019;
    const int PictureOrder = 0, GroundOrder = 1, WeatherOrder = 32, DuskOrder = 33;
    const float DuskSeconds = .15f;
    /// <summary>Position of the moon on the picture, in pixels.</summary>
    static readonly SKPoint MoonAt = new(846, 52);

    SpriteRenderer picture = null!;
    Dusk dusk = null!;

    public BattleCamera Eye { get; private set; } = null!;

    /// <summary>How dark the field is, from 0 to 1.</summary>
    public float Darkness { get; set; }

    /// <summary>Background of a map's fights.</summary>
    public static Sprite? PictureOf(uint mapId)
    {
        uint own = TableResMgr.GetRecordById<ResMapData>(mapId)?.data.map_bg ?? 0;
        if (own == HalfBridge && CNetSys.Instance.IsMainTaskUnLock(BridgeTask)) own = JoinedBridge;
        return TableResMgr.GetRecordById<TabGameResData>(own != 0 ? own : UsualPicture) is { } row ? Assets.Sprite(row.res_path, row.res_name) : null;
    }

    /// <summary>Colour of the hour over the background; transparent for maps other than the present one.</summary>
    public static SKColor HourOf(uint mapId) => mapId == FightSky.Map ? FightSky.Hour : default;

    public static BattlePlace Create(uint mapId)
    {
        var ground = new SceneObject("BattleScene") { Layer = Layer }.Add<BattlePlace>();
        ground.picture.Sprite = PictureOf(mapId);
        ground.picture.Sprite?.Picture.Want();
        if (mapId == FightSky.Map) ground.AddSky(HourOf(mapId));
        return ground;
    }

    protected override void OnCreated()
    {
        Eye = new SceneObject("BattleCamera", Object).Add<BattleCamera>();
        picture = new SceneObject("Background", Object).Add(new SpriteRenderer { Order = PictureOrder });
        dusk = new SceneObject("Mask", Object).Add(new Dusk { Order = DuskOrder });
    }

    void AddSky(SKColor hour)
    {
        new SceneObject("Hour", Object).Add(new Dusk { Order = PictureOrder, Colour = hour, Depth = hour.Alpha / 255f });
        AddLights();
        AddWeather();
    }

    /// <summary>Shows the moon and the lamps at night, as on the map.</summary>
    void AddLights()
    {
        const float Unit = BattleCamera.Unit;
        (var lamps, float lit) = FightSky.Lamps;
        if (lit == 0) return;
        Vector2 middle = Screen.Design / 2;
        if (FightSky.Falling.Rain == 0)
            new SceneObject("Moon", picture.Object) { LocalPosition = new((MoonAt.X - middle.X) / Unit, (middle.Y - MoonAt.Y) / Unit, 0) }
                .Add(new Moon { Order = PictureOrder, Seen = lit });
        foreach ((SKPoint at, float wide, float high) in lamps)
        {
            var lamp = new SceneObject("Lamp", picture.Object) { LocalPosition = new((at.X - middle.X) / Unit, (middle.Y - at.Y) / Unit, 0) };
            lamp.LocalScale = new(wide, high, 1);
            lamp.Add(new SpriteRenderer { Sprite = Assets.Sprite("light", "320"), Order = PictureOrder, Colour = SKColors.White.WithAlpha((byte)(lit * 255)) });
        }
    }

    /// <summary>Shows the map's rain or snow before the fighters, and rain also on the ground.</summary>
    void AddWeather()
    {
        (float rain, bool snow) = FightSky.Falling;
        if (rain == 0 && !snow) return;
        if (rain > 0)
        {
            SKColor clouds = FightSky.CloudsOf(rain);
            new SceneObject("Clouds", Object).Add(new Dusk { Order = PictureOrder, Colour = clouds, Depth = clouds.Alpha / 255f });
            new SceneObject("Wet", Object).Add(new Weather { Order = GroundOrder, Rain = rain, IsOnGround = true });
        }
        new SceneObject("Weather", Object).Add(new Weather { Order = WeatherOrder, Rain = rain });
    }

    protected override void OnUpdate()
    {
        Fit();
        float step = Clock.RealStep / DuskSeconds;
        dusk.Depth += Math.Clamp(Darkness - dusk.Depth, -step, step);
    }

    /// <summary>Fills the window with the picture, whatever its shape and the camera's zoom.</summary>
    void Fit()
    {
        Vector2 larger = Screen.Size / Screen.Design;
        picture.Object.LocalScale = new(Math.Max(larger.X, larger.Y) * BattleCamera.Spare / Eye.Zoom);
        picture.Object.LocalPosition = new(Eye.Home, 0);
    }

    sealed class Dusk : Renderer
    {
        public SKColor Colour = new(0x12, 0x0E, 0x1C);
        public float Depth;

        protected override void Draw(Pen pen)
        {
            if (Depth <= 0) return;
            pen.Canvas.DrawColor(Colour.WithAlpha((byte)(Depth * 255)), SKBlendMode.SrcOver);
        }
    }

    sealed class Moon : Renderer
    {
        /// <summary>Radius in fight units.</summary>
        const float Size = .27f;
        /// <summary>Opacity from 0 to 1.</summary>
        public float Seen;

        protected override void Draw(Pen pen)
        {
            pen.Place(Object.World2D);
            FightSky.DrawMoon(pen, 0, 0, Size, Seen);
        }
    }

    /// <summary>Rain and snow, which fall at real time.</summary>
    sealed class Weather : Renderer
    {
        /// <summary>Upper edge of the ground, as a share of the picture's height.</summary>
        const float Horizon = .42f;
        readonly Rainfall fall = new();
        public float Rain;
        public bool IsOnGround;

        protected override void Draw(Pen pen)
        {
            pen.Canvas.SetMatrix(SKMatrix.Identity);
            float now = (float)Clock.SinceStart;
            if (IsOnGround) fall.DrawRings(pen.Canvas, now, Rain, default, Horizon);
            else if (Rain > 0) fall.DrawDrops(pen.Canvas, now, Rain, default);
            else fall.DrawSnow(pen.Canvas, now);
        }

        protected override void OnDestroyed() => fall.Dispose();
    }
}
