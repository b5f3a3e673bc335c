namespace Qelmarch.Game;

/// <summary>
/// Messages between pages, map and fights on <see cref="Notify.Event"/>. Pages that show heroes, items or money listen here: E_HeroUpdate and its
/// like are fired once the lists that all pages read are up to date.
/// </summary>
public enum GameMsgID
{
    E_GroupTab = 2001,
    E_AnimateCheck = 2002,
    E_CellCheck = 2003,
    E_HeroCheck = 2004,
    E_HeroInfoCheck = 2005,
    E_HeroCellCheck = 2006,
    E_HeroSkillCheck = 2007,
    E_ShopCheck = 2008,
    E_ShopItemCheck = 2009,
    E_ActivityCellCheck = 2010,
    E_Account_Money = 2011,
    E_Account_Attribute = 2012,
    E_BagUpdate = 2015,
    E_ChipUpdate = 2016,
    E_HeroUpdate = 2017,
    E_ShopOneUpdate = 2019,
    E_ShopTwoUpdate = 2020,
    E_ShopThreeUpdate = 2021,
    E_BattleChipUpdate = 2022,
    E_Welfare_Update = 2023,
    E_Welfare_DayUpdate = 2024,
    E_TunShiCellCheck = 2025,
    E_XiLianCellCheck = 2026,
    E_RongzhuSuccess = 2029,
    E_RongzhuFail = 2030,
    E_BatchXiLianWash = 2031,
    E_Spawn = 2033,
    E_SpawnYearMonster = 2034,
    E_SpawnTaskMonster = 2035,
    E_SpawnRewardMonster = 2036,
    E_ChangeMap = 2037,
    E_EnterMap = 2038,
    E_LeaveMap = 2039,
    E_EnrollRefresh = 2041,
    E_MedicineUpdate = 2042,
    E_BuffUpdate = 2043,
    E_GetServerTime = 2045,
    E_OnlineNewDay = 2046,
    E_OnlineHour = 2047,
    E_OnlineNewWeek = 2048,
    E_BossUpdate = 2049,
    E_BossRankUpdate = 2050,
    /// <summary>A task of the main story is done, so people and things on the map may have changed.</summary>
    E_StoryGoesOn = 2053,
    /// <summary>An item has come into the bag.</summary>
    E_ItemCame = 2054,
    /// <summary>The account store has a question for the player, a <see cref="Question"/>.</summary>
    E_Question = 2055,
    /// <summary>The account store has prepared rewards that no fight shows. The result page gives them.</summary>
    E_RewardsReady = 2056,
    /// <summary>A script has changed the discounts of the mall.</summary>
    E_DiscountUpdate = 2057,
    /// <summary>The player has to choose what a box gives. The number in the arguments is the item id of the box.</summary>
    E_BoxHasChoice = 2058,
    /// <summary>Parts of the account are lost, and the player has to decide how to go on.</summary>
    E_AccountIsLost = 2061,
    /// <summary>A backup has replaced the account, and the game has to end.</summary>
    E_AccountIsReplaced = 2062,
    /// <summary>The folder for backups can't be written until the player opens it.</summary>
    E_FolderIsClosed = 2063,

    E_Guide_1001 = 3001,
    E_Guide_1002 = 3002,

    E_Guide_2001 = 4001,
    E_Guide_2002 = 4002,
    E_Guide_2003 = 4003,
    E_Guide_2004 = 4004,
    E_Guide_2005 = 4005,
    E_Guide_2006 = 4006,

    E_Guide_3001 = 5001,
    E_Guide_3002 = 5002,
    E_Guide_3003 = 5003,
    E_Guide_3004 = 5004,
    E_Guide_3005 = 5005,

    E_Guide_4001 = 6001,
    E_Guide_4002 = 6002,
    E_Guide_4003 = 6003,
    E_Guide_4004 = 6004,
    E_Guide_4005 = 6005,

    E_Guide_5001 = 7001,
    E_Guide_5002 = 7002,

    // Fights. Their other events have the numbers of EBuffTriggerEnum.
    E_BattleRound = 1000,
    E_Battle_BurningAdd = 1001,
    E_Battle_BurningRemove = 1002,
    E_DamComplete = 1003,

    // Never fired. They only keep their numbers.
    E_None = 2000,
    E_RechargeSuccess = 2013,
    E_RechargeItemSuccess = 2014,
    E_MoneyUpdate = 2018,
    E_TunShiYesCellCheck = 2027,
    E_TunShiNoCellCheck = 2028,
    E_BatchXiLianCellCheck = 2032,
    E_BattleOver = 2040,
    E_AdOver = 2044,
    E_PubUpdate = 2051,
    E_Ad_Welfare_Update = 2052,
}
