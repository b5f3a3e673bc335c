using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A task. It is part of the task list and has no file of its own.</summary>
[ProtoContract, OpenToScripts]
public sealed class TaskCS : Extensible
{
    [ProtoMember(1)] public uint current_task;
    [ProtoMember(2)] public List<TaskScheduleOneCS> schedule = [];
    [ProtoMember(4)] public List<uint> finish_task = [];
    /// <summary>For bounties, the rings finished today. For the main story, its last task once that is done.</summary>
    [ProtoMember(5)] public int complete_task_count;
    /// <summary>Tasks of this type that were ever finished.</summary>
    [ProtoMember(6)] public int total_count;
    /// <summary>Bounties finished today. For the main story, all its finished tasks.</summary>
    [ProtoMember(7)] public int today_count;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>A condition of a task, and how far it is met.</summary>
[ProtoContract, OpenToScripts]
public sealed class TaskScheduleOneCS : Extensible
{
    /// <summary>What has to be beaten or found, by its id in the table Monster.</summary>
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint have_count;
    /// <summary>Number that the task needs.</summary>
    [ProtoMember(3)] public uint count;
}
