using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResAcupointInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2)] public uint quality;
    [ProtoMember(3), DefaultValue("")] public string local_pos = "";
    [ProtoMember(4), DefaultValue("")] public string desc = "";
    [ProtoMember(5)] public List<ResEquipAttr> attr = [];
    [ProtoMember(6)] public uint open_lv;
    [ProtoMember(7)] public uint open;
    [ProtoMember(8)] public uint enhance;
    [ProtoMember(9)] public uint open_item;
    [ProtoMember(10), DefaultValue("")] public string name = "";
}
