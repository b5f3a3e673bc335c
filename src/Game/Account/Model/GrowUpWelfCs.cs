using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Parcels for levels, and hosted runs.</summary>
[ProtoContract, OpenToScripts]
public sealed class GrowUpWelfCs : Extensible, ISaveRecord
{
    /// <summary>1 when the player can take parcels. The fields below are 1 when the parcel of their level was taken.</summary>
    [ProtoMember(2)] public int flag;
    [ProtoMember(3)] public int Lv5;
    [ProtoMember(4)] public int Lv10;
    [ProtoMember(5)] public int Lv15;
    [ProtoMember(6)] public int Lv20;
    [ProtoMember(7)] public int Lv25;
    [ProtoMember(8)] public int Lv30;
    [ProtoMember(9)] public int Lv35;
    [ProtoMember(10)] public int Lv40;
    [ProtoMember(11)] public int Lv45;
    [ProtoMember(12)] public int Lv50;
    [ProtoMember(13)] public int Lv55;
    [ProtoMember(14)] public int Lv60;
    [ProtoMember(15)] public int Lv70;
    /// <summary>Minutes for hosted runs that are left today: on treasure maps, in the endless tower, on secret maps.</summary>
    [ProtoMember(16)] public int offline_treasure_day_last_minutes;
    [ProtoMember(17)] public int offline_endlesstower_day_last_minutes;
    [ProtoMember(18)] public int offline_secretmap_day_last_minutes;
    /// <summary>Start of the booked runs, for each kind.</summary>
    [ProtoMember(19)] public long offline_treasure_last_die_time;
    [ProtoMember(20)] public long offline_endlesstower_last_die_time;
    [ProtoMember(21)] public long offline_secretmap_last_die_time;
    [ProtoMember(22), DefaultValue("")] public string account = "";
    /// <summary>Seconds that the booked runs take, for each kind.</summary>
    [ProtoMember(23)] public uint offline_treasure_spawn_interval;
    [ProtoMember(24)] public uint offline_endlesstower_spawn_interval;
    [ProtoMember(25)] public uint offline_secretmap_spawn_interval;
    /// <summary>True while runs are booked, for each kind.</summary>
    [ProtoMember(26)] public bool offline_treasure_is_on;
    [ProtoMember(27)] public bool offline_endlesstower_is_on;
    [ProtoMember(28)] public bool offline_secretmap_is_on;
    [ProtoMember(29)] public bool offline_inited;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    /// <summary>Number of booked runs, here and in the fields below.</summary>
    [ProtoMember(31)] public uint offline_treasure_white_count;
    [ProtoMember(32)] public uint offline_treasure_green_count;
    [ProtoMember(33)] public uint offline_treasure_blue_count;
    [ProtoMember(34)] public uint offline_endlesstower_count;
    [ProtoMember(35)] public uint offline_secretmap1_normal_count;
    [ProtoMember(36)] public uint offline_secretmap1_boss_count;
    [ProtoMember(37)] public uint offline_secretmap2_normal_count;
    [ProtoMember(38)] public uint offline_secretmap2_boss_count;
    [ProtoMember(39)] public uint offline_secretmap3_normal_count;
    [ProtoMember(40)] public uint offline_secretmap3_boss_count;
    [ProtoMember(41)] public uint offline_secretmap4_normal_count;
    [ProtoMember(42)] public uint offline_secretmap4_boss_count;
}
