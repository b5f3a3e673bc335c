using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResBuffInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public uint buff_fx;
    [ProtoMember(5)] public uint buff_value;
    [ProtoMember(6)] public uint type;
    [ProtoMember(7)] public List<BuffEffect> effect = [];
    [ProtoMember(8)] public bool is_transfer;
    [ProtoMember(9)] public uint transfer_id;
    [ProtoMember(10)] public bool is_crit;
    [ProtoMember(11)] public bool hurt_remove;
    [ProtoMember(12)] public uint buff_type;
    [ProtoMember(13), DefaultValue("")] public string name2 = "";
    [ProtoMember(14)] public bool no_show_name;
    [ProtoMember(15), DefaultValue("")] public string clear_list = "";
    [ProtoMember(16)] public bool ignore_immune;
    [ProtoMember(17), DefaultValue("")] public string random_ids = "";
}

[ProtoContract]
public sealed class BuffEffect
{
    [ProtoMember(1)] public uint id;
}
