/*
 * Checks the tween components UITweenScale, UITweenPosition and UITweenRotate, and the group that
 * plays several of them. Play sets the direction, World.Frame moves time on, and the tests read
 * the object's transform, its active state and the reported ends.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class UITweenTests : IDisposable
{
    readonly SceneObject thing;

    public UITweenTests()
    {
        World.Reset();
        thing = new("thing");
    }

    public void Dispose() => World.Reset();

    static void Run(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds * 10); i++) World.Frame(.1);
    }

    [Fact]
    public void Page_is_hidden_after_its_tween_has_played_backwards()
    {
        var scale = thing.Add<UITweenScale>();
        (scale.To, scale.Duration, scale.TweenOnActive) = (Vector3.One, .5f, TweenOnActive.RestartTween);
        List<bool> told = [];
        scale.OnFinishCallBack = told.Add;
        thing.Active = false;

        // Playing forward activates the object and puts it at its start scale at once, before a
        // frame has run.
        scale.Play(true);
        Assert.Equal((true, 0), (thing.Active, thing.LocalScale.X));
        Run(.2f);
        scale.TweenOnActive = TweenOnActive.ContinueFromCurrent;
        // The way back takes the full .5 s from the current scale, not just the .2 s already
        // played, so nothing is told after .4 s.
        scale.Play(false);
        Run(.4f);
        Assert.Empty(told);   // the interrupted opening isn't reported
        Run(.2f);
        Assert.Equal([false], told);
        Assert.False(thing.Active);
        Assert.Equal(0, thing.LocalScale.X);
    }

    [Fact]
    public void Group_plays_only_its_own_tweens_after_the_delay()
    {
        var (first, second) = (thing.Add<UITweenPosition>(), thing.Add<UITweenRotate>());
        (first.To, first.Group, second.To, second.Group) = (new(10, 0, 0), 1, new(0, 0, 720), 2);
        var group = thing.Add<UITweenGroupMag>();
        group.Play(2, forward: true, delay: .5f);
        Run(1);
        // Half a second remains after the delay, enough for 360 of 720 degrees. Position belongs
        // to group 1 and stays put.
        Assert.Equal((0, 360), (thing.LocalPosition.X, MathF.Round(thing.LocalAngle)));
    }
}
