/*
 * Runs the start of the game from its first loading state to the main page, and the ways it can be
 * held up: silent or failing servers, wrong versions, signed scripts, lost files and a missing
 * save. The constructor prepares a game on a memory disk, and Boot runs it frame by frame until
 * the main state or a limit. Tests of a second start write the files, alter the disk and then make
 * another game on the same disk. Remote services and keys are static, so Dispose sets them back.
 */
using System.Security.Cryptography;
using System.Text;
using Qelmarch.Game.Tests.Account;
using Qelmarch.Game.Tests.Features.Online;

namespace Qelmarch.Game.Tests.Features.Start;

public sealed class BootTests : IDisposable
{
    /// <summary>Seconds of the story's opening line, which comes before the main page.</summary>
    const double Opening = 2.5;

    /// <summary>
    /// Belongs to the test and not to a game, so a second game finds what the first one saved.
    /// </summary>
    readonly MemoryDisk disk = new();
    readonly TestGame game;

    public BootTests() => game = Started(disk);

    /// <summary>
    /// Sets the first state to FirstLoad, so that the game passes through the whole loading
    /// sequence.
    /// </summary>
    static TestGame Started(MemoryDisk disk)
    {
        var game = new TestGame { Account = { Disk = disk } };
        CGameRoot.Instance.firstSystem = SystemEnum.FirstLoad;
        return game;
    }

    /// <summary>
    /// Static settings outlive this instance and would otherwise reach the tests that run after it.
    /// </summary>
    public void Dispose()
    {
        RemoteBase.Service = null;
        PlatformIP.Service = null;
        StartHooks.PublicKey = "";
        RemoteSetControl.Load("");
        game.Dispose();
    }

    static T View<T>() where T : BaseUIView => UIManager.Instance.uiRoot.GetBelow<T>()!;

    /// <summary>Seconds until the main state, or null when it wasn't reached in a minute.</summary>
    double? Boot()
    {
        // Measured on the game's clock, which the runs below move on, so the result doesn't depend
        // on the speed of the computer.
        double began = Clock.SinceStart;
        while (CGameRoot.mCurState != SystemEnum.Main)
        {
            if (Clock.SinceStart - began > 60) return null;
            game.Run(1 / 60.0);
        }
        return Clock.SinceStart - began;
    }

    /// <summary>
    /// The last number is the limit without the opening line. With both servers silent it is 4.8 +
    /// 2.5 = 7.3 seconds, otherwise 5.8 or 6.3.
    /// </summary>
    [Theory]
    [InlineData(false, false, 3.3)]
    [InlineData(true, false, 3.8)]
    [InlineData(false, true, 3.3)]
    [InlineData(true, true, 4.8)]
    public void Start_goes_on_when_servers_fail(bool settingsAreSilent, bool addressIsSilent, double most)
    {
        // A task that never completes stands for a server that accepts the question and never
        // answers. Only a time limit in the start gets past it.
        if (settingsAreSilent) RemoteBase.Service = () => new TaskCompletionSource<string>().Task;
        if (addressIsSilent) PlatformIP.Service = () => new TaskCompletionSource<string>().Task;
        // A start that never arrives counts as 99 seconds and so falls out of the range.
        Assert.InRange(Boot() ?? 99, .1, most + Opening);
        Assert.True(game.Account.IsGameBegun);
        Engine.Device.TellQuitting();
        // Quitting writes one file for each component, so a start that skipped a component shows
        // up here.
        Assert.Equal(SaveFiles.Components.Count, disk.List(SavePaths.Data).Count);
        Assert.NotEqual(0, new SaveFiles(disk, AccountMag.EntryKey).Load<AccountDataCS>().file_copy_time);   // the settings page shows the time of the copy
    }

    [Fact]
    public void Start_names_its_steps_in_order()
    {
        List<string> said = [];
        // One frame first, so that the loading view exists when the loop looks for it.
        game.Run(1 / 60.0);
        while (UIManager.Instance.uiRoot.GetBelow<UILoadingView>() is { } view && CGameRoot.mCurState == SystemEnum.FirstLoad)
        {
            // Notes a text only when it changes. The loop looks once a frame, so each step must
            // stay visible for at least one.
            if (said.LastOrDefault() != view.DescText.Text) said.Add(view.DescText.Text);
            game.Run(1 / 60.0);
        }
        Assert.Equal(
        [
            "启动检测流程", Text(Startup.ReadingSettings), Text(Startup.SettingClock), Text(Startup.FindingDevice), Text(Startup.CheckingVersion),
            "初始化游戏数据1", "检测游戏错误数据", "初始化游戏表数据2", "初始化游戏表数据3",
        ], said);

        static string Text(int id) => GameUtil.GetText(id);
    }

