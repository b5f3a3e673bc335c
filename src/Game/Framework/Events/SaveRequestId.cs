namespace Qelmarch.Game;

/// <summary>
/// Requests on <see cref="Notify.Event"/> to save a part of the account. They are fired with delay, so that each part is written once a frame at
/// most.
/// </summary>
public enum SaveRequestId
{
    E_All = 10001,
    E_MainDBKeyCS = 10002,
    E_AccountDataCS = 10003,
    E_RoleSpawnCS = 10004,
    E_ItemCs = 10005,
    E_EquipCs = 10006,
    E_EquipBackUpCs = 10007,
    E_HeroDataCS = 10008,
    E_TaskCS = 10009,
    E_TaskListCS = 10010,
    E_MapSpawnCS = 10011,
    E_BossSpawnCS = 10012,
    E_GameCfgCS = 10013,
    E_EnrollRefreshCS = 10014,
    E_ShopRefreshCs = 10015,
    E_PurgatoryCs = 10016,
    E_HeroTravelCS = 10017,
    E_WelfareBackCS = 10018,
    E_DayWelfareBackCS = 10019,
    E_AdWelfareBackCS = 10020,
    E_CopyMapCS = 10021,
    E_ShopDiscountCS = 10022,
    E_GameRecordCS = 10023,
    E_AccountRecordCS = 10024,
    E_PubCS = 10025,
    E_BattleGroundCS = 10026,
    E_GrowUpWelfCs = 10027,
    E_EntryAttr = 10028,
    E_ActivityGiftCS = 10029,
    E_ActivitySwapCS = 10030,
    E_YearMonsterCS = 10031,
    E_PracticeCS = 10032,
    E_StoreReceiptCS = 10033,
    E_RealNameCS = 10034,
    E_MonthCardCS = 10035,
    E_AdCDTimeCs = 10036,
    E_DailyCS = 10037,
    E_EndlessTowerCS = 10038,
    E_Backup = 10039,
}
