using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>An attribute that a jade can have.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResJadeAttrInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), Promised] public int rate;
    /// <summary>One entry: the attribute, its smallest value, and its largest value in `enhance`.</summary>
    [ProtoMember(4)] public List<ResEquipAttr> attr = [];
    /// <summary>Share of its value that each level of a white jade adds.</summary>
    [ProtoMember(5)] public float lvup_rate;
    /// <summary>Share by which lvup_rate is larger with each better quality.</summary>
    [ProtoMember(6)] public float qualityup_rate;
}

[OpenToScripts]
public sealed class ResJadeAttrData(ResJadeAttrInfo row)
{
    public readonly ResJadeAttrInfo data = row;
    public readonly string name = row.name;
    public readonly ResEquipAttrData attr = new(row.attr[0]);

    /// <summary>Share of its value that each level of a jade of this quality adds.</summary>
    public float GrowthAt(int quality) => data.lvup_rate * (data.qualityup_rate * (quality - 1) + 1);
}
