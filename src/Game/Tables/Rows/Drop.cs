using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A drop group: items of which a roll gives some.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResDropInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), Promised] public uint gold;
    [ProtoMember(4), Promised] public uint exp;
    /// <summary>Smallest and largest number of entries of `drop` that one roll gives: "1;1" is always one.</summary>
    [ProtoMember(5), DefaultValue("")] public string drop_area = "";
    /// <summary>Items that a roll can give: item;most;percent. "60001;2;40#70001;3;100" has two.</summary>
    [ProtoMember(6), DefaultValue(""), Ref(typeof(ResItemInfo))] public string drop = "";
}

[OpenToScripts]
public sealed class ResDropData(ResDropInfo row)
{
    public readonly ResDropInfo tab_data = row;
    public readonly string drop_name = row.name;
    public readonly List<DropItem> drop = Cells.Drops(row.drop);
    public readonly int drop_area_min = Cells.Range(row.drop_area).Low, drop_area_max = Cells.Range(row.drop_area).High;
}
