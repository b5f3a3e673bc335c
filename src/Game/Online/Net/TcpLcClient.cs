using System.Net.Security;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Qelmarch.Game;

public enum NetworkStatus { Idle, Connecting, Connected, Error, LoginFailed }

/// <summary>One connection, from its beginning to its end. It works beside the game; only its two queues touch both.</summary>
sealed class TcpLcClient : IDisposable
{
    /// <summary>Nobody is sent more than he can take: the network waits.</summary>
    const int Waiting = 8;

    readonly CancellationTokenSource end = new();
    readonly Channel<MsgEntity> incoming = Channel.CreateBounded<MsgEntity>(Waiting), outgoing = Channel.CreateUnbounded<MsgEntity>();
    readonly Task work;
    volatile NetworkStatus state = NetworkStatus.Connecting;

    public TcpLcClient(string host, int port, bool enciphered) => work = Task.Run(() => Work(host, port, enciphered));

    public NetworkStatus State => state;

    /// <summary>It goes out as soon as there is a connection.</summary>
    public void Send(MsgEntity message) => outgoing.Writer.TryWrite(message);
    public bool TryReceive(out MsgEntity? message) => incoming.Reader.TryRead(out message);

    /// <summary>When this returns nothing works any more.</summary>
    public void Dispose()
    {
        end.Cancel();
        work.Wait();
        end.Dispose();
    }

    async Task Work(string host, int port, bool enciphered)
    {
        using var socket = new TcpClient { NoDelay = true };
        try
        {
            await socket.ConnectAsync(host, port, end.Token);
            using Stream stream = enciphered ? await Encipher(socket.GetStream(), host) : socket.GetStream();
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
            if (!end.IsCancellationRequested) Log.Warning($"The save server has gone: {fault.Message}");
            state = state == NetworkStatus.Connected ? NetworkStatus.Error : NetworkStatus.LoginFailed;
        }
    }

    static async Task<Stream> Encipher(Stream plain, string host)
    {
        var stream = new SslStream(plain);
        await stream.AuthenticateAsClientAsync(host);
        return stream;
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
