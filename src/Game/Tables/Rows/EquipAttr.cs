using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a piece of equipment gives and costs. The id is the item.</summary>
[ProtoContract]
public sealed class ResEquipAttrInfo
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    /// <summary>Whoever wears it has that level.</summary>
    [ProtoMember(2)] public uint need_level;
    /// <summary>What the first step of enhancing costs; coinup is what each further one costs more.</summary>
    [ProtoMember(3)] public uint coinbase;
    [ProtoMember(4)] public uint coinup;
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
    [ProtoMember(6)] public int enhance_level_max;
    /// <summary>What it is worth to a piece that devours it.</summary>
    [ProtoMember(7)] public int eat_exp;
    /// <summary>Multiplies what it gets out of the washing.</summary>
    [ProtoMember(8)] public float eat_float;
    /// <summary>1 and 2 can be smelted into the next one, 3 comes out of it; 0: it can't.</summary>
    [ProtoMember(9)] public int stage;
}

public sealed class ResEquipData(ResEquipAttrInfo row)
{
    public readonly ResEquipAttrInfo data = row;
    public readonly List<ResEquipAttr> attr = row.attr.FindAll(static attr => attr.value != 0);

    public uint Top => (uint)data.enhance_level_max;

    /// <summary>For the level after that one.</summary>
    public ulong PriceAfter(uint level) => data.coinbase + (ulong)data.coinup * level;
}
