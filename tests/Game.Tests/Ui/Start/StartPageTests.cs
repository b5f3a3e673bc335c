namespace Qelmarch.Game.Tests.Ui.Start;

public sealed class StartPageTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose()
    {
        AntiAddictionSys.Service = null;
        RemoteSetControl.Load("");
        game.Dispose();
    }

    UIStartPageView Open()
    {
        game.Run(.1);
        CGameRoot.SwitchState(SystemEnum.Start);
        game.Run(.1);
        return UIManager.Instance.uiRoot.GetBelow<UIStartPageView>()!;
    }

    [Fact]
    public void Only_who_has_agreed_gets_in_whichever_tick_he_used()
    {
        UIStartPageView page = Open();
        page.BtnText.Clicked!();
        Assert.Equal((SystemEnum.Start, true), (CGameRoot.mCurState, page.MessageTip.Active));
        game.Run(2.1);
        Assert.False(page.MessageTip.Active);

        page.YinsiToggle.IsOn = true;
        Assert.True(page.ActionToggle.IsOn && page.YonghuToggle.IsOn && UIStartSys.HasAgreed);
        page.YonghuToggle.IsOn = false;
        Assert.False(page.ActionToggle.IsOn || UIStartSys.HasAgreed);
        page.ActionToggle.IsOn = true;
        page.BtnText.Clicked!();
        Assert.Equal(SystemEnum.FirstLoad, CGameRoot.mCurState);
    }

    [Fact]
    public void The_shop_that_asks_for_the_age_decides_and_is_asked_once()
    {
        int asked = 0;
        bool isGrownUp = false;
        AntiAddictionSys.Service = answer => { asked++; answer(isGrownUp); };
        UIStartPageView page = Open();
        Assert.Equal((false, true), (page.EnterPanel.Active, page.BtnAnti.Object.Active));
        isGrownUp = true;
        page.BtnAnti.Clicked!();
        Assert.Equal((true, false), (page.EnterPanel.Active, page.BtnAnti.Object.Active));

        CGameRoot.SwitchState(SystemEnum.Main);
        game.Run(.1);
        Assert.True(Open().EnterPanel.Active);
        Assert.Equal(2, asked);
    }
}
