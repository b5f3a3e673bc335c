/*
 * Hands saves to a real FTP server in the same process and takes them back, with a temporary
 * folder as the server's root. The constructor only configures the server; InitializeAsync starts
 * it, writes settings with its port and then begins the game. Finish starts a transfer and steps
 * the game until the loading mask is gone, after which the tests compare the folder, the player's
 * id and the windows on screen. DisposeAsync stops the server before the folder is deleted.
 */
using System.Security.Claims;
using FluentFTP;
using FluentFTP.Helpers;
using FubarDev.FtpServer;
using FubarDev.FtpServer.AccountManagement;
using FubarDev.FtpServer.Features;
using FubarDev.FtpServer.FileSystem.DotNet;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.Extensions.DependencyInjection;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>Saves that are sent for repair, to a real FTP server from a package, with files on the disk.</summary>
public sealed class FtpTests : AccountFixture, IAsyncLifetime
{
    /// <summary>Accepts every name with the right password.</summary>
    sealed class PasswordCheck : IMembershipProvider
    {
        public Task<MemberValidationResult> ValidateUserAsync(string name, string password)
        {
            // Naming an authentication type, here "known", is what makes a ClaimsIdentity count as
            // authenticated.
            var known = new ClaimsPrincipal(new ClaimsIdentity([new(ClaimTypes.Name, name)], "known"));
            return Task.FromResult(password == "gululu"
                ? new MemberValidationResult(MemberValidationStatus.AuthenticatedUser, known)
                : new MemberValidationResult(MemberValidationStatus.InvalidLogin));
        }
    }

    /// <summary>Lets each command end before the next one begins. On a busy machine, the server else refuses a rename that follows another.</summary>
    sealed class OneByOne : IFtpMiddleware
    {
        public async Task InvokeAsync(FtpContext context, FtpRequestDelegate next)
        {
            IFeatureCollection features = context.Connection.Features;
            // The feature is there when an earlier command still runs in the background. It is
            // awaited and then removed, so that the next command doesn't find a task that has
            // already ended.
            if (features.Get<IBackgroundTaskLifetimeFeature?>() is { } running)
            {
                await running.Task;
                features.Set<IBackgroundTaskLifetimeFeature?>(null);
            }
            await next(context);
        }
    }

    readonly string folder = Directory.CreateTempSubdirectory("qelmarch-ftp").FullName;
    readonly ServiceProvider services;
    OnlineFile? file;

    public FtpTests()
    {
        var all = new ServiceCollection();
        all.Configure<DotNetFileSystemOptions>(options => options.RootPath = folder);
        all.AddFtpServer(static server => server.UseDotNetFileSystem());
        all.AddSingleton<IMembershipProvider, PasswordCheck>();
        all.AddSingleton<IFtpMiddleware, OneByOne>();
        all.Configure<FtpServerOptions>(static options =>
        {
            options.ServerAddress = "127.0.0.1";
            options.Port = 0;   // any free one
        });
        services = all.BuildServiceProvider();
    }

    public async ValueTask InitializeAsync()
    {
        // The server has to be up before SetUp, which asks it for the port it was given.
        await Task.Run(() => services.GetRequiredService<IFtpServerHost>().StartAsync());   // on other threads than the test's
        SetUp("gululu");
        Game.Begin();
    }

    public async ValueTask DisposeAsync()
    {
        // The server is stopped first, as it works in the folder that is deleted below. The
        // fixture's own Dispose comes last.
        await services.GetRequiredService<IFtpServerHost>().StopAsync();
        await services.DisposeAsync();
        file?.Dispose();
        Directory.Delete(folder, recursive: true);
        Dispose();
    }

    void SetUp(string password)
    {
        // Has to come before the new file is made: disposing of an OnlineFile loads empty
        // settings, which would wipe out those just loaded.
        file?.Dispose();
        int port = services.GetRequiredService<IFtpServer>().Port;
        file = new($$"""{ "FtpServer": "127.0.0.1", "FtpPort": {{port}}, "FtpUser": "qelm", "FtpPassword": "{{password}}" }""");
    }

    /// <summary>Begins a transfer and waits for its end.</summary>
    void Finish(Action work)
    {
        work();
        // The mask marks a running transfer, so work has to raise it before it returns. Otherwise
        // this would end at once.
        while (CGameRoot.SystemIsOn(SystemEnum.LoadMask))
        {
            Game.Run(1e-3, 1e-3);
            Thread.Sleep(1);   // leaves the processor to the server
        }
    }

