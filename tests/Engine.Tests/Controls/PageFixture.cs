/*
 * Gives each test a fresh world with one camera and one page, and turns a player's actions into
 * reports to Input followed by a frame. Press, Release and Move each run one frame after their
 * report, and Click runs two. The world is shared by the process, so it is reset before and after
 * each test.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

/// <summary>An empty page with a camera, and methods that click, drag and wait as a player does.</summary>
public abstract class PageFixture : IDisposable
{
    /// <summary>
    /// Seconds in a frame: Frames(50) lets one second pass.
    /// </summary>
    protected const float Step = .02f;
    protected readonly SceneObject Root;

    protected PageFixture()
    {
        World.Reset();
        new SceneObject("camera").Add<Camera>();
        Root = Surface("page", 0);
    }

    public virtual void Dispose() => World.Reset();

    protected static SceneObject Surface(string name, int order)
    {
        var root = new SceneObject(name);
        root.UseRect().SizeDelta = Screen.Design;
        root.Add<Canvas>().Order = order;
        return root;
    }

    /// <summary>A box centred at a pixel, counted from the lower left corner of the screen.</summary>
    protected static SceneObject Box(SceneObject parent, string name, float x, float y, float width = 100, float height = 50)
    {
        var box = new SceneObject(name, parent);
        box.Add<Image>();
        box.Rect!.SizeDelta = new(width, height);
        // World positions count from the middle of the screen, so half the design size is taken
        // off. As this isn't relative to the parent, the pixel holds wherever the parent lies.
        box.WorldPosition = new(x - Screen.Design.X / 2, y - Screen.Design.Y / 2, 0);
        return box;
    }

    protected static void Frames(int count)
    {
        for (int i = 0; i < count; i++) World.Frame(Step);
    }

    protected static void Press(float x, float y, int button = 0)
    {
        Input.Button(button, true, new(x, y));
        World.Frame(Step);
    }

    protected static void Release(float x, float y, int button = 0)
    {
        Input.Button(button, false, new(x, y));
        World.Frame(Step);
    }

    protected static void Click(float x, float y, int button = 0)
    {
        Press(x, y, button);
        Release(x, y, button);
    }

    protected static void Move(float x, float y)
    {
        Input.Move(new Vector2(x, y));
        World.Frame(Step);
    }
}
