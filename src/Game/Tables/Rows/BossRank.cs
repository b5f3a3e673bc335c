using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A reward for taking a share of a weekly boss's health.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResBossRankInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue(""), Promised] public string name = "";
    /// <summary>Number of the rank; 1 is the best.</summary>
    [ProtoMember(3)] public uint rank;
    /// <summary>Percent of the boss's health that the player has to take in a week.</summary>
    [ProtoMember(4)] public uint kill_value;
    [ProtoMember(5)] public List<Reward> reward = [];
    /// <summary>{0} stands for kill_value.</summary>
    [ProtoMember(6), DefaultValue("")] public string desc = "";
    [ProtoMember(7)] public uint gold;
    [ProtoMember(8)] public uint diamond;
    [ProtoMember(9), Ref(typeof(ResBossInfo))] public uint boss_id;
}

[OpenToScripts]
public sealed class ResBossRankData(ResBossRankInfo row)
{
    public readonly ResBossRankInfo data = row;
    public readonly string rank_name = row.name;
    public readonly string rank_desc = row.desc;
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
