using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What a buff does to its carrier.</summary>
[ProtoContract]
public sealed class ResBuffEffectInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(3), Promised] public bool is_unique;
}

public sealed class TabBuffEffectData(ResBuffEffectInfo row)
{
    public readonly ResBuffEffectInfo tab_data = row;
    public readonly string name = row.name;
}
