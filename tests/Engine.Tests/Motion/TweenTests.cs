/*
 * Checks tweens started from an object's Tween: their timing, repeats, clock, end and memory use.
 * Each test starts one or more tweens, moves time on with Run in frames of .1 s, and compares the
 * object's state with the value expected at that moment. The tweens live in shared static state,
 * so World is reset around each test.
 */
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

public class TweenTests : IDisposable
{
    readonly SceneObject thing;

    public TweenTests()
    {
        World.Reset();
        thing = new("thing");
    }

    public void Dispose() => World.Reset();

    float X => thing.LocalPosition.X;

    static void Run(float seconds)
    {
        // Rounding keeps a product such as 6.9999995 from losing a frame.
        for (int i = 0; i < MathF.Round(seconds * 10); i++) World.Frame(.1);
    }

    [Fact]
    public void Every_ease_leads_from_start_to_end_without_a_jump()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ease.At(.0001f), .01f);
            Assert.Equal(1, ease.At(.9999f), .01f);
            // Steps of .001 may change the value by at most .05, which rules out jumps but allows
            // steep eases.
            for (float t = 0; t < 1; t += .001f) Assert.Equal(ease.At(t), ease.At(t + .001f), .05f);
        }
    }

    [Fact]
    public void Tween_waits_moves_and_reports_its_end()
    {
        int told = 0;
        Tween tween = thing.Tween.MoveTo(new(10, 0, 0), 1).After(.5f).Then(() => told++);
        Run(.4f);
        thing.LocalPosition = new(2, 0, 0);   // the way begins where the object is after the delay
        // One second after the start, .5 s of delay and .5 s of the way have passed: 2 + 8 / 2 =
        // 6.
        Run(.6f);
        Assert.Equal(6, X, .01f);
        Run(.5f);
        Assert.Equal((10, 1, false), (X, told, tween.IsPlaying));

        tween.PlayBackwards();
        Run(.5f);
        Assert.Equal(6, X, .01f);
        tween.Pause();
        Run(1);
        Assert.Equal(6, X, .01f);
        // The start is now 6 and the delay applies again, so after 1 s half of the remaining 4 is
        // done: 8. Rewind goes back to that new start.
        tween.RestartFromHere();
        Run(1);
        Assert.Equal(8, X, .01f);
        tween.Rewind();
        Assert.Equal(6, X, .01f);
    }

    /// <summary>
    /// With andBack every second round runs in reverse: 1.2 s is .2 into the way back, hence 8.
    /// After 100.5 s a hundred rounds are done and the next runs forward, hence 5.
    /// </summary>
    [Theory]
    [InlineData(2, false, 1.5f, 5)]
    [InlineData(2, false, 2f, 10)]
    [InlineData(2, true, 1.2f, 8)]
    [InlineData(2, true, 3f, 0)]
    [InlineData(Tween.Forever, true, 100.5f, 5)]
    public void Tween_repeats_and_may_run_back_every_second_time(int rounds, bool andBack, float seconds, float expected)
    {
        thing.Tween.MoveTo(new(10, 0, 0), 1).Repeat(rounds, andBack);
        Run(seconds);
        Assert.Equal(expected, X, .05f);
    }

    [Fact]
    public void Only_scaled_tweens_stop_with_the_game_clock()
    {
        var other = new SceneObject("other");
        thing.Tween.MoveTo(new(10, 0, 0), 1);
        other.Tween.MoveTo(new(10, 0, 0), 1).Scaled();
        Clock.Scale = 0;
        Run(1);
        Assert.Equal((10, 0), (X, other.LocalPosition.X));
        Clock.Scale = 2;
        // At scale 2, .3 s counts as .6 s.
        Run(.3f);
        Assert.Equal(6, other.LocalPosition.X, .01f);
    }

    [Fact]
    public void Tween_ends_with_its_object_and_a_fault_ends_no_other()
    {
        bool told = false;
        var doomed = new SceneObject("doomed");
        doomed.Tween.Run(.2f, _ => { }).Then(() => told = true);
        int faults = 0;
        // The callback throws on its first step and its tween ends there, so one fault is counted
        // although the tween should last 1 s.
        thing.Tween.Run(1, _ => { faults++; throw new InvalidOperationException("on purpose"); });
        thing.Tween.MoveTo(new(10, 0, 0), .5f);
        doomed.Destroy();
        Run(1);
        Assert.Equal((false, 1, 10), (told, faults, X));

        thing.Tween.MoveTo(new(0, 0, 0), .5f);
        // A fifth of the way from 10 to 0 is done when the tweens are stopped, so X stays at 8.
        Run(.1f);
        thing.StopTweens();
        Run(1);
        Assert.Equal(8, X, .01f);
    }

    [Fact]
    public void Colour_tween_survives_an_overshooting_ease()
    {
        Image image = thing.Add<Image>();
        // OutBack passes its goal before settling. Blue and alpha head for 0 and must not wrap
        // round below it.
        thing.Tween.ColourTo(new SKColor(255, 100, 0, 0), 1).With(Ease.OutBack);
        Run(.7f);
        Assert.Equal(255, image.Colour.Red);
        Run(1);
        Assert.Equal(new SKColor(255, 100, 0, 0), image.Colour);
        thing.Tween.FadeTo(1, .1f);
        image.Colour = new(1, 2, 3, 0);   // the tween changes only the alpha
        Run(.1f);
        Assert.Equal(new SKColor(1, 2, 3), image.Colour);
        // Once the object has a Group, FadeTo drives the group's alpha.
        thing.Add<Group>();
        thing.Tween.FadeTo(0, .1f);
        Run(.1f);
        Assert.Equal(0, thing.Get<Group>()!.Alpha);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        for (int i = 0; i < 50; i++) new SceneObject("a").Tween.SlideTo(new(5, 5), 1).Repeat();
        // Warming up first keeps one-time allocations out of the measurement, which covers
        // Tweens.Step alone.
        Run(20);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Tweens.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Only visible letters count: tags are copied whole and an open one is closed. A lone &lt; is
    /// a letter, and 𠮷 is one letter although it takes two chars.
    /// </summary>
    [Theory]
    [InlineData("abcd", 2, "ab")]
    [InlineData("a<color=red>bc</color>d", 2, "a<color=red>b</color>")]
    [InlineData("1 < 2", 3, "1 <")]
    [InlineData("𠮷野", 1, "𠮷")]
    public void Typed_text_keeps_its_tags_whole(string text, int letters, string expected)
    {
        Assert.Equal(expected, TypedText.Begin(text, letters));
        Label label = thing.Add<Label>();
        thing.Tween.Type(text, .5f);
        Run(.5f);
        Assert.Equal(text, label.Text);
    }
}
