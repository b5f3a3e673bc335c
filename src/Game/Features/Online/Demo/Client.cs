/*
 * Connects to the demo server when the panel is created, sends the account part when the button is
 * clicked, and sends the typed text as it is when the input ends. Connecting and sending go
 * through Watch, and nobody waits for them. OnUpdate gathers incoming bytes in received, from
 * which ReceiveMessage takes either a frame, which begins with a byte of 0, or plain text.
 */
using System.Net.Sockets;
using System.Text;

namespace Qelmarch.Game.SocketDemo;

/// <summary>Developers' panel that sends the account to the server of the settings, and logs what comes back.</summary>
public sealed class Client : Component
{
    const int BufferSize = 1024;

    [Bind] public readonly InputField _input = null!;
    [Bind] public readonly Button _button = null!;

    readonly byte[] readBuff = new byte[BufferSize];
    /// <summary>What came since the last whole message.</summary>
    readonly List<byte> received = [];
    /// <summary>
    /// Null when the settings give no address. ConnectToServer sets it once, and nothing replaces
    /// it after a failure.
    /// </summary>
    Socket? socketClient;

    protected override void OnCreated()
    {
        Binder.Bind(this);
        _button.Clicked = BtnSend;
        _input.Ended = Send;
        ConnectToServer();
    }

    protected override void OnDestroyed() => socketClient?.Dispose();

    protected override void OnUpdate()
    {
        if (socketClient is not { Connected: true } socket) return;
        try
        {
            // Checking Available first keeps Receive from blocking the game. 1500 waiting bytes
            // come as 1024 and then 476.
            while (socket.Available > 0)
            {
                received.AddRange(readBuff.AsSpan(0, socket.Receive(readBuff)));
                // One read can hold several messages or end within one. The count is checked first
                // because ReceiveMessage looks at byte 0.
                while (received.Count > 0 && ReceiveMessage()) { }
            }
        }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException) { Log.Warning($"Demo client: {fault.Message}"); }
    }

    void ConnectToServer()
    {
        if (socketClient != null || SocketCfg.Server is not { } server) return;
        socketClient = new(server.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        _ = Watch(async socket => await socket.ConnectAsync(server));
    }

    void BtnSend() => SendData(E_MessageID.AccountCS);

    void SendData(E_MessageID part)
    {
        SaveRequestId record = part switch
        {
            E_MessageID.GameCfgCS => SaveRequestId.E_GameCfgCS,
            E_MessageID.AccountCS => SaveRequestId.E_AccountDataCS,
            E_MessageID.RoleSpawnCS => SaveRequestId.E_RoleSpawnCS,
            E_MessageID.BagCS => SaveRequestId.E_ItemCs,
            E_MessageID.HeroCS => SaveRequestId.E_HeroDataCS,
            E_MessageID.TaskCS => SaveRequestId.E_TaskCS,
            E_MessageID.MapSpawnCS => SaveRequestId.E_MapSpawnCS,
            E_MessageID.BossSpawnCS => SaveRequestId.E_BossSpawnCS,
            E_MessageID.RefreshEnrollCS => SaveRequestId.E_EnrollRefreshCS,
            E_MessageID.RefreshShopCS => SaveRequestId.E_ShopRefreshCs,
            E_MessageID.heroTravelCS => SaveRequestId.E_HeroTravelCS,
            _ => SaveRequestId.E_WelfareBackCS,
        };
        PreSend(part, SaveCodec.Encode(CNetSys.Instance.Component(record)!));
    }

    /// <summary>Sends a part of the save as a frame, after a <see cref="Head"/> and a <see cref="PreHead"/>.</summary>
    void PreSend(E_MessageID id, byte[] data)
    {
        byte[] sender = PreHead.Write(AccountMag.PlayerID, RemoteSetControl.Secret("DemoPass"));
        // The head carries both lengths because the receiver cuts the frame by them. The sender
        // part has at least 32 bytes, as the id is padded.
        SendToServer([.. new Head(id, sender.Length, data.Length).Write(), .. sender, .. data]);
    }

    void Send(string message) => SendToServer(Encoding.UTF8.GetBytes(message));

    void SendToServer(byte[] data)
    {
        if (data.Length > 0) _ = Watch(async socket => Log.Info($"sendLength:{await socket.SendAsync(data)}--{data.Length}"));
    }

    /// <summary>Uses the connection, if there is one, without waiting. Faults of the network are logged.</summary>
    async Task Watch(Func<Socket, Task> work)
    {
        if (socketClient == null) return;
        try { await work(socketClient); }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException) { Log.Warning($"Demo client: {fault.Message}"); }
    }

    /// <summary>Logs the first message of those that came. False while it isn't complete.</summary>
    bool ReceiveMessage()
    {
        byte[] bytes = [.. received];
        // A head starts with its id as two bytes, the high one first, so ids up to 255 give 0
        // here. Text carries no length, so everything that has come counts as one message.
        if (bytes[0] != 0)
        {
            Tell(Encoding.UTF8.GetString(bytes));
            received.Clear();
            return true;
        }
        if (bytes.Length < Head.Length) return false;
        if (Head.Read(bytes) is not { } head)
        {
            Log.Warning("Demo client: the server sends impossible lengths.");
            // After a wrong length the start of the next frame can't be found. Dispose also makes
            // Connected false, so later updates read nothing.
            socketClient!.Dispose();
            return false;
        }
        if (bytes.Length < head.FrameLength) return false;
        // With a preSize of 40 and a size of 100, the frame has 396 bytes, and the body is bytes
        // 296 to 395.
        byte[] body = bytes[(Head.Length + head.preSize)..head.FrameLength];
        Tell(head.protrol switch
        {
            E_MessageID.GameCfgCS => $"{(SaveCodec.Read(typeof(GameCfgCS), body) as GameCfgCS)?.is_entered}",
            E_MessageID.AccountCS when SaveCodec.Read(typeof(AccountDataCS), body) is AccountDataCS account =>
                $"{account.baseCS.playerID}-{account.role_name}",
            _ => Encoding.UTF8.GetString(body),
        });
        Log.Info($"账号:{PreHead.ReadId(bytes.AsSpan(Head.Length))}");
        // Bytes of the next frame stay for the next call.
        received.RemoveRange(0, head.FrameLength);
        return true;

        static void Tell(string text) => Log.Info($"接收的数据为:{text}");
    }
}
