using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A line of a talk.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResStoryInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3), DefaultValue("")] public string dialog_content = "";
    /// <summary>What follows the line.</summary>
    [ProtoMember(4)] public StoryFuncEnum option_type;
    /// <summary>The next line. After E_Battle, the first line once the fight is won.</summary>
    [ProtoMember(5), Ref(typeof(ResStoryInfo))] public uint next_dialog_id;
    /// <summary>Task in which the line is said.</summary>
    [ProtoMember(8), Promised, Ref(typeof(ResTaskInfo))] public uint task_id;
    /// <summary>Speaker; 20000 is the main hero.</summary>
    [ProtoMember(9), Ref(typeof(ResNPCInfo), Except = ResHeroData.MainHero)] public uint npc_id;
    [ProtoMember(10), Promised] public bool task_auto;
    /// <summary>Monster that the player fights after the line; 0 for the first of the task's goals.</summary>
    [ProtoMember(11), Ref(typeof(ResMonsterInfo))] public uint battle_id;
    /// <summary>Expression of the speaker; empty for the usual one.</summary>
    [ProtoMember(12), DefaultValue(""), Kind(typeof(Art.Mood))] public string face = "";
    /// <summary>Sound played as the line appears, in place of the speaker's voice; 0 for none.</summary>
    [ProtoMember(13), Ref(typeof(ResGameResInfo))] public uint clip;
}

/// <summary>What follows a line.</summary>
public enum StoryFuncEnum { E_Close = 1, E_GoonDialog, E_CompleteTask, E_Battle }

[OpenToScripts]
public sealed class TabStoryData(ResStoryInfo row)
{
    public readonly ResStoryInfo tab_data = row;
    public readonly string dialog_content = row.dialog_content;
}
