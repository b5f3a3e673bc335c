namespace Qelmarch.Game;

// Adverts: how many are left today for each purpose, the wait between two, and what they bring.
public sealed partial class CNetSys
{
    [Ref(typeof(ResItemInfo))] const uint ExperienceMedicine = 190005;

    /// <summary>Control value with the most adverts of the first type in a day. Those of the other types follow it in the table.</summary>
    [Ref(typeof(ResControlValInfo), Last = 14)] const uint FirstCap = 43001;

    /// <summary>Most adverts of a type in a day.</summary>
    public static int AdCap(AdType type) => GameUtil.GetControlValInt(type switch
    {
        AdType.Weak => FirstCap,
        AdType.Wash => FirstCap + 1,
        AdType.God => FirstCap + 2,
        AdType.Mijing => FirstCap + 3,
        AdType.Chip or AdType.Discount => FirstCap + 4,
        AdType.Dubo => FirstCap + 5,
        AdType.ShopRefresh => FirstCap + 6,
        AdType.OnLine => FirstCap + 7,
        AdType.XiuLian => FirstCap + 8,
        AdType.Gold => FirstCap + 9,
        AdType.Diamond => FirstCap + 10,
        AdType.FireRoad => FirstCap + 11,
        AdType.OfflineTreasure => FirstCap + 12,
        AdType.OfflineEndlessTower => FirstCap + 13,
        AdType.OfflineSecretMap => FirstCap + 14,
        _ => 0u,
    });

    /// <summary>Adverts of a type that are left today. <see cref="AdType.All"/> and <see cref="AdType.Common"/> have no limit.</summary>
    public int GetLastAdNum(AdType type) => IsCounted(type) ? AdsLeft(type) : int.MaxValue;
    /// <summary>Adverts of all types that were watched today.</summary>
    public int GetTotalDayAd() => accountCS.total_day_ad;
    /// <summary>Adverts of all types that are left today.</summary>
    [Promised] public int GetAdLastNum() => accountCS.ad_last_num;
    /// <summary>Adverts of all types that were ever watched.</summary>
    public int GetAdTotalNum() => accountCS.total_ads;
    /// <summary>Taps on adverts today.</summary>
    public int GetDayAdclickNum() => gameCfg.day_adclick_num;
    [Promised] public int GetDayAdclickNumByConfirm() => gameCfg.day_confirm_adclick_num;

