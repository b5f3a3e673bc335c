using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>What the player has taken on.</summary>
[ProtoContract]
public sealed class TaskListCS : Extensible, ISaveRecord
{
    [ProtoMember(2, IsRequired = true)] public TaskCS main_task = new();
    [ProtoMember(3, IsRequired = true)] public TaskCS reward_task = new();
    [ProtoMember(4)] public List<TaskCS> pub_task = [];
    [ProtoMember(6), DefaultValue("")] public string account = "";
    [ProtoMember(7, IsRequired = true)] public TaskCS hunt_task = new();
    /// <summary>New days that found the player here since the main line was over: who stays away misses nothing that people tell.</summary>
    [ProtoMember(8)] public int days_after;
    /// <summary>The last line he has heard of what happens on those evenings; 0 as long as nothing has.</summary>
    [ProtoMember(9)] public uint evening_line;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
