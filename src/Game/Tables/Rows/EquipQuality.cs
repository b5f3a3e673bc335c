using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>One outcome of a refinement. Rows that belong together are rolled against each other.</summary>
[ProtoContract]
public sealed class ResEquipQualityInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>From plain to splendid: one of the family's values.</summary>
    [ProtoMember(2), Promised] public uint level;
    /// <summary>The family: what it strengthens.</summary>
    [ProtoMember(3)] public uint belong;
    /// <summary>Its share of the family, in percent.</summary>
    [ProtoMember(4)] public float one_rate;
    [ProtoMember(9)] public List<ResSuitAttr> suitAttr = [];
}

public sealed class TabEquipQualityData(ResEquipQualityInfo row)
{
    public readonly ResEquipQualityInfo data = row;
    public readonly List<SuitAttrData> suitParam = SuitAttrData.All(row.suitAttr);
}
