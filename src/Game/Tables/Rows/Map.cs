using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A map: which monsters, plants and ores it has, how strong and how frequent they are, and what fights on it give.</summary>
[ProtoContract]
public sealed class ResMapInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), Promised] public uint map_id;
    /// <summary>Number of tiles from left to right.</summary>
    [ProtoMember(4), Promised] public uint colume;
    /// <summary>File in content/maps.</summary>
    [ProtoMember(5), DefaultValue(""), Asset("maps")] public string map_name = "";
    [ProtoMember(6), DefaultValue(""), Promised] public string mapnav_name = "";
    /// <summary>Music; 0 for none.</summary>
    [ProtoMember(7), Ref(typeof(ResGameResInfo))] public uint bg_clip;
    /// <summary>True when the music starts again at its end.</summary>
    [ProtoMember(8)] public bool is_loop;
    /// <summary>Picture behind the fights on the map; 0 for the usual one.</summary>
    [ProtoMember(9), Ref(typeof(ResGameResInfo))] public uint map_bg;
    /// <summary>Level of the map: multiplies experience and gold of its fights. Teams more than ten levels above it get less experience.</summary>
    [ProtoMember(10)] public uint level;
    /// <summary>Minutes until beaten monsters are back; elites take three times as long.</summary>
    [ProtoMember(11)] public uint monster_time;
    /// <summary>Smallest and largest number of different items that a fight gives out of real_drop: "0;3".</summary>
    [ProtoMember(12), DefaultValue("")] public string drop_area = "";
    /// <summary>Drop groups that every fight can give: group;most;percent.</summary>
    [ProtoMember(13), DefaultValue(""), Ref(typeof(ResDropInfo))] public string real_drop = "";
    /// <summary>Minutes until herbs and ore are back.</summary>
    [ProtoMember(14)] public uint res_time;
    /// <summary>Level of the monsters that have none of their own.</summary>
    [ProtoMember(15), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Smallest and largest factor for the health of ordinary monsters: "0.8;1.2".</summary>
    [ProtoMember(16), DefaultValue("")] public string normal_hp = "";
    /// <summary>Smallest and largest factor for the health of elites: "0.8;1.2".</summary>
    [ProtoMember(17), DefaultValue("")] public string elite_hp = "";
    /// <summary>Smallest and largest factor for the other attributes of ordinary monsters: "0.8;1.2".</summary>
    [ProtoMember(18), DefaultValue("")] public string normal_attr = "";
    /// <summary>Smallest and largest factor for the other attributes of elites: "0.8;1.2".</summary>
    [ProtoMember(19), DefaultValue("")] public string elite_attr = "";
    /// <summary>Minutes until an opened box is full again; only with box_type 1.</summary>
    [ProtoMember(20)] public uint box_time;
    /// <summary>Herbs that can be gathered: item;count;percent.</summary>
    [ProtoMember(21), DefaultValue(""), Ref(typeof(ResItemInfo))] public string herb_drop = "";
    /// <summary>Ores that can be mined: item;count;percent.</summary>
    [ProtoMember(22), DefaultValue(""), Ref(typeof(ResItemInfo))] public string mine_drop = "";
    /// <summary>Multiplies the damage of the enemies, and their healing; 0 counts as 1.</summary>
    [ProtoMember(23)] public float dam_rate;
    [ProtoMember(24)] public MapTypeEnum map_type;
    [ProtoMember(25)] public BoxReturn box_type;
    /// <summary>Smallest and largest number of stars of ordinary monsters whose line-up says none: "1;3".</summary>
    [ProtoMember(29), DefaultValue("")] public string normal_star = "";
    /// <summary>Smallest and largest number of stars of elites and of task enemies whose line-up says none: "2;4".</summary>
    [ProtoMember(30), DefaultValue("")] public string elite_star = "";
    /// <summary>Drop groups that fights can give as well while the map has entry 3003 (night market): group;most;percent.</summary>
    [ProtoMember(31), DefaultValue(""), Ref(typeof(ResDropInfo))] public string entry_drop = "";
    [ProtoMember(32), DefaultValue(""), Asset] public string picture = "";
    /// <summary>True when the year monster can appear on the map.</summary>
    [ProtoMember(33)] public bool year_monster;
    /// <summary>Item that it costs to enter a secret map; empty for the usual ticket.</summary>
    [ProtoMember(34), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string tickets = "";
    /// <summary>Monster that each sweep beats sweep_normal_num times; 0 for none.</summary>
    [ProtoMember(35), Ref(typeof(ResMonsterInfo))] public uint sweep_normal_id;
    /// <summary>How often a sweep beats sweep_normal_id; 0 counts as 1.</summary>
    [ProtoMember(36)] public int sweep_normal_num;
    /// <summary>Elite that each sweep beats sweep_elite_num times; 0 for none.</summary>
    [ProtoMember(37), Ref(typeof(ResMonsterInfo))] public uint sweep_elite_id;
    /// <summary>How often a sweep beats sweep_elite_id; 0 counts as 1.</summary>
    [ProtoMember(38)] public int sweep_elite_num;
    /// <summary>Boss that a sweep can beat as well; 0 for none.</summary>
    [ProtoMember(39), Ref(typeof(ResMonsterInfo))] public uint sweep_boss_id;
}

/// <summary>When opened boxes are full again.</summary>
public enum BoxReturn { NextDay, AfterBoxTime }

/// <summary>Kinds of maps. Nothing on them comes back by itself but on E_NormalMap.</summary>
public enum MapTypeEnum
{
    E_NormalMap = 1,
    E_WonderMap,
    E_Treasure1Map,
    E_ExploreMap,
    E_CopyMap,
    E_Treasure2Map,
    E_Treasure3Map,
    E_BattleGroundMap,
    E_EndlessMap,
}

public sealed class ResMapData(ResMapInfo row)
{
    public readonly ResMapInfo data = row;
    public readonly string name = row.name;
    public readonly MapTypeEnum map_type = row.map_type;
    public readonly string map_name = row.map_name;
    public readonly string mapnav_name = row.mapnav_name;
    public readonly string picture = row.picture;
    public readonly BoxReturn box_type = row.box_type;

    /// <summary>Waits of the row in seconds.</summary>
    public readonly uint monster_time = row.monster_time * 60, res_time = row.res_time * 60, box_time = row.box_time * 60;

    public readonly int drop_area_min = Cells.Range(row.drop_area).Low, drop_area_max = Cells.Range(row.drop_area).High;
    public readonly List<DropItem> dropList = Cells.Drops(row.real_drop);
    public readonly List<DropItem> entryDrop = Cells.Drops(row.entry_drop);
    public readonly List<TabRoundTableData> herb_Drop = Cells.Weighted(row.herb_drop);
    public readonly List<TabRoundTableData> mine_Drop = Cells.Weighted(row.mine_drop);

    public readonly List<float> normal_hp = Cells.Floats(row.normal_hp), elite_hp = Cells.Floats(row.elite_hp);
    public readonly List<float> normal_attr = Cells.Floats(row.normal_attr), elite_attr = Cells.Floats(row.elite_attr);
    public readonly List<int> normal_star = Cells.Ints(row.normal_star), elite_star = Cells.Ints(row.elite_star);

    public readonly List<uint> tickets = Cells.UInts(row.tickets);
}
