using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>A task. It is part of the task list and has no file of its own.</summary>
[ProtoContract]
public sealed class TaskCS : Extensible
{
    [ProtoMember(1)] public uint current_task;
    [ProtoMember(2)] public List<TaskScheduleOneCS> schedule = [];
    [ProtoMember(4)] public List<uint> finish_task = [];
    /// <summary>For bounties, the rings finished today. For the main story, its last task once that is done.</summary>
    [ProtoMember(5)] public int complete_task_count;
    [ProtoMember(6)] public int total_count;
    [ProtoMember(7)] public int today_count;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract]
public sealed class TaskScheduleOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public uint have_count;
    [ProtoMember(3)] public uint count;
}
