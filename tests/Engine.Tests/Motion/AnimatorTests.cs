/*
 * Checks that Animator picks the right frame of a clip over time, reports ends, and fades between
 * clips without a gap. The constructor builds an object whose child carries the SpriteRenderer,
 * and the Animator on the parent changes that child's sprite. World.Frame moves time on, and the
 * tests read the result from the sprite's name or from drawn pixels. World is shared static state,
 * so it is reset before and after each test.
 */
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

public class AnimatorTests : IDisposable
{
    readonly SceneObject thing;
    readonly SpriteRenderer figure;
    readonly Animator animator;
    readonly List<string> ended = [];

    sealed class Figure : IClips
    {
        /// <summary>
        /// Each frame's picture is named after its clip and index, so "run1" is the second frame of
        /// run.
        /// </summary>
        static FrameClip Clip(string name, bool loops, params float[] seconds) =>
            new(loops, [.. seconds.Select((length, i) => (new Sprite(new Picture(1, 1), $"{name}{i}"), length))]);

        readonly Dictionary<string, IClip> clips = new()
        {
            ["idle"] = Clip("idle", true, 0),
            ["run"] = Clip("run", true, .1f, .1f, .2f),
            ["hit"] = Clip("hit", false, .3f, .3f),
        };

        public IClip? Find(string name) => clips.GetValueOrDefault(name);
    }

    public AnimatorTests()
    {
        World.Reset();
        thing = new("thing");
        figure = new SceneObject("picture", thing).Add<SpriteRenderer>();
        animator = thing.Add(new Animator { Clips = new Figure(), First = "idle", Numbered = new Dictionary<int, string> { [3] = "run" } });
        animator.Ended += ended.Add;
    }

    public void Dispose() => World.Reset();

    /// <summary>Name of the picture shown after some more seconds.</summary>
    string After(float seconds)
    {
        // Frames last .05 s. Subtracting a half makes the count immune to rounding: .15 s gives
        // 2.5, hence three frames.
        for (int i = 0; i < seconds * 20 - .5f; i++) World.Frame(.05);
        return figure.Sprite!.Name;
    }

    [Fact]
    public void Animator_plays_existing_clips_in_a_loop_or_to_their_end()
    {
        Assert.Equal("idle0", After(1));
        Assert.True(animator.Play("run"));
        // A missing clip returns false and leaves run playing, as the next check shows.
        Assert.False(animator.Play("fly"));
        Assert.Equal(("run", .4f), (animator.Current, animator.Seconds));
        // The frames of run begin at 0, .1 and .2 and the clip lasts .4. The times reached are
        // .15, .25 and .45, the last wrapping to .05.
        Assert.Equal("run1", After(.15f));
        Assert.Equal("run2", After(.1f));
        Assert.Equal("run0", After(.2f));
        Assert.Empty(ended);

        animator.Play("hit");
        animator.Speed = 0;
        Assert.Equal("hit0", After(2));
        // At double speed .2 s plays .4 s of the clip, past the change at .3. After .6 the last
        // frame stays and the end is told once.
        animator.Speed = 2;
        Assert.Equal("hit1", After(.2f));
        Assert.Equal("hit1", After(1));
        Assert.Equal(["hit"], ended);

        // Setting the number looks up its clip and shows the first frame at once, without
        // World.Frame.
        animator.Number = 3;
        Assert.Equal("run0", figure.Sprite!.Name);
        // Switching the object off and on starts again with First.
        thing.Active = false;
        thing.Active = true;
        Assert.Equal("idle", animator.Current);
    }

    [Fact]
    public void Clip_length_is_known_without_an_animator()
    {
        // SecondsOf adds up the frame lengths and falls back to .2 for an unknown clip, even when
        // the set of clips is null.
        Assert.Equal(.6f, new Figure().SecondsOf("hit"), .001f);
        Assert.Equal(.2f, new Figure().SecondsOf("fly"));
        Assert.Equal(.2f, default(IClips).SecondsOf("hit"));
    }

    [Fact]
    public void Cross_fade_never_shows_the_background()
    {
        Sprite Block(SKColor colour)
        {
            using var surface = SKSurface.Create(new SKImageInfo(100, 100));
            surface.Canvas.Clear(colour);
            return new(new Picture(100, 100) { Image = surface.Snapshot() });
        }
        new SceneObject("camera").Add(new Camera { HalfHeight = .4f });
        figure.Sprite = Block(SKColors.White);
        animator.Clips = new Blocks(Block(SKColors.White));
        figure.Sprite = Block(SKColors.White);
        animator.CrossFade("any");
        using var screen = new SKBitmap(10, 10);
        using var canvas = new SKCanvas(screen);
        Screen.Resize(10, 10);
        // Eight frames cover .12 s. Both pictures are white, so a red value below 250 would mean
        // the background shines through during the fade.
        for (int i = 0; i < 8; i++)
        {
            World.Frame(.015, canvas);
            Assert.InRange(screen.GetPixel(5, 5).Red, 250, 255);
        }
        // The screen size is static and would otherwise leak into other tests.
        Screen.Resize(Screen.Design.X, Screen.Design.Y);
    }

    sealed class Blocks(Sprite sprite) : IClips
    {
        public IClip? Find(string name) => new FrameClip(true, (sprite, 1));
    }
}
