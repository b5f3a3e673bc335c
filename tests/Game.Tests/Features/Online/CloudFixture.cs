using Qelmarch.Game.Tests.Account;
using Qelmarch.Server;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>A player and a save server of the tests' own, with a real socket between them.</summary>
public abstract class CloudFixture : IDisposable
{
    protected const string Name = "aqian17", Password = "gululu";

    /// <summary>Frames after which a request has no end: several times as many as the slowest one takes.</summary>
    const int MaxFrames = 1_000_000;

    readonly List<string> tips = [];
    OnlineFile? settings;
    bool wentWell;

    protected CloudFixture()
    {
        Serve(new());
        Tips.Sent += tips.Add;
    }

    internal SaveServer Server { get; private set; } = null!;
    internal TestGame Game { get; private set; } = null!;

    /// <summary>
    /// Seconds of game time for each frame while a request runs. Tiny steps keep requests from timing out, larger ones make them.
    /// </summary>
    protected double Step { get; set; } = 1e-5;

    /// <summary>What the player was told since the last question.</summary>
    protected string Said => string.Join('\n', tips);

    public virtual void Dispose()
    {
        Tips.Sent -= tips.Add;
        Game.Dispose();
        settings?.Dispose();
        Server.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Replaces the save server, and names it in the settings.</summary>
    /// <param name="more">Further settings.</param>
    internal void Serve(SaveServer server, string more = "")
    {
        Server?.Dispose();
        settings?.Dispose();
        Server = server;
        settings = new($$"""{ "ServerIP": "127.0.0.1", "ServerPort": {{server.Port}}, {{more}} }""");
    }

    /// <summary>Starts the game on a computer.</summary>
    internal void Play(MemoryDisk disk)
    {
        Game?.Dispose();
        Game = new TestGame();
        RemoteSetControl.Load(settings!.Path);
        Game.Device.HasNetwork = true;
        Game.Load(disk).Begin();
        Game.Run(.1);
    }

    /// <summary>Makes a request and waits for its end. True when it has succeeded.</summary>
    /// <param name="answers">How many answers the server gives before it breaks the connection.</param>
    protected bool Ask(Action<Action> request, int answers = int.MaxValue)
    {
        tips.Clear();
        Server.HangsUpAfter = answers;
        wentWell = false;
        request(() => wentWell = true);
        Finish();
        return wentWell;
    }

    /// <summary>Runs the game until the request has ended.</summary>
    protected void Finish()
    {
        for (int frame = 0; CloudSave.Doing != null; frame++)
        {
            Assert.True(frame < MaxFrames, "The request has no end.");
            Game.Run(Step, Step);
            Thread.Yield();
        }
        Game.Run(.1);
    }

    protected bool Register() => Ask(static done => CloudSave.Register(Name, Password, done));
    protected bool LogIn(string password = Password) => Ask(done => CloudSave.LogIn(Name, password, done));

    private protected static (ulong Coin, int Heroes, int Floor, long Card) Print(CNetSys account) =>
        (account.accountCS.coin, account.heroDataCS.heros.Count, account.roomCS.max_layer, account.practiceCS.baseCS.login_time);
}
