using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResBossRankInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3)] public uint rank;
    [ProtoMember(4)] public uint kill_value;
    [ProtoMember(5)] public List<Reward> reward = [];
    [ProtoMember(6), DefaultValue("")] public string desc = "";
    [ProtoMember(7)] public uint gold;
    [ProtoMember(8)] public uint diamond;
    [ProtoMember(9)] public uint boss_id;
}
