/*
 * Defines the stored row of a relic and the object built from it, which takes over its texts and
 * filters its attributes once, on construction.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A relic on the chart of a martial art.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResSariraInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), Promised] public ItemQuality quality;
    [ProtoMember(3), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(4), DefaultValue(""), Promised] public string desc = "";
    [ProtoMember(5), Promised] public List<ResEquipAttr> attr = [];
}

[OpenToScripts]
public sealed class TabSariraData(ResSariraInfo row)
{
    public readonly ResSariraInfo data = row;
    public readonly string name = row.name;
    public readonly string desc = row.desc;
    /// <summary>
    /// Leaves out entries of type 0: types 5, 0, 7 give two entries here, while data.attr keeps
    /// three.
    /// </summary>
    public readonly List<ResEquipAttr> attr = [.. row.attr.Where(attr => attr.type != 0)];
}
