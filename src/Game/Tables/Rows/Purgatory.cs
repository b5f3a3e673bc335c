using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResPurgatoryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint monster_id;
    [ProtoMember(3)] public uint monster_level;
    [ProtoMember(4)] public float damage_rate;
    [ProtoMember(5), DefaultValue("")] public string normal_hp = "";
    [ProtoMember(6), DefaultValue("")] public string normal_attr = "";
    [ProtoMember(7)] public uint exp;
    [ProtoMember(8)] public uint gold;
    [ProtoMember(9)] public uint order;
    [ProtoMember(10), DefaultValue("")] public string drop_num = "";
    [ProtoMember(11), DefaultValue("")] public string gong_drop = "";
    [ProtoMember(12)] public uint exp_drop;
    [ProtoMember(13), DefaultValue("")] public string ui_show = "";
    [ProtoMember(14)] public uint normal_star;
}
