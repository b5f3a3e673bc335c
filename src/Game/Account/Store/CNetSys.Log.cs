using System.Globalization;

namespace Qelmarch.Game.Account;

// The account's diary.
public sealed partial class CNetSys
{
    /// <summary>Keeps the latest line of each kind, with the money of that moment.</summary>
    public void RecordAccount(string text, uint kind)
    {
        GameRecordOneCS? one = accountRecordCS.list.Find(r => r.op == kind);
        if (one == null) accountRecordCS.list.Add(one = new() { op = kind });
        (one.coin, one.diamond, one.msg) = (accountCS.coin, accountCS.diamond, text);
        one.time = PlatformTime.Now.ToBinary();
        one.date = PlatformTime.Now.ToString(CultureInfo.InvariantCulture);
        LocalSave(SaveRequestId.E_AccountRecordCS);
    }
}
