/*
 * Checks that GameTime bears callbacks which clear and add timers while it runs them, and that a
 * timer dies with the object of its owner.
 */
namespace Qelmarch.Game.Tests;

public class GameTimeTests
{
    [Fact]
    public void Timers_can_change_each_other_and_end_with_their_owner()
    {
        using var game = new TestGame();
        game.Begin();
        List<string> heard = [];
        GameTime timers = GameTime.Instance;
        Component mover = new SceneObject("mover").Add(new Probe()), gone = new SceneObject("gone").Add(new Probe());
        timers.AddTimer(1, false, _ => heard.Add("never"));
        timers.AddTimer(1, false, _ => heard.Add("never"), gone);
        timers.AddTimer(1, false, _ =>
        {
            heard.Add("first");
            // Clears the ownerless "never", which is due now as well; the timer added next must
            // survive.
            timers.ClearTimers();
            timers.AddTimer(5, true, done => heard.Add($"new {done}"), mover);
        });
        gone.Object.Destroy();
        game.Run(1.01);
        timers.AddTimer(9, true, done => heard.Add($"other {done}"));
        // A timer added with true is told of its interruption, with done as false.
        timers.InterruptTimers(mover);
        timers.InterruptTimers();
        Assert.Equal(["first", "new False", "other False"], heard);
    }

    sealed class Probe : Component;
}
