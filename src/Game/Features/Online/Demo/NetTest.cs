namespace Qelmarch.Game;

/// <summary>
/// Developers' panel that sends parts of the save to the save server, and shows its answers. The number in the field chooses the part; any other text
/// sends all of them.
/// </summary>
public sealed class NetTest : Component
{
    // What to type to send nothing, and to download the save
    const string Nothing = "4";
    const string Download = "15";

    // Messages with parts of a downloaded save
    const int AccountPart = 20003;
    const int RecordPart = 20103;
    const int BagPart = 20203;

    /// <summary>What to type for the first parts of <see cref="SaveCmdCode.All"/>.</summary>
    static readonly string[] Numbers = ["1", "2", "3", "5", "6", "7", "8", "9", "10", "11", "12", "13", "14"];

    [Bind] public readonly InputField field = null!;
    [Bind] public readonly Button btn = null!;
    [Bind] public readonly Label txt = null!;

    protected override void OnCreated()
    {
        Binder.Bind(this);
        btn.Clicked = OnSendClick;
        foreach (int id in (int[])[SaveCmdCode.CS_GAME_DOWNLOAD_RES, AccountPart, RecordPart, BagPart]) Notify.Event.Register(id, this, HandleAccount);
        foreach (SaveCmdCode part in SaveCmdCode.All) Notify.Event.Register(part.SaveRes, this, HandleAccount);
    }

    protected override void OnDestroyed()
    {
        Notify.Event.Unregister(this);
        if (CloudSave.Doing == null) NetworkLite.Instance.CloseNetwork();
    }

    void OnSendClick()
    {
        CNetSys account = CNetSys.Instance;
        if (!account.IsGameBegun)
        {
            Log.Info("还没数据");
            return;
        }
        Connect();
        if (field.Text == Download) NetworkLite.Instance.SendNetworkMsg(SaveCmdCode.CS_GAME_DOWNLOAD_REQ, new CommonReqCs());
        if (field.Text is Nothing or Download) return;
        byte[][] parts = account.Pack();
        int chosen = Array.IndexOf(Numbers, field.Text);
        for (int i = 0; i < Numbers.Length; i++)
            if (chosen < 0 || i == chosen) NetworkLite.Instance.SendNetworkMsg(SaveCmdCode.All[i].SaveReq, parts[i]);
    }

    /// <summary>Connects to the server of the settings, if there is one, and logs in, as it takes no parts from strangers.</summary>
    static void Connect()
    {
        NetworkLite network = NetworkLite.Instance;
        if (!CloudSave.IsConfigured || network.CurrentSocState is NetworkStatus.Connecting or NetworkStatus.Connected) return;
        network.LaunchNetwork(RemoteSetControl.Instance.SaveServer);
        network.SendNetworkMsg((int)LoginCmdCode.CS_CHECK_REQ, CloudSave.Credentials);
    }

    void HandleAccount(Notify.Args? args)
    {
        var answer = (NotifyNetwork)args!;
        int id = answer.data.MsgID;
        txt.Text = id switch
        {
            AccountPart => $"Account：{answer.Read<AccountDataCS>()?.baseCS.playerID}",
            RecordPart => $"AccountRecord：{answer.Read<AccountRecordCS>()?.baseCS.playerID}",
            BagPart => $"items：{answer.Read<ItemCs>()?.array.Count}",
            _ => $"{SaveCmdCode.NameOf(id)}:{(answer.Read<CommonResCS>()?.result == 1 ? "success" : "fail")}",
        };
        Log.Info(txt.Text);
    }
}
