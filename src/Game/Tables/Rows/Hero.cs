using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResHeroInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string title = "";
    [ProtoMember(4)] public uint feature;
    [ProtoMember(5), DefaultValue("")] public string desc = "";
    [ProtoMember(6)] public List<Skill> skillLst = [];
    [ProtoMember(7), DefaultValue("")] public string source_name = "";
    [ProtoMember(8)] public uint station;
    [ProtoMember(9)] public uint star;
    [ProtoMember(10)] public uint sex;
    [ProtoMember(11)] public uint grow_type;
    [ProtoMember(12)] public uint ishero;
    [ProtoMember(13)] public float head;
    [ProtoMember(14)] public float front;
    [ProtoMember(15)] public float foot;
    [ProtoMember(16)] public uint own_fx;
    [ProtoMember(17)] public uint pub_gold;
    [ProtoMember(18)] public uint pub_diamond;
    [ProtoMember(19)] public float scale;
    [ProtoMember(20)] public float offset_x;
    [ProtoMember(21)] public float offset_y;
    [ProtoMember(22)] public float scale_y;
    [ProtoMember(23)] public uint grow_id;
}

[ProtoContract]
public sealed class Skill
{
    [ProtoMember(1)] public uint id;
}
