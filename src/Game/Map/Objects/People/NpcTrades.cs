/*
 * Leads from an NPC's type to the page, shop or bounty that it offers. Open picks the branch; Shop
 * and OpenIf test a condition first and show a message in place of the page when it fails. A type
 * without a branch does nothing.
 */
namespace Qelmarch.Game;

/// <summary>What NPCs do for the player after they have spoken: shops, crafts, play modes.</summary>
static class NpcTrades
{
    const uint ShopLevel = 5;

    public static void Open(TabNPCData person)
    {
        switch (person.npc_type)
        {
            case NPCType.E_CookingNpc or NPCType.E_MedicineNpc or NPCType.E_MakeNpc or NPCType.E_GongComp or NPCType.E_GemComp:
                CookSys.OpenCookPage(person.npc_type);
                break;
            case NPCType.E_Travel: CGameRoot.OverlapState(SystemEnum.HeroTravel); break;
            case NPCType.E_RewardTaskNpc: TaskSys.AskForBounty(); break;
            case NPCType.E_BattleGround:
                // The number of records is the last level allowed: with 50 records, level 50 still
                // opens and 51 is refused.
                OpenIf(TableResMgr.All<TabBattleGroundData>().Count() >= CNetSys.Instance.battleGroundCS.level, SystemEnum.EnemyArray, RefusalTexts.TopFloor);
                break;
            case NPCType.E_ShopOneNpc: Shop(MerchantKind.ShopOne, person); break;
            case NPCType.E_ShopTwoNpc: Shop(MerchantKind.ShopTwo, person); break;
            case NPCType.E_Pub: OpenIf(true, SystemEnum.Pub, RefusalTexts.OpensTomorrow); break;
            case NPCType.E_Gamble: OpenIf(CNetSys.Instance.openGameble, SystemEnum.Gamble, RefusalTexts.ClosedToday); break;
        }
    }

    static void Shop(MerchantKind kind, TabNPCData keeper)
    {
        if (CNetSys.Instance.accountCS.level >= ShopLevel) ShopSys.Open(kind, keeper.tab_data.model_id);
        else MessageTipSys.ShowMessage(RefusalTexts.BelowFive);
    }

    static void OpenIf(bool isOpen, SystemEnum page, int because)
    {
        // A missing page gives the same message as a closed offer. For the pub, which passes true,
        // this is the only test.
        if (isOpen && CGameRoot.mSysDic[page].HasPage) CGameRoot.SwitchStateSingleton(page);
        else MessageTipSys.ShowMessage(because);
    }
}
