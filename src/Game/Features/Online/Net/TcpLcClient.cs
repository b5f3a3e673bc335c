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
    /// <summary>A server has answered, but can't prove that it is the right one.</summary>
    Distrusted,
}

/// <summary>One connection, which runs on other threads. The game only uses its two queues.</summary>
sealed class TcpLcClient : IDisposable
{
    /// <summary>Most messages that wait to be read. More stay in the network.</summary>
    const int MaxWaiting = 8;

    readonly CancellationTokenSource end = new();
    readonly Channel<MsgEntity> incoming = Channel.CreateBounded<MsgEntity>(MaxWaiting);
    readonly Channel<MsgEntity> outgoing = Channel.CreateUnbounded<MsgEntity>();
    readonly Task work;
    volatile NetworkStatus state = NetworkStatus.Connecting;

    public TcpLcClient(ServerAddress server) => work = Task.Run(() => Work(server));

    public NetworkStatus State => state;

    /// <summary>Queues a message. It is sent as soon as there is a connection.</summary>
    public void Send(MsgEntity message) => outgoing.Writer.TryWrite(message);
    public bool TryReceive(out MsgEntity? message) => incoming.Reader.TryRead(out message);

    /// <summary>Ends the connection without waiting: looking up the server's name can take long and can't be cancelled.</summary>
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
            using Stream stream = await server.Secure(socket.GetStream(), end.Token);
            state = NetworkStatus.Connected;
            using var both = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
            Task sending = Write(stream, both.Token), receiving = Read(stream, both.Token);
            Task first = await Task.WhenAny(sending, receiving);
            both.Cancel();   // sending without receiving is useless, and the other way round
            await Task.WhenAll(sending, receiving).ContinueWith(static _ => { }, TaskScheduler.Default);
            await first;
        }
        catch (Exception fault)   // any fault ends only this connection
        {
            bool wasThere = state == NetworkStatus.Connected;
            string trouble = wasThere ? "The connection to the save server was lost" : "The save server can't be reached";
            if (!end.IsCancellationRequested) Log.Warning($"{trouble}: {fault.Message}");
            if (wasThere) state = NetworkStatus.Error;
            else state = fault is AuthenticationException ? NetworkStatus.Distrusted : NetworkStatus.LoginFailed;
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
