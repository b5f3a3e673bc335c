using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>What the engine's own work adds to the drawing of a busy scene: 60 actors, a page of 300 controls, 400 letters.</summary>
static class FrameBench
{
    const int Actors = 60, Controls = 300, Labels = 50;
    const string Words = "锅里有粥再坐一会";

    [Bench]
    static IEnumerable<Measure> BusyFrame()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var plain = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        GameHost.Start(Headless.Fresh(), BundleFiles.BesideProgram());
        World.Reset();
        new SceneObject("Camera").Add<Camera>();

        var drawings = new List<Action<SKCanvas>>();
        IClip[] figures = [.. Enumerable.Range(0, 10).Select(i => Assets.Clip($"models/hero{20001 + i}/idle")!)];
        string[] icons = ["spoon", "katana", "shiny-apple", "scroll-unfurled", "teapot"];
        Sprite[] things = [.. icons.Select(icon => Assets.Sprite($"icon/{icon}/B57B3E")!)];
        foreach (IClip figure in figures) figure.At(0);
        foreach (Sprite thing in things) thing.Picture.Want();
        BackgroundWork.Finish();

        for (int i = 0; i < Actors; i++) Actor(figures[i % figures.Length].At(0)!, new(i % 12 * 105 - 580, i / 12 * 110 - 300), drawings);
        SceneObject page = new("Page");
        page.Add<ScreenRoot>();
        page.Add<Canvas>();
        for (int i = 0; i < Controls; i++) Control(page, things[i % things.Length], new(i % 25 * 52 - 624, i / 25 * 60 - 330), drawings);
        for (int i = 0; i < Labels; i++) Text(page, new(i % 5 * 260 - 520, i / 5 * 70 - 320), drawings);

        double[] times = Timing.Of(60, () => World.Frame(1 / 60.0, surface.Canvas), () =>
        {
            plain.Canvas.ResetMatrix();
            plain.Canvas.Clear(SKColors.Black);
            foreach (Action<SKCanvas> draw in drawings) draw(plain.Canvas);
        });
        yield return new("busy frame, against the same drawn by hand", times[0] / times[1], Unit.Times, 1.3);
        double garbage = Timing.Garbage(300, () => World.Frame(1 / 60.0, surface.Canvas));
        yield return new("garbage of a frame in which nothing changes", garbage, Unit.Bytes, 0);
        World.Reset();
    }

    /// <summary>Measures the start page, whose water, steam and goose never stand still.</summary>
    [Bench]
    static IEnumerable<Measure> StartPage()
    {
        const int Settling = 600, Wide = 1920, High = 1080;
        using var usual = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y));
        using var large = SKSurface.Create(new SKImageInfo(Wide, High));
        GameHost.Start(Headless.Fresh(), BundleFiles.BesideProgram());
        Settle(usual);
        yield return new("garbage of a frame of the start page", Timing.Garbage(Settling, () => World.Frame(1 / 60.0, usual.Canvas)), Unit.Bytes, 0);
        Screen.Resize(Wide, High);
        Settle(large);
        yield return new("the start page in a window of 1920 x 1080", Timing.Of(100, () => World.Frame(1 / 60.0, large.Canvas))[0], Unit.Milliseconds, 24);
        Screen.Resize(Screen.Design.X, Screen.Design.Y);
        World.Reset();

        static void Settle(SKSurface surface)
        {
            for (int i = 0; i < Settling; i++)
            {
                World.Frame(1 / 60.0, surface.Canvas);
                if (Assets.IsPainting) BackgroundWork.Finish();
            }
        }
    }

    static void Actor(Sprite sprite, Vector2 at, List<Action<SKCanvas>> drawings)
    {
        var actor = new SceneObject("Actor") { LocalPosition = new(at, 0), LocalScale = new(100) };
        actor.Add<SpriteRenderer>().Sprite = sprite;
        Vector2 corner = Corner(at) + new Vector2(-sprite.Pivot.X * sprite.Size.X, (sprite.Pivot.Y - 1) * sprite.Size.Y);
        Picture(sprite, corner, sprite.Size, drawings);
    }

    static void Control(SceneObject page, Sprite sprite, Vector2 at, List<Action<SKCanvas>> drawings)
    {
        var size = new Vector2(48);
        var control = new SceneObject("Control", page);
        control.Add<Image>().Sprite = sprite;
        control.Add<Button>();
        (control.Rect!.SizeDelta, control.Rect.AnchoredPosition) = (size, at);
        Picture(sprite, Corner(at) - size / 2, size, drawings);
    }

    static void Picture(Sprite sprite, Vector2 corner, Vector2 size, List<Action<SKCanvas>> drawings)
    {
        SKImage image = sprite.Picture.Image!;
        SKRect from = sprite.Part, to = SKRect.Create(corner.X, corner.Y, size.X, size.Y);
        var paint = new SKPaint { IsAntialias = true };
        drawings.Add(canvas => canvas.DrawImage(image, from, to, Pen.Smooth, paint));
    }

    static void Text(SceneObject page, Vector2 at, List<Action<SKCanvas>> drawings)
    {
        var size = new Vector2(240, 30);
        Label label = new SceneObject("Text", page).Add<Label>();
        (label.Text, label.Size) = (Words, 22);
        (label.Object.Rect!.SizeDelta, label.Object.Rect.AnchoredPosition) = (size, at);
        using var font = new SKFont(Art.Fonts.Body, 22) { Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None };
        SKTextBlob letters = SKTextBlob.Create(Words, font)!;
        Vector2 corner = Corner(at) - size / 2;
        var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        drawings.Add(canvas => canvas.DrawText(letters, corner.X, corner.Y + 22, paint));
    }

    /// <summary>Turns a point relative to the middle of the screen, y upwards, into a pixel from the upper left.</summary>
    static Vector2 Corner(Vector2 at) => new(Screen.Design.X / 2 + at.X, Screen.Design.Y / 2 - at.Y);
}
