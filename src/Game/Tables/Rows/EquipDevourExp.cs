using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Experience that a piece of equipment needs for the next level of its trait: at level n, that of row n + 1.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEquipDevourExpInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint exp;
}

[OpenToScripts]
public sealed class TabEquipDevourExpData(ResEquipDevourExpInfo row)
{
    public readonly ResEquipDevourExpInfo tab_data = row;
}
