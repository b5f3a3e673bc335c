/*
 * Pairs a serialized recharge row with a wrapper that prepares its rewards once, on construction.
 */
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Items for a single recharge of at least `cost`.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResSingleRechargeInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Promised] public uint cost;
    [ProtoMember(3), Promised] public List<Reward> reward = [];
}

[OpenToScripts]
public sealed class TabSingleChargeData(ResSingleRechargeInfo row)
{
    public readonly ResSingleRechargeInfo tab_data = row;
    /// <summary>
    /// A new list without the entries of id 0; tab_data.reward still holds them.
    /// </summary>
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
