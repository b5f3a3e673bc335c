using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Experience that a devoured level takes. A piece at level n reads row n + 1.</summary>
[ProtoContract]
public sealed class ResEquipDevourExpInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint exp;
}

public sealed class TabEquipDevourExpData(ResEquipDevourExpInfo row)
{
    public readonly ResEquipDevourExpInfo tab_data = row;
}
