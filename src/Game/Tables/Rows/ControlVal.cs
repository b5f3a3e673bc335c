using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Numbers that tune the rules of the game. The code asks for them by id.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResControlValInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public float control_val;
    [ProtoMember(3), DefaultValue(""), Promised] public string desc = "";
}

[OpenToScripts]
public sealed class TabControlValData(ResControlValInfo row)
{
    public readonly ResControlValInfo tab_data = row;
    public readonly float control_val = row.control_val;
}
