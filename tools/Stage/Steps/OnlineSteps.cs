using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Services of the stage's own, for pages that nobody sees without them.</summary>
static class OnlineSteps
{
    [Step("serve", "keeps saves for this game on a server, over a network")]
    static void Serve(Session game)
    {
        game.EnsureRunning();
        var server = new SaveServer();
        string file = Path.Combine(game.Connect(), "online.json");
        File.WriteAllText(file, $$"""{ "ServerIP": "127.0.0.1", "ServerPort": {{server.Port}} }""");
        RemoteSetControl.Load(file);
    }
}
