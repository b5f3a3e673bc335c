using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A trait that a piece of equipment improves by devouring others; one row for each of its levels.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEquipDevourInfo : Extensible
{
    /// <summary>The last two digits are the trait, those before them its level.</summary>
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>Yes when a new piece can have this trait.</summary>
    [ProtoMember(2)] public YesNo is_base;
    /// <summary>The trait's next level; 0 at the highest.</summary>
    [ProtoMember(3), Ref(typeof(ResEquipDevourInfo))] public uint next_id;
    [ProtoMember(4), DefaultValue("")] public string name = "";
    [ProtoMember(5)] public List<ResSuitAttr> suitAttr = [];
}

[OpenToScripts]
public sealed class TabEquipDevourData(ResEquipDevourInfo row)
{
    public readonly ResEquipDevourInfo tab_data = row;
    public readonly string equip_name = row.name;
    public readonly bool isBase_flag = row.is_base == YesNo.Yes;
    public readonly List<SuitAttrData> suitParam = SuitAttrData.All(row.suitAttr);
}
