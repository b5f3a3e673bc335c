using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A trait that equipment gets by devouring other pieces, one row a level.</summary>
[ProtoContract]
public sealed class ResEquipDevourInfo
{
    /// <summary>The last two digits are the trait, those before them its level.</summary>
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>What a piece can begin with.</summary>
    [ProtoMember(2)] public YesNo is_base;
    /// <summary>What it becomes when it has eaten enough.</summary>
    [ProtoMember(3), Ref(typeof(ResEquipDevourInfo))] public uint next_id;
    [ProtoMember(4), DefaultValue("")] public string name = "";
    [ProtoMember(5)] public List<ResSuitAttr> suitAttr = [];
}

public sealed class TabEquipDevourData(ResEquipDevourInfo row)
{
    public readonly ResEquipDevourInfo tab_data = row;
    public readonly string equip_name = row.name;
    public readonly bool isBase_flag = row.is_base == YesNo.Yes;
    public readonly List<SuitAttrData> suitParam = SuitAttrData.All(row.suitAttr);
}
