using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResEquipEntryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public List<Buff> buffLst = [];
    [ProtoMember(5)] public float rate;
    [ProtoMember(6), DefaultValue("")] public string slot_list = "";
    [ProtoMember(7)] public bool is_battle;
    [ProtoMember(9), DefaultValue("")] public string path = "";
    [ProtoMember(10)] public uint type;
    [ProtoMember(11)] public float min;
    [ProtoMember(12), DefaultValue("")] public string attr_id = "";
}