    /// <summary>Adds to the adverts of a type that are left today.</summary>
    public void ChangeLastAdNum(AdType type, int by)
    {
        if (!IsCounted(type)) return;
        ref int left = ref AdsLeft(type);
        left = Math.Max(0, left + by);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Sets how many adverts of a type are left today.</summary>
    public void ResetLastAdNum(AdType type, int to)
    {
        if (!IsCounted(type)) return;
        AdsLeft(type) = to;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Adds to the adverts of all types that are left today.</summary>
    public void ChangeAdLastNum(int by)
    {
        accountCS.ad_last_num = Math.Max(0, accountCS.ad_last_num + by);
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Adds to the adverts that were watched, today and ever.</summary>
    public void ChangeTotalDayAd(int by)
    {
        accountCS.total_day_ad = Math.Max(0, accountCS.total_day_ad + by);
        accountCS.total_ads += by;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Counts a tap on an advert.</summary>
    public void SetDayAdclickNum()
    {
        gameCfg.day_adclick_num++;
        gameCfg.day_confirm_adclick_num++;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    /// <summary>Counts an advert that was watched to its end.</summary>
    public void CountAdvert(AdType type)
    {
        ChangeAdLastNum(-1);
        ChangeTotalDayAd(1);
        ChangeLastAdNum(type, -1);
        TriggerDaily(AchieveEnum.E_WatchAD, 1);
    }

    /// <summary>Seconds until the next advert can be watched. The first one of a day has no wait.</summary>
    public int GetAdPause()
    {
        DateTime now = PlatformTime.Now, last = DateTime.FromBinary(adCDTimeCS.day_last_die_time);
        double passed = (now - last).TotalSeconds;
        // A clock that was set back must not hold adverts back for days.
        return passed < 0 || last.Date != now.Date ? 0 : (int)Math.Ceiling(Math.Max(0, adCDTimeCS.day_spawn_interval - passed));
    }

    /// <summary>Starts the wait for the next advert.</summary>
    /// <param name="seconds">Added to the wait that operators have set.</param>
    public void SetAdCDAndCount(int seconds = 0)
    {
        adCDTimeCS.day_last_die_time = Now;
        adCDTimeCS.day_spawn_interval = uint.CreateSaturating(RemoteSetControl.Instance.DayAdCD + seconds);
        LocalSave(SaveRequestId.E_AdCDTimeCs);
    }

    /// <summary>Gives accounts that are older than these three types their adverts, once.</summary>
    public void InitAdTime()
    {
        if (adCDTimeCS.add_new_1 != 0) return;
        foreach (AdType type in (AdType[])[AdType.OfflineTreasure, AdType.OfflineEndlessTower, AdType.OfflineSecretMap])
            ResetLastAdNum(type, AdCap(type));
        adCDTimeCS.add_new_1 = 1;
        LocalSave(SaveRequestId.E_AdCDTimeCs);
    }

    [Promised]
    public void AddAdNum()
    {
        battleGroundCS.totalDayAd = battleGroundCS.totalDayAd.Plus(1);
        battleGroundCS.totalShowAd = battleGroundCS.totalShowAd.Plus(1);
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    [Promised]
    public void TakeAdReward(uint id)
    {
        battleGroundCS.dayAdTake.Add(id);
        LocalSave(SaveRequestId.E_BattleGroundCS);
    }

    /// <summary>True when the reward has been taken, against its name: scripts rely on this.</summary>
    [Promised] public bool CheckCanTakeAd(uint id) => battleGroundCS.dayAdTake.Contains(id);

    /// <summary>For test scripts: ends the time in which the role walks by itself, and uses up the adverts for it.</summary>
    [Promised]
    public void CleanOnlineAd_GM()
    {
        adCDTimeCS.exp_last_die_time = 0;
        adCDTimeCS.exp_spawn_interval = 0;
        accountCS.online_reward_last_adnum = 0;
    }

    [Promised] public void AdsExp() => AddMedicineByAd(ExperienceMedicine, NoticeTexts.AdvertTaught);
    public void UnWeakDebuffByAds() => AddMedicineByAd(UnWeakDebuffId, NoticeTexts.AdvertHelpedLegs);
    [Promised] public void ChangeSpeedByAds() => AddMedicineByAd(SpeedBuffId, NoticeTexts.AdvertSpedUp);

    /// <summary>Stores the rewards of an advert until the player takes them.</summary>
    [Promised]
    public void AddNewAdRewards(IEnumerable<BagItem> items)
    {
        practiceCS.rewards = [.. items.Select(item => new ItemOneCs { itemId = item.TableId, num = item.Count })];
        LocalSave(SaveRequestId.E_PracticeCS);
    }

    void ResetAdverts()
    {
        accountCS.total_day_ad = 0;
        foreach (AdType type in Enum.GetValues<AdType>()) ResetLastAdNum(type, AdCap(type));
    }

    /// <summary>Starts the count of taps on adverts again.</summary>
    void ResetAdClicks()
    {
        gameCfg.day_adclick_num = gameCfg.day_confirm_adclick_num = 0;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    void AddMedicineByAd(uint id, int tip)
    {
        if (TableResMgr.GetRecordById<ResGoodsMedicineData>(id) is not { } medicine) return;
        AddAccountMedicine(medicine);
        Tips.Send(tip);
    }

    static bool IsCounted(AdType type) => type is not (AdType.All or AdType.Common);

    ref int AdsLeft(AdType type)
    {
        AccountDataCS mine = accountCS;
        switch (type)
        {
            case AdType.Weak: return ref mine.weak_last_adnum;
            case AdType.Wash: return ref mine.wash_last_adnum;
            case AdType.God: return ref mine.god_last_adnum;
            case AdType.Mijing: return ref mine.mijing_last_adnum;
            case AdType.Chip: return ref mine.chip_last_adnum;
            case AdType.Dubo: return ref mine.dubo_last_adnum;
            case AdType.ShopRefresh: return ref mine.shop_refresh_last_adnum;
            case AdType.XiuLian: return ref mine.xiulian_reward_last_adnum;
            case AdType.OnLine: return ref mine.online_reward_last_adnum;
            case AdType.Gold: return ref mine.gold_reward_last_adnum;
            case AdType.Diamond: return ref mine.diamond_reward_last_adnum;
            case AdType.Discount: return ref mine.discount_last_adnum;
            case AdType.FireRoad: return ref mine.fireroad_last_adnum;
            case AdType.OfflineTreasure: return ref mine.offline_treasure_last_adnum;
            case AdType.OfflineEndlessTower: return ref mine.offline_endlesstower_last_adnum;
            case AdType.OfflineSecretMap: return ref mine.offline_secretmap_last_adnum;
            default: throw new ArgumentOutOfRangeException(nameof(type), type, "These adverts aren't counted.");
        }
    }
}
