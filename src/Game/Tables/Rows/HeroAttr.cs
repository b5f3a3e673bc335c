using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResHeroAttrInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint type;
    [ProtoMember(3)] public uint grow_type;
    [ProtoMember(4)] public List<ResAttr> attr = [];
}

[ProtoContract]
public sealed class ResAttr
{
    [ProtoMember(1)] public float type;
    [ProtoMember(2)] public float value;
    [ProtoMember(3)] public float enhance;
}
