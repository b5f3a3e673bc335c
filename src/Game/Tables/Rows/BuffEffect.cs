using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Something that a buff forbids, makes immune to or throws back. What each does stands in BuffManager.States, by its id.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResBuffEffectInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(3), Promised] public bool is_unique;
}

[OpenToScripts]
public sealed class TabBuffEffectData(ResBuffEffectInfo row)
{
    public readonly ResBuffEffectInfo tab_data = row;
    public readonly string name = row.name;
}
