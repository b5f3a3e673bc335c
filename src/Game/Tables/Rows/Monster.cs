using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResMonsterInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3)] public uint model_id;
    [ProtoMember(4), DefaultValue("")] public string drop_id = "";
    [ProtoMember(5)] public uint exp;
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7), DefaultValue("")] public string name = "";
    [ProtoMember(8)] public List<BattleList> battle_list = [];
    [ProtoMember(9)] public uint task_id;
    [ProtoMember(10)] public uint dialog_id;
    [ProtoMember(11)] public int monster_type_task;
    [ProtoMember(12)] public int monster_type;
    [ProtoMember(13)] public uint level;
    [ProtoMember(14)] public uint scale;
    [ProtoMember(15), DefaultValue("")] public string entry_drop = "";
    [ProtoMember(16), DefaultValue("")] public string use_props = "";
}
