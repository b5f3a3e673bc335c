using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Camera of the fight. It comes as close as all fighters allow, and shakes after strong hits.</summary>
public sealed class BattleCamera : Component
{
    /// <summary>Interface units for each fight unit.</summary>
    public const float Unit = 100;
    const float HalfHeight = 3.75f, Rate = .3f, BeatSeconds = 1 / 30f;
    const int Beats = 5, Depth = 20;
    /// <summary>Closest zoom, for fights of few fighters.</summary>
    const float MaxZoom = 1.42f;
    /// <summary>Interface units at the upper edge that stay free of fighters, for the number of the round.</summary>
    const float FreeAbove = 84;
    /// <summary>Interface units at the lower edge that stay free of fighters, for the heads.</summary>
    const float FreeBelow = 154;
    /// <summary>Interface units at each side that stay free of fighters.</summary>
    const float FreeAside = 12;
    /// <summary>Smallest height that is shown, in fight units.</summary>
    const float MinHeight = 3.4f;
    /// <summary>Smallest width that is shown, in fight units.</summary>
    const float MinWidth = 8.4f;
    /// <summary>Share of additional height that lies above the fighters.</summary>
    const float ShareAbove = .72f;
    /// <summary>Number of fighters from which on effects for a whole side have to fit.</summary>
    const int ManyFighters = 4;
    /// <summary>Smallest width that is shown with that many fighters, in fight units.</summary>
    const float MinWidthForMany = 10.6f;
    /// <summary>Distance from the upper edge at which flying fighters are slowed down, in fight units.</summary>
    const float BrakingAbove = .8f;
    /// <summary>Distance from the sides at which flying fighters are slowed down, in fight units.</summary>
    const float BrakingAside = .3f;
    /// <summary>Distance that fighters keep from the edge, in fight units.</summary>
    const float EdgeDistance = .08f;

    /// <summary>Factor by which the background is larger than the picture, so that shakes don't show its edge.</summary>
    public const float Spare = 1.05f;

    /// <summary>Smallest share of the picture that stays visible when the camera leans towards the last fighter who falls.</summary>
    const float LeanShare = .93f;
    /// <summary>Share of the way to that fighter by which the camera moves.</summary>
    const float LeanWay = .14f;
    /// <summary>Real seconds in which the camera leans, and in which it leaves a close-up.</summary>
    const float LeanSeconds = .22f;
    /// <summary>Share of the picture that stays visible in the close-up of a beaten boss.</summary>
    const float CloseUpShare = .74f;
    /// <summary>Share of the way to the boss by which the camera moves for the close-up.</summary>
    const float CloseUpWay = .55f;
    /// <summary>Real seconds in which the camera reaches the close-up.</summary>
    const float CloseUpSeconds = .12f;
    /// <summary>Share by which a shake brings the camera closer.</summary>
    const float ShakeZoom = .035f;

    float beat = Beats, strength = 1, near, grasp, push;
    double graspEnds;
    Vector2 subject;
    bool isNear;
    Vector2 low, high, fitted, home, lean;
    /// <summary>Present zoom by leaning; 1 when the camera doesn't lean.</summary>
    float closer = 1;
    /// <summary>Corners of the space that all fighters take up at their stations.</summary>
    Vector2 lowest, highest;

    public Camera Camera { get; private set; } = null!;

    /// <summary>Position of the camera without leaning.</summary>
    public Vector2 Home => home;

    /// <summary>Middle of the picture without shakes.</summary>
    public Vector2 Centre => home + lean;

    /// <summary>Zoom that fits the number of fighters; 1 is the farthest.</summary>
    public float Zoom { get; private set; } = 1;

    /// <summary>Height under the text at the upper edge, in fight units.</summary>
    public float Ceiling => Centre.Y + Half.Y - FreeAbove / Unit / Zoom * closer;

    /// <summary>Half of the width and height that is shown, in fight units.</summary>
    public Vector2 Half => Whole * closer;

    /// <summary>Greatest distance of a fighter from the middle.</summary>
    float Side => Half.X - EdgeDistance;

    Vector2 Whole => Screen.Size / (2 * Unit * Zoom);

    protected override void OnCreated() => Camera = Object.Add(new Camera { Layers = [BattlePlace.Layer], HalfHeight = HalfHeight, Depth = Depth });

    /// <summary>Shows all fighters, who stand between two corners.</summary>
    public void Frame(Vector2 low, Vector2 high, int count)
    {
        (lowest, highest) = (low, high);
        Vector2 more = Vector2.Max(new Vector2(count < ManyFighters ? MinWidth : MinWidthForMany, MinHeight) - (high - low), default);
        (this.low, this.high) = (low - more * new Vector2(.5f, 1 - ShareAbove), high + more * new Vector2(.5f, ShareAbove));
        Fit();
    }

