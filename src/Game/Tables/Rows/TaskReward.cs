/*
 * Pairs a protobuf record with the row built from it, which copies the texts and filters the item
 * rewards once, at construction.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Reward of a bounty. The id is its place in the ring of ten.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResTaskRewardInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4), Promised] public uint exp;
    [ProtoMember(5), Promised] public uint gold;
    [ProtoMember(6)] public uint diamond;
    [ProtoMember(7)] public List<Reward> reward = [];
}

[OpenToScripts]
public sealed class TabTaskRewardData(ResTaskRewardInfo row)
{
    public readonly ResTaskRewardInfo data = row;
    public readonly string reward_name = row.name;
    public readonly string reward_desc = row.desc;
    /// <summary>
    /// Drops entries with id 0: ids 0, 5, 0 leave one. This is a new list, so data.reward still
    /// holds all three.
    /// </summary>
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
