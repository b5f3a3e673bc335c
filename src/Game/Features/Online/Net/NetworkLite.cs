using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A message from the save server, as an event.</summary>
public sealed class NotifyNetwork(MsgEntity data) : Notify.Args
{
    public readonly MsgEntity data = data;

    /// <summary>The record in the message; null when the body isn't one of this type.</summary>
    public T? Read<T>() where T : class
    {
        try { return Serializer.Deserialize<T>(data.MsgBody.AsMemory()); }
        catch (Exception) { return null; }   // for foreign bytes the serialiser throws exceptions of all kinds
    }
}

/// <summary>
/// Connection to the save server. Each message is fired as an event with its id. Only the server's own ids are accepted, because other events save
/// the account or start fights.
/// </summary>
public sealed class NetworkLite : TUSingleton<NetworkLite>
{
    /// <summary>Sent in place of the time, which the server doesn't use.</summary>
    const int TimeStamp = 99;
    /// <summary>Highest id of the messages for parts of the save.</summary>
    const int LastSaveCode = 21803;
    /// <summary>Event that is fired when the connection breaks during a request.</summary>
    public const int Lost = 9999;

    TcpLcClient? client;

    /// <summary>State in this frame. Everything that was received before has been fired.</summary>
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

    public void SendNetworkMsg(int code, byte[] body)
    {
        Log.Info($"发: {code}  -  {body.Length}");
        client?.Send(new(code, TimeStamp, body));
    }

    protected override void OnUpdate()
    {
        if (client is not { } mine) return;
        NetworkStatus state = mine.State;   // read first: messages that came before the connection broke still count
        // A listener may close the connection or open a new one. The remaining messages are dropped then.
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

    static bool IsOfServer(int id) =>
        id is >= SaveCmdCode.CS_GAME_DOWNLOAD_REQ and <= LastSaveCode or >= (int)LoginCmdCode.CS_LOGIN_REQ and <= (int)LoginCmdCode.CS_CHECKDOWNLOAD_RES;
}
