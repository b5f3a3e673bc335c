using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResSingleRechargeInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint cost;
    [ProtoMember(3)] public List<Reward> reward = [];
}
