/*
 * Pairs the stored row of a festival gift with a wrapper that filters its rewards.
 */
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Items that the player gets during a festival.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResActivityGiftInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public List<Reward> reward = [];
}

[OpenToScripts]
public sealed class TabActivityGiftData(ResActivityGiftInfo row)
{
    public readonly ResActivityGiftInfo tab_data = row;
    /// <summary>
    /// Entries with id 0 are dropped here but stay in tab_data.reward.
    /// </summary>
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
