namespace Qelmarch.Game;

// Rank rewards for a week's damage to a boss: free in that week, later for half of their diamonds.
public sealed partial class CNetSys
{
    [Ref(typeof(ResControlValInfo))] const uint TriesADay = 9002;
    [Ref(typeof(ResControlValInfo))] const uint BoughtTriesADay = 9003;
    [Ref(typeof(ResControlValInfo))] const uint PriceOfTry = 9004;

    public static int BossTries => GameUtil.GetControlValInt(TriesADay);
    public static int BossBuys => GameUtil.GetControlValInt(BoughtTriesADay);
    public static int BossTryPrice => GameUtil.GetControlValInt(PriceOfTry);

    public int GetBossTriesLeft(uint instanceId) => Math.Max(0, BossTries - GetBossChallengeCount(instanceId));
    public int GetBossBuysLeft(uint instanceId) => Math.Max(0, BossBuys - GetBossBuyCount(instanceId));

    /// <summary>True when a used try can be bought back; otherwise tells the player why not.</summary>
    public bool CheckBuyBossTry(uint instanceId)
    {
        if (GetBossBuysLeft(instanceId) == 0) return Refuse(RefusalTexts.NoBuysLeft);
        return GetBossChallengeCount(instanceId) > 0 || Refuse(RefusalTexts.NothingToBuyBack);
    }

    public bool BuyBossTry(uint instanceId)
    {
        if (!CheckBuyBossTry(instanceId)) return false;
        if (!ReduceMoney(ECoinType.Diamond, (ulong)BossTryPrice)) return Refuse(MissingTexts.Diamonds);
        BuyBossChallengeCount(instanceId);
        Tips.Send(NoticeTexts.TryBought);
        return true;
    }

    /// <summary>Rank rewards of a boss, the highest rank first.</summary>
    public static List<ResBossRankData> GetBossRanks(uint bossId) => [.. TableResMgr.All<ResBossRankData>().Where(rank => rank.data.boss_id == bossId)];

    /// <summary>Rank for a share of the boss's health in percent; null below the lowest rank.</summary>
    public static ResBossRankData? GetBossRank(uint bossId, double percent) =>
        double.IsFinite(percent) ? GetBossRanks(bossId).Find(rank => (long)percent >= rank.data.kill_value) : null;

    public static List<RewardEntry> GetBossRankRewards(ResBossRankData rank) =>
    [
        new(AppHelper.DiamondID, (int)rank.data.diamond), new(AppHelper.CoinID, (int)rank.data.gold),
        .. rank.reward.Select(static item => new RewardEntry(item)),
    ];

    /// <summary>Gives the reward of the reached rank, once a week.</summary>
    public bool TakeBossRank(uint bossId, uint instanceId, double percent)
    {
        if (GetBossRank(bossId, percent) is not { } rank) return Refuse(RefusalTexts.BossHardlyFelt);
        if (!SetBossRankReward(instanceId, (int)rank.data.rank)) return false;
        GiveRewards(GetBossRankRewards(rank), ItemLogIds.TookBossRank + LogOffsetOf(bossId));
        Tips.Send(NoticeTexts.BossRankTaken);
        return true;
    }

    /// <summary>Damage of a week in percent of the boss's health.</summary>
    public static double GetKillPercent(BossRankCS week) => week.rank_value * 100.0 / BossLife;

    /// <summary>Rank of a past week whose reward can still be taken; null when there is none.</summary>
    public static ResBossRankData? GetUntakenRank(uint bossId, BossRankCS week) =>
        week.reward_id <= 0 && GetKillPercent(week) >= 1 ? GetBossRank(bossId, GetKillPercent(week)) : null;

    /// <summary>Diamonds to pay for the reward of a past week.</summary>
    public static uint GetLatePrice(ResBossRankData rank) => rank.data.diamond / 2;

    /// <summary>Gives the rewards of past weeks for diamonds: all of them or none.</summary>
    public bool TakeBossWeeks(uint bossId, uint instanceId, IReadOnlyCollection<BossRankCS> weeks)
    {
        var due = weeks.Select(week => (Week: week, Rank: GetUntakenRank(bossId, week))).Where(static entry => entry.Rank != null).ToList();
        if (GetBossSpawnData(instanceId) == null || due.Count == 0) return Refuse(RefusalTexts.NoRankToTake);
        if (!ReduceMoney(ECoinType.Diamond, (ulong)due.Sum(static entry => GetLatePrice(entry.Rank!)))) return Refuse(MissingTexts.DiamondsForRewards);
        foreach ((BossRankCS week, ResBossRankData? rank) in due) week.reward_id = (int)rank!.data.rank;
        LocalSave(SaveRequestId.E_BossSpawnCS);
        GiveRewards(due.SelectMany(static entry => GetBossRankRewards(entry.Rank!)), ItemLogIds.TookPastBossRank + LogOffsetOf(bossId));
        Tips.Send(NoticeTexts.PastRanksTaken);
        return true;
    }

    [Ref(typeof(ResMonsterInfo))] const uint SecondBoss = 1202, ThirdBoss = 1203;

    /// <summary>Number added to an id of the item log, which has its own texts for two bosses.</summary>
    static uint LogOffsetOf(uint bossId) => bossId switch { SecondBoss => 1, ThirdBoss => 2, _ => 0 };

    /// <summary>Gives rewards and writes them into the log of items, each item once.</summary>
    void GiveRewards(IEnumerable<RewardEntry> rewards, uint logId)
    {
        List<RewardEntry> all = [.. rewards.GroupBy(static reward => reward.id)
            .Select(static same => new RewardEntry(same.Key, same.Sum(static reward => reward.count)))];
        AddItems(all);
        RecordItemsAction(logId, all);
    }
}
