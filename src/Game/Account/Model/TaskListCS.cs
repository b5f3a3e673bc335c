using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

[ProtoContract]
public sealed class TaskListCS : Extensible, ISaveRecord
{
    [ProtoMember(2)] public TaskCS? main_task;
    [ProtoMember(3)] public TaskCS? reward_task;
    [ProtoMember(4)] public List<TaskCS> pub_task = [];
    [ProtoMember(6), DefaultValue("")] public string account = "";
    [ProtoMember(7)] public TaskCS? hunt_task;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
