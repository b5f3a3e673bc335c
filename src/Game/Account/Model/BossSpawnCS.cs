using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>What the player did to each boss.</summary>
[ProtoContract]
public sealed class BossSpawnCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<BossSpawnDataCS> list = [];
    [ProtoMember(3), DefaultValue("")] public string account = "";
    /// <summary>When this week began.</summary>
    [ProtoMember(4)] public long week_last_record;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract]
public sealed class BossSpawnDataCS : Extensible
{
    /// <summary>Who of those on the map it is.</summary>
    [ProtoMember(1)] public uint inst_id;
    /// <summary>Tries of today.</summary>
    [ProtoMember(2)] public int challenge_count;
    [ProtoMember(3)] public List<BossSpawnDataOneCS> list = [];
    [ProtoMember(4)] public int buy_count;
    /// <summary>Fell this week.</summary>
    [ProtoMember(5)] public bool is_over;
    /// <summary>What was done to him this week, and in those before.</summary>
    [ProtoMember(6, IsRequired = true)] public BossRankCS bossRankCS = new();
    [ProtoMember(7)] public List<BossRankCS> rank_list = [];
}

[ProtoContract]
public sealed class BossRankCS : Extensible
{
    /// <summary>The damage.</summary>
    [ProtoMember(1)] public int rank_value;
    /// <summary>The rank that was paid for it; 0: not yet.</summary>
    [ProtoMember(2)] public int reward_id;
    [ProtoMember(3)] public long last_record;
    [ProtoMember(5), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

/// <summary>The health that a fighter keeps from one fight to the next.</summary>
[ProtoContract]
public sealed class BossSpawnDataOneCS : Extensible
{
    [ProtoMember(1)] public ulong long_id;
    [ProtoMember(8)] public int challenge_hp;
}
