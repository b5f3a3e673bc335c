using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A place to walk in: who and what comes there, how strong and how often.</summary>
[ProtoContract]
public sealed class ResMapInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), Promised] public uint map_id;
    /// <summary>Tiles beside each other.</summary>
    [ProtoMember(4), Promised] public uint colume;
    /// <summary>Its file in content/maps.</summary>
    [ProtoMember(5), DefaultValue(""), Asset("maps")] public string map_name = "";
    [ProtoMember(6), DefaultValue(""), Promised] public string mapnav_name = "";
    /// <summary>Its music.</summary>
    [ProtoMember(7), Ref(typeof(ResGameResInfo))] public uint bg_clip;
    [ProtoMember(8)] public bool is_loop;
    /// <summary>Where its fights take place.</summary>
    [ProtoMember(9), Ref(typeof(ResGameResInfo))] public uint map_bg;
    /// <summary>By it fights pay; whoever is far above it learns less from them.</summary>
    [ProtoMember(10)] public uint level;
    /// <summary>Minutes until the beaten are back.</summary>
    [ProtoMember(11)] public uint monster_time;
    /// <summary>Fewest and most groups that a fight rolls: 0;3.</summary>
    [ProtoMember(12), DefaultValue("")] public string drop_area = "";
    /// <summary>The drop groups of every fight: group;most;percent.</summary>
    [ProtoMember(13), DefaultValue(""), Ref(typeof(ResDropInfo))] public string real_drop = "";
    /// <summary>Minutes until herbs and ore are back.</summary>
    [ProtoMember(14)] public uint res_time;
    /// <summary>Of everybody who has no level of his own.</summary>
    [ProtoMember(15), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Least and most by which the life of plain monsters is multiplied.</summary>
    [ProtoMember(16), DefaultValue("")] public string normal_hp = "";
    /// <summary>The same for those above them.</summary>
    [ProtoMember(17), DefaultValue("")] public string elite_hp = "";
    /// <summary>The same for everything else that they have.</summary>
    [ProtoMember(18), DefaultValue("")] public string normal_attr = "";
    /// <summary>The same for those above them.</summary>
    [ProtoMember(19), DefaultValue("")] public string elite_attr = "";
    /// <summary>Minutes until boxes are full again, if box_type says so.</summary>
    [ProtoMember(20)] public uint box_time;
    /// <summary>What grows here: item;count;weight.</summary>
    [ProtoMember(21), DefaultValue(""), Ref(typeof(ResItemInfo))] public string herb_drop = "";
    /// <summary>What can be mined here: item;count;weight.</summary>
    [ProtoMember(22), DefaultValue(""), Ref(typeof(ResItemInfo))] public string mine_drop = "";
    /// <summary>Multiplies what enemies hurt.</summary>
    [ProtoMember(23)] public float dam_rate;
    [ProtoMember(24)] public MapTypeEnum map_type;
    [ProtoMember(25)] public BoxReturn box_type;
    /// <summary>Fewest and most stars of plain monsters whose line-up says none.</summary>
    [ProtoMember(29), DefaultValue("")] public string normal_star = "";
    /// <summary>The same for those above them.</summary>
    [ProtoMember(30), DefaultValue("")] public string elite_star = "";
    /// <summary>Groups that come on top while night market is on here (MapEntry 3003).</summary>
    [ProtoMember(31), DefaultValue(""), Ref(typeof(ResDropInfo))] public string entry_drop = "";
    [ProtoMember(32), DefaultValue(""), Asset] public string picture = "";
    /// <summary>The beast of the year's end can come.</summary>
    [ProtoMember(33)] public bool year_monster;
    /// <summary>What it takes to go in.</summary>
    [ProtoMember(34), DefaultValue(""), Ref(typeof(ResItemInfo), Between = ';')] public string tickets = "";
    /// <summary>Who is beaten when it is only swept.</summary>
    [ProtoMember(35), Ref(typeof(ResMonsterInfo))] public uint sweep_normal_id;
    /// <summary>So many of them in each run.</summary>
    [ProtoMember(36)] public int sweep_normal_num;
    [ProtoMember(37), Ref(typeof(ResMonsterInfo))] public uint sweep_elite_id;
    [ProtoMember(38)] public int sweep_elite_num;
    [ProtoMember(39), Ref(typeof(ResMonsterInfo))] public uint sweep_boss_id;
}

/// <summary>When boxes are full again.</summary>
public enum BoxReturn { NextDay, AfterBoxTime }

/// <summary>All but the first are gone once the player has left them.</summary>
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