    [Fact]
    public void Old_or_mixed_versions_can_only_be_left()
    {
        RemoteSetControl.Instance.Version = "99.0";
        Assert.Null(Boot());
        Assert.Equal(GameUtil.GetText(Startup.VersionIsOld), ConfirmWinSys.Instance.Content);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(1, game.Device.Quits);

        // The remote version is acceptable now, but the root names another one than the game,
        // which is the mixed case.
        RemoteSetControl.Instance.Version = "0.1";
        CGameRoot.Instance.version = "0.0.7";
        // Goes through another state, so that entering FirstLoad begins the loading again in the
        // same game.
        CGameRoot.SwitchStateSingleton(SystemEnum.Start);
        CGameRoot.SwitchState(SystemEnum.FirstLoad);
        Assert.Null(Boot());
        // The count rises from 1 to 2 without another answer from the test.
        Assert.Equal(2, game.Device.Quits);
    }

    [Fact]
    public void Version_that_operators_stop_ends_a_running_game()
    {
        Assert.NotNull(Boot());
        using var file = new OnlineFile("""{ "StorePage": "https://example.org/newer" }""");
        // Takes effect with the next request only, which the test makes itself while the game is
        // running.
        RemoteBase.Service = static () => Task.FromResult("""{ "Version": "99.0" }""");
        RemoteBase.GetRemote();
        game.Run(.1);
        Assert.Equal(GameUtil.GetText(Startup.VersionIsStopped), ConfirmWinSys.Instance.Content);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(1, game.Device.Quits);
    }

    [Theory]
    [InlineData("""{ "Notice": "今天码头修桥" }""", true)]
    [InlineData("""{ "Notice": "" }""", false)]
    [InlineData("""{ "ServerIP": "127.0.0.1" }""", false)]
    public void Notice_opens_at_each_start_unless_it_is_empty(string settings, bool opens)
    {
        Assert.NotNull(Boot());   // a new game begins with the story
        Engine.Device.TellQuitting();

        using TestGame next = Started(disk);
        using var file = new OnlineFile(settings);
        Assert.NotNull(Boot());
        // An empty notice and settings without any notice must both leave the page closed.
        Assert.Equal(opens, CGameRoot.SystemIsOn(SystemEnum.Notice));
    }

    [Fact]
    public void Start_that_fails_says_so_and_ends_the_game()
    {
        // Throws at once, unlike the silent server above: silence is waited out, but a fault ends
        // the start.
        PlatformIP.Service = () => throw new InvalidOperationException("on purpose");
        Assert.Null(Boot());
        Assert.Contains("启动出了岔子", ConfirmWinSys.Instance.Content);
        // No answer was given, so the game quits by itself after showing the message.
        Assert.Equal(1, game.Device.Quits);
    }

    /// <summary>
    /// Only a valid signature gives a script a say. The rows with no signature, one for another
    /// text or plain nonsense start although the script returns false, as it isn't heeded. Both
    /// signature formats must be accepted.
    /// </summary>
    [Theory]
    [InlineData("function CheckLimit() return true end", "own", true)]
    [InlineData("function CheckLimit()^return false end", "own", false)]
    [InlineData("function CheckLimit() return false end", "by OpenSSL", false)]
    [InlineData("function CheckLimit() return os.exit() end", "own", false)]   // out of the sandbox: no answer, no start
    [InlineData("function CheckLimit() return false end", "", true)]
    [InlineData("function CheckLimit() return false end", "of another text", true)]
    [InlineData("function CheckLimit() return false end", "not even one", true)]
    public void Start_is_stopped_by_signed_scripts_only(string source, string signature, bool starts)
    {
        // A new key pair for each row; the game gets the public half and the test signs with the
        // private one.
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        StartHooks.PublicKey = key.ExportSubjectPublicKeyInfoPem();
        RemoteSetControl.Instance.LuaString = source;
        // Names that aren't listed are passed on as the signature itself, which covers the empty
        // one and the one that isn't even Base64.
        RemoteSetControl.Instance.LuaSignature = signature switch
        {
            "own" => Sign(source),
            "by OpenSSL" => Sign(source, DSASignatureFormat.Rfc3279DerSequence),
            "of another text" => Sign("return true"),
            _ => signature,
        };
        Assert.Equal(starts, Boot() != null);
        if (!starts) Assert.Equal(GameUtil.GetText(Startup.CheckFailed), ConfirmWinSys.Instance.Content);

        // The default format is the two numbers of the signature side by side, 64 bytes for this
        // curve. The other is the DER sequence that OpenSSL writes.
        string Sign(string text, DSASignatureFormat format = DSASignatureFormat.IeeeP1363FixedFieldConcatenation) =>
            Convert.ToBase64String(key.SignData(Encoding.UTF8.GetBytes(text), HashAlgorithmName.SHA256, format));
    }

