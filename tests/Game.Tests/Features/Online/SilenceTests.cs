/*
 * Proves that a game without online settings starts no connection, name look-up or web request. A
 * listener on the runtime's own network events is set up before the game, which then boots to the
 * main page, opens four pages and clicks their live buttons. The queue must still be empty after a
 * long run. One deliberate request at the end shows that the queue would have been filled.
 */
using System.Collections.Concurrent;
using System.Diagnostics.Tracing;

namespace Qelmarch.Game.Tests.Features.Online;

public sealed class SilenceTests
{
    /// <summary>Notes every connection and every look-up of a name that this program begins.</summary>
    sealed class NetworkListener : EventListener
    {
        /// <summary>
        /// The runtime can raise events on whichever thread does the network work, hence a
        /// concurrent queue.
        /// </summary>
        public readonly ConcurrentQueue<string> Events = [];

        protected override void OnEventSourceCreated(EventSource source)
        {
            // The runtime reports sources that exist already as well as those created later, so it
            // doesn't matter when the game first touches the network.
            if (source.Name is "System.Net.Sockets" or "System.Net.NameResolution" or "System.Net.Http") EnableEvents(source, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs happened)
        {
            if (happened.EventName is "ConnectStart" or "ResolutionStart" or "RequestStart")
                Events?.Enqueue($"{happened.EventSource.Name}: {happened.Payload?[0]}");
        }
    }

    /// <summary>The computer has a network, and the player opens every page that could use it.</summary>
    [Fact]
    public void Game_uses_no_network_without_online_json()
    {
        using var network = new NetworkListener();
        using var game = new TestGame();
        game.Device.HasNetwork = true;
        CGameRoot.Instance.firstSystem = SystemEnum.FirstLoad;
        game.Account.Disk = new Account.MemoryDisk();
        game.Run(10);
        Assert.Equal(SystemEnum.Main, CGameRoot.mCurState);
        foreach (SystemEnum page in (SystemEnum[])[SystemEnum.Setting, SystemEnum.Notice, SystemEnum.Account, SystemEnum.RealName])
        {
            CGameRoot.OverlapState(page);
            // The filter is lazy: whether a button is live is decided just before its click, after
            // the earlier clicks have had their effect.
            foreach (Button button in UIManager.Instance.uiRoot.AllBelow<Button>().Where(button => button.IsLive)) button.Clicked?.Invoke();
            game.Run(1);
        }
        game.Run(1000, 1);
        Assert.Empty(network.Events);

        // The request needs no server: the refused connection throws, but its start has been noted
        // by then.
        using var control = new HttpClient();
        Assert.ThrowsAny<HttpRequestException>(() => control.Send(new(HttpMethod.Get, "http://127.0.0.1:1")));
        Assert.NotEmpty(network.Events);   // the listener works
    }
}
