namespace Qelmarch.Game;

public static partial class AppHelper
{
    // Texts of a family stand behind these ids.
    [Ref(typeof(ResPageValueInfo), First = (uint)NPCType.E_StoryNpc, Last = (uint)NPCType.E_GemComp)] const int NpcTypes = 110800;
    [Ref(typeof(ResPageValueInfo), Last = LastOfTower - FirstOfTower)] const int TowerOffers = 110821;
    /// <summary>NPCs of the endless tower share a type, so their ids decide what they offer.</summary>
    [Ref(typeof(ResNPCInfo), Last = LastOfTower - FirstOfTower)] const uint FirstOfTower = 2005;
    const uint LastOfTower = 2009;

    /// <summary>Name of what an NPC offers; empty when it offers nothing.</summary>
    public static string GetNpcTypeName(TabNPCData npc)
    {
        uint id = npc.tab_data.id;
        bool isInTower = id is >= FirstOfTower and <= LastOfTower;
        return GameUtil.FindText(isInTower ? TowerOffers + (int)(id - FirstOfTower) : NpcTypes + (int)npc.npc_type) ?? "";
    }

    [Promised]
    public static string GetMonsterType(MonsterType type) => type switch
    {
        MonsterType.E_BossMonster => "Boss",
        MonsterType.E_EliteMonster => GameUtil.GetText(MapTexts.Elite),
        _ => "",
    };

    public static ResEndlessTowerData? GetEndlessTowerTable(int layer) =>
        TableResMgr.All<ResEndlessTowerData>().FirstOrDefault(row => row.data.layer == layer);

    /// <summary>A random set of skills for an enemy who looks like the main hero.</summary>
    public static List<uint> GetmainRole_Skilllist() =>
        Chance.Of<ResPlayerRandomSkillData>([.. TableResMgr.All<ResPlayerRandomSkillData>()]).skill_list;
}
