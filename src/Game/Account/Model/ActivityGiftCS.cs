using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Gifts of a festival, one for each day.</summary>
[ProtoContract, OpenToScripts]
public sealed class ActivityGiftCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2)] public long start_time;
    /// <summary>When the account first saw the festival: its first gift is for that day.</summary>
    [ProtoMember(3)] public long record_time;
    [ProtoMember(4)] public long end_time;
    [ProtoMember(5)] public long disappear_time;
    [ProtoMember(6)] public List<ActivityGiftOneCS> items = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class ActivityGiftOneCS : Extensible
{
    [ProtoMember(1)] public uint index;
    /// <summary>Day from which on the gift can be taken.</summary>
    [ProtoMember(2)] public long set_time;
    [ProtoMember(3)] public uint hasTake;
    [ProtoMember(4)] public List<AwardAttr> items = [];
}
