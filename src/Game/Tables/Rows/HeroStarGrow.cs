using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How an attribute grows with the hero's level, before HeroTypeGrow. The id is the attribute (HeroAttrEnum).</summary>
[ProtoContract, OpenToScripts]
public sealed class ResHeroStarGrowInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>Value at level 1.</summary>
    [ProtoMember(2)] public uint start_value;
    /// <summary>Added by each level up to 24.</summary>
    [ProtoMember(3)] public uint stage_one;
    /// <summary>Added by each level from 25 to 49.</summary>
    [ProtoMember(4)] public uint stage_two;
    /// <summary>Added by each level from 50 to 74.</summary>
    [ProtoMember(5)] public uint stage_three;
    /// <summary>Added by each level from 75 on.</summary>
    [ProtoMember(6)] public uint stage_four;
    [ProtoMember(7), Promised] public List<GrowValue> star_rate = [];
}
