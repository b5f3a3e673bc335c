namespace Qelmarch.Game;

// The player id, and starting the account anew.
public sealed partial class CNetSys
{
    /// <summary>Gives the account another player id; an empty one makes a new id.</summary>
    public void ResetPlayerID(string id = "")
    {
        AccountMag.PlayerID = id.Length > 0 ? id : AccountMag.CreateAccountID(isReplacement: true);
        foreach (ISaveRecord record in All()) RefreshPlayerID(record.baseCS);
        BackupAll();
    }

    /// <summary>Writes the player id into the header of a record.</summary>
    public static void RefreshPlayerID(GameBaseCS header)
    {
        header.playerID = AccountMag.PlayerID;
        LocalSave(SaveRequestId.E_All);
    }

    [Promised]
    public void RefreshMainDBPlayerID()
    {
        mainDbKeyCS.baseCS.playerID = AccountMag.PlayerID;
        LocalSave(SaveRequestId.E_MainDBKeyCS);
    }

    /// <summary>Gives all records new keys for their digests, and new fillers.</summary>
    [Promised]
    public void ResetIdentify()
    {
        foreach (ISaveRecord record in All())
        {
            record.baseCS.key = GameUtil.RandomKeyString(8);
            record.baseCS.false_uuid = GameUtil.RandomFillerString();
        }
        LocalSave(SaveRequestId.E_All);
    }

    /// <summary>Notes that the player's real name was checked. The name itself isn't saved.</summary>
    public void RegisterRealName(uint age)
    {
        realnameCS.registered = true;
        realnameCS.age = age;
        LocalSave(SaveRequestId.E_RealNameCS);
    }

    /// <summary>Writes an error to the log. The player id is the only personal value in it.</summary>
    public static void ReportCrashLog(string text) => Log.Error($"玩家:{AccountMag.PlayerID},errormsg:{text}");

    /// <summary>True once a script has reported that the game is broken.</summary>
    [Promised] public bool AppInError { get; private set; }

    /// <summary>Reports that the game is broken, in the log and in a file that only holds the latest report.</summary>
    [Promised]
    public void SetErrorApp(string text)
    {
        AppInError = true;
        Files.KeepReport($"error content={text}");
        Log.Error($"SetErrorApp={text}");
    }

    /// <summary>Gives the account the name, level, experience and money of a new one.</summary>
    void ResetAccountValues(string name)
    {
        AccountMag.IsRestoreFile = "no";
        accountCS.role_name = name;
        accountCS.level = 1;
        accountCS.exp = 0;
        accountCS.coin = accountCS.diamond = 0;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    [Promised]
    public void ResetAccount()
    {
        ResetAccountValues(accountCS.role_name);
        TellAccount();
        // the save files stay, and these two are needed to read them
        Preferences.Player.DeleteAll(except: ["DBKey", "Account_PlayerID"]);
        AccountMag.AccountPwd = "";
    }

    /// <summary>Deletes the files of the account. When the disk refuses, some may be gone already, so all are written again.</summary>
    internal bool DeleteFiles()
    {
        if (Files.Clear()) return true;
        LocalSave(SaveRequestId.E_All);
        LocalSave(SaveRequestId.E_EquipBackUpCs);
        return false;
    }

    /// <summary>Loads the main record again, without the changes that weren't saved.</summary>
    [Promised]
    public void UnLockAccount()
    {
        accountCS = Files.Load<AccountDataCS>();
        GameTimeGlobal.Instance.ReadWaits();   // medicines are in this record
        TellAccount();
    }

    static void TellAccount()
    {
        NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateAttribute);
        NotifyNet.Event.Fire(CNetMsgID.E_Account_UpdateMoney);
        NotifyNet.Event.Fire(CNetMsgID.E_Hero_UpdateHero);
    }
}
