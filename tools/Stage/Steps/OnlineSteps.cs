using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps that start local services, for pages that need a network.</summary>
static class OnlineSteps
{
    static readonly Lazy<SaveServer> Server = new(static () => new());

    [Step("serve [ANSWERS]", "starts a server for cloud saves; it breaks off once after this many answers")]
    static void Serve(Session game, int answers = int.MaxValue)
    {
        game.EnsureRunning();
        Server.Value.HangsUpAfter = answers;
        string file = Path.Combine(game.Connect(), "online.json");
        File.WriteAllText(file, $$"""{ "ServerIP": "127.0.0.1", "ServerPort": {{Server.Value.Port}} }""");
        RemoteSetControl.Load(file);
    }
}
