using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>One line of a dialogue, and what follows it.</summary>
[ProtoContract]
public sealed class ResStoryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(3), DefaultValue("")] public string dialog_content = "";
    /// <summary>What comes after it.</summary>
    [ProtoMember(4)] public StoryFuncEnum option_type;
    /// <summary>The next line; after a fight, the first.</summary>
    [ProtoMember(5), Ref(typeof(ResStoryInfo))] public uint next_dialog_id;
    /// <summary>The task in which it is said.</summary>
    [ProtoMember(8), Promised, Ref(typeof(ResTaskInfo))] public uint task_id;
    /// <summary>Who says it; 20000 is the player.</summary>
    [ProtoMember(9), Ref(typeof(ResNPCInfo), Except = ResHeroData.MainHero)] public uint npc_id;
    [ProtoMember(10), Promised] public bool task_auto;
    /// <summary>Whom he has to fight; 0: the first whom the task asks for.</summary>
    [ProtoMember(11), Ref(typeof(ResMonsterInfo))] public uint battle_id;
    /// <summary>How the speaker looks; as always, where nothing stands.</summary>
    [ProtoMember(12), DefaultValue(""), Kind(typeof(Art.Mood))] public string face = "";
}

/// <summary>What follows a line.</summary>
public enum StoryFuncEnum { E_Close = 1, E_GoonDialog, E_CompleteTask, E_Battle }

public sealed class TabStoryData(ResStoryInfo row)
{
    public readonly ResStoryInfo tab_data = row;
    public readonly string dialog_content = row.dialog_content;
}
