namespace Qelmarch.Game.Tests.Battle;

public sealed class BattlePaceTests : IDisposable
{
    public BattlePaceTests() => World.Reset();
    public void Dispose() => World.Reset();

    [Fact]
    public void An_ultimate_is_seen_as_fast_as_it_is_heard_and_one_that_is_known_holds_nobody_up()
    {
        const float Length = 1.1f;
        var pace = new BattlePace();
        Assert.InRange(SecondsOf(isKnown: false), .8, 1);
        Assert.InRange(SecondsOf(isKnown: true), .2, .5);

        double SecondsOf(bool isKnown)
        {
            double began = Clock.SinceStart, ends = Clock.Now + Length;
            pace.Linger(Length, isKnown);
            while (Clock.Now < ends)
            {
                pace.Apply(isQuiet: false);
                Assert.Equal(1, pace.OfBlows * Clock.Scale, .001f);
                World.Frame(1 / 60.0);
            }
            return Clock.SinceStart - began;
        }
    }
}
