namespace Qelmarch.Game.Tables;

public static partial class AppHelper
{
    /// <summary>Name of what an NPC offers. Those of the endless tower share a type, so their ids decide.</summary>
    public static string GetNpcTypeName(TabNPCData npc) => npc.tab_data.id switch
    {
        2005 => "钥匙赌博",
        2006 => "积分赌博",
        2007 => "buff兑换",
        2008 => "钥匙兑换",
        2009 => "无尽塔指导员",
        _ => npc.npc_type switch
        {
            NPCType.E_StoryNpc => "剧情",
            NPCType.E_CookingNpc => "烹饪",
            NPCType.E_MedicineNpc => "炼药",
            NPCType.E_MakeNpc => "锻造",
            NPCType.E_ShopOneNpc => "黑市",
            NPCType.E_ShopTwoNpc => "商店",
            NPCType.E_RewardTaskNpc => "悬赏任务",
            NPCType.E_AdventureNpc => "奇遇",
            NPCType.E_Pub => "酒馆",
            NPCType.E_Travel => "试炼",
            NPCType.E_Gamble => "博弈",
            NPCType.E_BattleGround => "缥缈之域",
            NPCType.E_GongComp => "功法合成",
            NPCType.E_GemComp => "宝石合成",
            _ => "",
        },
    };

    [Promised] public static string GetMonsterType(MonsterType type) => type switch
    {
        MonsterType.E_BossMonster => "Boss",
        MonsterType.E_EliteMonster => "精英",
        _ => "",
    };

    public static ResEndlessTowerData? GetEndlessTowerTable(int layer) =>
        TableResMgr.All<ResEndlessTowerData>().FirstOrDefault(row => row.data.layer == layer);

    /// <summary>A random set of skills for an enemy who looks like the main hero.</summary>
    public static List<uint> GetmainRole_Skilllist() =>
        Chance.Of<ResPlayerRandomSkillData>([.. TableResMgr.All<ResPlayerRandomSkillData>()]).skill_list;
}
