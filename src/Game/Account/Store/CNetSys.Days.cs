namespace Qelmarch.Game;

// What starts anew with each day and each week.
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
        RefreshActivity();
        RefreshActivitySwap();
        SetBeginActivity7Day();
        ResetAdverts();
        ResetDaily();
        RefreshShopDiscount();   // after RefreshActivitySwap, whose dates it reads, and ResetDaily, as it can complete a goal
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
}
