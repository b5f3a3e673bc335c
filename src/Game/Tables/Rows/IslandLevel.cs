using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResIslandLevelInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint monster_id;
    [ProtoMember(3)] public uint monster_level;
    [ProtoMember(4)] public float damage_rate;
    [ProtoMember(5)] public float normal_hp;
    [ProtoMember(6)] public float normal_attr;
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    [ProtoMember(9)] public uint diamond;
    [ProtoMember(10)] public List<Reward> reward = [];
    [ProtoMember(11)] public int normal_star;
}
