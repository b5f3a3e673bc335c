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

    /// <summary>The role; null until it is on the map.</summary>
    SceneObject? target;
    /// <summary>Place of the role when the camera last looked.</summary>
    Vector2 last;
    /// <summary>Units by which the camera is behind the role.</summary>
    Vector2 lag;
    /// <summary>Lower left and upper right corner of the map.</summary>
    Vector2 low, high;

    /// <summary>Null when no map is open.</summary>
    public static Camera? theCamera { get; private set; }

    /// <summary>True when a control of a page lies over this place of the map.</summary>
    public static bool IsCovered(Vector2 place) => theCamera is { } eye && Pointer.FirstAt(eye.ToScreen(place)) != null;

    public static CameraFollow Create(SceneObject map, MapLand land)
    {
        var follow = new SceneObject("MapCamera", map).Add<CameraFollow>();
        follow.low = land.Low;
        follow.high = land.High;
        theCamera = follow.Object.Add(new Camera { HalfHeight = HalfHeight, WholePixels = true, Layers = ["", MapLayers.Picked] });
        return follow;
    }

    /// <summary>Looks at a place at once.</summary>
    public void LookAt(Vector2 place)
    {
        last = place;
        lag = Vector2.Zero;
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

    /// <summary>Puts the camera behind the role, but not beyond the map's edge.</summary>
    void Aim()
    {
        float pixelsPerUnit = Screen.Scale / MapLand.UnitsPerPixel;
        Vector2 halfScreen = Screen.Pixels / 2 / pixelsPerUnit;
        Vector2 middle = Whole(last) - Whole(lag);
        middle.X = Within(middle.X, low.X + halfScreen.X, high.X - halfScreen.X);
        middle.Y = Within(middle.Y, low.Y + halfScreen.Y, high.Y - halfScreen.Y);
        // The middle of a screen with an odd number of pixels lies between two of them.
        Vector2 halfPixel = (halfScreen * pixelsPerUnit - Floor(halfScreen * pixelsPerUnit)) / pixelsPerUnit;
        Object.WorldPosition = new(Whole(middle - halfPixel) + halfPixel, 0);

        Vector2 Whole(Vector2 place) => new(MathF.Round(place.X * pixelsPerUnit) / pixelsPerUnit, MathF.Round(place.Y * pixelsPerUnit) / pixelsPerUnit);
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
