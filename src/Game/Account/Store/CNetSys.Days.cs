namespace Qelmarch.Game.Account;

// What a new day and a new week give back to the player. The order counts.
public sealed partial class CNetSys
{
    internal void NewDay()
    {
        ResetAdClicks();
        ResetTotalMoney();
        ResetOnline();
        ResetItemsDayLimit();
        UpdateAdWelfare(true);
        RefreshShopData();
        RefreshChipData();
        ResetRewardTaskRing();
        RefreshIsland();
        RefreshDeadCount();
        RefreshCopyMap();
        RefreshBossSpawnData();
        ResetPubData();
        ResetBattleGroundFree();
        ResetPurgatoryData();
        RefreshActivitySwap();
        RefreshShopDiscount();
        ResetAdverts();
        ResetDaily();
        ResetEL_Daily();
        RefreshOfflineHost();
        CalEveryDayEarn();
    }

    internal void NewWeek()
    {
        ResetBossData();
        ResetBossRankData();
        RecordAccount("新的一周！", 0);
    }

    /// <summary>Without this adverts would stop for good after some days.</summary>
    void ResetAdClicks()
    {
        gameCfg.day_adclick_num = gameCfg.day_confirm_adclick_num = 0;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    void ResetTotalMoney()
    {
        gameCfg.total_gold = 0;
        LocalSave(SaveRequestId.E_GameCfgCS);
    }

    void ResetItemsDayLimit()
    {
        bagCS.day_limit.Clear();
        LocalSave(SaveRequestId.E_ItemCs);
    }
}
