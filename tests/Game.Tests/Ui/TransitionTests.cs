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
    public void A_transfer_works_in_the_dark_and_refuses_a_second_one()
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
    public void Who_is_sent_on_while_he_travels_gets_there_too()
    {
        LoadingSys.StartLoading(after: () => LoadingSys.StartLoading(Note("second"), () => Slow(), Note("there")));
        game.Run(2);
        Assert.Equal((SystemEnum.Main, "second loaded there"), (CGameRoot.mCurState, string.Join(" ", done)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_fault_on_the_way_never_leaves_the_screen_covered(bool travels)
    {
        string tip = "";
        Action<string> hear = text => tip = text;
        MessageTipSys.Shown += hear;
        if (travels) LoadingSys.StartLoading(Note("before"), () => Slow(fails: true), Note("after"));
        else MaskTransfer.StartTransfer(Note("before"), () => Slow(fails: true), Note("after"));
        game.Run(3);
        MessageTipSys.Shown -= hear;
        Assert.Equal(["before"], done);
        Assert.Equal((SystemEnum.Main, false, true), (CGameRoot.mCurState, MaskTransfer.Instance.IsTransferring, tip.Length > 0));
        Assert.True(MaskTransfer.StartTransfer());
    }
}
