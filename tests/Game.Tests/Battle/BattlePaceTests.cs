/*
 * Checks the clock's scale that BattlePace applies in each phase of a fight. World is shared, so
 * it is reset before and after the test.
 */
namespace Qelmarch.Game.Tests.Battle;

public sealed class BattlePaceTests : IDisposable
{
    public BattlePaceTests() => World.Reset();
    public void Dispose() => World.Reset();

    [Fact]
    public void Fights_run_at_the_chosen_speed_but_for_portraits_the_last_hit_and_questions()
    {
        var pace = new BattlePace { Speed = 5 };
        Assert.Equal(5, Scale());
        float seconds = pace.Present();
        Assert.InRange(Scale(), .1f, 4);
        // One frame just longer than the time Present returned ends the slow part, and speed 5 is
        // back.
        World.Frame(seconds + .01);
        Assert.Equal(5, Scale());
        Assert.InRange(Scale(isOver: true), .1f, .9f);
        World.Frame(1);
        Assert.Equal(1, Scale(isOver: true));
        pace.IsHalted = true;
        Assert.Equal(0, Scale());

        float Scale(bool isOver = false)
        {
            pace.Apply(isOver);
            return Clock.Scale;
        }
    }
}
