using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Gift for signing in on each of a new player's first seven days.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResWeekSignInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Day of the account on which the gift can be taken, from 1 to 7.</summary>
    [ProtoMember(2)] public uint day;
    [ProtoMember(10)] public List<Reward> reward = [];
}

[OpenToScripts]
public sealed class TabWeekSignData(ResWeekSignInfo row)
{
    public readonly ResWeekSignInfo tab_data = row;
}
