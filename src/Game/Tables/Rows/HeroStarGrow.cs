using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>The common growth of one attribute over four bands of levels. The id is the attribute.</summary>
[ProtoContract]
public sealed class ResHeroStarGrowInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>At level 1.</summary>
    [ProtoMember(2)] public uint start_value;
    /// <summary>With each level of the first band. The next begin at 25, 50 and 75.</summary>
    [ProtoMember(3)] public uint stage_one;
    [ProtoMember(4)] public uint stage_two;
    [ProtoMember(5)] public uint stage_three;
    [ProtoMember(6)] public uint stage_four;
    [ProtoMember(7), Promised] public List<GrowValue> star_rate = [];
}
