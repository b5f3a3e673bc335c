namespace Qelmarch.Game;

// Map bosses. Their lost health lasts for a week, and the damage done to them is rewarded by rank.
public sealed partial class CNetSys
{
    /// <summary>Full health of a boss.</summary>
    public const int BossLife = 70_000_000;

    public BossSpawnDataCS? GetBossSpawnData(uint instanceId) => bossSpawnCS.list.Find(boss => boss.inst_id == instanceId);

    /// <summary>Health that a fighter of the boss's team has left; null before the first fight.</summary>
    public BossSpawnDataOneCS? GetBossSpawnDataOne(uint instanceId, ulong longId) =>
        GetBossSpawnData(instanceId)?.list.Find(health => health.long_id == longId);

    public int GetBossChallengeCount(uint instanceId) => GetBossSpawnData(instanceId)?.challenge_count ?? 0;
    public int GetBossBuyCount(uint instanceId) => GetBossSpawnData(instanceId)?.buy_count ?? 0;
    public int GetBossRankKillValue(uint instanceId) => GetBossSpawnData(instanceId)?.bossRankCS.rank_value ?? 0;
    public bool IsGetBossRankReward(uint instanceId) => GetBossSpawnData(instanceId)?.bossRankCS.reward_id > 0;

    /// <summary>Counts a fight that begins.</summary>
    public void SetBossChallengeCount(uint instanceId)
    {
        BossSpawnDataCS boss = FindOrAdd(bossSpawnCS.list, boss => boss.inst_id == instanceId, () => new() { inst_id = instanceId });
        boss.challenge_count++;
        LocalSave(SaveRequestId.E_BossSpawnCS);
    }

    /// <summary>Gives a used try back. The caller has taken the price.</summary>
    public bool BuyBossChallengeCount(uint instanceId)
    {
        if (GetBossSpawnData(instanceId) is not { } boss) return false;
        boss.challenge_count--;
        boss.buy_count++;
        LocalSave(SaveRequestId.E_BossSpawnCS);
        return true;
    }

    /// <summary>Health that a team has lost in a fight.</summary>
    [Promised] public static long GetBossBekillHp(IEnumerable<FighterState> team) => team.Sum(fighter => (long)fighter.MaxHp - fighter.Hp);

    /// <summary>Records the end of a fight: the health that the boss's team has left, and the damage done.</summary>
    public void SetBossSpawnData(uint instanceId, IReadOnlyCollection<FighterState> team)
    {
        if (team.Count == 0 || GetBossSpawnData(instanceId) is not { } boss) return;
        long damage = 0;
        foreach (FighterState fighter in team)
        {
            BossSpawnDataOneCS health = HealthOf(boss.list, fighter.LongId);
            long before = health.challenge_hp < 1 ? fighter.MaxHp : health.challenge_hp;
            damage += before - fighter.Hp;
            health.challenge_hp = fighter.Hp;
        }
        if (damage > 0) boss.bossRankCS.rank_value = boss.bossRankCS.rank_value.Plus((ulong)damage);
        boss.is_over |= boss.list.TrueForAll(health => health.challenge_hp < 1);
        LocalSave(SaveRequestId.E_BossSpawnCS);
    }

    /// <summary>Marks the rank reward of this week as taken. False when one was taken before.</summary>
    public bool SetBossRankReward(uint instanceId, int rewardId)
    {
        if (GetBossSpawnData(instanceId)?.bossRankCS is not { reward_id: 0 } rank) return false;
        rank.reward_id = rewardId;
        rank.last_record = Now;
        LocalSave(SaveRequestId.E_BossSpawnCS);
        Notify.Event.Fire(GameMsgID.E_BossRankUpdate);
        return true;
    }

    /// <summary>Sets the health of every boss to what this week's damage leaves of it.</summary>
    [Promised]
    public void ResetCheckLimit() => ForAllBosses(boss =>
    {
        boss.is_over = false;
        foreach (BossSpawnDataOneCS health in boss.list) health.challenge_hp = Math.Max(BossLife - boss.bossRankCS.rank_value, 0);
    });

    void RefreshBossSpawnData() => ForAllBosses(boss => boss.challenge_count = boss.buy_count = 0);

    void ResetBossData() => ForAllBosses(boss =>
    {
        boss.challenge_count = boss.buy_count = 0;
        boss.list.Clear();
        boss.is_over = false;
    });

    /// <summary>Moves the week's damage to the history of each boss and starts a new week.</summary>
    void ResetBossRankData()
    {
        foreach (BossSpawnDataCS boss in bossSpawnCS.list)
        {
            BossRankCS rank = boss.bossRankCS;
            long ended = rank.reward_id > 0 ? rank.last_record : Now;
            boss.rank_list.Add(new() { rank_value = rank.rank_value, reward_id = rank.reward_id, last_record = ended });
            rank.rank_value = rank.reward_id = 0;
        }
        bossSpawnCS.week_last_record = Now;
        LocalSave(SaveRequestId.E_BossSpawnCS);
        if (bossSpawnCS.list.Count > 0) Notify.Event.Fire(GameMsgID.E_BossRankUpdate);
    }

    void ForAllBosses(Action<BossSpawnDataCS> change)
    {
        if (bossSpawnCS.list.Count == 0) return;
        bossSpawnCS.list.ForEach(change);
        LocalSave(SaveRequestId.E_BossSpawnCS);
        Notify.Event.Fire(GameMsgID.E_BossUpdate);
    }

    /// <summary>Health record of a fighter, added to the team's list when it is missing.</summary>
    static BossSpawnDataOneCS HealthOf(List<BossSpawnDataOneCS> team, ulong longId) =>
        FindOrAdd(team, fighter => fighter.long_id == longId, () => new() { long_id = longId });
}