    /// <summary>Position at which a fighter is shown whom the rules have thrown out of the picture.</summary>
    /// <param name="low">Corners of the fighter's picture, from the feet.</param>
    public Vector2 Keep(Vector2 feet, Vector2 stand, Vector2 low, Vector2 high)
    {
        Vector2 off = feet - Centre, own = stand - Centre;
        return Centre + new Vector2(off.X < 0 ? -Brake(-off.X, -own.X, Side + low.X, BrakingAside) : Brake(off.X, own.X, Side - high.X, BrakingAside),
            Brake(off.Y, own.Y, Math.Max(Half.Y - high.Y, own.Y), BrakingAbove));

        static float Brake(float way, float own, float most, float braking)
        {
            braking = Math.Min(braking, most - own);
            if (braking <= 0) return Math.Min(way, most);
            float free = most - braking;
            return way < free ? way : most - braking * MathF.Exp((free - way) / braking);
        }
    }

    /// <summary>Keeps a fighter inside the picture while it shakes.</summary>
    /// <param name="left">Left edge of the fighter's picture, from the feet.</param>
    public float Within(float x, float left, float right)
    {
        if (grasp > 0) return x;
        float middle = Object.LocalPosition.X, side = Side - push * Half.X;
        return Math.Min(Math.Max(x, middle - side - left), middle + side - right);
    }

    void Fit()
    {
        fitted = Screen.Size;
        Vector2 free = (Screen.Size - new Vector2(2 * FreeAside, FreeAbove + FreeBelow)) / Unit, needed = Vector2.Max(high - low, new(1));
        Zoom = Math.Clamp(Math.Min(free.X / needed.X, free.Y / needed.Y), 1, MaxZoom);
        Camera.HalfHeight = HalfHeight / Zoom;
        home = (low + high) / 2 + new Vector2(0, (FreeAbove - FreeBelow) / 2 / Unit / Zoom);
        (lean, closer) = (default, 1);
        Object.LocalPosition = new(home, 0);
    }

    /// <summary>Leans towards a fighter and stays there.</summary>
    /// <param name="alone">Seconds for which other fighters may be out of the picture.</param>
    public void LeanTo(Vector2 fighter, float alone = 0) => (subject, isNear, graspEnds) = (fighter, true, Clock.SinceStart + alone);

    /// <summary>Closest zoom that keeps all fighters in the picture, and the shift that belongs to it.</summary>
    (float Share, Vector2 Towards) Closer()
    {
        Vector2 from = new Vector2(FreeAside, FreeBelow) / Unit / Zoom - Whole, to = Whole - new Vector2(FreeAside, FreeAbove) / Unit / Zoom,
            taken = (highest - lowest) / (to - from);
        float share = Math.Clamp(Math.Max(taken.X, taken.Y), LeanShare, 1);
        Vector2 least = highest - home - to * share, most = lowest - home - from * share;
        return least.X > most.X || least.Y > most.Y ? (1, default) : (share, Vector2.Clamp((subject - home) * LeanWay, least, most));
    }

    /// <summary>Shakes the camera. A weaker shake doesn't interrupt a stronger one.</summary>
    public void Shake(float strength = 1)
    {
        if (strength >= this.strength * (1 - beat / Beats)) (beat, this.strength) = (0, strength);
    }

    protected override void OnUpdate()
    {
        if (fitted != Screen.Size) Fit();
        if (isNear && (near < 1 || grasp > 0))
        {
            near = Math.Min(near + Clock.RealStep / LeanSeconds, 1);
            grasp = Math.Clamp(grasp + (Clock.SinceStart < graspEnds ? Clock.RealStep / CloseUpSeconds : -Clock.RealStep / LeanSeconds), 0, 1);
            float share = near * (2 - near), held = grasp * (2 - grasp);
            (float nearest, Vector2 towards) = Closer();
            closer = float.Lerp(float.Lerp(1, nearest, share), CloseUpShare, held);
            lean = LookAside(Vector2.Lerp(towards * share, (subject - home) * CloseUpWay, held));
        }
        if (isNear || beat >= Beats || Clock.Scale == 0) return;
        beat += Clock.RealStep / BeatSeconds;
        float left = Math.Max(1 - beat / Beats, 0), way = Rate * strength * left;
        push = ShakeZoom * strength * left;
        LookAside(new((int)beat % 2 == 0 ? way : -way, way * .4f));
    }

    /// <returns>Shift that the background allows.</returns>
    Vector2 LookAside(Vector2 way)
    {
        Vector2 free = Whole * (Spare - closer);
        way = Vector2.Clamp(way, -free, free);
        Camera.HalfHeight = HalfHeight / Zoom * closer * (1 - push);
        Object.LocalPosition = new(home + way, 0);
        return way;
    }
}
