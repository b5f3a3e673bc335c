using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResBattleGroundInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5)] public uint battle_id;
    [ProtoMember(6)] public uint battle_level;
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    [ProtoMember(9)] public uint diamond;
    [ProtoMember(10)] public List<Reward> reward = [];
    [ProtoMember(11)] public float damage_rate;
    [ProtoMember(12)] public float hp_rate;
    [ProtoMember(13)] public float attr_rate;
    [ProtoMember(14)] public float speed_rate;
    [ProtoMember(15), DefaultValue("")] public string drop_area = "";
    [ProtoMember(16), DefaultValue("")] public string drop = "";
}
