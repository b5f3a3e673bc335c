namespace Qelmarch.Game;

// What every start does once the account is loaded, and what a new account gets.
public sealed partial class CNetSys
{
    public const uint MainHero = ResHeroData.MainHero;
    /// <summary>First task of the main story.</summary>
    [Ref(typeof(ResTaskInfo))] public const uint FirstTask = 1000;

    /// <summary>True when the account has never entered the game before this start.</summary>
    public bool IsNewAccount { get; private set; }

    /// <summary>Completes the loaded records. The order matters: shops need the level, heroes need the bag.</summary>
    public void OninitData()
    {
        InitMainDBKeyCS();
        foreach (ISaveRecord record in All().Append(equipCS_backup))
            if (record != mainDbKeyCS) InitBaseCS(record.baseCS);
        LocalSave(SaveRequestId.E_All);

        ForgetFuture();
        ForgetFalseDates();
        InitAccountData();
        InitGameCfgData();
        InitHeroData();
        InitEquipBackupData();
        InitTaskListData();
        InitBossSpawnData();
        InitShopRefreshCS();
        InitShopDiscountCS();
        if (battleGroundCS.level == 0) battleGroundCS.level = 1;
        InitGrowUpWelfareData();
        RefreshActivity();
        RefreshActivitySwap();
        InitPurgatoryData();
    }

    void InitMainDBKeyCS()
    {
        if (mainDbKeyCS.baseCS.key.Length > 0) return;
        InitGameBaseCS(mainDbKeyCS.baseCS);
        mainDbKeyCS.main_key = AccountMag.EntryKey;
        mainDbKeyCS.double_key = GameUtil.RandomKeyString(8);
        mainDbKeyCS.trible_key = GameUtil.RandomKeyString(8);
    }

    static void InitBaseCS(GameBaseCS header)
    {
        header.login_time = Now;
        if (header.key.Length == 0) InitGameBaseCS(header);
    }

    static void InitGameBaseCS(GameBaseCS header)
    {
        header.playerID = AccountMag.PlayerID;
        header.key = GameUtil.RandomKeyString(8);
        header.false_uuid = GameUtil.RandomFillerString();
    }

    /// <summary>Takes over the sign-in of older versions, which kept it in the preferences.</summary>
    void InitAccountData()
    {
        accountCS.platform = AccountMag.GamePlatform;
        if (accountCS.weeksignday_year != 0) return;
        accountCS.weeksignday = AccountMag.WeekSignDay;
        accountCS.weeksignday_year = AccountMag.WeekSignDay_Year;
        accountCS.weeksignday_month = AccountMag.WeekSignDay_Month;
        accountCS.weeksignday_day = AccountMag.WeekSignDay_Day;
    }

    void InitGameCfgData()
    {
        IsNewAccount = gameCfg.first_login_record == 0;
        if (gameCfg.rongzhu_num == 0)
        {
            gameCfg.rongzhu_num = SmeltCountdown;
            gameCfg.unseal_num = UnsealCountdown;
        }
        SetBeginActivity7Day();
    }

    void InitHeroData()
    {
        // only for an empty account: one that lost its heroes keeps its money
        if (accountCS.level == 0) ResetAccountValues(GetItemData(MainHero)?.item_name ?? "");
        if (heroDataCS.heros.Count == 0) AddHeroOne(MainHero, true);
        if (GetHero(MainHero) is { } own)
        {
            accountCS.level = own.level;
            accountCS.exp = own.exp;
        }
        FitHeroes();
        InitMedicineCount();
    }

    void InitEquipBackupData()
    {
        equipCS_backup.array.Clear();
        LocalSave(SaveRequestId.E_EquipBackUpCs);
    }

    /// <summary>Replaces the lists of finished tasks in older accounts by their number.</summary>
    void InitTaskListData()
    {
        if (tasklistCS.main_task.current_task == 0) tasklistCS.main_task.current_task = FirstTask;
        foreach (TaskCS task in (TaskCS[])[tasklistCS.main_task, tasklistCS.reward_task])
        {
            task.total_count = Math.Max(task.total_count, task.finish_task.Count);
            task.finish_task.Clear();
        }
    }

    void InitBossSpawnData()
    {
        if (bossSpawnCS.week_last_record == 0) bossSpawnCS.week_last_record = Now;
    }

    void InitShopRefreshCS()
    {
        if (shopRefreshCS.shopOne_lst.Count == 0 || shopRefreshCS.shopTwo_lst.Count == 0) RefreshShopData();
        if (JudgeNeedRefresh()) RefreshChipData();
        // the preferences may be left from another account
        if (AccountMag.IslandReset == 1 && shopRefreshCS.heroIsland_lst.topLevel > 0) SetIsLandFlag(1);
        if (shopRefreshCS.island_reset == 0) InitIsland();
    }

    void InitShopDiscountCS()
    {
        if (shopDiscountCS.selectBatch.Count == 0) shopDiscountCS.selectBatch.AddRange([1, 2, 3]);
        if (shopDiscountCS is { discount_card1: 0 } or { discount_card2: 0 } or { discount_card3: 0 }) SetDiscounts(1, drawn: false);
    }

    void InitGrowUpWelfareData()
    {
        if (growUpWelfCS.offline_inited) return;
        growUpWelfCS.offline_inited = true;
        RefreshOfflineHost();
    }

    void InitPurgatoryData()
    {
        if (purgatoryCs.maxStar == 0) InitPurgatoryCS();
        else if (purgatoryCs.shopOne_lst.Count == 0) FillPurgatoryShop();
    }
}
