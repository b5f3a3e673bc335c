namespace Qelmarch.Game;

/// <summary>Opens what the role has reached on the map: talks, shops, crafts, play modes.</summary>
static class Encounters
{
    const uint ShopLevel = 5;

    static MapSceneSys Map => MapSceneSys.Instance;

    public static void Open(Plant2D thing)
    {
        switch (thing)
        {
            case NpcAdventure2D { Record: { } person } npc: Meet(npc, person); break;
            case Npc2D { Record: { } person }: Meet(person); break;
            case MonsterBoss2D { Record: { } monster } boss: BossSys.SetBossData(monster, boss.uid, (uint)boss.level); break;
            case BoxEndless2D box:
                UIELBoxSys.OpenSys(opened => { if (opened && box.Exists() && !Map.IsEndlessRoomBoss()) box.Clear2D(); });
                break;
            case TransferBoss2D passage: ExploreSys.OpenSys(passage.plantId); break;
        }
    }

    /// <summary>Begins the talk about a task. An NPC without one says a line of its own, and then opens its shop or page.</summary>
    static void Meet(TabNPCData person)
    {
        TaskType line = person.npc_type == NPCType.E_RewardTaskNpc ? TaskType.E_Reward : TaskType.E_Main;
        if (!TaskSys.TryNpcTask(line, person.tab_data.id)) StorySys.OpenStoryUI(person, hasHeard => { if (hasHeard) Trade(person); });
    }

    static void Meet(NpcAdventure2D npc, TabNPCData person)
    {
        if (npc.plantId == NpcAdventure2D.Fiend) StorySys.OpenStoryUI(person, hasHeard => { if (hasHeard && NpcAdventure2D.Attack()) npc.End(); });
        else
        {
            AdventureSys.Open(npc.plantId == NpcAdventure2D.Beggar ? AdventureKind.Beggar : AdventureKind.Dice, person.npc_name,
                _ => { if (npc.Exists()) npc.End(); });
        }
    }

    static void Trade(TabNPCData person)
    {
        switch (person.npc_type)
        {
            case NPCType.E_CookingNpc or NPCType.E_MedicineNpc or NPCType.E_MakeNpc or NPCType.E_GongComp or NPCType.E_GemComp:
                CookSys.OpenCookPage(person.npc_type);
                break;
            case NPCType.E_Travel: CGameRoot.OverlapState(SystemEnum.HeroTravel); break;
            case NPCType.E_RewardTaskNpc: TaskSys.AskForBounty(); break;
            case NPCType.E_BattleGround:
                OpenIf(!BattleGroundGate.IsOver, SystemEnum.EnemyArray, RefusalTexts.TopFloor);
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
        if (isOpen && CGameRoot.mSysDic[page].HasPage) CGameRoot.SwitchStateSingleton(page);
        else MessageTipSys.ShowMessage(because);
    }
}
