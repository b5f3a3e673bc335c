using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResHeroAttrStarGrowInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public List<AttrGrowValue> attackValue = [];
    [ProtoMember(3)] public List<AttrGrowValue> defValue = [];
}

[ProtoContract]
public sealed class AttrGrowValue
{
    [ProtoMember(1)] public float value;
}
