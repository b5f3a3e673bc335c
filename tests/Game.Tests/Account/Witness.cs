using System.Text.RegularExpressions;

namespace Qelmarch.Game.Tests.Account;

/// <summary>Notes what the account fires, in its order: notices as "#1", requests to save as "save ItemCs", tips as their text.</summary>
sealed partial class Witness : IDisposable
{
    readonly List<string> heard = [];

    public Witness()
    {
        foreach (CNetMsgID id in Enum.GetValues<CNetMsgID>()) NotifyNet.Event.Register(id, this, () => heard.Add($"#{(int)id}"));
        foreach (SaveRequestId id in Enum.GetValues<SaveRequestId>()) Notify.Event.Register(id, this, () => heard.Add($"save {id.ToString()[2..]}"));
        Tips.Sent += Hear;
    }

    /// <summary>Everything since the last call, with delayed notices.</summary>
    public string Told()
    {
        Notify.Event.Update();
        NotifyNet.Event.Update();
        string told = string.Join(", ", heard);
        heard.Clear();
        return told;
    }

    public void Dispose() => Tips.Sent -= Hear;

    void Hear(string tip) => heard.Add(Colours().Replace(tip, ""));

    [GeneratedRegex("<.*?>")]
    private static partial Regex Colours();
}
