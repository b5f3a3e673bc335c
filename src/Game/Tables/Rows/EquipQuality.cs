using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A quality that washing can give a piece of equipment.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEquipQualityInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>Place of the quality in its family; 1 is the weakest.</summary>
    [ProtoMember(2), Promised] public uint level;
    /// <summary>Family of qualities that strengthen the same thing. Each roll gives one of them.</summary>
    [ProtoMember(3)] public uint belong;
    /// <summary>Chance within the family, in percent. Those of a family add up to 100.</summary>
    [ProtoMember(4)] public float one_rate;
    [ProtoMember(9)] public List<ResSuitAttr> suitAttr = [];
}

[OpenToScripts]
public sealed class TabEquipQualityData(ResEquipQualityInfo row)
{
    public readonly ResEquipQualityInfo data = row;
    public readonly List<SuitAttrData> suitParam = SuitAttrData.All(row.suitAttr);
}
