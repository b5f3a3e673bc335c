using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>Measures how a list scrolls. The time must not depend on the number of its items.</summary>
static class ListBench
{
    const int Short = 100, Long = 10_000, Frames = 50;

    sealed class Row : ScrollViewCell
    {
        public override void ConfigureBlockData() => Get<Label>()!.Text = (string)dataObject!;
    }

    [Bench]
    static IEnumerable<Measure> Scrolling()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y));
        GameHost.Start(Headless.Fresh(), BundleFiles.BesideProgram());
        World.Reset();
        new SceneObject("Camera").Add<Camera>();
        SceneObject page = new("Page");
        page.Add<ScreenRoot>();
        page.Add<Canvas>();
        var window = new SceneObject("List", page);
        window.UseRect().SizeDelta = new(400, 600);
        var template = new SceneObject("Row", window);
        template.Add<Label>();
        template.Add<Row>();
        template.Rect!.SizeDelta = new(400, 40);
        var list = window.Add<ScrollViewLooper>();

        string[] rows = [.. Enumerable.Range(0, Long).Select(i => $"第{i % Short}行")];
        double[] times = Timing.Of(40, Scroll(rows[..Short]), Scroll(rows));
        yield return new("10000 rows scrolled, to 100 rows", times[1] / times[0], Unit.Times, 1.15);
        World.Reset();

        Action Scroll(string[] shown) => () =>
        {
            list.BindDataSource(shown);
            for (int i = 0; i < Frames; i++)
            {
                list.scrollRect.ScrollBy(new Vector2(0, 50));
                World.Frame(1 / 60.0, surface.Canvas);
            }
        };
    }
}
