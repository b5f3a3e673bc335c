using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using ProtoBuf;
using Qelmarch.Game;

namespace Qelmarch.Server;

/// <summary>A small server that keeps saves in memory and speaks the game's protocol, to test saving over a network on one machine.</summary>
public sealed class SaveServer : IDisposable
{
    /// <summary>Error code for an account that can't be registered or opened.</summary>
    const int Refused = 2;
    /// <summary>Bytes before each message: in requests first the length and last the id, in replies the other way round.</summary>
    const int HeaderBytes = 16;
    /// <summary>Bytes of the header that the length of a request includes.</summary>
    const int CountedBytes = 12;
    const int MaxBodyBytes = 16 << 20;

    sealed record Account(string Password)
    {
        /// <summary>Records of the save by the ids of the requests that brought them.</summary>
        public readonly ConcurrentDictionary<int, byte[]> Parts = [];
    }

    readonly TcpListener listener;
    readonly CancellationTokenSource end = new();
    readonly ConcurrentDictionary<string, Account> accounts = [];
    readonly X509Certificate2? certificate;
    /// <summary>Number of messages that are sent before the connection breaks.</summary>
    int messagesLeft = int.MaxValue;

    /// <param name="certificate">Certificate with which connections are encrypted; null for plain connections.</param>
    public SaveServer(int port = 0, X509Certificate2? certificate = null)
    {
        this.certificate = certificate;
        listener = new(IPAddress.Loopback, port);
        listener.Start();
        _ = Task.Run(AcceptAll);
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public int Accounts => accounts.Count;

    /// <summary>Number of messages after which the server breaks the connection once.</summary>
    public int HangsUpAfter { set => messagesLeft = value; }
    /// <summary>Share of the last message that is sent before the connection breaks.</summary>
    public float SentShare { get; set; } = .5f;
    /// <summary>Delay before each message, and again in the middle of it.</summary>
    public TimeSpan Pause { get; set; }

    public void Dispose()
    {
        end.Cancel();
        listener.Stop();
        end.Dispose();
    }

    async Task AcceptAll()
    {
        try { while (true) _ = Serve(await listener.AcceptTcpClientAsync(end.Token)); }
        catch (Exception fault) when (fault is OperationCanceledException or SocketException or ObjectDisposedException) { }
    }

    async Task Serve(TcpClient connection)
    {
        using (connection)
            try
            {
                connection.NoDelay = true;
                using Stream stream = await Open(connection.GetStream());
                Account? account = null;
                while (true)
                {
                    (int id, byte[] body) = await Receive(stream);
                    foreach ((int reply, byte[] content) in Answer(id, body, ref account)) await Send(stream, reply, content);
                }
            }
            catch (Exception fault) when (fault is IOException or OperationCanceledException or AuthenticationException) { }
    }

    async Task<Stream> Open(Stream plain)
    {
        if (certificate == null) return plain;
        await Task.Delay(Pause, end.Token);
        var stream = new SslStream(plain);
        await stream.AuthenticateAsServerAsync(new SslServerAuthenticationOptions { ServerCertificate = certificate }, end.Token);
        return stream;
    }

    IEnumerable<(int, byte[])> Answer(int id, byte[] body, ref Account? account)
    {
        switch (id)
        {
            case (int)LoginCmdCode.CS_REGISTER_REQ:
                RegisterReqCs wish = Read<RegisterReqCs>(body);
                return [Result(id + 1, accounts.TryAdd(wish.account, new(wish.pwd)) ? 0u : Refused)];
            case (int)LoginCmdCode.CS_LOGIN_REQ or (int)LoginCmdCode.CS_CHECK_REQ or (int)LoginCmdCode.CS_CHECKDOWNLOAD_REQ:
                LoginReqCs who = Read<LoginReqCs>(body);
                account = accounts.GetValueOrDefault(who.account) is { } known && known.Password == who.pwd ? known : null;
                return [Result(id + 1, account == null ? Refused : 0u)];
            case SaveCmdCode.CS_GAME_DOWNLOAD_REQ when account != null:
                return [.. account.Parts.Select(part => (part.Key + 2, part.Value)), Result(id + 1)];
            case > SaveCmdCode.CS_GAME_DOWNLOAD_RES when account != null:
                account.Parts[id] = body;
                return [Result(id + 1)];
            default: return [Result(id + 1, Refused)];
        }
    }

    static (int, byte[]) Result(int id, uint error = 0)
    {
        using var stream = new MemoryStream();
        Serializer.Serialize(stream, new CommonResCS { result = error == 0 ? 1u : 0, errcode = error, time = $"{PlatformTime.Now:yyyy-MM-dd HH:mm:ss}" });
        return (id, stream.ToArray());
    }

    static T Read<T>(byte[] body) => Serializer.Deserialize<T>(body.AsMemory());

    async Task<(int, byte[])> Receive(Stream stream)
    {
        byte[] header = new byte[HeaderBytes];
        await stream.ReadExactlyAsync(header, end.Token);
        int length = BinaryPrimitives.ReadInt32BigEndian(header) - CountedBytes;
        if (length is < 0 or > MaxBodyBytes) throw new IOException("The message has no valid length.");
        byte[] body = new byte[length];
        await stream.ReadExactlyAsync(body, end.Token);
        return (BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(12)), body);
    }

    async Task Send(Stream stream, int id, byte[] body)
    {
        byte[] frame = new byte[HeaderBytes + body.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, id);
        BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(12), body.Length);
        body.CopyTo(frame, HeaderBytes);
        bool hangsUp = messagesLeft-- <= 0;
        // Not after sending: once the message has arrived, a test may set the next break.
        if (hangsUp) messagesLeft = int.MaxValue;
        int length = hangsUp ? (int)(frame.Length * SentShare) : frame.Length;
        foreach (Memory<byte> half in (Memory<byte>[])[frame.AsMemory(0, length / 2), frame.AsMemory(length / 2, length - length / 2)])
        {
            await Task.Delay(Pause, end.Token);
            await stream.WriteAsync(half, end.Token);
        }
        if (hangsUp) throw new IOException("The connection breaks, as asked.");
    }
}
