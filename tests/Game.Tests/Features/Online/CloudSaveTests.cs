/*
 * Takes saves through the whole way from registration to restored backups, with two memory disks
 * standing for two devices. Connections are broken after a growing number of answers, to show that
 * an upload or download counts only when it is complete. Print gives a save in a form that can be
 * compared, and Play begins the game on a disk again, so what is compared afterwards was really
 * stored. Further tests cover uploads that must not be offered and the reminder to upload.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>Uploads and downloads over a real socket, against a server of the tests' own.</summary>
public sealed class CloudSaveTests : CloudFixture
{
    [Fact]
    public void Save_is_uploaded_and_downloaded_despite_broken_connections()
    {
        MemoryDisk here = new(), there = new();
        Play(here);
        // The order matters: log-in fails before the name is registered, the name can be
        // registered only once, and a wrong password is refused before the right one is accepted.
        Assert.False(LogIn());
        Assert.True(Register());
        Assert.False(Register());
        Assert.False(LogIn("wrong1"));
        Assert.True(LogIn());

        Game.Account.AddMoney(ECoinType.Gold, 777);
        Game.Account.AddHeroOne(20001, true);
        Game.Account.roomCS.max_layer = 9;   // has no message of its own
        var sent = Print(Game.Account);
        string player = AccountMag.PlayerID;
        int needed = 1 + SaveCmdCode.All.Count;   // answers to the log-in and to each part
        int answers = 0;
        while (answers <= needed && !Ask(CloudSave.Upload, answers)) answers++;
        // Each attempt breaks off after the given number of answers. Success with one missing
        // would end the loop at a smaller count, and no success at all would end it at needed + 1.
        Assert.Equal(needed, answers);
        Assert.NotEqual("", CloudSave.LastTime);

        Play(there);
        // Makes this device's save differ from the uploaded one, so that an exchange can be told
        // from no change.
        Game.Account.AddMoney(ECoinType.Gold, 5);
        Game.Run(.1);
        var old = Print(Game.Account);
        Assert.True(LogIn());
        needed = 1 + SaveCmdCode.All.Count + 1;   // one more at the end
        for (answers = 0; answers <= needed && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin); answers++)
        {
            Assert.Equal(old, Print(Game.Account));
            Ask(_ => CloudSave.Download(), answers);
        }
        // The count goes up once more after the last attempt, hence the + 1. A question that came
        // before the final answer would have ended the loop with a smaller number.
        Assert.Equal(needed + 1, answers);
        Assert.Equal(old, Print(Game.Account));
        ConfirmWinSys.Instance.Answer(yes: true);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(1, Game.Device.Quits);

        Play(there);
        Assert.Equal((sent, player, true), (Print(Game.Account), AccountMag.PlayerID, Game.Account.CheckGameerror()));
        // The save that was replaced is kept as a backup marked GaveWay. Single also fails if
        // there is more than one.
        Backup before = Assert.Single(Game.Account.Backups, static backup => backup.GaveWay);
        Assert.True(Game.Account.RestoreAll(before));
        Play(there);
        Assert.Equal(old, Print(Game.Account));
        Assert.Equal(2, Game.Account.Backups.Count(static backup => backup.GaveWay));   // the downloaded save is kept, too
        // Both ids are read before the first restore, which changes PlayerID. Each restore makes
        // the current save give way, so the two players' saves take turns as the first such
        // backup.
        foreach (string replaced in (string[])[player, AccountMag.PlayerID])
        {
            Backup last = Game.Account.Backups.First(static backup => backup.GaveWay);
            Assert.EndsWith(replaced, last.playerId);
            Assert.True(Game.Account.RestoreAll(last));
            Play(there);
        }
    }

    [Fact]
    public void Incomplete_and_empty_uploads_are_never_downloaded()
    {
        Play(new());
        Assert.True(Register() && LogIn());
        Assert.True(Ask(CloudSave.Upload));
        PlatformTime.Set(PlatformTime.Now.AddMinutes(1));
        // Breaks off after seven answers, before all parts are confirmed. The complete upload from
        // before isn't offered afterwards either.
        Assert.False(Ask(CloudSave.Upload, 7));
        Assert.Equal("", CloudSave.LastTime);   // the player is reminded
        Ask(static _ => CloudSave.Download());
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));

        // At level 0 the save is accepted by the server, but a download of it raises no question.
        Game.Account.accountCS.level = 0;
        Assert.True(Ask(CloudSave.Upload));
        Ask(static _ => CloudSave.Download());
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
    }

    [Fact]
    public void Player_is_reminded_to_upload_until_the_save_has_a_recent_copy()
    {
        Play(new());
        bool goesOn = Asks();
        Assert.True(goesOn);
        // A new player goes on without being asked. At level 30 the account page comes first.
        Game.Account.accountCS.level = 30;
        Assert.False(Asks());   // no account yet
        Assert.True(Register() && LogIn());
        Assert.False(Asks());   // nothing there yet
        Assert.True(Ask(CloudSave.Upload));
        Assert.True(Asks());
        PlatformTime.Set(PlatformTime.Now.AddDays(2));
        Assert.False(Asks());

        // No longer the password that was registered, so the server refuses the upload.
        AccountMag.AccountPwd = "changed1";
        Ask(_ => CloudSave.Upload());
        Assert.True(UIManager.Instance.uiRoot.GetBelow<UIAccountPageView>()!.LoginPanel.Active);   // the player has to log in again

        bool Asks()
        {
            // Closes a page left by the previous call, which would otherwise count as this call's
            // reminder.
            CGameRoot.CloseOverlapState(SystemEnum.Account);
            goesOn = false;
            FirstPrompts.Begin(() => goesOn = true);
            Assert.Equal(!goesOn, CGameRoot.SystemIsOn(SystemEnum.Account));
            return goesOn;
        }
    }
}
