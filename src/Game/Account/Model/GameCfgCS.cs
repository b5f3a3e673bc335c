using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Times and counters without a record of their own.</summary>
[ProtoContract, OpenToScripts]
public sealed class GameCfgCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public bool is_entered;
    /// <summary>When the game was last entered, in spite of the name. <see cref="first_login_record"/> is the first time.</summary>
    [ProtoMember(3)] public long first_record;
    /// <summary>When the game was last entered, or the account came from another machine.</summary>
    [ProtoMember(4)] public long last_record;
    /// <summary>Stage that scripts have saved.</summary>
    [ProtoMember(5)] public uint opflag;
    [ProtoMember(8)] public int day_confirm_adclick_num;
    [ProtoMember(10), DefaultValue("")] public string account = "";
    [ProtoMember(11)] public int day_adclick_num;
    /// <summary>First days whose gift was taken.</summary>
    [ProtoMember(12)] public List<int> days = [];
    [ProtoMember(13)] public long seven_day_begin_time;
    /// <summary>Countdown to a sure success when smelting pieces of stage 2.</summary>
    [ProtoMember(14)] public int rongzhu_num;
    /// <summary>Countdown to two entries from an opened seal.</summary>
    [ProtoMember(15)] public int unseal_num;
    /// <summary>When the game was entered for the first time.</summary>
    [ProtoMember(20)] public long first_login_record;
    /// <summary>Minutes played.</summary>
    [ProtoMember(21)] public int online_total;
    /// <summary>Gold won at dice today.</summary>
    [ProtoMember(22)] public int total_gold;
    [ProtoMember(24)] public List<RewardDateOneCS> oldkey_rewards = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    /// <summary>Time up to which new hours, days and weeks were handled.</summary>
    [ProtoMember(31)] public long last_online_record;
}

/// <summary>A welfare reward that was taken.</summary>
[ProtoContract, OpenToScripts]
public sealed class RewardDateOneCS : Extensible
{
    /// <summary>Version of the campaign.</summary>
    [ProtoMember(1)] public uint order;
    /// <summary>Recharges that the reward needed.</summary>
    [ProtoMember(2)] public uint money;
    /// <summary>Recharges of the player at that time.</summary>
    [ProtoMember(3)] public uint totalRMB;
    /// <summary>Seconds since 1970.</summary>
    [ProtoMember(4)] public long take_time;
}
