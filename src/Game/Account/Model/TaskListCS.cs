using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>Tasks of the player.</summary>
[ProtoContract, ProtoReserved(8, 10, "earlier saves")]
public sealed class TaskListCS : Extensible, ISaveRecord
{
    [ProtoMember(2, IsRequired = true)] public TaskCS main_task = new();
    [ProtoMember(3, IsRequired = true)] public TaskCS reward_task = new();
    [ProtoMember(4)] public List<TaskCS> pub_task = [];
    [ProtoMember(6), DefaultValue("")] public string account = "";
    [ProtoMember(7, IsRequired = true)] public TaskCS hunt_task = new();
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
