using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Tries at each boss, and the damage done to it.</summary>
[ProtoContract, OpenToScripts]
public sealed class BossSpawnCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<BossSpawnDataCS> list = [];
    [ProtoMember(3), DefaultValue("")] public string account = "";
    /// <summary>Start of the current week.</summary>
    [ProtoMember(4)] public long week_last_record;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class BossSpawnDataCS : Extensible
{
    /// <summary>Number of the boss in the plan of its map.</summary>
    [ProtoMember(1)] public uint inst_id;
    /// <summary>Tries of today.</summary>
    [ProtoMember(2)] public int challenge_count;
    /// <summary>Health that the boss and its team have left this week.</summary>
    [ProtoMember(3)] public List<BossSpawnDataOneCS> list = [];
    /// <summary>Tries that were bought back today.</summary>
    [ProtoMember(4)] public int buy_count;
    /// <summary>True when the boss was beaten this week.</summary>
    [ProtoMember(5)] public bool is_over;
    /// <summary>Damage of this week.</summary>
    [ProtoMember(6, IsRequired = true)] public BossRankCS bossRankCS = new();
    /// <summary>Damage of earlier weeks.</summary>
    [ProtoMember(7)] public List<BossRankCS> rank_list = [];
}

[ProtoContract, OpenToScripts]
public sealed class BossRankCS : Extensible
{
    /// <summary>Damage done to the boss.</summary>
    [ProtoMember(1)] public int rank_value;
    /// <summary>Rank whose reward was given; 0 for none.</summary>
    [ProtoMember(2)] public int reward_id;
    /// <summary>When the reward was taken. For a past week without one, when the week ended.</summary>
    [ProtoMember(3)] public long last_record;
    [ProtoMember(5), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>Health that a fighter has left for the next fight.</summary>
[ProtoContract, OpenToScripts]
public sealed class BossSpawnDataOneCS : Extensible
{
    [ProtoMember(1)] public ulong long_id;
    [ProtoMember(8)] public int challenge_hp;
}
