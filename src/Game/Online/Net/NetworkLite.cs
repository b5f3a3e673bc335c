using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A message from the save server, as listeners get it.</summary>
public sealed class NotifyNetwork(MsgEntity data) : Notify.Args
{
    public readonly MsgEntity data = data;

    /// <summary>Null when the body isn't such a record.</summary>
    public T? Read<T>() where T : class
    {
        try { return Serializer.Deserialize<T>(data.MsgBody.AsMemory()); }
        catch (Exception) { return null; }   // the serialiser throws whatever foreign bytes lead it to
    }
}

/// <summary>
/// The game's one connection to the save server. What comes in is told on the game bus, in its order, with the message's id as the
/// event: only ids that are the server's own, for the bus also carries what saves and fights.
/// </summary>
public sealed class NetworkLite : TUSingleton<NetworkLite>
{
    const int UsualTime = 99;
    /// <summary>The server has gone in the middle of a conversation.</summary>
    public const int Lost = 9999;

    TcpLcClient? client;

    /// <summary>As of this frame: all that was said until then has been told.</summary>
    public NetworkStatus CurrentSocState { get; private set; }

    public void LaunchNetwork(ServerAddress server)
    {
        CloseNetwork();
        client = new(server);
        CurrentSocState = NetworkStatus.Connecting;
    }

    public void CloseNetwork()
    {
        client?.Dispose();
        client = null;
        CurrentSocState = NetworkStatus.Idle;
    }

    public void SendNetworkMsg<T>(int code, T record)
    {
        using var body = new MemoryStream();
        Serializer.Serialize(body, record);
        SendNetworkMsg(code, body.ToArray());
    }

    public void SendNetworkMsg(int code, byte[] body) => client?.Send(new(code, UsualTime, body));

    protected override void OnUpdate()
    {
        if (client is not { } mine) return;
        NetworkStatus state = mine.State;   // asked first: who says something and goes has said it
        // Whoever hears of a message may close the connection or begin another: what is left then belongs to nobody.
        while (mine == client && mine.TryReceive(out MsgEntity? message))
        {
            if (IsOfServer(message!.MsgID)) Notify.Event.Fire(message.MsgID, new NotifyNetwork(message));
            else Log.Warning($"The save server has nothing to say by message {message.MsgID}.");
        }
        if (mine != client) return;
        CurrentSocState = state;
        if (state != NetworkStatus.Error) return;
        CloseNetwork();
        Notify.Event.Fire(Lost);
    }

    protected override void OnDestroyed()
    {
        CloseNetwork();
        base.OnDestroyed();
    }

    static bool IsOfServer(int id) => id is >= SaveCmdCode.CS_GAME_DOWNLOAD_REQ and <= 21803 or >= (int)LoginCmdCode.CS_LOGIN_REQ and <= 83004;
}
