using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Texts of pages and messages. The code asks for them by id.</summary>
[ProtoContract]
public sealed class ResPageValueInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public string content = "";
}

public sealed class TabPageValueData(ResPageValueInfo row)
{
    public readonly ResPageValueInfo tab_data = row;
    public readonly string content = row.content.Replace("\\n", "\n");
}
