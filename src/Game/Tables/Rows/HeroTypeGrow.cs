using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>How much of the common growth a kind of hero gets, in percent, attribute by attribute.</summary>
[ProtoContract]
public sealed class ResHeroTypeGrowInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string desc = "";
    [ProtoMember(3)] public List<GrowValue> type_rate = [];
}

[ProtoContract]
public sealed class GrowValue
{
    [ProtoMember(1)] public uint value;
}
