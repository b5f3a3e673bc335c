using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Rewards for all recharges of the account.</summary>
[ProtoContract, OpenToScripts]
public sealed class DayWelfareBackCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2)] public uint totalRMB;
    [ProtoMember(3)] public List<WelfareBackOneCS> items = [];
    [ProtoMember(4)] public long last_die_time;
    [ProtoMember(5), DefaultValue("")] public string start_date = "";
    [ProtoMember(6), DefaultValue("")] public string end_date = "";
    [ProtoMember(7), DefaultValue("")] public string desc = "";
    /// <summary>1 once the recharges from before this record existed were added.</summary>
    [ProtoMember(10)] public uint update_flag;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
