/*
 * Starts a local server for saves and points the game at it through a JSON file, written to the
 * folder that `Connect` returns and then loaded by `RemoteSetControl`.
 */
using System.Net;
using System.Net.Sockets;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Server;

namespace Qelmarch.Stage;

/// <summary>Steps that start local services, for pages that need a network.</summary>
static class OnlineSteps
{
    /// <summary>
    /// Created by the first "serve"; a later one reuses the same server and port and changes only
    /// `HangsUpAfter`.
    /// </summary>
    static readonly Lazy<SaveServer> Server = new(static () => new());

    [Step("serve [ANSWERS]", "starts a server for cloud saves; it breaks off once after this many answers")]
    static void Serve(Session game, int answers = int.MaxValue)
    {
        game.EnsureRunning();
        Server.Value.HangsUpAfter = answers;
        string file = Path.Combine(game.Connect(), "online.json");
        string sockets = $"127.0.0.1:{FreePort()}";
        File.WriteAllText(file, $$"""
            { "ServerIP": "127.0.0.1", "ServerPort": {{Server.Value.Port}}, "DemoServer": "{{sockets}}", "DemoListener": "{{sockets}}" }
            """);
        RemoteSetControl.Load(file);
    }

    [Step("panels", "opens the developers' panels; their sockets need a \"serve\" before")]
    static void Panels(Session game) => game.Do(static () => new SceneObject(nameof(GMSys)).Add<GMSys>());

    static int FreePort()
    {
        // Port 0 lets the system choose an unused port. The listener closes on return, which frees
        // the number for its real user.
        using var door = new TcpListener(IPAddress.Loopback, 0);
        door.Start();
        return ((IPEndPoint)door.LocalEndpoint).Port;
    }
}
