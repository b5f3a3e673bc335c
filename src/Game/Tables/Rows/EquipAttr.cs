using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Attributes and prices of a piece of equipment. The id is the item.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEquipAttrInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    /// <summary>Level that a hero needs to wear the piece.</summary>
    [ProtoMember(2)] public uint need_level;
    /// <summary>Gold that the first enhancement costs.</summary>
    [ProtoMember(3)] public uint coinbase;
    /// <summary>Gold that each further enhancement costs more than the one before.</summary>
    [ProtoMember(4)] public uint coinup;
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
    [ProtoMember(6)] public int enhance_level_max;
    /// <summary>Experience that a piece gets for devouring this one.</summary>
    [ProtoMember(7)] public int eat_exp;
    /// <summary>Multiplies the values of the qualities that washing gives the piece.</summary>
    [ProtoMember(8)] public float eat_float;
    /// <summary>Pieces of stage 1 and 2 can be smelted into one of the next stage. 0: the piece can't be smelted.</summary>
    [ProtoMember(9)] public int stage;
}

[OpenToScripts]
public sealed class ResEquipData(ResEquipAttrInfo row)
{
    public readonly ResEquipAttrInfo data = row;
    public readonly List<ResEquipAttr> attr = row.attr.FindAll(static attr => attr.value != 0);

    public uint Top => (uint)data.enhance_level_max;

    /// <summary>Gold for the enhancement that follows `level`.</summary>
    public ulong PriceAfter(uint level) => data.coinbase + (ulong)data.coinup * level;
}
