using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResGongInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint quality;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4)] public uint yxfx_id;
    [ProtoMember(5), DefaultValue("")] public string desc = "";
    [ProtoMember(6), DefaultValue("")] public string sarira_list = "";
    [ProtoMember(8)] public List<ResEquipAttr> gong_attr = [];
    [ProtoMember(9)] public uint type;
    [ProtoMember(10), DefaultValue("")] public string levelup_need = "";
    [ProtoMember(11), DefaultValue("")] public string acupoint_list = "";
    [ProtoMember(12)] public uint max_use;
    [ProtoMember(13), DefaultValue("")] public string icon = "";
    [ProtoMember(14), DefaultValue("")] public string kunfu = "";
    [ProtoMember(15)] public uint yxskill_id;
}
