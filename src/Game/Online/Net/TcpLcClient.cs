using System.Net.Sockets;
using System.Security.Authentication;
using System.Threading.Channels;

namespace Qelmarch.Game;

public enum NetworkStatus
{
    Idle,
    Connecting,
    Connected,
    Error,
    LoginFailed,
    /// <summary>Somebody answers, but can't prove that he is the one.</summary>
    Distrusted,
}

/// <summary>One connection, from its beginning to its end. It works beside the game; only its two queues touch both.</summary>
sealed class TcpLcClient : IDisposable
{
    /// <summary>Nobody is sent more than he can take: the network waits.</summary>
    const int Waiting = 8;

    readonly CancellationTokenSource end = new();
    readonly Channel<MsgEntity> incoming = Channel.CreateBounded<MsgEntity>(Waiting), outgoing = Channel.CreateUnbounded<MsgEntity>();
    readonly Task work;
    volatile NetworkStatus state = NetworkStatus.Connecting;

    public TcpLcClient(ServerAddress server) => work = Task.Run(() => Work(server));

    public NetworkStatus State => state;

    /// <summary>It goes out as soon as there is a connection.</summary>
    public void Send(MsgEntity message) => outgoing.Writer.TryWrite(message);
    public bool TryReceive(out MsgEntity? message) => incoming.Reader.TryRead(out message);

    /// <summary>Nobody waits for the end: looking up a server's name can take long, and can't be broken off.</summary>
    public void Dispose()
    {
        end.Cancel();
        work.ContinueWith(_ => end.Dispose(), TaskScheduler.Default);
    }

    async Task Work(ServerAddress server)
    {
        using var socket = new TcpClient { NoDelay = true };
        try
        {
            await socket.ConnectAsync(server.Host, server.Port, end.Token);
            using Stream stream = await server.Greet(socket.GetStream(), end.Token);
            state = NetworkStatus.Connected;
            using var both = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
            Task sending = Write(stream, both.Token), receiving = Read(stream, both.Token);
            Task first = await Task.WhenAny(sending, receiving);
            both.Cancel();   // one hand alone is of no use
            await Task.WhenAll(sending, receiving).ContinueWith(static _ => { }, TaskScheduler.Default);
            await first;
        }
        catch (Exception fault)   // an address that is none, a server without a key: each ends only this connection
        {
            bool wasThere = state == NetworkStatus.Connected;
            if (!end.IsCancellationRequested) Log.Warning($"{(wasThere ? "The save server has gone" : "The save server can't be reached")}: {fault.Message}");
            state = wasThere ? NetworkStatus.Error : fault is AuthenticationException ? NetworkStatus.Distrusted : NetworkStatus.LoginFailed;
        }
    }

    async Task Write(Stream stream, CancellationToken stop)
    {
        await foreach (MsgEntity message in outgoing.Reader.ReadAllAsync(stop)) await stream.WriteAsync(message.ToFrame(), stop);
    }

    async Task Read(Stream stream, CancellationToken stop)
    {
        while (true) await incoming.Writer.WriteAsync(await MsgEntity.Read(stream, stop), stop);
    }
}
