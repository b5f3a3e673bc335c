/*
 * Holds a gem's protobuf row and wraps it in an object that scripts read, with the attributes
 * already filtered.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Attributes of a gem. The id is the item.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGemInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2), Promised] public ItemQuality quality;
    [ProtoMember(3), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
}

[OpenToScripts]
public sealed class ResGemData(ResGemInfo row)
{
    public readonly ResGemInfo data = row;
    public readonly string name = row.name;
    /// <summary>
    /// An entry with type 0 or value 0 is left out here, while `data.attr` still has it.
    /// </summary>
    public readonly List<ResEquipAttr> attr = [.. row.attr.Where(attr => attr.type != 0 && attr.value != 0)];
}
