using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Rewards for recharges during a campaign.</summary>
[ProtoContract, OpenToScripts]
public sealed class WelfareBackCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2), DefaultValue("")] public string start_date = "";
    [ProtoMember(3), DefaultValue("")] public string end_date = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    /// <summary>Recharges during the campaign.</summary>
    [ProtoMember(5)] public uint totalRMB;
    [ProtoMember(6)] public List<WelfareBackOneCS> items = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>Reward for a sum of recharges, or for a number of adverts.</summary>
[ProtoContract, OpenToScripts]
public sealed class WelfareBackOneCS : Extensible
{
    /// <summary>Sum or number that the reward needs.</summary>
    [ProtoMember(1)] public uint needRMB;
    /// <summary>1 when the reward was taken.</summary>
    [ProtoMember(2)] public uint hasTake;
    [ProtoMember(3)] public List<AwardAttr> items = [];
}

[ProtoContract, OpenToScripts]
public sealed class AwardAttr : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint count;
}
