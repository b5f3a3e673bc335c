using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResChipBattleInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint hero_id;
    [ProtoMember(4), DefaultValue("")] public string normal_hp_rate = "";
    [ProtoMember(5), DefaultValue("")] public string normal_rate = "";
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7)] public uint diamond;
    [ProtoMember(8)] public List<Reward> reward = [];
    [ProtoMember(9)] public uint monster_id;
    [ProtoMember(10)] public uint monster_level;
    [ProtoMember(23)] public float damage_rate;
}
