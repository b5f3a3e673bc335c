namespace Qelmarch.Game.Account;

// Bosses of the maps: their wounds last a week, and the damage that was done to them is rewarded by rank.
public sealed partial class CNetSys
{
    /// <summary>The life of a whole boss.</summary>
    public const int BossLife = 70_000_000;

    public BossSpawnDataCS? GetBossSpawnData(uint instanceId) => bossSpawnCS.list.Find(boss => boss.inst_id == instanceId);

    /// <summary>Nothing before the first fight: he has all his life.</summary>
    public BossSpawnDataOneCS? GetBossSpawnDataOne(uint instanceId, ulong longId) =>
        GetBossSpawnData(instanceId)?.list.Find(one => one.long_id == longId);

    public int GetBossChallengeCount(uint instanceId) => GetBossSpawnData(instanceId)?.challenge_count ?? 0;
    public int GetBossBuyCount(uint instanceId) => GetBossSpawnData(instanceId)?.buy_count ?? 0;
    public int GetBossRankKillValue(uint instanceId) => GetBossSpawnData(instanceId)?.bossRankCS.rank_value ?? 0;
    public bool IsGetBossRankReward(uint instanceId) => GetBossSpawnData(instanceId)?.bossRankCS.reward_id > 0;

    /// <summary>A fight begins.</summary>
    public void SetBossChallengeCount(uint instanceId)
    {
        BossSpawnDataCS? boss = GetBossSpawnData(instanceId);
        if (boss == null) bossSpawnCS.list.Add(boss = new() { inst_id = instanceId });
        boss.challenge_count++;
        LocalSave(SaveRequestId.E_BossSpawnCS);
    }

    /// <summary>The page has taken the price.</summary>
    public bool BuyBossChallengeCount(uint instanceId)
    {
        if (GetBossSpawnData(instanceId) is not { } boss) return false;
        boss.challenge_count--;
        boss.buy_count++;
        LocalSave(SaveRequestId.E_BossSpawnCS);
        return true;
    }

    /// <summary>What a fight has taken from a team.</summary>
    [Promised] public static long GetBossBekillHp(IEnumerable<FighterState> team) => team.Sum(fighter => (long)fighter.MaxHp - fighter.Hp);

    /// <summary>A fight is over, won or not: the boss keeps his wounds, and the player what he did.</summary>
    public void SetBossSpawnData(uint instanceId, IReadOnlyCollection<FighterState> team)
    {
        if (team.Count == 0 || GetBossSpawnData(instanceId) is not { } boss) return;
        long damage = 0;
        foreach (FighterState fighter in team)
        {
            BossSpawnDataOneCS one = WoundsOf(boss.list, fighter.LongId);
            long before = one.challenge_hp < 1 ? fighter.MaxHp : one.challenge_hp;
            damage += before - fighter.Hp;
            one.challenge_hp = fighter.Hp;
        }
        if (damage > 0) boss.bossRankCS.rank_value = boss.bossRankCS.rank_value.Plus((ulong)damage);
        boss.is_over |= boss.list.TrueForAll(one => one.challenge_hp < 1);
        LocalSave(SaveRequestId.E_BossSpawnCS);
    }

    /// <summary>One a week.</summary>
    public bool SetBossRankReward(uint instanceId, int rewardId)
    {
        if (GetBossSpawnData(instanceId)?.bossRankCS is not { reward_id: 0 } rank) return false;
        (rank.reward_id, rank.last_record) = (rewardId, Now);
        LocalSave(SaveRequestId.E_BossSpawnCS);
        Notify.Event.Fire(GameMsgID.E_BossRankUpdate);
        return true;
    }

    /// <summary>Gives every boss the life that the damage of this week leaves him.</summary>
    [Promised] public void ResetCheckLimit() => ForAllBosses(boss =>
    {
        boss.is_over = false;
        foreach (BossSpawnDataOneCS one in boss.list) one.challenge_hp = Math.Max(BossLife - boss.bossRankCS.rank_value, 0);
    });

    void RefreshBossSpawnData() => ForAllBosses(boss => boss.challenge_count = boss.buy_count = 0);

    void ResetBossData() => ForAllBosses(boss =>
    {
        boss.challenge_count = boss.buy_count = 0;
        boss.list.Clear();
        boss.is_over = false;
    });

    /// <summary>The week's damage goes into the history.</summary>
    void ResetBossRankData()
    {
        foreach (BossSpawnDataCS boss in bossSpawnCS.list)
        {
            BossRankCS rank = boss.bossRankCS;
            boss.rank_list.Add(new() { rank_value = rank.rank_value, reward_id = rank.reward_id, last_record = rank.reward_id > 0 ? rank.last_record : Now });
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

    static BossSpawnDataOneCS WoundsOf(List<BossSpawnDataOneCS> team, ulong longId)
    {
        BossSpawnDataOneCS? one = team.Find(one => one.long_id == longId);
        if (one == null) team.Add(one = new() { long_id = longId });
        return one;
    }
}
