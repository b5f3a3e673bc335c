namespace Qelmarch.Game;

/// <summary>What somebody does for the player once he has said his piece.</summary>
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
                OpenIf(TableResMgr.All<TabBattleGroundData>().Count() >= CNetSys.Instance.battleGroundCS.level, SystemEnum.EnemyArray, Because.FogIsOver);
                break;
            case NPCType.E_ShopOneNpc or NPCType.E_ShopTwoNpc when CNetSys.Instance.accountCS.level < ShopLevel:
                MessageTipSys.ShowMessage(Because.BelowFive);
                break;
            case NPCType.E_ShopOneNpc: ShopSys.Open(MerchantKind.ShopOne); break;
            case NPCType.E_ShopTwoNpc: ShopSys.Open(MerchantKind.ShopTwo); break;
            case NPCType.E_Pub: CGameRoot.SwitchStateSingleton(SystemEnum.Pub); break;
            case NPCType.E_Gamble: OpenIf(CNetSys.Instance.openGameble, SystemEnum.Gamble, HubText.IsClosed); break;
        }
    }

    static void OpenIf(bool isOpen, SystemEnum page, int because)
    {
        if (isOpen) CGameRoot.SwitchStateSingleton(page);
        else MessageTipSys.ShowMessage(because);
    }
}
