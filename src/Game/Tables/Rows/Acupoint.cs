using System.ComponentModel;
using System.Numerics;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A point on the chart of a martial art.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResAcupointInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), Promised] public ItemQuality quality;
    /// <summary>Place on the chart, in pixels to the right of its middle and above it: "-158,126".</summary>
    [ProtoMember(3), DefaultValue("")] public string local_pos = "";
    [ProtoMember(4), DefaultValue(""), Promised] public string desc = "";
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
    /// <summary>Level of the martial art from which the point can be opened.</summary>
    [ProtoMember(6)] public uint open_lv;
    /// <summary>True qi that it costs to open the point, and to raise it by a level.</summary>
    [ProtoMember(7)] public uint open;
    [ProtoMember(8), Promised] public uint enhance;
    /// <summary>Needles that it costs to open the point.</summary>
    [ProtoMember(9)] public uint open_item;
    [ProtoMember(10), DefaultValue("")] public string name = "";
}

[OpenToScripts]
public sealed class TabAcupointData(ResAcupointInfo row)
{
    public readonly ResAcupointInfo data = row;
    public readonly Vector2 local_pos = row.local_pos.Split(',') is [var x, var y] ? new(Cells.Float(x), Cells.Float(y)) : default;
    public readonly string name = row.name;
    public readonly string desc = row.desc;
    public readonly List<ResEquipAttr> attr = [.. row.attr.Where(attr => attr.type != 0)];
}
