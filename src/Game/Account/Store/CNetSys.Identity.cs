namespace Qelmarch.Game.Account;

// Whose account it is, and how it begins anew.
public sealed partial class CNetSys
{
    /// <summary>The whole account goes on under another id; without one given, a fresh one.</summary>
    public void ResetPlayerID(string id = "")
    {
        AccountMag.PlayerID = id.Length > 0 ? id : AccountMag.CreateAccountID(fresh: true);
        foreach (ISaveRecord record in All()) record.baseCS.playerID = AccountMag.PlayerID;
        LocalSave(SaveRequestId.E_All);
        BackupAll();
    }

    /// <summary>The player's name has been checked elsewhere and stays there.</summary>
    public void RegisterRealName(uint age)
    {
        (realnameCS.registered, realnameCS.age) = (true, age);
        LocalSave(SaveRequestId.E_RealNameCS);
    }

    /// <summary>For whoever collects errors. The player id is all that may leave the account.</summary>
    public static void ReportCrashLog(string text) => Log.Error($"玩家:{AccountMag.PlayerID},errormsg:{text}");

    /// <summary>Level, experience and money of somebody who has just arrived.</summary>
    void ResetAccountValues(string name)
    {
        AccountMag.IsRestoreFile = "no";
        (accountCS.role_name, accountCS.level, accountCS.exp, accountCS.coin, accountCS.diamond) = (name, 1, 0, 0, 0);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    [Promised] public void ResetAccount()
    {
        ResetAccountValues(accountCS.role_name);
        TellAccount();
        // The files stay, and so must the names that they go by.
        Preferences.Player.DeleteAll(except: ["DBKey", "Account_PlayerID"]);
        AccountMag.AccountPwd = "";
    }

    /// <summary>Forgets what isn't on the disk yet.</summary>
    [Promised] public void UnLockAccount()
    {
        accountCS = Files.Load<AccountDataCS>();
        TellAccount();
    }

    static void TellAccount()
    {
        NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateAttribute);
        NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateMoney);
        NotifyNet.Event.Fire(CNetMsgID.E_Hero_UpdateHero);
    }
}
