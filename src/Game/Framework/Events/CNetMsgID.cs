namespace Qelmarch.Game;

/// <summary>What the account store has changed, on <see cref="NotifyNet.Event"/>. Listeners read the store again.</summary>
public enum CNetMsgID
{
    E_Account_UpdateMoney = 1,
    E_Account_UpdateAttribute = 2,
    E_Bag_UpdateItem = 3,
    E_Bag_UpdateChip = 4,
    E_Hero_UpdateHero = 5,
    E_ShopOne_Update = 6,
    E_ShopTwo_Update = 7,
    E_ChipBat_Refresh = 8,
    E_Hero_NewHero = 9,
    E_HeroIsland_RefreshIsland = 10,
    E_WelfareUpdate = 11,
    E_Day_WelfareUpdate = 12,
    E_Equip_DevourUpdate = 13,
    E_Equip_WashUpdate = 14,
    E_Equip_GrowUpUpdate = 15,
    E_Equip_InheritUpdate = 16,
    E_Activity_GiftUpdate = 19,
    E_Activity_SwapUpdate = 20,
    E_Purgatory_DataUpdate = 21,
    E_Purgatory_ShopUpdate = 22,
    E_Ad_WelfareUpdate = 23,
    E_Host_OfflineUpdate = 26,
    E_UpdateAchieve = 40,

    // Never fired. They only keep their numbers.
    E_Equip_CloseSealUpdate = 17,
    E_Equip_OpenSealUpdate = 18,
    E_Gem_Update = 24,
    E_UpdateGameItemRecord = 25,
    E_Equip_JadeUpdate = 41,
}
