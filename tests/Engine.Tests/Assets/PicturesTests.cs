using System.Collections.Concurrent;
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

public sealed class PicturesTests : IDisposable
{
    sealed class Maker : IAssetMaker
    {
        public int Painted;
        public readonly ConcurrentQueue<string> Order = [];
        public string Version { get; set; } = "1";
        public FilmRecipe? Film(string bundle, string name) => null;
        public Func<Samples>? Sound(string bundle, string name) => () =>
        {
            Order.Enqueue(name);
            return new([.5f, .5f], 44100);
        };
        public PictureRecipe? Picture(string bundle, string name) => name == "none" ? null : new(name == "wide" ? 1000 : 10, 20, density =>
        {
            Interlocked.Increment(ref Painted);
            Order.Enqueue(name);
            if (name == "slow") Thread.Sleep(10);
            var pixels = new SKBitmap(new SKImageInfo((int)(10 * density), (int)(20 * density), SKColorType.Rgba8888, SKAlphaType.Premul));
            pixels.Erase(SKColors.Red);
            return pixels;
        });
    }

    readonly Maker maker = new();
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public PicturesTests()
    {
        World.Reset();
        Screen.Resize(1334, 750);
        Assets.Maker = maker;
        World.Frame(0);
        BackgroundWork.Finish();   // what other tests have left half done
    }

    public void Dispose()
    {
        Assets.Maker = null;
        Assets.EndKeeping();
        Screen.Resize(1334, 750);
        World.Reset();
        Directory.Delete(folder, recursive: true);
    }

    static void Pass(double seconds)
    {
        for (double passed = 0; passed < seconds; passed += .25) World.Frame(.25);
    }

    static SKImage? Painted(Sprite sprite)
    {
        sprite.Picture.Want();
        BackgroundWork.Finish();
        return sprite.Picture.Image;
    }

    [Fact]
    public void A_sprite_has_its_size_at_once_and_its_pixels_when_somebody_wants_them()
    {
        Sprite sprite = Assets.Sprite("things/Spoon")!;
        Assert.Equal((10, 20), (sprite.Size.X, sprite.Size.Y));
        Assert.Same(sprite, Assets.Sprite("Things", "spoon"));
        Assert.Null(Assets.Sprite("things/none"));
        Assert.Equal(0, maker.Painted);

        Assert.Null(sprite.Picture.Image);
        Assert.True(Assets.IsPainting);
        BackgroundWork.Finish();
        Assert.Equal(10, sprite.Picture.Image!.Width);
    }

    [Fact]
    public void Pictures_are_painted_anew_for_a_window_that_stays_large()
    {
        Pass(1);   // the first window comes late, and its pictures don't wait
        Sprite sprite = Assets.Sprite("things/spoon")!;
        Painted(sprite);
        Screen.Resize(2668, 1500);
        World.Frame(.1);
        Assert.Equal(10, Painted(sprite)!.Width);
        Pass(1);
        Assert.Equal(20, Painted(sprite)!.Width);
    }

    [Fact]
    public void What_is_heard_or_lies_on_top_comes_first_and_what_nobody_needs_yet_or_any_more_last()
    {
        using var gate = new SemaphoreSlim(0);
        int stopped = 0;
        BackgroundWork.Do("", static () => (0, static () => { }));
        for (int i = 0; i < BackgroundWork.ThreadCount; i++)
            BackgroundWork.Do("", () =>
            {
                Interlocked.Increment(ref stopped);
                gate.Wait();
                return (0, static () => { });
            });
        Assert.True(SpinWait.SpinUntil(() => Volatile.Read(ref stopped) == BackgroundWork.ThreadCount, 20_000));

        new SceneObject("Camera").Add<Camera>();
        foreach (string name in (string[])["ground", "person", "button"])
            new SceneObject(name).Add(new SpriteRenderer { Sprite = Assets.Sprite($"things/{name}") });
        foreach (string name in (string[])["blow", "rain"])
            new SceneObject(name).Add(new SoundSource { Clip = Assets.Sound($"audios/{name}"), Loop = name == "rain" });
        using var surface = SKSurface.Create(new SKImageInfo(1334, 750));
        World.Frame(.1, surface.Canvas);
        Assets.Sprite("things/next")!.Picture.Want();
        World.Frame(.3, surface.Canvas);   // too late for the blow
        gate.Release();   // one hand, so that they come one by one
        Assert.True(SpinWait.SpinUntil(() => maker.Order.Count == 6, 20_000));
        Assert.Equal(["rain", "button", "person", "ground", "next", "blow"], maker.Order);
        gate.Release(BackgroundWork.ThreadCount);
    }

