/*
 * Checks the cloud account when answers come slowly, late, only partly or not at all. The tests
 * register and log in through inherited helpers, then either call CloudSave directly or open the
 * account page and press its buttons. A server pause passes in real time while the game is stepped
 * by hand, so each test balances the two clocks. A page must be open before Press is called.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>Slow and broken connections, and players who close the page.</summary>
public sealed class CloudPatienceTests : CloudFixture
{
    /// <summary>
    /// Looked up anew on each use, so after a page is closed and another opened this gives the new
    /// one. It fails when no page is open.
    /// </summary>
    static UIAccountPageView Page => UIManager.Instance.uiRoot.GetBelow<UIAccountPageView>()!;

    /// <summary>Fills in the page and presses a button.</summary>
    void Press(Func<UIAccountPageView, Button> button)
    {
        Page.AccountInputField.Text = Name;
        Page.PwdInputField.Text = Password;
        // Calls the button's handler directly. The short run afterwards lets the game act on the
        // click before the test looks at the result.
        button(Page).Clicked!();
        Game.Run(.01);
    }

    [Fact]
    public void Slow_answers_in_pieces_are_understood()
    {
        Server.Pause = TimeSpan.FromMilliseconds(3);
        Play(new());
        Assert.True(Register() && LogIn() && Ask(CloudSave.Upload));
        Game.Account.AddMoney(ECoinType.Gold, 5);
        Ask(static _ => CloudSave.Download());
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
    }

    [Fact]
    public void Answer_counts_when_the_server_hangs_up_after_it()
    {
        // The answer at which the connection breaks still arrives whole, so a request that needs
        // one answer succeeds although Ask allows 0 before the break.
        Server.SentShare = 1;
        Play(new());
        Assert.True(Ask(static done => CloudSave.Register(Name, Password, done), 0));
        Assert.True(Ask(static done => CloudSave.LogIn(Name, Password, done), 0));
        // An upload needs the answer to its log-in and one for each part, so a single answer isn't
        // enough. The earlier log-in stays valid.
        Assert.False(Ask(CloudSave.Upload, 0));
        Assert.True(CloudSave.HasAccount);
    }

    [Fact]
    public void Login_ends_when_the_server_doesnt_answer()
    {
        Play(new());
        Register();
        // Set after Register, which needs a prompt answer. Only the log-in is left waiting.
        Server.Pause = TimeSpan.FromMinutes(10);
        AccountSys.OpenAccount(AccountSys.LogInMode);
        Press(static page => page.TopLoginBtn_Button);
        Assert.True(Page.ProcessPanel.Active);
        while (NetworkLite.Instance.CurrentSocState == NetworkStatus.Connecting) Game.Run(1e-5, 1e-5);   // on a busy machine that can take long
        // Until here game time hardly moved, so that connecting couldn't time out. Larger steps
        // now let the wait for an answer run out long before the server's ten real minutes.
        Step = .01;
        Finish();
        Assert.Equal((false, false), (Page.ProcessPanel.Active, CloudSave.HasAccount));
        Assert.Contains("寄放处没了回音", Said);
    }

    [Fact]
    public void Late_answer_is_ignored_after_the_page_has_closed()
    {
        Play(new());
        Register();
        int left = 0;
        Server.Pause = TimeSpan.FromMilliseconds(20);
        AccountSys.OpenAccount(AccountSys.LogInMode, () => left++);
        Press(static page => page.TopLoginBtn_Button);
        Press(static page => page.Close_Button);
        // Opened without the callback, so left stays 1. The old request's answer must neither log
        // the player in nor touch this second page.
        AccountSys.OpenAccount(AccountSys.LogInMode);
        Wait(100);
        Finish();
        Assert.Equal((1, false, false, true), (left, CloudSave.HasAccount, Page.ProcessPanel.Active, CGameRoot.SystemIsOn(SystemEnum.Account)));
    }

    [Fact]
    public void Upload_goes_on_when_the_page_is_closed()
    {
        Play(new());
        Assert.True(Register() && LogIn());
        int left = 0;
        Server.Pause = TimeSpan.FromMilliseconds(2);
        AccountSys.OpenAccount(AccountSys.SaveMode, () => left++);
        Press(static page => page.TopSaveBtn_Button);
        Assert.Null(CloudSave.Doing);   // the server's one save may be the better one
        ConfirmWinSys.Instance.Answer(yes: true);
        Press(static page => page.Close_Button);
        Assert.Equal((1, ""), (left, CloudSave.LastTime));
        AccountSys.OpenAccount(AccountSys.SaveMode);
        Game.Run(.01);
        Assert.True(Page.ProcessPanel.Active);   // the player sees that the upload still runs
        Finish();
        Assert.Equal((1, true), (left, CGameRoot.SystemIsOn(SystemEnum.Account)));
        Assert.NotEqual("", CloudSave.LastTime);
    }

    void Wait(int milliseconds)
    {
        // Waits in real time, because the server's pause does too. The game moves on by a
        // millisecond each turn, so it can take in what arrives.
        for (long end = Environment.TickCount64 + milliseconds; Environment.TickCount64 < end; Thread.Yield()) Game.Run(1e-3, 1e-3);
    }
}
