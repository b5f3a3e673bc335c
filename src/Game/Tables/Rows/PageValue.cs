using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Texts of pages and messages. The code asks for them by id.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResPageValueInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public string content = "";
    /// <summary>Note for people who edit this table: where the text is shown.</summary>
    [ProtoMember(3), DefaultValue(""), Promised] public string desc = "";
}

[OpenToScripts]
public sealed class TabPageValueData(ResPageValueInfo row)
{
    public readonly ResPageValueInfo tab_data = row;
    public readonly string content = row.content.Replace("\\n", "\n");
}
