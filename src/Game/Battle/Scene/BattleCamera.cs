using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Camera of the fight. It comes as close as all fighters allow, and shakes after strong hits.</summary>
public sealed class BattleCamera : Component
{
    /// <summary>Interface units for each fight unit.</summary>
    public const float Unit = 100;
    /// <summary>Half of the height that is shown at the farthest zoom, in fight units.</summary>
    const float HalfHeight = 3.75f;
    const int Depth = 20;
    /// <summary>Number of jerks in a shake.</summary>
    const int Jerks = 5;
    const float JerkSeconds = 1 / 30f;
    /// <summary>Fight units by which the first jerk moves the camera.</summary>
    const float JerkDistance = .3f;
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

    /// <summary>Jerks of the latest shake that have passed.</summary>
    float jerk = Jerks;
    float shakeStrength = 1;
    /// <summary>Share by which the shake brings the camera closer at the moment.</summary>
    float shakeZoom;

    bool isLeaning;
    /// <summary>Position of the fighter towards whom the camera leans.</summary>
    Vector2 subject;
    /// <summary>Share of the time for leaning that has passed, from 0 to 1.</summary>
    float leanTime;
    /// <summary>Share of the way into the close-up of a boss, from 0 to 1. It falls again when the close-up ends.</summary>
    float closeUpTime;
    double closeUpEnds;
    /// <summary>Shift of the camera by leaning.</summary>
    Vector2 lean;
    /// <summary>Share of the picture that stays visible while the camera leans; 1 when it doesn't.</summary>
    float leanShare = 1;

    /// <summary>Position of the camera without leaning and shakes.</summary>
    Vector2 home;
    /// <summary>Size of the screen for which the zoom was computed.</summary>
    Vector2 fittedScreen;
    /// <summary>Corners of the space that all fighters take up at their stations.</summary>
    Vector2 fightersLow, fightersHigh;
    /// <summary>Corners of the space that is shown at least.</summary>
    Vector2 shownLow, shownHigh;

    public Camera Camera { get; private set; } = null!;

    /// <summary>Position of the camera without leaning.</summary>
    public Vector2 Home => home;

    /// <summary>Middle of the picture without shakes.</summary>
    public Vector2 Centre => home + lean;

    /// <summary>Zoom that fits the number of fighters; 1 is the farthest.</summary>
    public float Zoom { get; private set; } = 1;

    /// <summary>Height under the text at the upper edge, in fight units.</summary>
    public float Ceiling => Centre.Y + Half.Y - FreeAbove / Unit / Zoom * leanShare;

    /// <summary>Half of the width and height that is shown, in fight units.</summary>
    public Vector2 Half => HalfWithoutLean * leanShare;

    /// <summary>Greatest distance of a fighter from the middle.</summary>
    float Side => Half.X - EdgeDistance;

    Vector2 HalfWithoutLean => Screen.Size / (2 * Unit * Zoom);

    protected override void OnCreated() => Camera = Object.Add(new Camera { Layers = [BattlePlace.Layer], HalfHeight = HalfHeight, Depth = Depth });

    /// <summary>Shows all fighters, who stand between two corners.</summary>
    public void Frame(Vector2 low, Vector2 high, int count)
    {
        (fightersLow, fightersHigh) = (low, high);
        Vector2 smallest = new(count < ManyFighters ? MinWidth : MinWidthForMany, MinHeight);
        Vector2 more = Vector2.Max(smallest - (high - low), default);
        shownLow = low - more * new Vector2(.5f, 1 - ShareAbove);
        shownHigh = high + more * new Vector2(.5f, ShareAbove);
        Fit();
    }

    /// <summary>Position at which a fighter is shown whom the rules have thrown out of the picture.</summary>
    /// <param name="low">Lower left corner of the fighter's picture, from the feet.</param>
    /// <param name="high">Upper right corner of the picture, from the feet.</param>
    public Vector2 Keep(Vector2 feet, Vector2 stand, Vector2 low, Vector2 high)
    {
        // Measured without leaning, or a close-up would pull fighters from their stations.
        Vector2 off = feet - home, own = stand - home, half = HalfWithoutLean - new Vector2(EdgeDistance, 0);
        float x = off.X < 0 ? -Brake(-off.X, -own.X, half.X + low.X, BrakingAside) : Brake(off.X, own.X, half.X - high.X, BrakingAside);
        float y = Brake(off.Y, own.Y, Math.Max(half.Y - high.Y, own.Y), BrakingAbove);
        return home + new Vector2(x, y);

        // Slows a fighter down before the edge, so that the distance from the middle stays below `most`. Stations lie outside of the braking way.
        static float Brake(float distance, float ownStation, float most, float braking)
        {
            braking = Math.Min(braking, most - ownStation);
            if (braking <= 0) return Math.Min(distance, most);
            float free = most - braking;
            return distance < free ? distance : most - braking * MathF.Exp((free - distance) / braking);
        }
    }

