namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    /// <summary>Whoever wins more than this at dice in a day is sent home.</summary>
    const int LuckyDay = 100_000_000;
    const uint FewestDays = 30, DaysBeyondLast = 5;

    /// <summary>How far the days of the advert rewards are counted.</summary>
    public uint GetDayMaxCount() => adWelfareCS.items is [.., { needRMB: var last }] ? last + DaysBeyondLast : FewestDays;

    /// <summary>A stage that scripts keep for themselves.</summary>
    public bool CheckOpflag(uint stage) => gameCfg.opflag < stage;

    public void SetOpflag(uint stage)
    {
        if (gameCfg.opflag == stage) return;
        gameCfg.opflag = stage;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>Won at dice today, or lost.</summary>
    public void AddGamMoney(int amount)
    {
        gameCfg.total_gold = (int)Math.Clamp((long)gameCfg.total_gold + amount, int.MinValue, int.MaxValue);
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    public bool GetGamMoney() => gameCfg.total_gold > LuckyDay;

    public void SaveTransactionJson(StoreReceiptOneCS? receipt)
    {
        if (receipt == null) return;
        storeReceiptCS.list.Add(receipt);
        LocalSave(SaveRequestId.E_StoreReceiptCS);
    }

    /// <summary>Level, experience and money of somebody who has just arrived.</summary>
    void ResetAccountValues(string name)
    {
        AccountMag.IsRestoreFile = "no";
        (accountCS.role_name, accountCS.level, accountCS.exp, accountCS.coin, accountCS.diamond) = (name, 1, 0, 0, 0);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    public void ResetAccount()
    {
        ResetAccountValues(accountCS.role_name);
        TellAccount();
        // The files stay, and so must the names that they go by.
        Preferences.Player.DeleteAll(except: ["DBKey", "Account_PlayerID"]);
        AccountMag.AccountPwd = "";
    }

    /// <summary>Forgets what isn't on the disk yet.</summary>
    public void UnLockAccount()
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
