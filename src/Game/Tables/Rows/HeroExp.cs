using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Experience that a level takes. The id is the level.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroExpInfo : Extensible
{
    [ProtoMember(1), Ref(typeof(ResMonsterAttrInfo))] public uint id;
    [ProtoMember(2)] public uint player_exp;
    [ProtoMember(3)] public uint hero_exp;
}
