using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>The common growth of one attribute over four bands of levels. The id is the attribute.</summary>
[ProtoContract]
public sealed class ResHeroStarGrowInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint start_value;
    [ProtoMember(3)] public uint stage_one;
    [ProtoMember(4)] public uint stage_two;
    [ProtoMember(5)] public uint stage_three;
    [ProtoMember(6)] public uint stage_four;
    [ProtoMember(7)] public List<GrowValue> star_rate = [];
}
