using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// The camera of the map. It follows the role, gently at the start and the end of a walk, and never looks beyond the map's edge. It keeps to
/// whole pixels of the screen, so that nothing trembles against the ground.
/// </summary>
public sealed class CameraFollow : Component
{
    /// <summary>Half of the window's height in units: a pixel of the map is then a pixel of the design.</summary>
    const float HalfHeight = 3.75f;
    /// <summary>How fast the camera catches up with the role, as an exponent per second.</summary>
    const float CatchUp = 9;
    /// <summary>A role that moves more units than this in one frame was put there: the camera jumps with it.</summary>
    const float MaxStep = 2;

    SceneObject? target;
    Vector2 last, lag, low, high;

    /// <summary>Null when no map is open.</summary>
    public static Camera? theCamera { get; private set; }

    /// <summary>True when a control of a page lies over this place of the map.</summary>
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
            // The lag changes slowly, so a running role stands still on the screen.
            if (way.Length() < MaxStep) lag = (lag + way) * MathF.Exp(-CatchUp * Clock.Step);
            last = place;
        }
        Aim();
    }

    void Aim()
    {
        float pixels = Screen.Scale / MapLand.UnitsPerPixel;
        Vector2 half = Screen.Pixels / 2 / pixels, at = Whole(last) - Whole(lag);
        at = new(Within(at.X, low.X + half.X, high.X - half.X), Within(at.Y, low.Y + half.Y, high.Y - half.Y));
        // The middle of an odd number of pixels lies between two.
        Vector2 odd = (half * pixels - Floor(half * pixels)) / pixels;
        Object.WorldPosition = new(Whole(at - odd) + odd, 0);

        Vector2 Whole(Vector2 place) => new(MathF.Round(place.X * pixels) / pixels, MathF.Round(place.Y * pixels) / pixels);
    }

    /// <summary>Keeps a coordinate between two edges. A map smaller than the screen stands in its middle.</summary>
    static float Within(float at, float low, float high) => low > high ? (low + high) / 2 : Math.Clamp(at, low, high);
    static Vector2 Floor(Vector2 place) => new(MathF.Floor(place.X), MathF.Floor(place.Y));
    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);

    protected override void OnDestroyed()
    {
        if (theCamera?.Object == Object) theCamera = null;
    }
}
