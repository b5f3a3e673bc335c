namespace Qelmarch.Game;

// What is only a step or two away: whoever leaves for the night takes it with him, and finds it again as he comes back.
public sealed partial class TaskSys
{
    const uint Soon = 3;

    /// <summary>Another one each evening; after the end what is to be won next. Null: nothing is.</summary>
    public static (string Words, Action Go)? NearlyDone(DateTime evening)
    {
        (string Words, Action Go)[] all = [.. Nearly()];
        return all.Length == 0 ? null : all[evening.DayOfYear % all.Length];
    }

    static IEnumerable<(string Words, Action Go)> Nearly()
    {
        TabBossData? boss = Wounded;
        if (boss != null) yield return ($"{boss.boss_name}还剩{Math.Ceiling(LeftOf(boss) * 100)}%的血，星期一养好。", () => GoToBoss(boss));

        if (HeroIslandSys.Near is { } box) yield return (box, static () => Open(SystemEnum.HeroIsland));
        if (TowerGate.Near is { } stairs) yield return (stairs, TowerGate.Enter);
        if (FogGate.Near is { } floor) yield return (floor, FogGate.Enter);
        if (FireRoadSys.Near is { } stove) yield return (stove, FireRoadSys.OpenSys);

        (string star, uint riser) = Nearest(MainPlayerSys.Instance.GetBattleHeroes(), "攒够了欠条", "");
        if (riser != 0) yield return ($"{star}，能多一颗星。", () => HeroGrowSys.Open(ETabType.StarUp, riser));

        foreach ((uint level, string news) in ((uint, string)[])
            [(FogGate.Level, "雾就给你让条路"), (BossSys.LeastLevel, "各地的首领就肯跟你打"), (TowerGate.Level, "无尽塔就开门")])
            if (level - (long)AccountMag.Level is > 0 and <= Soon and var steps) yield return ($"再升{steps}级，{news}。", static () => Open(SystemEnum.MapExp));
    }

    /// <summary>The share of his life that this week has left him; 1 when nobody has touched him.</summary>
    internal static double LeftOf(TabBossData boss) => RecordsOf(boss).Where(static one => one.list.Count > 0)
        .Select(static one => one.list.Sum(static part => (double)Math.Max(part.challenge_hp, 0)) / CNetSys.BossLife).DefaultIfEmpty(1).Min();

    /// <summary>Whom the player has begun with, and who has least left.</summary>
    static TabBossData? Wounded => TableResMgr.All<TabBossData>().Where(static boss => LeftOf(boss) is > 0 and < 1).MinBy(LeftOf);

    /// <summary>What was done to a boss has its price, which nobody brings. Null: nothing is due.</summary>
    public static (string Words, Action Go)? DuePrize
    {
        get
        {
            foreach (TabBossData boss in TableResMgr.All<TabBossData>())
            {
                uint id = boss.tab_data.id;
                if (RecordsOf(boss).FirstOrDefault(one => BossRankSys.IsDue(id, one.inst_id)) is { } due)
                    return ($"{boss.boss_name}欠你的赏，去“周榜”上领。", () => BossRankSys.OpenSys(id, due.inst_id));
                if (OwesLastWeek(boss)) return ($"上周{boss.boss_name}欠你的赏，还能补领。", () => BossRanklistSys.OpenSys(id, RecordsOf(boss).First().inst_id));
            }
            return null;
        }
    }

    /// <summary>The strongest whom somebody of his level should try, as far as he knows the way there.</summary>
    static TabBossData? FairBoss => FairBosses.LastOrDefault();

    static IEnumerable<TabBossData> FairBosses => TableResMgr.All<TabBossData>().Where(static boss =>
        GameUtil.GetFairLevel(boss.tab_data.level) <= AccountMag.Level && WorldMapSys.IsMapUnlocked(LandOf(boss)));

    /// <summary>He stands, and fights once more today.</summary>
    static bool IsReady(TabBossData boss) => RecordsOf(boss).All(static one => !one.is_over && Account.GetBossTriesLeft(one.inst_id) > 0);

    /// <summary>Null: he knows the way to none yet.</summary>
    public static Action? WayToBoss => (FairBosses.LastOrDefault(IsReady) ?? FairBoss) is { } boss ? () => GoToBoss(boss) : null;
}
