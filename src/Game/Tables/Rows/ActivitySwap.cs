using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResActivitySwapInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public List<Reward> material = [];
    [ProtoMember(3)] public List<Reward> reward = [];
    [ProtoMember(4)] public uint max;
    [ProtoMember(5), DefaultValue("")] public string title = "";
}