    [Fact]
    public void Start_asks_about_a_lost_file_and_goes_on()
    {
        Assert.NotNull(Boot());
        Engine.Device.TellQuitting();
        // One component is lost while the others stay, and without backups nothing can replace it,
        // so the game has to ask.
        disk.Delete(SavePaths.Component(typeof(HeroDataCS), AccountMag.EntryKey));
        disk.Clear(SavePaths.Backups);

        using TestGame next = Started(disk);
        next.Run(3);
        Assert.Equal((SystemEnum.FirstLoad, true), (CGameRoot.mCurState, CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)));
        Input.Press(new(Key.Escape));   // quits, as Enter does: only a tap accepts the loss
        next.Run(.1);
        // Escape has asked to quit but hasn't accepted the loss, so the account still counts as
        // unsound.
        Assert.Equal((1, false), (next.Device.Quits, next.Account.IsSound));
        // Here it is the "no" that accepts the loss and lets the start go on.
        ConfirmWinSys.Instance.Answer(yes: false);
        next.Run(3 + Opening);
        Assert.Equal(SystemEnum.Main, CGameRoot.mCurState);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Start_without_a_save_offers_backups(bool restores)
    {
        Assert.NotNull(Boot());
        game.Account.AddMoney(ECoinType.Gold, 777);
        game.Run(.1);
        CNetSys.BackupAll();
        // The backup isn't there as soon as it is asked for, so the game runs until it is listed.
        Assert.True(game.RunUntil(() => game.Account.Backups.Count > 0));
        Engine.Device.TellQuitting();
        // Clears the saves only. The backups must survive, as they are what the window offers.
        disk.Clear(SavePaths.Data);
        // Read before the next game is made and put back afterwards, as the old backups belong to
        // this id and key.
        string id = AccountMag.PlayerID, key = AccountMag.EntryKey;

        using TestGame next = Started(disk);
        // The preferences are still there.
        AccountMag.PlayerID = id;
        AccountMag.EntryKey = key;
        next.Run(2);
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.UnlockGame));
        UIUnlockWinView window = View<UIUnlockWinView>();
        // Beside the window a tap ends the game; its title stands out a little, but belongs to it.
        var title = Camera.Interface!.ToScreen(window.Object.FindByName("Ribbon")!.ToWorld(new(0, 20)));
        // Press and release at the same spot make a tap. It lands on the title, which must not
        // count as outside the window.
        Input.Button(0, true, title);
        Input.Button(0, false, title);
        next.Run(.1);
        Assert.Equal(0, next.Device.Quits);
        if (restores)
        {
            window.ReBackBtn.Clicked!();
            using var witness = new Witness();
            // Makes the first try at restoring fail on the disk, so the second shows that a
            // refusal spoils neither the backup nor the window.
            disk.BadSpot = SavePaths.Journal;
            window.UnlockButton.Clicked!();
            Assert.Contains(GameUtil.GetText(CloudTexts.DiskRefused), witness.Told());   // the backup isn't broken
            disk.BadSpot = null;
            window.UnlockButton.Clicked!();
            next.Run(9);   // the player is told first
            Assert.Equal(1, next.Device.Quits);
            // A third game loads the disk afresh, so the 777 coins must come from the restored
            // files and not from memory.
            using var restored = new TestGame().Load(disk);
            Assert.Equal(777ul, restored.Account.accountCS.coin);
            return;
        }
        window.ReBackBtn.Clicked!();
        window.ListBack.Clicked!();   // the player wants none of the backups
        Assert.True(window.ReOpenBtn.Object.IsActive);
        window.ReOpenBtn.Clicked!();
        // Escape doesn't confirm a new account: after 5.5 seconds the game must still be in the
        // loading state.
        Input.Press(new(Key.Escape));
        next.Run(3 + Opening);
        Assert.Equal(SystemEnum.FirstLoad, CGameRoot.mCurState);
        window.ReOpenBtn.Clicked!();
        ConfirmWinSys.Instance.Answer(yes: false);
        next.Run(3 + Opening);
        Assert.Equal((SystemEnum.Main, 0ul), (CGameRoot.mCurState, next.Account.accountCS.coin));
        Engine.Device.TellQuitting();
        // One backup belongs to the new account and one to the old, so starting over hasn't
        // removed the way back.
        Assert.Equal(2, next.Account.Backups.Count);   // the new account's beside the old one's
    }
}
