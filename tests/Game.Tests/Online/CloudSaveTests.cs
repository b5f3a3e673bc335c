/*
 * Plays registering, logging in, uploading and downloading between a TestGame and a SaveServer on
 * the same machine. Play starts a game on a disk: two disks stand for two machines, and the same
 * disk again for a restart. Ask runs the game until one request is over and can make the server
 * hang up after a number of answers. Tests call Play first, since Ask, LogIn and Dispose need the
 * game that it makes.
 */
using Qelmarch.Game.Tests.Account;
using Qelmarch.Stage;

namespace Qelmarch.Game.Tests.Online;

/// <summary>Over a real socket, against a server of the tests' own.</summary>
public sealed class CloudSaveTests : IDisposable
{
    const string Name = "aqian17", Password = "gululu";

    readonly SaveServer server = new();
    readonly OnlineFile settings;
    TestGame game = null!;
    bool wentWell;

    /// <summary>
    /// Made in the constructor because a field initializer can't read server.Port.
    /// </summary>
    public CloudSaveTests() => settings = new($$"""{ "ServerIP": "127.0.0.1", "ServerPort": {{server.Port}} }""");

    public void Dispose()
    {
        game.Dispose();
        settings.Dispose();
        server.Dispose();
    }

    /// <summary>Somebody sits down at a machine.</summary>
    void Play(MemoryDisk disk)
    {
        game?.Dispose();
        game = new TestGame();
        RemoteSetControl.Load(settings.Path);
        game.Device.HasNetwork = true;
        game.Load(disk).Begin();
        game.Run(.1);
    }

    /// <summary>Game time goes on more slowly than the network, so that no time-out comes too early.</summary>
    bool Ask(Action<Action<string?>, Action> wish, int answers = int.MaxValue)
    {
        server.HangsUpAfter = answers;
        bool isOver = wentWell = false;
        // The first callback gets a text while the request is busy and null when it is over; the
        // second is called on success. A request that ends without the second has failed, and Ask
        // returns false.
        wish(text => isOver = text == null, () => wentWell = true);
        double began = Clock.SinceStart;
        while (!isOver)
        {
            // Turns a request that never reports its end into a failed test instead of an endless
            // loop.
            Assert.True(Clock.SinceStart - began < 60, "It never came to an end.");
            game.Run(1e-4, 1e-4);
            Thread.Yield();
        }
        game.Run(.1);
        return wentWell;
    }

    bool LogIn(string password = Password) => Ask((busy, done) => CloudSave.LogIn(Name, password, busy, done));

    /// <summary>
    /// A few values from four parts of the account. As a tuple they compare by value, so two
    /// accounts can be told apart with one assertion.
    /// </summary>
    static (ulong Coin, int Heroes, int Floor, long Card) Print(CNetSys account) =>
        (account.accountCS.coin, account.heroDataCS.heros.Count, account.roomCS.max_layer, account.practiceCS.baseCS.login_time);

    [Fact]
    public void A_save_goes_up_here_and_comes_down_there_though_the_server_hangs_up_at_every_word()
    {
        MemoryDisk here = new(), there = new();
        Play(here);
        Assert.False(LogIn());
        Assert.True(Ask((busy, done) => CloudSave.Register(Name, Password, busy, done)));
        Assert.False(Ask((busy, done) => CloudSave.Register(Name, Password, busy, done)));
        Assert.False(LogIn("wrong1"));
        Assert.True(LogIn());

        game.Account.AddMoney(ECoinType.Gold, 777);
        game.Account.AddHeroOne(20001, true);
        game.Account.roomCS.max_layer = 9;   // of those that have no message of their own
        var sent = Print(game.Account);
        string player = AccountMag.PlayerID;
        // The number of answers before the server hangs up grows from 0 until the upload first
        // succeeds. So the upload is broken off at each stage once, and the count that remains is
        // the number of answers it needs.
        int answers = 0;
        while (!Ask(CloudSave.Upload, answers)) answers++;
        Assert.Equal(1 + SaveCmdCode.All.Count, answers);
        Assert.NotEqual("", CloudSave.LastTime);

        Play(there);
        // The gold makes this account differ from the one that was sent, so that a download broken
        // off halfway would show in Print.
        game.Account.AddMoney(ECoinType.Gold, 5);
        game.Run(.1);
        var old = Print(game.Account);
        Assert.True(LogIn());
        for (answers = 0; !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin); answers++)
        {
            Assert.Equal(old, Print(game.Account));
            Ask((busy, _) => CloudSave.Download(busy), answers);
        }
        // The last 1 comes from the loop, which counts once more after the try that succeeded.
        // That try itself got 2 + SaveCmdCode.All.Count answers.
        Assert.Equal(1 + 1 + SaveCmdCode.All.Count + 1, answers);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(1, game.Device.Quits);

        // Saying yes only ends the game; the downloaded save is seen at the next start. The
        // replaced account stays as a backup whose playerId starts with "old", and restoring it
        // also shows after a restart.
        Play(there);
        Assert.Equal((sent, player, true), (Print(game.Account), AccountMag.PlayerID, game.Account.CheckGameerror()));
        Backup before = Assert.Single(game.Account.Backups, backup => backup.playerId.StartsWith("old"));
        Assert.True(game.Account.RestoreAll(before));
        Play(there);
        Assert.Equal(old, Print(game.Account));
    }

    [Fact]
    public void Parts_of_two_uploads_never_make_an_account()
    {
        Play(new());
        Assert.True(Ask((busy, done) => CloudSave.Register(Name, Password, busy, done)) && LogIn());
        Assert.True(Ask(CloudSave.Upload));
        // The clock moves on so that the second upload has another time than the first. It breaks
        // off after 7 answers, which leaves the server with parts of both.
        PlatformTime.Set(PlatformTime.Now.AddMinutes(1));
        Assert.False(Ask(CloudSave.Upload, 7));
        Ask((busy, _) => CloudSave.Download(busy));
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
    }

    [Fact]
    public void Who_has_played_for_long_is_reminded_until_his_save_has_a_copy()
    {
        Play(new());
        bool goesOn = Asks();
        Assert.True(goesOn);
        game.Account.accountCS.level = 30;
        Assert.False(Asks());   // no account yet
        Assert.True(Ask((busy, done) => CloudSave.Register(Name, Password, busy, done)) && LogIn());
        Assert.False(Asks());   // nothing there yet
        Assert.True(Ask(CloudSave.Upload));
        Assert.True(Asks());
        PlatformTime.Set(PlatformTime.Now.AddDays(2));
        Assert.False(Asks());

        // Returns whether FirstPrompts lets the game go on at once. Otherwise the account page
        // must be open, and exactly one of the two may happen. The page of the call before is
        // closed first, as it would spoil this check.
        bool Asks()
        {
            CGameRoot.CloseOverlapState(SystemEnum.Account);
            goesOn = false;
            FirstPrompts.Begin(() => goesOn = true);
            Assert.Equal(!goesOn, CGameRoot.SystemIsOn(SystemEnum.Account));
            return goesOn;
        }
    }
}
