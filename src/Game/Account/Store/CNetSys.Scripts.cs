namespace Qelmarch.Game;

// Members that only scripts use.
public sealed partial class CNetSys
{
    /// <summary>False when a script has closed the battleground.</summary>
    public bool openBattleGround = true;
    /// <summary>False when a script has closed the dice table.</summary>
    public bool openGameble = true;
    /// <summary>True when a script keeps the steps of the advert rewards as they are.</summary>
    public bool closeDay;
    /// <summary>A number that scripts keep until the game ends.</summary>
    public int oprate;

    /// <summary>True until scripts have saved this stage, or a later one.</summary>
    [Promised] public bool CheckOpflag(uint stage) => gameCfg.opflag < stage;

    [Promised]
    public void SetOpflag(uint stage)
    {
        if (gameCfg.opflag == stage) return;
        gameCfg.opflag = stage;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    // lists and numbers of the save records

    [Promised] public List<HeroGongCS> GetHeroGong(uint heroId) => GetHeroGonglist(heroId);
    [Promised] public bool IsGongAcupointOpen(uint heroId, int gongIndex, int acupointIndex) => GetGongAcupoint(heroId, gongIndex, acupointIndex) != null;
    [Promised] public List<MapSpawnOneCS> GetMapSpawnList() => mapSpawnCS.list;
    [Promised] public uint GetMaxStar() => purgatoryCs.maxStar;
    [Promised] public uint GetIslandFlag() => shopRefreshCS.island_reset;
    [Promised] public int GetTaskTotalCount(TaskType type) => GetTaskCS(type)?.total_count ?? 0;
    [Promised] public uint RefreshCurrentTask(TaskType type) => GetTaskId(type);
    [Promised] public List<uint> GetDailyComplete() => dailyCS.complete;
    [Promised] public List<int> GetActivity7Days() => gameCfg.days;
    [Promised] public int GetActivity7DaysHadGetTotalDays() => gameCfg.days.Count;
    [Promised] public bool AppointDaySigned(int day) => CheckActivity7DaysOne(day);

    // changes that the game makes in other ways

    [Promised]
    public void SetBossRankKillValue(uint instanceId, int value)
    {
        if (GetBossSpawnData(instanceId) is not { } boss) return;
        boss.bossRankCS.rank_value = value;
        LocalSave(SaveRequestId.E_BossSpawnCS);
    }

    /// <param name="time">0 for now.</param>
    [Promised]
    public void SetBossRankLastRecordTime(long time)
    {
        bossSpawnCS.week_last_record = time != 0 ? time : Now;
        LocalSave(SaveRequestId.E_BossSpawnCS);
    }

    [Promised]
    public void ResetAdLastNum(int to)
    {
        accountCS.ad_last_num = to;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    /// <summary>Adds true qi to the next step of a hero's tempering.</summary>
    [Promised]
    public void SetHeroRise_Gongexp(uint heroId, int amount)
    {
        if (GetHeroRiseOne(heroId) is not { } rise) return;
        rise.gong_exp = (int)Math.Clamp((long)rise.gong_exp + amount, 0, int.MaxValue);
        LocalSave(SaveRequestId.E_HeroDataCS);
    }

    // scripts can't make pairs, so they give items and counts as two lists

    [Promised]
    public void AddItems(List<uint> itemIds, List<uint> counts, bool notify)
    {
        if (itemIds.Count == counts.Count) AddItems(itemIds.Zip(counts, (id, count) => new RewardEntry(id, count)), notify);
    }

    [Promised]
    public bool ReduceItems(List<uint> itemIds, List<uint> counts, bool notify) =>
        itemIds.Count == counts.Count && ReduceItems([.. itemIds.Zip(counts, (id, count) => new KeyPairVal(id, count))], notify);

    [Promised]
    public void RecordItemsAction(uint eventId, List<uint>? itemIds, List<uint>? counts, ulong coin, ulong diamond, string extra) =>
        RecordItemsAction(eventId, (itemIds ?? []).Zip(counts ?? [], (id, count) => new RewardEntry(id, count)), coin, diamond, extra);

    [Promised]
    public bool TakeAwayAwards(uint level, List<uint> itemIds, List<uint> counts) =>
        itemIds.Count == counts.Count && TakeAwayAwards(level, [.. itemIds.Zip(counts, (id, count) => new RewardEntry(id, count))]);

    /// <summary>Takes entries out of the bag. Equipment keeps its second records, so that a script can put it elsewhere.</summary>
    [Promised]
    public void RemoveItemDatalist(IEnumerable<BagItem> items, bool notify)
    {
        foreach (BagItem item in items)
        {
            bagCS.array.RemoveAll(entry => entry.guid == item.Guid);
            SaveBag();
        }
        if (notify) NotifyNet.Event.Fire(CNetMsgID.E_Bag_UpdateItem);
    }

    // scripts give more values than these operations need

    /// <param name="isGiven">False reverses the special effect, whatever the value is.</param>
    [Promised] public void OpenCloseHeroYx(uint heroId, bool isGiven, bool value) => OpenCloseHeroYx(heroId, isGiven ? value : null);

    [Promised] public void CleanPlantSpawn(uint mapId, uint plantId, uint instanceId) => CleanPlantSpawn(mapId, instanceId);

    [Promised] public void AddAccountMedicineNew(ResGoodsMedicineData medicine, uint seconds) => AddAccountMedicineNew(medicine.data.id, seconds);

    /// <param name="isPaid">True when the script has taken a price itself.</param>
    [Promised] public bool RefreshOneData(bool free, bool isPaid) => RefreshOneData(free || isPaid);

    /// <param name="isPaid">True when the script has taken a price itself.</param>
    [Promised] public bool RefreshTwoData(bool free, bool isPaid) => RefreshTwoData(free || isPaid);

    /// <param name="isPaid">True when the script has taken a price itself. A free refresh of the day is used up all the same.</param>
    [Promised] public bool RefreshPurgatoryShop(bool free, bool isPaid) => RefreshPurgatoryShop(free || isPaid && purgatoryCs.freeRefresh == 0);

    /// <param name="skip">True to do nothing.</param>
    [Promised]
    public void UpdateAdWelfare(bool force, bool skip)
    {
        if (!skip) UpdateAdWelfare(force);
    }

    /// <summary>Records a won level of the island.</summary>
    [Promised] public void ChallengeIsland(int level) => SetIslandWin();

    // scripts call these by the store's name

    [Promised] public static string CreateAccountID(int kind) => AccountMag.CreateAccountID(isReplacement: kind != 0);
    [Promised] public static void ReportCrashLogWithEconomy(string text) => ReportCrashLog(text);
    [Promised] public static void CloseApplication() => Device.Host.Quit();
    /// <summary>Saves everything: each save writes the package's name into the headers.</summary>
    [Promised] public static void ResetPackagename() => LocalSave(SaveRequestId.E_All);

    // these have nothing to do in this version

    [Promised] public static bool CheckNewVersion() => true;
    [Promised] public static void CheckEquips() { }
    [Promised] public static void EnhanceShenBing(EquippedItem item) { }

    // prices and rules of the folder Rules

    [Promised] public static uint RandShopDiscountTier() => ShopPrices.RollTenths();
    [Promised] public static ulong SpentOn(ItemOneCs piece) => ItemPrices.SpentOn(piece);
    [Promised] public static ulong Worth(ItemOneCs entry, uint count) => ItemPrices.Worth(entry, count);
    [Promised] public static uint DevourNeed(uint level) => DevourGrowth.ExpNeeded(level);
    [Promised] public static IReadOnlyList<uint> ChoicesIn(uint boxId) => BoxContents.ChoicesIn(boxId);
    [Promised] public static ulong DuskfangNeed(BagItem blade) => DuskfangGrowth.ExpNeeded(blade);
    [Promised] public static uint DuskfangMedicine(BagItem blade) => DuskfangGrowth.MedicineNeeded(blade);
    [Promised] public static bool IsDuskfangFull(BagItem blade) => DuskfangGrowth.IsFull(blade);
    [Promised] public static KeyPairVal DrillPrice(BagItem jade, int holes) => JadePrices.ForHoles(jade, holes);
    [Promised] public static KeyPairVal TweezersPrice(BagItem jade) => JadePrices.ForTakingOut(jade);
    [Promised] public static List<KeyPairVal>? GemLevelPrice(BagItem jade, uint gemId) => JadePrices.ForGemLevel(jade, gemId);
    [Promised] public static KeyPairVal[] JadeLevelPrice(BagItem jade, bool withStarter) => JadePrices.ForLevel(jade, withStarter);
    [Promised] public static KeyPairVal[] JadeQualityPrice(BagItem jade) => JadePrices.ForQuality(jade);
    [Promised] public static KeyPairVal JadeWashPrice(EquipOneCs jade) => JadePrices.ForWashing(jade);
    [Promised] public static uint GetDrawPriceId(ECoinType currency, int count) => RecruitOffers.PriceIdOf(currency, count);
    [Promised] public static uint GetStarPills(uint star) => GrowthPrices.PillsForStar(star);
    [Promised] public static KeyPairVal[] GetSkillPrice(ResSkillInfo skill, uint level) => GrowthPrices.ForSkill(skill, level);
    [Promised] public static uint GetSkillCost(ResSkillInfo skill, uint level) => GrowthPrices.BooksForSkill(skill, level);
    [Promised] public static uint GetSkillScraps(uint level) => GrowthPrices.ScrapsForSkill(level);
    [Promised] public static GongLevelUpNeed? NextGongLevel(HeroGongCS gong) => GongLevels.NextOf(gong);
    [Promised] public static float GetPageWorth(uint itemId, uint level) => GongLevels.WorthOfPage(itemId, level);
    [Promised] public static bool IsOpen(HeroGongCS gong, uint level = 1) => GongLevels.HasPointsAt(gong, level);
    [Promised] public static bool IsMastered(HeroGongCS gong, TabGongData row) => gong.book_id == row.data.id && GongLevels.IsMastered(gong);
}
