using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResWeekSignInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint day;
    [ProtoMember(10)] public List<Reward> reward = [];
}
