using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <param name="From">Level at which the source opens.</param>
/// <param name="Take">Gives the rewards of one time.</param>
/// <param name="IsInstead">True for an alternative that doesn't add to the day: it uses up the same tries as another source.</param>
sealed record Income(string Name, uint From, double Minutes, Action Take, double ADay = 1, bool IsInstead = false);

/// <summary>All sources of income that a player of a level has in a day. Modes that can be swept are swept.</summary>
sealed class Incomes(uint level)
{
    public const string Story = "story, one task";
    /// <summary>Minutes that a fight takes.</summary>
    const double Fight = .8;
    /// <summary>Minutes that a sweep takes.</summary>
    const double Sweep = .2;
    const uint EndlessTowerRoom = 1110401, FirstThought = 511000;
    /// <summary>Levels from which on the player beats each stage of the purgatory.</summary>
    static readonly uint[] StagesFrom = [0, 12, 22, 33, 44, 57, 71, 90];
    /// <summary>Levels from which on the player beats each of the secret maps.</summary>
    static readonly uint[] SecretMapsFrom = [55, 80, 83, 86];

    static CNetSys Account => CNetSys.Instance;
    static BattleResultSys Result => BattleResultSys.Instance;
    static Winnings Won => CNetSys.Instance.Winnings;

    public IEnumerable<Income> All() =>
    [
        new(Story, 1, 2.7, () => BattleResultSys.SetTaskRewards(Task, EBattleResultType.MainTask)),
        .. Road(),
        new("bounties, swept", 10, Sweep, SweepBounties),
        new("chip battles, swept", 10, Sweep, SweepChipBattles),
        new("island, swept", 10, Sweep, SweepIsland),
        new("copy map", 20, 6, () => Account.GainSweepReward(TableResMgr.All<TabMapCopyExpData>().Last(map => map.tab_data.level <= level).tab_data), 3),
        new("purgatory", 12, Fight,
            () => Show(() => Won.SetPurgatoryDrops((uint)Array.FindLastIndex(StagesFrom, from => from <= level), EBattleResultType.LianYu)), 5),
        new("battleground", 25, 5, SweepBattleGround),
        new("boss, half of him", 30, 30, TakeBoss, 1 / 7.0),
        new("treasure, nine common", 24, 27, static () => Show(static () => Won.SweepDrop_Treasure(9, 0, 0)), IsInstead: true),
        new("treasure, three middle", 24, 9, static () => Show(static () => Won.SweepDrop_Treasure(0, 3, 0)), IsInstead: true),
        new("treasure, one high", 24, 3, static () => Show(static () => Won.SweepDrop_Treasure(0, 0, 1))),
        .. SecretMapsFrom.Select(static (from, place) => new Income($"secret map {place + 1}", from, 7, () => Show(() => Won.SweepDrop_Explore(Runs(place))))),
        new("endless tower", 60, 15, ClimbEndlessTower),
        new("endless tower, ten thoughts", 60, Fight,
            () => Show(() => Won.SetBattleDrops(EndlessTowerRoom, FirstThought + EndlessTowerFloor, EBattleResultType.EndlessRoom)), 10),
        new("daily list", 1, 1, DoDailyList),
        new("sign-in", 1, .1, static () => Account.AddItems(CNetSys.WeekSignDays.Select(static day => new RewardEntry(day.tab_data.reward[0]))), 1 / 7.0),
    ];

    /// <summary>Highest floor of the endless tower that a player of the level reaches.</summary>
    uint EndlessTowerFloor => (level - 50) / 3;

    ResTaskData Task => TableResMgr.All<ResTaskData>().Where(task => task.type == TaskType.E_Main && task.tab_data.level <= level)
        .MaxBy(static task => task.tab_data.order)!;

