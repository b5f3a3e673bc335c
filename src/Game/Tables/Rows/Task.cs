using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResTaskInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public uint type;
    [ProtoMember(5)] public uint task_type;
    [ProtoMember(6)] public uint scene_id;
    [ProtoMember(7)] public uint accept_scene_id;
    [ProtoMember(8)] public uint accept_npc_id;
    [ProtoMember(9)] public uint accept_dialog_id;
    [ProtoMember(10)] public uint end_scene_id;
    [ProtoMember(11)] public uint end_npc_id;
    [ProtoMember(12)] public uint end_dialog_id;
    [ProtoMember(13)] public List<Condition> condition = [];
    [ProtoMember(14)] public uint exp;
    [ProtoMember(15)] public uint gold;
    [ProtoMember(16)] public uint diamond;
    [ProtoMember(17)] public List<Reward> reward = [];
    [ProtoMember(18)] public uint open_level;
    [ProtoMember(19)] public uint level;
    [ProtoMember(20)] public uint monster_level;
    [ProtoMember(21), DefaultValue("")] public string normal_hp_rate = "";
    [ProtoMember(22), DefaultValue("")] public string normal_rate = "";
    [ProtoMember(23), DefaultValue("")] public string open_map = "";
    [ProtoMember(24)] public uint guide_id;
    [ProtoMember(25)] public uint begin_dialog_id;
    [ProtoMember(26)] public bool end_dialog_auto;
    [ProtoMember(27), DefaultValue("")] public string lock_mapid = "";
    [ProtoMember(28), DefaultValue("")] public string unlock_rewardtask = "";
    [ProtoMember(29)] public uint next_task_id;
    [ProtoMember(30)] public uint rewardtask_count;
    [ProtoMember(31)] public uint order;
    [ProtoMember(32)] public bool auto_complete;
    [ProtoMember(33), DefaultValue("")] public string show_name = "";
}
