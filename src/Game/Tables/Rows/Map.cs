using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A place to walk in: who and what comes there, how strong and how often.</summary>
[ProtoContract]
public sealed class ResMapInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint map_id;
    [ProtoMember(4)] public uint colume;
    [ProtoMember(5), DefaultValue(""), Asset("maps")] public string map_name = "";
    [ProtoMember(6), DefaultValue("")] public string mapnav_name = "";
    [ProtoMember(7), Ref(typeof(ResGameResInfo))] public uint bg_clip;
    [ProtoMember(8)] public bool is_loop;
    [ProtoMember(9), Ref(typeof(ResGameResInfo))] public uint map_bg;
    [ProtoMember(10)] public uint level;
    [ProtoMember(11)] public uint monster_time;
    [ProtoMember(12), DefaultValue("")] public string drop_area = "";
    [ProtoMember(13), DefaultValue(""), Ref(typeof(ResDropInfo))] public string real_drop = "";
    [ProtoMember(14)] public uint res_time;
    [ProtoMember(15), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    [ProtoMember(16), DefaultValue("")] public string normal_hp = "";
    [ProtoMember(17), DefaultValue("")] public string elite_hp = "";
    [ProtoMember(18), DefaultValue("")] public string normal_attr = "";
    [ProtoMember(19), DefaultValue("")] public string elite_attr = "";
    [ProtoMember(20)] public uint box_time;
    [ProtoMember(21), DefaultValue(""), Ref(typeof(ResItemInfo))] public string herb_drop = "";
    [ProtoMember(22), DefaultValue(""), Ref(typeof(ResItemInfo))] public string mine_drop = "";
    [ProtoMember(23)] public float dam_rate;
    [ProtoMember(24)] public MapTypeEnum map_type;
    [ProtoMember(25)] public BoxReturn box_type;
    [ProtoMember(29), DefaultValue("")] public string normal_star = "";
    [ProtoMember(30), DefaultValue("")] public string elite_star = "";
    [ProtoMember(31), DefaultValue(""), Ref(typeof(ResDropInfo))] public string entry_drop = "";
    [ProtoMember(32), DefaultValue(""), Asset] public string picture = "";
    [ProtoMember(33)] public bool year_monster;
    [ProtoMember(34), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string tickets = "";
    [ProtoMember(35), Ref(typeof(ResMonsterInfo))] public uint sweep_normal_id;
    [ProtoMember(36)] public int sweep_normal_num;
    [ProtoMember(37), Ref(typeof(ResMonsterInfo))] public uint sweep_elite_id;
    [ProtoMember(38)] public int sweep_elite_num;
    [ProtoMember(39), Ref(typeof(ResMonsterInfo))] public uint sweep_boss_id;
}

/// <summary>When boxes are full again.</summary>
public enum BoxReturn { NextDay, AfterBoxTime }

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

    /// <summary>Seconds until they stand there again.</summary>
    public readonly uint monster_time = row.monster_time * 60, res_time = row.res_time * 60, box_time = row.box_time * 60;

    public readonly int drop_area_min = Cells.Range(row.drop_area).Low, drop_area_max = Cells.Range(row.drop_area).High;
    public readonly List<DropItem> dropList = Cells.Drops(row.real_drop);
    public readonly List<DropItem> entryDrop = Cells.Drops(row.entry_drop);
    public readonly List<TabRoundTableData> herb_Drop = Cells.Weighted(row.herb_drop);
    public readonly List<TabRoundTableData> mine_Drop = Cells.Weighted(row.mine_drop);

    /// <summary>Least and most, by kind of monster.</summary>
    public readonly List<float> normal_hp = Cells.Floats(row.normal_hp), elite_hp = Cells.Floats(row.elite_hp);
    public readonly List<float> normal_attr = Cells.Floats(row.normal_attr), elite_attr = Cells.Floats(row.elite_attr);
    public readonly List<int> normal_star = Cells.Ints(row.normal_star), elite_star = Cells.Ints(row.elite_star);

    public readonly List<uint> tickets = Cells.UInts(row.tickets);
}
