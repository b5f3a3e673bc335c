using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResSkillGrowInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public List<GrowCostAttr> attr = [];
}

[ProtoContract]
public sealed class GrowCostAttr
{
    [ProtoMember(1)] public uint count;
}
