using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a piece of equipment gives and costs. The id is the item.</summary>
[ProtoContract]
public sealed class ResEquipAttrInfo
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint need_level;
    [ProtoMember(3)] public uint coinbase;
    [ProtoMember(4)] public uint coinup;
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
    [ProtoMember(6)] public int enhance_level_max;
    [ProtoMember(7)] public int eat_exp;
    [ProtoMember(8)] public float eat_float;
    [ProtoMember(9)] public int stage;
}

public sealed class ResEquipData(ResEquipAttrInfo row)
{
    public readonly ResEquipAttrInfo data = row;
    public readonly List<ResEquipAttr> attr = [.. row.attr.Where(attr => attr.value != 0)];
}
