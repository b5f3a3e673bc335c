using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResMapInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint map_id;
    [ProtoMember(4)] public uint colume;
    [ProtoMember(5), DefaultValue("")] public string map_name = "";
    [ProtoMember(6), DefaultValue("")] public string mapnav_name = "";
    [ProtoMember(7)] public uint bg_clip;
    [ProtoMember(8)] public bool is_loop;
    [ProtoMember(9)] public uint map_bg;
    [ProtoMember(10)] public uint level;
    [ProtoMember(11)] public uint monster_time;
    [ProtoMember(12), DefaultValue("")] public string drop_area = "";
    [ProtoMember(13), DefaultValue("")] public string real_drop = "";
    [ProtoMember(14)] public uint res_time;
    [ProtoMember(15)] public uint monster_level;
    [ProtoMember(16), DefaultValue("")] public string normal_hp = "";
    [ProtoMember(17), DefaultValue("")] public string elite_hp = "";
    [ProtoMember(18), DefaultValue("")] public string normal_attr = "";
    [ProtoMember(19), DefaultValue("")] public string elite_attr = "";
    [ProtoMember(20)] public uint box_time;
    [ProtoMember(21), DefaultValue("")] public string herb_drop = "";
    [ProtoMember(22), DefaultValue("")] public string mine_drop = "";
    [ProtoMember(23)] public float dam_rate;
    [ProtoMember(24)] public int map_type;
    [ProtoMember(25)] public int box_type;
    [ProtoMember(29), DefaultValue("")] public string normal_star = "";
    [ProtoMember(30), DefaultValue("")] public string elite_star = "";
    [ProtoMember(31), DefaultValue("")] public string entry_drop = "";
    [ProtoMember(32), DefaultValue("")] public string picture = "";
    [ProtoMember(33)] public bool year_monster;
    [ProtoMember(34), DefaultValue("")] public string tickets = "";
    [ProtoMember(35)] public uint sweep_normal_id;
    [ProtoMember(36)] public int sweep_normal_num;
    [ProtoMember(37)] public uint sweep_elite_id;
    [ProtoMember(38)] public int sweep_elite_num;
    [ProtoMember(39)] public uint sweep_boss_id;
}
