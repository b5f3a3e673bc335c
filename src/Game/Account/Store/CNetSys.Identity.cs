namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    const uint FullAge = 18;

    /// <summary>Registered as somebody under age.</summary>
    public bool IsYongger() => realnameCS is { registered: true, age: < FullAge };

    /// <summary>The whole account goes on under another id; without one given, a fresh one.</summary>
    public void ResetPlayerID(string id = "")
    {
        AccountMag.PlayerID = id.Length > 0 ? id : AccountMag.CreateAccountID(fresh: true);
        foreach (ISaveRecord record in All()) record.baseCS.playerID = AccountMag.PlayerID;
        LocalSave(SaveRequestId.E_All);
        BackupAll();
    }

    /// <summary>For whoever collects errors. The player id is all that may leave the account.</summary>
    public static void ReportCrashLog(string text) => Log.Error($"玩家:{AccountMag.PlayerID},errormsg:{text}");
}
