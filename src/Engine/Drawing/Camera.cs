using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Shows a part of the world and draws what lies on its layers.</summary>
public sealed class Camera : Component
{
    /// <summary>Created with the first picture, because the drawing library may have to wait for the window.</summary>
    static Pen Pen => field ??= new();

    /// <summary>All cameras that are on, back to front.</summary>
    internal static readonly List<Camera> All = [];

    /// <summary>Draws the interface: one unit of the world is one of the design.</summary>
    public static Camera? Interface { get; set; }

    /// <summary>Half of the height that the camera shows, in units of the world; 0 for as much as the interface's design needs.</summary>
    [Setting] public float HalfHeight;
    /// <summary>Cameras with a lower number draw first, and so behind the others.</summary>
    [Setting] public int Depth;
    [Setting] public List<string> Layers = [""];
    [Setting] public SKColor Background;
    /// <summary>True when sprites are drawn on whole pixels. For cameras that move in whole pixels, as sprites would tremble against the background.</summary>
    [Setting] public bool WholePixels;
    /// <summary>Colour by which all sprites are multiplied, but for those that shine.</summary>
    [Setting] public SKColor Light = SKColors.White;

    float SeenHalf => HalfHeight > 0 ? HalfHeight * Screen.Size.Y / Screen.Design.Y : Screen.Size.Y / 2;

    /// <summary>World to pixels of the picture, y down.</summary>
    public Matrix3x2 View
    {
        get
        {
            float zoom = Screen.Pixels.Y / 2 / SeenHalf;
            Matrix3x2.Invert(Object.World2D, out Matrix3x2 back);
            return back * new Matrix3x2(zoom, 0, 0, -zoom, Screen.Pixels.X / 2, Screen.Pixels.Y / 2);
        }
    }

    /// <summary>A point of the screen (pixels from the lower left) in the world.</summary>
    public Vector2 ToWorld(Vector2 pixel)
    {
        Vector2 seen = pixel with { Y = Screen.Pixels.Y - pixel.Y };
        return Matrix3x2.Invert(View, out Matrix3x2 back) ? Vector2.Transform(seen, back) : Vector2.Zero;
    }

    public Vector2 ToScreen(Vector2 world)
    {
        Vector2 pixel = Vector2.Transform(world, View);
        return pixel with { Y = Screen.Pixels.Y - pixel.Y };
    }

    /// <summary>A point of the screen in the measures of a rectangle of the interface.</summary>
    public Vector2 ToRect(Vector2 pixel, SceneObject rect) => rect.ToLocal(ToWorld(pixel));

    internal bool Sees(Renderer thing) => thing.Camera != null ? thing.Camera == this : Layers.Contains(thing.Object.Layer);

    internal static void DrawAll(SKCanvas canvas)
    {
        Pen.Canvas = canvas;
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        foreach (Camera camera in All)
        {
            if (camera.Background.Alpha > 0)
            {
                canvas.ResetMatrix();
                canvas.DrawColor(camera.Background, SKBlendMode.SrcOver);
            }
            Pen.View = camera.View;
            Pen.KeepsToPixels = camera.WholePixels;
            IReadOnlyList<Renderer> things = Renderer.All;
            for (int i = 0; i < things.Count; i++)
            {
                if (!camera.Sees(things[i])) continue;
                Pen.Alpha = Pen.Light = 1;
                Pen.Tone = Tone.Colour;
                Pen.Daylight = camera.Light;
                try { things[i].Draw(Pen); }
                catch (Exception fault) { Log.Fault(fault, $"Drawing {things[i].Object}"); }
            }
        }
        canvas.ResetMatrix();
    }

    protected internal override void OnEnabled()
    {
        int at = All.FindIndex(other => other.Depth > Depth);
        All.Insert(at < 0 ? All.Count : at, this);
    }

    protected internal override void OnDisabled() => All.Remove(this);
}
