/*
 * Checks that a screen transition runs its callbacks in order while the screen is covered, and
 * that it recovers when loading fails. The constructor starts a fresh game, and each test then
 * moves time on with game.Run. Note and Slow write into the shared list done, whose order the
 * tests compare.
 */
using System.Collections;

namespace Qelmarch.Game.Tests.Ui;

public sealed class TransitionTests : IDisposable
{
    readonly TestGame game = new();
    readonly List<string> done = [];

    public TransitionTests()
    {
        game.Run(.1);
        game.Begin();
    }

    public void Dispose() => game.Dispose();

    Action Note(string what) => () => done.Add(what);

    /// <summary>
    /// Waits a frame, then .2 seconds inside a nested routine. With fails set, the exception leaves
    /// Deeper before "loaded" is noted, so it has to pass through two levels of routines.
    /// </summary>
    IEnumerator Slow(bool fails = false)
    {
        yield return null;
        yield return Deeper();
        done.Add("loaded");

        IEnumerator Deeper()
        {
            yield return Wait.Seconds(.2f);
            if (fails) throw new InvalidOperationException("lost on the way");
        }
    }

    [Fact]
    public void Transfer_works_behind_the_cover_and_refuses_a_second_one()
    {
        Assert.True(MaskTransfer.StartTransfer(Note("before"), () => Slow(), Note("after")));
        game.Run(.3);
        Assert.False(MaskTransfer.StartTransfer(Note("second")));
        Assert.Empty(done);
        game.Run(.2);
        Assert.Equal(["before"], done);
        game.Run(1);
        Assert.Equal(["before", "loaded", "after"], done);
        Assert.False(MaskTransfer.Instance.IsTransferring || CGameRoot.SystemIsOn(SystemEnum.MaskTransfer));
    }

    [Fact]
    public void Loading_goes_on_to_a_second_map_when_it_is_asked_for()
    {
        // The second loading starts inside the last callback of the first, when that one is only
        // just ending.
        LoadingSys.StartLoading(after: () => LoadingSys.StartLoading(Note("second"), () => Slow(), Note("there")));
        game.Run(2);
        Assert.Equal((SystemEnum.Main, "second loaded there"), (CGameRoot.mCurState, string.Join(" ", done)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Fault_while_loading_uncovers_the_screen(bool travels)
    {
        string tip = "";
        Action<string> hear = text => tip = text;
        Tips.Sent += hear;
        if (travels) LoadingSys.StartLoading(Note("before"), () => Slow(fails: true), Note("after"));
        else MaskTransfer.StartTransfer(Note("before"), () => Slow(fails: true), Note("after"));
        game.Run(3);
        Tips.Sent -= hear;
        Assert.Equal(["before"], done);
        Assert.Equal((SystemEnum.Main, false, true), (CGameRoot.mCurState, MaskTransfer.Instance.IsTransferring, tip.Length > 0));
        // A new transfer is accepted only if the failed one has let go of its busy state.
        Assert.True(MaskTransfer.StartTransfer());
    }
}
