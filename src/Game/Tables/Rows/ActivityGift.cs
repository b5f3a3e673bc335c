using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResActivityGiftInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public List<Reward> reward = [];
}
