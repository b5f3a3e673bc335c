using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>Times and counters that belong to nothing else.</summary>
[ProtoContract]
public sealed class GameCfgCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public bool is_entered;
    /// <summary>Both: when the game was last entered.</summary>
    [ProtoMember(3)] public long first_record;
    [ProtoMember(4)] public long last_record;
    [ProtoMember(5)] public uint opflag;
    [ProtoMember(8)] public int day_confirm_adclick_num;
    [ProtoMember(10), DefaultValue("")] public string account = "";
    [ProtoMember(11)] public int day_adclick_num;
    /// <summary>Of the first seven days, those whose gift he has.</summary>
    [ProtoMember(12)] public List<int> days = [];
    [ProtoMember(13)] public long seven_day_begin_time;
    /// <summary>How long bad luck can still go on with special smelting, and with seals that give one entry only.</summary>
    [ProtoMember(14)] public int rongzhu_num;
    [ProtoMember(15)] public int unseal_num;
    /// <summary>When it was entered for the first time.</summary>
    [ProtoMember(20)] public long first_login_record;
    /// <summary>Minutes played.</summary>
    [ProtoMember(21)] public int online_total;
    /// <summary>Won at dice today.</summary>
    [ProtoMember(22)] public int total_gold;
    [ProtoMember(24)] public List<RewardDateOneCS> oldkey_rewards = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    /// <summary>Up to here hours, days and weeks have been told.</summary>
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