    /// <summary>Fights on the map that suits the level.</summary>
    IEnumerable<Income> Road()
    {
        ResMapData[] regions = [.. TableResMgr.All<ResMapData>().Where(static map => map.data.id is > 111000 and < 111100)
            .OrderBy(static map => map.data.monster_level)];
        int home = Array.FindLastIndex(regions, region => region.data.monster_level <= level);
        uint first = 120001 + 100 * ((uint)home + 1);
        ResMonsterData elite = TableResMgr.All<ResMonsterData>().Last(monster => monster.data.id >= first && monster.data.id < first + 20);
        yield return new("road, twenty fights", 1, Fight, () => Win(first), 20);
        yield return new("road, five elite", 1, Fight, () => Win(elite.data.id), 5);

        void Win(uint monster) => Show(() => Won.SetBattleDrops(regions[home].data.id, monster, EBattleResultType.WorldNormalMonster));
    }

    void SweepBounties()
    {
        Account.tasklistCS.main_task.current_task = Task.tab_data.id;
        Account.tasklistCS.reward_task.today_count = 0;
        Account.tasklistCS.reward_task.complete_task_count = 0;
        BattleResultSys.SweepDrop_RewardTask();
        Result.Close();
    }

    void SweepChipBattles()
    {
        foreach (ChipBattleOneCs battle in Account.shopRefreshCS.chipBat_lst)
        {
            battle.chance = CNetSys.Tries;
            battle.over = TableResMgr.GetRecordById<TabChipBattleData>(battle.id)!.data.monster_level <= level ? 1u : 0;
        }
        Account.ClearBattleAll();
    }

    void SweepIsland()
    {
        HeroIslandOneCs island = Account.shopRefreshCS.heroIsland_lst;
        island.currentLevel = 0;
        island.topLevel = TableResMgr.All<TabIslandLevelData>().Last(row => row.tab_data.monster_level <= level).tab_data.id;
        Account.ClearIsland();
    }

    void SweepBattleGround()
    {
        Account.battleGroundCS.level = 1;
        Account.battleGroundCS.level_max = TableResMgr.All<TabBattleGroundData>().Last(floor => floor.data.battle_level <= level).data.id;
        Show(static () => Won.SweepDrop_BG(1));
    }

    void TakeBoss()
    {
        TabBossData boss = TableResMgr.All<TabBossData>().Last(boss => PlayModes.FairLevel(boss) <= level);
        Account.AddItems(CNetSys.GetBossRankRewards(CNetSys.GetBossRank(boss.tab_data.id, 50)!));
    }

    void ClimbEndlessTower()
    {
        Account.roomCS.max_layer = (int)EndlessTowerFloor;
        Account.roomCS.max_key = 6;
        Show(static () => Won.SweepDrop_EL(1));
        Account.roomCS.layer = Account.roomCS.max_layer;
        Show(static () => Account.OpenTowerBox(Account.roomCS.max_key));
    }

    /// <summary>Completes daily goals until the points are enough for every gift, then takes the gifts.</summary>
    static void DoDailyList()
    {
        Account.dailyCS.complete.Clear();
        Account.dailyCS.take_rewards.Clear();
        foreach (ResAchieveData goal in TableResMgr.All<ResAchieveData>()
            .TakeWhile(static _ => Account.GetDailyPoints() < CNetSys.PointsFor(CNetSys.DailyGifts - 1)))
        {
            Account.TriggerDaily(goal.type, (ulong)goal.data.need_num);
            Account.TakeDailyGoal(goal);
        }
        for (int gift = 0; gift < CNetSys.DailyGifts; gift++) Account.TakeDailyGift(gift);
    }

    static (int, int)[] Runs(int place) => [.. Enumerable.Range(0, SecretMapsFrom.Length).Select(one => one == place ? (1, 1) : (0, 0))];

    /// <summary>Lays out rewards and opens the result page, which gives them.</summary>
    static void Show(Action lay)
    {
        lay();
        Result.OpenSys(true);
        Result.Close();
    }
}
