using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A task of the main story, a branch or a bounty.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResTaskInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public TaskType type;
    [ProtoMember(5)] public TaskTgtType task_type;
    [ProtoMember(6), Promised] public uint scene_id;
    [ProtoMember(7), Promised] public uint accept_scene_id;
    [ProtoMember(8), Promised] public uint accept_npc_id;
    [ProtoMember(9), Promised] public uint accept_dialog_id;
    /// <summary>Map on which the task is handed in.</summary>
    [ProtoMember(10), Ref(typeof(ResMapInfo))] public uint end_scene_id;
    /// <summary>NPC who gives the task and to whom it is handed in.</summary>
    [ProtoMember(11), Ref(typeof(ResNPCInfo))] public uint end_npc_id;
    /// <summary>First line of the talk when the task is handed in.</summary>
    [ProtoMember(12), Ref(typeof(ResStoryInfo))] public uint end_dialog_id;
    /// <summary>Monsters to beat or people to meet, each with map and count.</summary>
    [ProtoMember(13)] public List<Condition> condition = [];
    [ProtoMember(14)] public uint exp;
    [ProtoMember(15)] public uint gold;
    [ProtoMember(16)] public uint diamond;
    [ProtoMember(17)] public List<Reward> reward = [];
    [ProtoMember(18), Promised] public uint open_level;
    /// <summary>Level of the team for which the task is meant.</summary>
    [ProtoMember(19), Promised] public uint level;
    [ProtoMember(20), Ref(typeof(ResMonsterAttrInfo))] public uint monster_level;
    /// <summary>Smallest and largest factor for the health of its enemies: "0.8;1.2".</summary>
    [ProtoMember(21), DefaultValue("")] public string normal_hp_rate = "";
    /// <summary>Smallest and largest factor for the other attributes of its enemies: "0.8;1.2".</summary>
    [ProtoMember(22), DefaultValue("")] public string normal_rate = "";
    [ProtoMember(23), DefaultValue(""), Promised] public string open_map = "";
    /// <summary>Guide that starts once the task is done; 0 for none.</summary>
    [ProtoMember(24), Ref(typeof(ResGuideInfo))] public uint guide_id;
    /// <summary>First line of the talk that explains the task.</summary>
    [ProtoMember(25), Ref(typeof(ResStoryInfo))] public uint begin_dialog_id;
    /// <summary>True when the last talk starts by itself once the goals are reached.</summary>
    [ProtoMember(26)] public bool end_dialog_auto;
    /// <summary>Maps that are closed until the player has come to this task.</summary>
    [ProtoMember(27), DefaultValue(""), Ref(typeof(ResMapInfo), Between = ';')] public string lock_mapid = "";
    /// <summary>Bounties that are offered from this task on.</summary>
    [ProtoMember(28), DefaultValue(""), Ref(typeof(ResTaskInfo), Between = ';')] public string unlock_rewardtask = "";
    [ProtoMember(29), Ref(typeof(ResTaskInfo))] public uint next_task_id;
    /// <summary>How many rings of ten bounties the player can do in a day while this is the main task.</summary>
    [ProtoMember(30)] public uint rewardtask_count;
    /// <summary>Place in the main story: a larger number comes later.</summary>
    [ProtoMember(31)] public uint order;
    [ProtoMember(32), Promised] public bool auto_complete;
    [ProtoMember(33), DefaultValue(""), Promised] public string show_name = "";
}

/// <summary>One goal of a task.</summary>
[ProtoContract, OpenToScripts]
public sealed class Condition : Extensible
{
    [ProtoMember(1), Ref(typeof(ResMapInfo))] public uint scene;
    [ProtoMember(2), Ref(typeof(ResMonsterInfo))] public uint id;
    [ProtoMember(3)] public uint count;
}

public enum TaskType { E_Main = 1, E_Reward, E_Branch }

/// <summary>What the player has to do.</summary>
public enum TaskTgtType { E_Dialog = 1, E_Collect, E_Check, E_Hunt, E_NpcBattle }

[OpenToScripts]
public sealed class ResTaskData(ResTaskInfo row)
{
    public readonly ResTaskInfo tab_data = row;
    public readonly string task_name = row.name;
    public readonly string task_desc = row.desc;
    public readonly string show_name = row.show_name;
    public readonly TaskType type = row.type;
    public readonly TaskTgtType task_type = row.task_type;
    public readonly List<float> hp_rate = Cells.Factors(row.normal_hp_rate), attr_rate = Cells.Factors(row.normal_rate);
    public readonly List<int> lock_mapid = Cells.Ints(row.lock_mapid);
    public readonly List<int> unlock_rewardtask = Cells.Ints(row.unlock_rewardtask);
    public readonly List<Condition> condition = [.. row.condition.Where(goal => goal.id != 0)];
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
