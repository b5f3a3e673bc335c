using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResHeroRiseInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string icon = "";
    [ProtoMember(4)] public int rise_mat_quality;
    [ProtoMember(5)] public uint rise_mat_max;
    [ProtoMember(6), DefaultValue("")] public string up_mats = "";
    [ProtoMember(7)] public uint up_gas_need;
    [ProtoMember(8)] public float up_okrate;
    [ProtoMember(9)] public float gas_2_okrate;
    [ProtoMember(10)] public uint medicine_limit;
    [ProtoMember(11)] public uint attr_rate;
    [ProtoMember(12)] public uint star_limit;
    [ProtoMember(13)] public uint skill_limit;
    [ProtoMember(14)] public int open_level;
}
