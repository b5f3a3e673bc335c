using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResEquipQualityInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint level;
    [ProtoMember(3)] public uint belong;
    [ProtoMember(4)] public float one_rate;
    [ProtoMember(9)] public List<ResSuitAttr> suitAttr = [];
}
