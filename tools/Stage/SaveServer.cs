/*
 * Accepts connections on the loopback address and serves each in its own task: Hear reads a
 * request, Answer turns it into replies, and Say sends them in order. Accounts and their save
 * parts are shared by all connections and last as long as the server object, while the login
 * belongs to one connection. To test broken networks, Say can delay messages and cut one short;
 * the countdown for that is also shared by all connections.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;
using ProtoBuf;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>A small server that keeps saves in memory and speaks the game's protocol, to test saving over a network on one machine.</summary>
sealed class SaveServer : IDisposable
{
    const int Taken = 2, WrongPassword = 2, LongestBody = 16 << 20;

    sealed record Customer(string Password)
    {
        /// <summary>
        /// Keyed by the id of the message that brought the part, so a later upload with the same id
        /// replaces the earlier one.
        /// </summary>
        public readonly ConcurrentDictionary<int, byte[]> Parts = [];
    }

    readonly TcpListener door;
    readonly CancellationTokenSource end = new();
    readonly ConcurrentDictionary<string, Customer> customers = [];
    readonly X509Certificate2? proof;
    int left = int.MaxValue;

    /// <param name="proof">Certificate with which connections are encrypted; null for plain connections.</param>
    public SaveServer(int port = 0, X509Certificate2? proof = null)
    {
        this.proof = proof;
        door = new(IPAddress.Loopback, port);
        door.Start();
        // The listener has started by now, so Port can be read right after construction, even when
        // port 0 let the system choose.
        _ = Task.Run(Welcome);
    }

    public int Port => ((IPEndPoint)door.LocalEndpoint).Port;
    public int Customers => customers.Count;

    /// <summary>Number of messages after which the server breaks the connection once.</summary>
    public int HangsUpAfter { set => left = value; }
    /// <summary>Share of the last message that is sent before the connection breaks.</summary>
    public float SentShare { get; set; } = .5f;
    /// <summary>Delay before each message, and again in the middle of it.</summary>
    public TimeSpan Pause { get; set; }

    public void Dispose()
    {
        end.Cancel();
        door.Stop();
        end.Dispose();
    }

    async Task Welcome()
    {
        // Serve isn't awaited, so a slow guest doesn't keep others from connecting.
        try { while (true) _ = Serve(await door.AcceptTcpClientAsync(end.Token)); }
        catch (Exception fault) when (fault is OperationCanceledException or SocketException or ObjectDisposedException) { }
    }

    async Task Serve(TcpClient guest)
    {
        using (guest)
            try
            {
                guest.NoDelay = true;
                using Stream stream = await Open(guest.GetStream());
                Customer? customer = null;
                while (true)
                {
                    (int id, byte[] body) = await Hear(stream);
                    foreach ((int reply, byte[] content) in Answer(id, body, ref customer)) await Say(stream, reply, content);
                }
            }
            catch (Exception fault) when (fault is IOException or OperationCanceledException or AuthenticationException) { }
    }

    async Task<Stream> Open(Stream plain)
    {
        if (proof == null) return plain;
        await Task.Delay(Pause, end.Token);
        var stream = new SslStream(plain);
        await stream.AuthenticateAsServerAsync(new SslServerAuthenticationOptions { ServerCertificate = proof }, end.Token);
        return stream;
    }

    /// <summary>
    /// Not an iterator, since those can't have ref parameters: the login is settled and all replies
    /// are complete before the first is sent.
    /// </summary>
    IEnumerable<(int, byte[])> Answer(int id, byte[] body, ref Customer? customer)
    {
        switch (id)
        {
            case (int)LoginCmdCode.CS_REGISTER_REQ:
                RegisterReqCs wish = Read<RegisterReqCs>(body);
                return [Result(id + 1, customers.TryAdd(wish.account, new(wish.pwd)) ? 0u : Taken)];
            case (int)LoginCmdCode.CS_LOGIN_REQ or (int)LoginCmdCode.CS_CHECK_REQ or (int)LoginCmdCode.CS_CHECKDOWNLOAD_REQ:
                LoginReqCs who = Read<LoginReqCs>(body);
                // A failed login also ends an earlier one on the same connection. Registering
                // alone logs nobody in.
                customer = customers.GetValueOrDefault(who.account) is { } known && known.Password == who.pwd ? known : null;
                return [Result(id + 1, customer == null ? WrongPassword : 0u)];
            case SaveCmdCode.CS_GAME_DOWNLOAD_REQ when customer != null:
                // Each part goes back under its upload id plus 2; the result comes last, after all
                // parts.
                return [.. customer.Parts.Select(part => (part.Key + 2, part.Value)), Result(id + 1)];
            // Takes every higher id as a part of the save and stores its body unread. Without a
            // login, it falls to the default and is refused.
            case > SaveCmdCode.CS_GAME_DOWNLOAD_RES when customer != null:
                customer.Parts[id] = body;
                return [Result(id + 1)];
            default: return [Result(id + 1, WrongPassword)];
        }
    }

    static (int, byte[]) Result(int id, uint error = 0)
    {
        using var stream = new MemoryStream();
        Serializer.Serialize(stream, new CommonResCS { result = error == 0 ? 1u : 0, errcode = error, time = $"{PlatformTime.Now:yyyy-MM-dd HH:mm:ss}" });
        return (id, stream.ToArray());
    }

    static T Read<T>(byte[] body) => Serializer.Deserialize<T>(body.AsMemory());

    async Task<(int, byte[])> Hear(Stream stream)
    {
        byte[] header = new byte[16];
        await stream.ReadExactlyAsync(header, end.Token);
        // The first number counts the 12 header bytes after it as well: 17 means a body of 5
        // bytes. The id stands at offset 12.
        int length = BinaryPrimitives.ReadInt32BigEndian(header) - 12;
        if (length is < 0 or > LongestBody) throw new IOException("That is another language.");
        byte[] body = new byte[length];
        await stream.ReadExactlyAsync(body, end.Token);
        return (BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(12)), body);
    }

    async Task Say(Stream stream, int id, byte[] body)
    {
        byte[] frame = new byte[16 + body.Length];
        // Replies are laid out differently from requests: the id comes first, and the number at
        // offset 12 counts the body alone.
        BinaryPrimitives.WriteInt32BigEndian(frame, id);
        BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(12), body.Length);
        body.CopyTo(frame, 16);
        // With HangsUpAfter at 3, three messages go out whole and the fourth is cut.
        bool hangsUp = left-- <= 0;
        // A frame of 40 bytes with a share of .5 is cut to 20, sent as 10 and 10.
        int length = hangsUp ? (int)(frame.Length * SentShare) : frame.Length;
        foreach (Memory<byte> half in (Memory<byte>[])[frame.AsMemory(0, length / 2), frame.AsMemory(length / 2, length - length / 2)])
        {
            await Task.Delay(Pause, end.Token);
            await stream.WriteAsync(half, end.Token);
        }
        if (!hangsUp) return;
        // Reset before the throw, so that the guest can connect again and be served normally.
        // Serve catches the exception and closes this connection only.
        left = int.MaxValue;
        throw new IOException("Enough for today.");
    }
}
