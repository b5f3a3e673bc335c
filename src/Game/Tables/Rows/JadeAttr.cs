using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>An attribute that a jade can carry: its first entry holds kind, least and most value.</summary>
[ProtoContract]
public sealed class ResJadeAttrInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), Promised] public int rate;
    [ProtoMember(4)] public List<ResEquipAttr> attr = [];
    /// <summary>The part of its value that each level adds.</summary>
    [ProtoMember(5)] public float lvup_rate;
    /// <summary>The part of lvup_rate that each better quality adds.</summary>
    [ProtoMember(6)] public float qualityup_rate;
}

public sealed class ResJadeAttrData(ResJadeAttrInfo row)
{
    public readonly ResJadeAttrInfo data = row;
    public readonly string name = row.name;
    public readonly ResEquipAttrData attr = new(row.attr[0]);

    /// <summary>The part of its value that each level adds. Better jades grow faster.</summary>
    public float GrowthAt(int quality) => data.lvup_rate * (data.qualityup_rate * (quality - 1) + 1);
}
