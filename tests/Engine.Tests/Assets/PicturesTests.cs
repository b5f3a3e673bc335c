/*
 * Checks when pictures and sounds are made, freed, repainted and cached on disk, with a simple
 * maker that counts its paintings and notes the order of its work. Tests order an asset, let
 * BackgroundWork.Finish complete it or World.Frame pass the time, and then look at the result.
 * World, Screen and Assets are shared by the whole process, so the constructor sets them up and
 * Dispose puts them back.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

public sealed class PicturesTests : IDisposable
{
    /// <summary>
    /// The name of an asset picks its behaviour: "none" has no picture, "wide" declares a width of
    /// 1000 though its bitmap is as narrow as the others, and "slow" sleeps 10 ms while painting.
    /// </summary>
    sealed class Maker : IAssetMaker
    {
        public int Painted;
        public readonly ConcurrentQueue<string> Order = [];
        public string Version { get; set; } = "1";
        public FilmRecipe? Film(string bundle, string name) => null;
        /// <summary>
        /// Sounds enter Order but not Painted, which counts pictures.
        /// </summary>
        public Func<Samples>? Sound(string bundle, string name) => () =>
        {
            Order.Enqueue(name);
            return new([.5f, .5f], 44100);
        };
        public PictureRecipe? Picture(string bundle, string name) => name == "none" ? null : new(name == "wide" ? 1000 : 10, 20, density =>
        {
            // Painting runs on background threads, possibly several at once, so a plain ++ could
            // lose a count.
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
        BackgroundWork.Finish();   // finish what other tests have started
    }

    public void Dispose()
    {
        Assets.Maker = null;
        // The disk cache must let go of the folder before that is deleted below. Some tests leave
        // the cache open and rely on this.
        Assets.EndKeeping();
        Screen.Resize(1334, 750);
        World.Reset();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Goes in quarter seconds, so Pass(1) runs four frames. A quarter is exact in binary, so
    /// rounding never adds a frame.
    /// </summary>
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
    public void Sprite_knows_its_size_at_once_and_loads_its_pixels_on_demand()
    {
        Sprite sprite = Assets.Sprite("things/Spoon")!;
        Assert.Equal((10, 20), (sprite.Size.X, sprite.Size.Y));
        Assert.Same(sprite, Assets.Sprite("Things", "spoon"));
        Assert.Null(Assets.Sprite("things/none"));
        Assert.Equal(0, maker.Painted);

        // Reading Image is enough to order the pixels: it gives null for now, but painting has
        // begun.
        Assert.Null(sprite.Picture.Image);
        Assert.True(Assets.IsPainting);
        BackgroundWork.Finish();
        Assert.Equal(10, sprite.Picture.Image!.Width);
    }

    [Fact]
    public void Pictures_are_repainted_when_the_window_stays_larger()
    {
        Pass(1);   // during the first frames a new size would apply at once
        Sprite sprite = Assets.Sprite("things/spoon")!;
        Painted(sprite);
        Screen.Resize(2668, 1500);
        World.Frame(.1);
        // After a tenth of a second at the doubled size the old 10 pixels are still shown. A
        // further second makes the change last, and density 2 gives 10 * 2 = 20.
        Assert.Equal(10, Painted(sprite)!.Width);
        Pass(1);
        Assert.Equal(20, Painted(sprite)!.Width);
    }

    [Fact]
    public void Sounds_and_front_pictures_are_made_before_less_urgent_ones()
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
        // Waits until each background thread is stuck at the gate. A free one would take the first
        // asset before the others had queued up, and the order would prove nothing.
        Assert.True(SpinWait.SpinUntil(() => Volatile.Read(ref stopped) == BackgroundWork.ThreadCount, 20_000));

        new SceneObject("Camera").Add<Camera>();
        foreach (string name in (string[])["ground", "person", "button"])
            new SceneObject(name).Add(new SpriteRenderer { Sprite = Assets.Sprite($"things/{name}") });
        foreach (string name in (string[])["blow", "rain"])
            new SceneObject(name).Add(new SoundSource { Clip = Assets.Sound($"audios/{name}"), Loop = name == "rain" });
        using var surface = SKSurface.Create(new SKImageInfo(1334, 750));
        World.Frame(.1, surface.Canvas);
        Assets.Sprite("things/next")!.Picture.Want();
        World.Frame(.3, surface.Canvas);   // too long for a single sound: it is no longer urgent
        gate.Release();   // only one thread, so that the order is certain
        Assert.True(SpinWait.SpinUntil(() => maker.Order.Count == 6, 20_000));
        // "rain" loops and stays urgent. Of the pictures drawn, the last added lies in front and
        // goes first. "next" was wanted but not drawn, and "blow", a single sound, has waited too
        // long and comes last.
        Assert.Equal(["rain", "button", "person", "ground", "next", "blow"], maker.Order);
        // Frees the threads that still wait, for later tests need them.
        gate.Release(BackgroundWork.ThreadCount);
    }

    [Fact]
    public void Unused_pictures_are_freed_after_a_while_unless_kept()
    {
        Sprite idle = Assets.Sprite("idle/wide")!, held = Assets.Sprite("held/wide")!, small = Assets.Sprite("idle/button")!;
        Assets.Keep("held");
        Assets.Return("idle");
        Painted(idle);
        Painted(held);
        Painted(small);
        Pass(10);
        Assert.NotNull(idle.Picture.Image);   // reading it counts as a use
        Pass(10);
        Assert.NotNull(Painted(idle));
        // One painting for each of the three: "idle/wide" was still in memory and was not painted
        // a second time.
        Assert.Equal(3, maker.Painted);

        // No picture has gone unused for more than 10 seconds so far. After this call and 20
        // seconds more, the large picture that nobody keeps is freed; the small one stays although
        // it isn't kept either.
        Assets.MakeRoom();
        Pass(20);
        Assert.Null(idle.Picture.Image);
        Assert.NotNull(small.Picture.Image);
        Assert.NotNull(held.Picture.Image);
        // Kept once but returned five times. The surplus must not pile up as a debt: the single
        // Keep ten seconds later has to hold the picture through the next 40.
        Assets.Return("held", times: 5);
        Pass(10);
        Assets.Keep("held");
        Pass(40);
        Assert.NotNull(held.Picture.Image);
    }

    [Fact]
    public void Unused_sounds_are_freed_and_made_again_when_needed()
    {
        SoundClip clip = Assets.Sound("audios/spoon")!;
        BackgroundWork.Finish();
        Assert.NotNull(clip.Samples);
        Pass(200);
        Assert.Null(clip.Samples);
        // No frame runs after this, so the samples have to be ordered without waiting for one.
        new SceneObject("Spoon").Add(new SoundSource { Clip = clip });
        BackgroundWork.Finish();
        Assert.NotNull(clip.Samples);
    }

    [Fact]
    public void Slow_pictures_are_cached_on_disk_and_repainted_when_damaged()
    {
        Assets.KeepPictures(folder);
        Assert.Equal(1, PaintAnew());
        // PaintAnew empties the memory, so once the cache is closed and opened again the picture
        // can come from the disk alone, and the count stays at 1.
        Assets.EndKeeping();
        Assets.KeepPictures(folder);
        Assert.Equal(1, PaintAnew());
        Assets.EndKeeping();
        string file = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Single();
        byte[] whole = File.ReadAllBytes(file);
        int painted = 1;
        // A stump of three bytes, a file without its last 30 and one with its first four replaced.
        // Each must be noticed and painted anew, so the count goes to 2, 3 and 4.
        foreach (byte[] damaged in (byte[][])[[1, 0, 0], whole[..^30], [255, 255, 255, 127, .. whole[4..]]])
        {
            File.WriteAllBytes(file, damaged);
            Assets.KeepPictures(folder);
            Assert.Equal(++painted, PaintAnew());
            Assets.EndKeeping();
        }
    }

    [Fact]
    public void Cache_deletes_only_pictures_of_older_versions()
    {
        Assets.KeepPictures(folder);
        PaintAnew();
        Assets.EndKeeping();
        string older = Directory.GetDirectories(folder).Single();
        // Two files the cache must spare: one in a folder that isn't its own, and one beside the
        // old pictures that is named like an unfinished picture.
        string[] precious = [Path.Combine(Directory.CreateDirectory(Path.Combine(folder, "letters")).FullName, "1.txt"), Path.Combine(older, "2.new")];
        foreach (string file in precious) File.WriteAllText(file, "");

        maker.Version = "2";
        Assets.KeepPictures(folder);
        // The old pictures vanish in the background, so this polls until exactly the two spared
        // files are left.
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(folder, "*", SearchOption.AllDirectories).ToHashSet().SetEquals(precious), 20_000));
    }

    [Fact]
    public void Foreseen_pictures_are_on_disk_before_they_are_needed()
    {
        Assets.KeepPictures(folder);
        Assets.Sprite("things/slow")!.Picture.Foresee();
        // A picture bears the ending .new while it is being written. It counts as stored once the
        // single file has its final name.
        Assert.True(SpinWait.SpinUntil(() => Directory.GetFiles(folder, "*", SearchOption.AllDirectories) is [{ } file] && !file.EndsWith(".new"), 20_000));
        Assert.False(Assets.IsPainting);
        Assert.Equal(1, PaintAnew());
    }

    /// <summary>
    /// Returns all paintings since the test began, not those of this call, so callers compare it
    /// with a running count. The pixel is checked as well, because a picture from the disk must
    /// also look right.
    /// </summary>
    int PaintAnew()
    {
        Assets.Maker = maker;   // clears the pictures in memory
        Assert.Equal(SKColors.Red, Painted(Assets.Sprite("things/slow")!)!.PeekPixels()!.GetPixelColor(5, 5));
        return maker.Painted;
    }
}
