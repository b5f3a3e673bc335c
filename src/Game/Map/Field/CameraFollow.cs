using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Looks at the map and follows the role, gently at the start and the end of a way, and never beyond the edge. It keeps to whole pixels of the
/// screen, and so does everything it shows: nothing trembles against the ground.
/// </summary>
public sealed class CameraFollow : Component
{
    /// <summary>Half of the window's height at which a pixel of the map is one of the design.</summary>
    const float HalfHeight = 3.75f;
    /// <summary>The share of its lag that the camera makes good in a second, as an exponent.</summary>
    const float Pull = 9;
    /// <summary>Somebody who is farther from where he was last was put there, and hasn't walked.</summary>
    const float Leap = 2;

    /// <summary>The ground trembles for so many seconds, so many times, by so much at first.</summary>
    const float TremorSeconds = .8f, Times = 9, Rise = .11f;

    /// <summary>A glance at something else: there, a while, and back.</summary>
    const float GlanceSeconds = 2.8f, There = .6f, Back = .7f;
    /// <summary>What people speak of is seen over their words, so it lies above the middle.</summary>
    const float OverWords = .9f;

    SceneObject? target;
    Vector2 last, lag, low, high, glanced;
    float glance;
    /// <summary>People speak of something elsewhere, and how far the camera has turned there.</summary>
    bool isTold;
    float turned;
    float tremor;

    /// <summary>The camera of the map that is open.</summary>
    public static Camera? theCamera { get; private set; }

    /// <summary>Something of the interface that takes taps lies over this place of the map.</summary>
    public static bool IsCovered(Vector2 place) => theCamera is { } eye && Pointer.FirstAt(eye.ToScreen(place)) != null;

    public static CameraFollow Create(SceneObject map, MapLand land)
    {
        var follow = new SceneObject("MapCamera", map).Add<CameraFollow>();
        (follow.low, follow.high) = (land.Low, land.High);
        theCamera = follow.Object.Add(new Camera { HalfHeight = HalfHeight, WholePixels = true, Layers = ["", MapLayers.Picked] });
        return follow;
    }

    /// <summary>Looks at a place at once.</summary>
    public void LookAt(Vector2 place)
    {
        (last, lag) = (place, default);
        Aim();
    }

    public static void Shake()
    {
        if (theCamera?.Object.Get<CameraFollow>() is { } follow) follow.tremor = TremorSeconds;
    }

    /// <summary>Shows something that happens elsewhere on the map. Says how long it takes until it is seen.</summary>
    public static float Glance(Vector2 place)
    {
        if (theCamera?.Object.Get<CameraFollow>() is not { } follow) return 0;
        (follow.glanced, follow.glance) = (place, GlanceSeconds);
        return There;
    }

    /// <summary>Stays with what people speak of, or returns to the role once they are through.</summary>
    public static void Stay(Vector2? place)
    {
        if (theCamera?.Object.Get<CameraFollow>() is not { } follow) return;
        follow.isTold = place != null;
        if (place is { } told) follow.glanced = told - new Vector2(0, OverWords);
    }

    /// <summary>Everybody looks at what is being told.</summary>
    public static bool IsStaying => theCamera?.Object.Get<CameraFollow>() is { isTold: true };

    /// <summary>It shows something that happens elsewhere.</summary>
    public static bool IsGlancing => theCamera?.Object.Get<CameraFollow>() is { glance: > 0 };

    public void Follow(SceneObject role)
    {
        target = role;
        LookAt(Flat(role.WorldPosition));
    }

    protected override void OnAfterUpdate()
    {
        if (target.Exists())
        {
            Vector2 place = Flat(target.WorldPosition), way = place - last;
            // What counts is how far it lags behind: that changes slowly, so the role stands still on the screen while he runs.
            if (way.Length() < Leap) lag = (lag + way) * MathF.Exp(-Pull * Clock.Step);
            last = place;
        }
        tremor = Math.Max(0, tremor - Clock.Step);
        glance = Math.Max(0, glance - Clock.Step);
        turned = Math.Clamp(turned + (isTold ? Clock.Step : -Clock.Step) / Back, 0, 1);
        Aim();
    }

    void Aim()
    {
        float pixels = Screen.Scale / MapLand.UnitsPerPixel;
        Vector2 half = Screen.Pixels / 2 / pixels, at = Whole(last) - Whole(lag);
        float away = Math.Clamp(Math.Min((GlanceSeconds - glance) / There, glance / Back), turned, 1);
        if (away > 0) at = Vector2.Lerp(at, glanced, away * away * (3 - 2 * away));
        at = new(Within(at.X, low.X + half.X, high.X - half.X), Within(at.Y, low.Y + half.Y, high.Y - half.Y));
        float left = tremor / TremorSeconds;
        at.Y += MathF.Round(Rise * left * left * MathF.Sin(left * Times * MathF.Tau) * pixels) / pixels;
        // The middle of an odd number of pixels lies between two.
        Vector2 odd = (half * pixels - Floor(half * pixels)) / pixels;
        Object.WorldPosition = new(Whole(at - odd) + odd, 0);

        Vector2 Whole(Vector2 place) => new(MathF.Round(place.X * pixels) / pixels, MathF.Round(place.Y * pixels) / pixels);
    }

    /// <summary>A map smaller than the screen stands in its middle.</summary>
    static float Within(float at, float low, float high) => low > high ? (low + high) / 2 : Math.Clamp(at, low, high);
    static Vector2 Floor(Vector2 place) => new(MathF.Floor(place.X), MathF.Floor(place.Y));
    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    protected override void OnDestroyed()
    {
        if (theCamera?.Object == Object) theCamera = null;
    }
}
