using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>The gift of each day for a new player.</summary>
[ProtoContract]
public sealed class ResWeekSignInfo
{
    [ProtoMember(1)] public uint id;
    /// <summary>Of the first seven days.</summary>
    [ProtoMember(2)] public uint day;
    [ProtoMember(10)] public List<Reward> reward = [];
}

public sealed class TabWeekSignData(ResWeekSignInfo row)
{
    public readonly ResWeekSignInfo tab_data = row;
}
