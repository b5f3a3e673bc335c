using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>How strong the enemies of a level are; the id is the level.</summary>
[ProtoContract]
public sealed class ResMonsterAttrInfo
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
    /// <summary>The life of a hero of that level; bosses beyond the top have it too, and are fair to whoever has as much.</summary>
    [ProtoMember(12)] public uint herohp;
    [ProtoMember(13)] public uint critResist;
}

public sealed class TabMonsterAttrData(ResMonsterAttrInfo row)
{
    public readonly ResMonsterAttrInfo tab_data = row;
}
