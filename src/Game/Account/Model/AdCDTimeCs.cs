using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The wait between two adverts, and the time in which the role plays by itself.</summary>
[ProtoContract, OpenToScripts]
public sealed class AdCDTimeCs : Extensible, ISaveRecord
{
    // Older versions had a wait for each purpose of an advert.
    [ProtoMember(1)] public long god_last_die_time;
    [ProtoMember(2)] public uint god_spawn_interval;
    [ProtoMember(3)] public long wash_last_die_time;
    [ProtoMember(4)] public uint wash_spawn_interval;
    [ProtoMember(5)] public long weak_last_die_time;
    [ProtoMember(6)] public uint weak_spawn_interval;
    [ProtoMember(7)] public long mijing_last_die_time;
    [ProtoMember(8)] public uint mijing_spawn_interval;
    [ProtoMember(9)] public long shoprefresh_last_die_time;
    [ProtoMember(10)] public uint shoprefresh_spawn_interval;
    [ProtoMember(11)] public long enhance_last_die_time;
    [ProtoMember(12)] public uint enhance_spawn_interval;
    [ProtoMember(13)] public long dubo_last_die_time;
    [ProtoMember(14)] public uint dubo_spawn_interval;
    [ProtoMember(15)] public long xiulian_last_die_time;
    [ProtoMember(16)] public uint xiulian_spawn_interval;
    [ProtoMember(17)] public long chip_last_die_time;
    [ProtoMember(18)] public uint chip_spawn_interval;
    [ProtoMember(19)] public long piaomiao_last_die_time;
    [ProtoMember(20)] public uint piaomiao_spawn_interval;

    /// <summary>Start of the time in which the role walks and fights by itself.</summary>
    [ProtoMember(21)] public long exp_last_die_time;
    [ProtoMember(22)] public uint exp_spawn_interval;
    /// <summary>Start of the wait for the next advert.</summary>
    [ProtoMember(23)] public long day_last_die_time;
    [ProtoMember(24)] public uint day_spawn_interval;
    [ProtoMember(25)] public long move_last_die_time;
    [ProtoMember(26)] public uint move_spawn_interval;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    [ProtoMember(31), DefaultValue("")] public string version = "";
    /// <summary>1 once the account has adverts for hosted runs.</summary>
    [ProtoMember(32)] public long add_new_1;
}
