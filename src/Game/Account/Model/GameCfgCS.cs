using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>Times and counters that belong to nothing else.</summary>
[ProtoContract]
public sealed class GameCfgCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public bool is_entered;
    [ProtoMember(3)] public long first_record;
    [ProtoMember(4)] public long last_record;
    [ProtoMember(5)] public uint opflag;
    [ProtoMember(8)] public int day_confirm_adclick_num;
    [ProtoMember(10), DefaultValue("")] public string account = "";
    [ProtoMember(11)] public int day_adclick_num;
    [ProtoMember(12)] public List<int> days = [];
    [ProtoMember(13)] public long seven_day_begin_time;
    [ProtoMember(14)] public int rongzhu_num;
    [ProtoMember(15)] public int unseal_num;
    [ProtoMember(20)] public long first_login_record;
    [ProtoMember(21)] public int online_total;
    [ProtoMember(22)] public int total_gold;
    [ProtoMember(24)] public List<RewardDateOneCS> oldkey_rewards = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    [ProtoMember(31)] public long last_online_record;
}

/// <summary>A welfare reward that was taken; the time is in seconds since 1970.</summary>
[ProtoContract]
public sealed class RewardDateOneCS : Extensible
{
    [ProtoMember(1)] public uint order;
    [ProtoMember(2)] public uint money;
    [ProtoMember(3)] public uint totalRMB;
    [ProtoMember(4)] public long take_time;
}