    [Fact]
    public void What_nobody_uses_or_holds_goes_after_a_while()
    {
        Sprite idle = Assets.Sprite("idle/wide")!, held = Assets.Sprite("held/wide")!, small = Assets.Sprite("idle/button")!;
        Assets.Keep("held");
        Assets.Return("idle");
        Painted(idle);
        Painted(held);
        Painted(small);
        Pass(10);
        Assert.NotNull(idle.Picture.Image);   // a use: its time begins anew
        Pass(10);
        Assert.NotNull(Painted(idle));
        Assert.Equal(3, maker.Painted);

        Assets.MakeRoom();
        Pass(20);
        Assert.Null(idle.Picture.Image);
        Assert.NotNull(small.Picture.Image);
        Assert.NotNull(held.Picture.Image);
        Assets.Return("held", times: 5);
        Pass(10);
        Assets.Keep("held");
        Pass(40);
        Assert.NotNull(held.Picture.Image);
    }

    [Fact]
    public void A_sound_that_nobody_hears_any_more_goes_and_comes_again()
    {
        SoundClip clip = Assets.Sound("audios/spoon")!;
        BackgroundWork.Finish();
        Assert.NotNull(clip.Samples);
        Pass(200);
        Assert.Null(clip.Samples);
        new SceneObject("Spoon").Add(new SoundSource { Clip = clip });
        BackgroundWork.Finish();
        Assert.NotNull(clip.Samples);
    }

    [Fact]
    public void Slow_pictures_are_kept_for_the_next_run_and_survive_damage()
    {
        Assets.KeepPictures(folder);
        Assert.Equal(1, PaintAnew());
        Assets.EndKeeping();
        Assets.KeepPictures(folder);
        Assert.Equal(1, PaintAnew());
        Assets.EndKeeping();
        string file = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Single();
        byte[] whole = File.ReadAllBytes(file);
        int painted = 1;
        foreach (byte[] damaged in (byte[][])[[1, 0, 0], whole[..^30], [255, 255, 255, 127, .. whole[4..]]])
        {
            File.WriteAllBytes(file, damaged);
            Assets.KeepPictures(folder);
            Assert.Equal(++painted, PaintAnew());
            Assets.EndKeeping();
        }
    }

    [Fact]
    public void Pictures_of_an_older_version_go_and_nothing_else_does()
    {
        Assets.KeepPictures(folder);
        PaintAnew();
        Assets.EndKeeping();
        string older = Directory.GetDirectories(folder).Single();
        string[] precious = [Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "letters")).FullName, "1.txt"), Path.Combine(older, "2.new")];
        foreach (string file in precious) File.WriteAllText(file, "");

        maker.Version = "2";
        Assets.KeepPictures(folder);
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToHashSet().SetEquals(precious), 20_000));
    }

    [Fact]
    public void What_was_foreseen_lies_on_the_disk_when_somebody_wants_it()
    {
        Assets.KeepPictures(folder);
        Assets.Sprite("things/slow")!.Picture.Foresee();
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(folder, "*", SearchOption.AllDirectories) is [{ } file] && !file.EndsWith(".new"), 20_000));
        Assert.False(Assets.IsPainting);
        Assert.Equal(1, PaintAnew());
    }

    int PaintAnew()
    {
        Assets.Maker = maker;   // forgets what it has made
        Assert.Equal(SKColors.Red, Painted(Assets.Sprite("things/slow")!)!.PeekPixels()!.GetPixelColor(5, 5));
        return maker.Painted;
    }
}
