using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Texts of the item log, which tells the player where items came from or went.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGameEventsInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string content = "";
}

[OpenToScripts]
public sealed class ResGameEventsData(ResGameEventsInfo row)
{
    public readonly ResGameEventsInfo tab_data = row;
    public readonly string content = row.content.Replace("\\n", "\n");
}
