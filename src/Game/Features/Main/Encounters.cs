namespace Qelmarch.Game;

/// <summary>Opens what the role has reached on the map: talks, shops, crafts, play modes.</summary>
static class Encounters
{
    /// <summary>Level of the player from which shops on maps sell.</summary>
    const uint MinShopLevel = 5;

    static MapSceneSys Map => MapSceneSys.Instance;

    public static void Open(Plant2D plant)
    {
        switch (plant)
        {
            case NpcAdventure2D { Record: { } npc } place: BeginAdventure(place, npc); break;
            case Npc2D { Record: { } npc }: Talk(npc); break;
            case MonsterBoss2D { Record: { } monster } boss: BossSys.SetBossData(monster, boss.uid, (uint)boss.level); break;
            case BoxEndless2D box:
                UIELBoxSys.OpenSys(opened => { if (opened && box.Exists() && !Map.IsEndlessRoomBoss()) box.Clear2D(); });
                break;
            case TransferBoss2D passage: ExploreSys.OpenSys(passage.plantId); break;
        }
    }

    /// <summary>Begins the talk about a task. An NPC without one says a line of its own, and then opens its shop or page.</summary>
    static void Talk(TabNPCData npc)
    {
        TaskType task = npc.npc_type == NPCType.E_RewardTaskNpc ? TaskType.E_Reward : TaskType.E_Main;
        if (TaskSys.TryNpcTask(task, npc.tab_data.id)) return;
        if (npc.npc_type == NPCType.E_StoryNpc) StorySys.OpenStoryUI(npc);
        else StorySys.OpenStoryUI(npc, hasHeard => { if (hasHeard) OpenPageOf(npc); });
    }

    /// <param name="place">The NPC's map object, which goes when the adventure has begun.</param>
    static void BeginAdventure(NpcAdventure2D place, TabNPCData npc)
    {
        if (place.plantId == NpcAdventure2D.Fiend)
        {
            StorySys.OpenStoryUI(npc, hasHeard => { if (hasHeard && NpcAdventure2D.Attack()) place.End(); });
            return;
        }
        AdventureKind kind = place.plantId == NpcAdventure2D.Beggar ? AdventureKind.Beggar : AdventureKind.Dice;
        AdventureSys.Open(kind, npc.npc_name, _ => { if (place.Exists()) place.End(); });
    }

    /// <summary>Opens the shop, craft or play mode of an NPC. Most have none.</summary>
    static void OpenPageOf(TabNPCData npc)
    {
        switch (npc.npc_type)
        {
            case NPCType.E_CookingNpc or NPCType.E_MedicineNpc or NPCType.E_MakeNpc or NPCType.E_GongComp or NPCType.E_GemComp:
                CookSys.OpenCookPage(npc.npc_type);
                break;
            case NPCType.E_Travel: CGameRoot.OverlapState(SystemEnum.HeroTravel); break;
            case NPCType.E_RewardTaskNpc: TaskSys.AskForBounty(); break;
            case NPCType.E_BattleGround: MeetDoorkeeper(); break;
            case NPCType.E_ShopOneNpc: OpenShop(MerchantKind.ShopOne, npc); break;
            case NPCType.E_ShopTwoNpc: OpenShop(MerchantKind.ShopTwo, npc); break;
            case NPCType.E_Pub: CGameRoot.SwitchStateSingleton(SystemEnum.Pub); break;
            case NPCType.E_Gamble: OpenIf(CNetSys.Instance.openGameble, SystemEnum.Gamble, RefusalTexts.ClosedToday); break;
        }
    }

    /// <summary>The doorkeeper shows the enemies of the next floor. Outside the battleground, the player has to pay for a run first.</summary>
    static void MeetDoorkeeper()
    {
        if (Map.IsBattleGroundMap()) OpenIf(!BattleGroundGate.IsOver, SystemEnum.EnemyArray, RefusalTexts.TopFloor);
        else BattleGroundGate.Enter();
    }

    static void OpenShop(MerchantKind kind, TabNPCData keeper)
    {
        if (CNetSys.Instance.accountCS.level >= MinShopLevel) ShopSys.Open(kind, keeper.tab_data.model_id);
        else MessageTipSys.ShowMessage(RefusalTexts.BelowFive);
    }

    /// <param name="refusal">Message when the page is closed.</param>
    static void OpenIf(bool isOpen, SystemEnum page, int refusal)
    {
        if (isOpen) CGameRoot.SwitchStateSingleton(page);
        else MessageTipSys.ShowMessage(refusal);
    }
}
