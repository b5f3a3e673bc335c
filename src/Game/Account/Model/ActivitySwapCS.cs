using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Exchange of items during a festival, limited for each day.</summary>
[ProtoContract, OpenToScripts]
public sealed class ActivitySwapCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2)] public long start_time;
    [ProtoMember(4)] public long end_time;
    /// <summary>When the day's counts were last reset.</summary>
    [ProtoMember(5)] public long current_time;
    [ProtoMember(6)] public List<ActivitySwapOneCS> items = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class ActivitySwapOneCS : Extensible
{
    [ProtoMember(1)] public uint index;
    [ProtoMember(2)] public uint day_limit;
    [ProtoMember(3)] public uint day_count;
    /// <summary>Row of the table ActivitySwap.</summary>
    [ProtoMember(4)] public uint id;
}