    /// <summary>Keeps a fighter inside the picture while it shakes.</summary>
    /// <param name="left">Left edge of the fighter's picture, from the feet.</param>
    /// <param name="right">Right edge of the picture, from the feet.</param>
    public float Within(float x, float left, float right)
    {
        if (closeUpTime > 0) return x;
        float middle = Object.LocalPosition.X, side = Side - shakeZoom * Half.X;
        return Math.Min(Math.Max(x, middle - side - left), middle + side - right);
    }

    /// <summary>Computes zoom and position for the present size of the screen.</summary>
    void Fit()
    {
        fittedScreen = Screen.Size;
        Vector2 free = (Screen.Size - new Vector2(2 * FreeAside, FreeAbove + FreeBelow)) / Unit;
        Vector2 needed = Vector2.Max(shownHigh - shownLow, new(1));
        Zoom = Math.Clamp(Math.Min(free.X / needed.X, free.Y / needed.Y), 1, MaxZoom);
        Camera.HalfHeight = HalfHeight / Zoom;
        home = (shownLow + shownHigh) / 2 + new Vector2(0, (FreeAbove - FreeBelow) / 2 / Unit / Zoom);
        lean = default;
        leanShare = 1;
        Object.LocalPosition = new(home, 0);
    }

    /// <summary>Leans towards a fighter and stays there.</summary>
    /// <param name="alone">Seconds for which other fighters may be out of the picture.</param>
    public void LeanTo(Vector2 fighter, float alone = 0)
    {
        isLeaning = true;
        subject = fighter;
        closeUpEnds = Clock.SinceStart + alone;
    }

    /// <summary>Closest zoom that keeps all fighters in the picture, and the shift that belongs to it.</summary>
    (float Share, Vector2 Shift) FindLean()
    {
        // Corners of the space that is free for fighters, from the middle of the picture.
        Vector2 freeLow = new Vector2(FreeAside, FreeBelow) / Unit / Zoom - HalfWithoutLean;
        Vector2 freeHigh = HalfWithoutLean - new Vector2(FreeAside, FreeAbove) / Unit / Zoom;
        Vector2 taken = (fightersHigh - fightersLow) / (freeHigh - freeLow);
        float share = Math.Clamp(Math.Max(taken.X, taken.Y), LeanShare, 1);
        Vector2 least = fightersHigh - home - freeHigh * share, most = fightersLow - home - freeLow * share;
        if (least.X > most.X || least.Y > most.Y) return (1, default);   // fighters fill the whole picture
        return (share, Vector2.Clamp((subject - home) * LeanWay, least, most));
    }

    /// <summary>Shakes the camera. A weaker shake doesn't interrupt a stronger one.</summary>
    public void Shake(float strength = 1)
    {
        if (strength < shakeStrength * (1 - jerk / Jerks)) return;
        jerk = 0;
        shakeStrength = strength;
    }

    protected override void OnUpdate()
    {
        if (fittedScreen != Screen.Size) Fit();
        if (isLeaning) ContinueLean();
        else if (jerk < Jerks && Clock.Scale > 0) ContinueShake();
    }

    void ContinueLean()
    {
        if (leanTime >= 1 && closeUpTime <= 0) return;
        leanTime = Math.Min(leanTime + Clock.RealStep / LeanSeconds, 1);
        float closeUpStep = Clock.SinceStart < closeUpEnds ? Clock.RealStep / CloseUpSeconds : -Clock.RealStep / LeanSeconds;
        closeUpTime = Math.Clamp(closeUpTime + closeUpStep, 0, 1);

        float leaned = Slowing(leanTime), closeUp = Slowing(closeUpTime);
        (float share, Vector2 shift) = FindLean();
        leanShare = float.Lerp(float.Lerp(1, share, leaned), CloseUpShare, closeUp);
        lean = MoveBy(Vector2.Lerp(shift * leaned, (subject - home) * CloseUpWay, closeUp));

        static float Slowing(float time) => time * (2 - time);
    }

    void ContinueShake()
    {
        jerk += Clock.RealStep / JerkSeconds;
        float left = Math.Max(1 - jerk / Jerks, 0);
        float way = JerkDistance * shakeStrength * left;
        shakeZoom = ShakeZoom * shakeStrength * left;
        MoveBy(new((int)jerk % 2 == 0 ? way : -way, way * .4f));
    }

    /// <summary>Moves the camera away from its usual position.</summary>
    /// <returns>Shift that the background allows.</returns>
    Vector2 MoveBy(Vector2 shift)
    {
        Vector2 free = HalfWithoutLean * (Spare - leanShare);
        shift = Vector2.Clamp(shift, -free, free);
        Camera.HalfHeight = HalfHeight / Zoom * leanShare * (1 - shakeZoom);
        Object.LocalPosition = new(home + shift, 0);
        return shift;
    }
}
