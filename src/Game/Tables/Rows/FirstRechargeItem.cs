using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResFirstRechargeItemInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public List<ResAwardAttr> awardAttr = [];
}
