namespace Qelmarch.Game.Account;

// What a new day and a new week give back to the player.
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
        RefreshShopDiscount();   // after the festival, which may give it away, and the day's goals, which may count it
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
