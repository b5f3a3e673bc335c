using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Daily goals: what was done today, and the rewards that were taken.</summary>
[ProtoContract, OpenToScripts]
public sealed class DailyCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint score;
    [ProtoMember(2)] public List<AchieveOneCS> list = [];
    /// <summary>Goals whose reward was taken.</summary>
    [ProtoMember(3)] public List<uint> complete = [];
    /// <summary>Gifts for points that were taken, by their place from 0 on.</summary>
    [ProtoMember(4)] public List<uint> take_rewards = [];
    [ProtoMember(5)] public long reset_time;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>How often something was done today.</summary>
[ProtoContract, OpenToScripts]
public sealed class AchieveOneCS : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public int own;
    /// <summary>What was done, as a number of <see cref="AchieveEnum"/>.</summary>
    [ProtoMember(3)] public int type;
}
