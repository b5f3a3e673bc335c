/*
 * Groups the player's tasks by kind: main story, bounty and hunt_task hold one TaskCS each, while
 * branch tasks form a list. The single ones start as blank objects, so a blank task shows as
 * current_task 0, not as null.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Tasks of the player.</summary>
[ProtoContract, OpenToScripts, ProtoReserved(8, 10, "earlier saves")]
public sealed class TaskListCS : Extensible, ISaveRecord
{
    /// <summary>Current task of the main story.</summary>
    [ProtoMember(2, IsRequired = true)] public TaskCS main_task = new();
    /// <summary>Current bounty.</summary>
    [ProtoMember(3, IsRequired = true)] public TaskCS reward_task = new();
    /// <summary>Branch tasks.</summary>
    [ProtoMember(4)] public List<TaskCS> pub_task = [];
    [ProtoMember(6), DefaultValue("")] public string account = "";
    [ProtoMember(7, IsRequired = true)] public TaskCS hunt_task = new();
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
