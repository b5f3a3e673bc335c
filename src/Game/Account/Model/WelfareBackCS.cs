using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>Rewards for recharges during a campaign.</summary>
[ProtoContract]
public sealed class WelfareBackCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2), DefaultValue("")] public string start_date = "";
    [ProtoMember(3), DefaultValue("")] public string end_date = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5)] public uint totalRMB;
    [ProtoMember(6)] public List<WelfareBackOneCS> items = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract]
public sealed class WelfareBackOneCS : Extensible
{
    [ProtoMember(1)] public uint needRMB;
    [ProtoMember(2)] public uint hasTake;
    [ProtoMember(3)] public List<AwardAttr> items = [];
}

[ProtoContract]
public sealed class AwardAttr : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint count;
}
