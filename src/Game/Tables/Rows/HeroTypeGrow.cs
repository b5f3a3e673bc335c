using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How much of the growth in HeroStarGrow a kind of hero gets. The id is its grow_id.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroTypeGrowInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string desc = "";
    /// <summary>Percent for each attribute, in the order of HeroAttrEnum.</summary>
    [ProtoMember(3)] public List<GrowValue> type_rate = [];
}

[ProtoContract, OpenToScripts]
public sealed class GrowValue : Extensible
{
    [ProtoMember(1)] public uint value;
}
