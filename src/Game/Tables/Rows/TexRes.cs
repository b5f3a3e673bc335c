/*
 * Pairs a protobuf record with the row built from it, which takes over name and path once, at
 * construction.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Textures that scripts name by number.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResTexResInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(3), DefaultValue(""), Promised] public string path = "";
    [ProtoMember(4), Promised] public uint type;
}

[OpenToScripts]
public sealed class TabTexResData(ResTexResInfo row)
{
    /// <summary>
    /// The row has no copy of type, so it has to be read through here.
    /// </summary>
    public readonly ResTexResInfo tab_data = row;
    public readonly string tex_name = row.name;
    public readonly string path = row.path;
}
