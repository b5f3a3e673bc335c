using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Attributes of enemies by level. The id is the level.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResMonsterAttrInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint hp;
    [ProtoMember(3)] public uint atk;
    [ProtoMember(4)] public uint def;
    [ProtoMember(5)] public uint matk;
    [ProtoMember(6)] public uint mdef;
    [ProtoMember(7)] public uint speed;
    [ProtoMember(8)] public uint crit;
    [ProtoMember(9)] public uint critDam;
    [ProtoMember(10)] public uint combo;
    [ProtoMember(11)] public uint control;
    /// <summary>Health that a hero of this level has before stars, equipment and the rest.</summary>
    [ProtoMember(12)] public uint herohp;
    [ProtoMember(13)] public uint critResist;
}

[OpenToScripts]
public sealed class TabMonsterAttrData(ResMonsterAttrInfo row)
{
    public readonly ResMonsterAttrInfo tab_data = row;
}