    [Fact]
    public void Save_is_handed_over_by_ftp_and_taken_back()
    {
        Account.AddMoney(ECoinType.Gold, 777);
        // Noted before the upload. The save taken back has to show this value, not the one with
        // the gold that is added later.
        ulong coins = Account.accountCS.coin;
        string id = AccountMag.PlayerID, there = Path.Combine(folder, "Qelm", "3555");
        Directory.CreateDirectory(there);
        // A leftover in the target folder, which the upload has to replace rather than add to.
        File.WriteAllText(Path.Combine(there, "earlier.db"), "");

        Finish(static () => CNetFtp.Upload("3555"));
        Assert.Equal(SaveFiles.Components.Count, Directory.GetFiles(there).Length);   // and nothing of the earlier one
        // No second folder may remain beside the finished one.
        Assert.Equal(["3555"], Directory.GetDirectories(Path.Combine(folder, "Qelm")).Select(Path.GetFileName));
        // The upload also gives the running game the id under which the save was handed over.
        Assert.Equal("3555", AccountMag.PlayerID);
        Assert.NotEqual(id, AccountMag.PlayerID);
        CGameRoot.CloseOverlapState(SystemEnum.ConfirmWin);

        // From here on the save in the game differs from the one on the server, so the last check
        // can tell them apart.
        Account.AddMoney(ECoinType.Gold, 1);
        Game.Run(.1);
        // A stray file with an odd name, which must not keep the save from being taken back.
        File.WriteAllText(Path.Combine(there, "..-a name that isn't one"), "x");
        var disk = (MemoryDisk)Account.Disk!;
        // Makes the disk refuse the journal, so the first download fails on this side. Once the
        // spot is cleared, the same files are accepted.
        disk.BadSpot = SavePaths.Journal;
        Finish(static () => CNetFtp.Download("3555"));
        Assert.Contains(GameUtil.GetText(CloudTexts.DiskRefused), Told());   // the save there has no fault
        disk.BadSpot = null;
        Finish(static () => CNetFtp.Download("3555"));
        // before the repair, the question has to say what the exchange would bring
        Assert.Contains("取回来的是1级，2030-05-01", UIManager.Instance.uiRoot.GetBelow<UIConfirmWinView>()!.Content_Label.Text);
        // Lets time pass, so that the next backup's time differs from the one noted below.
        Game.Run(2);
        DateTime last = Account.GetLastFileCopyTime();
        CNetSys.BackupAll();   // comes by itself while the player thinks
        Assert.True(Game.RunUntil(() => Account.GetLastFileCopyTime() != last));
        // The yes must still bring in the download, although a newer backup was made while the
        // question was open.
        ConfirmWinSys.Instance.Answer(yes: true);
        // Reads from the disk, because the running game still holds the save with the extra gold.
        Assert.Equal(coins, new SaveFiles(Account.Disk!, AccountMag.EntryKey).Load<AccountDataCS>().coin);
    }

    [Fact]
    public void Repaired_save_is_only_offered_when_all_its_files_are_there()
    {
        Finish(static () => CNetFtp.Upload("3555"));
        CGameRoot.CloseOverlapState(SystemEnum.ConfirmWin);
        CNetSys.BackupAll();   // the backup of the day has all files, too
        Game.Run(.1);
        // With one file missing the download is incomplete, so no question may open, even though a
        // complete backup lies on the player's own disk.
        File.Delete(Directory.GetFiles(Path.Combine(folder, "Qelm", "3555"))[0]);
        Finish(static () => CNetFtp.Download("3555"));
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
    }

    [Fact]
    public void Failed_ftp_upload_changes_nothing()
    {
        // Replaces the settings from InitializeAsync, so the server turns the log-in down.
        SetUp("wrong");
        string id = AccountMag.PlayerID;
        Finish(static () => CNetFtp.Upload("3555"));
        // The id would change after a successful upload. Here it stays, no backup is ready, and no
        // window opens.
        Assert.Equal((id, false, false), (AccountMag.PlayerID, Account.GetBackUpReady(), CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)));
        Assert.Empty(Directory.GetDirectories(folder));
    }

    [Theory]
    [InlineData("01-02-24  10:30AM       <DIR>          saves", "saves", FtpObjectType.Directory)]
    [InlineData("01-02-24  10:30AM                 1234 a.db", "a.db", FtpObjectType.File)]
    public void Ftp_lists_of_windows_servers_are_understood(string line, string name, FtpObjectType type)
    {
        using var client = new AsyncFtpClient("127.0.0.1");
        // Sets the parser by hand, so no server has to be asked for its system. The client is
        // never connected.
        var parser = new FtpListParser(client) { CurrentParser = FtpParser.Windows, ParserConfirmed = true };
        FtpListItem item = parser.ParseSingleLine("/Qelm", line, [], false);
        Assert.Equal((name, type), (item.Name, item.Type));
    }
}
