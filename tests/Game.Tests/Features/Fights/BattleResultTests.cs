/*
 * Checks what fights and sweeps pay, against sums worked out anew from the tables. The Set...Drops
 * and most SweepDrop methods lay out gold, experience and items on the one
 * BattleResultSys.Instance; OpenSys then pays them to the account and shows the page, and Close
 * reports win or defeat to the callback. Task rewards, cleared copy maps and bounty sweeps pay
 * without a separate OpenSys. Since the laid out amounts are shared state, the order of laying
 * out, opening, closing and Clear decides what each assertion sees.
 */
using Qelmarch.Game.Tests.Battle;

namespace Qelmarch.Game.Tests.Features.Fights;

public sealed class BattleResultTests : IDisposable
{
    /// <summary>
    /// The test runner creates the class anew for each test, so each starts with its own game and
    /// account.
    /// </summary>
    readonly TestGame game = new TestGame().Load();

    public void Dispose() => game.Dispose();

    CNetSys Account => game.Account;
    static BattleResultSys Result => BattleResultSys.Instance;

    /// <summary>
    /// Takes the first map that names a normal enemy for sweeps, so the tests depend on no fixed
    /// ids.
    /// </summary>
    static (uint Map, uint Monster) Fight()
    {
        ResMapData map = TableResMgr.All<ResMapData>().First(map => map.data.sweep_normal_id != 0);
        return (map.data.id, map.data.sweep_normal_id);
    }

    /// <summary>Gold of a won fight: that of each enemy, times the level of the map.</summary>
    static ulong Pay(uint map, uint monster)
    {
        ResMonsterData row = TableResMgr.GetRecordById<ResMonsterData>(monster)!;
        // The cast comes first, so the whole product is counted in 64 bits. Three enemies on a map
        // of level 10 with 5 gold each pay 3 * 10 * 5 = 150.
        return (ulong)row.battle_list.Count * TableResMgr.GetRecordById<ResMapData>(map)!.data.level * row.data.gold;
    }

    [Fact]
    public void Rewards_are_given_once_after_a_win_and_never_after_a_defeat()
    {
        (uint map, uint monster) = Fight();
        // Only this hero is put into the line-up; the other one shows below that heroes outside it
        // learn nothing.
        Account.AddHeroOne(20001, true);
        Account.AddHeroOne(20002);
        bool? told = null;

        List<KeyPairVal> won = Result.SetBattleDrops(map, monster, EBattleResultType.WorldNormalMonster);
        ulong gold = Result.gold;
        Assert.True(gold > 0 && Result.exp > 0);
        // An open page that the result has to close: afterwards BattleResult alone is in the
        // overlap list.
        CGameRoot.OverlapState(SystemEnum.Trusteeship);
        Result.OpenSys(false, win => told = win);
        Assert.Equal([SystemEnum.BattleResult], CGameRoot.mOverlapState);
        Result.Close();
        // After a defeat the callback hears false, and neither the gold nor the experience laid
        // out before has reached the account.
        Assert.Equal((false, 0ul, 0u), (told, Account.accountCS.coin, Account.GetHero(20001)!.exp));

        won = Result.SetBattleDrops(map, monster, EBattleResultType.WorldNormalMonster);
        Result.OpenSys(true, win =>
        {
            told = win;
            // Lays out the next fight from within the callback. Result.gold must still hold it
            // after Close, so Close may not clear anything once the callback has run.
            Result.SetBattleDrops(map, monster, EBattleResultType.WorldNormalMonster);
        });
        Result.Close();
        Assert.Equal((true, gold, gold), (told, Account.accountCS.coin, Result.gold));
        // With the amounts cleared, a further opening as a win has nothing to pay, and the coins
        // stay at one fight's gold.
        Result.Clear();
        Result.OpenSys(true);
        Result.Close();
        Assert.Equal(gold, Account.accountCS.coin);
        // A rise in level can use up the experience, so either sign of progress will do.
        Assert.True(Account.accountCS.level > 1 || Account.accountCS.exp > 0);
        uint learned = Account.GetHero(20001)!.exp;
        Assert.True(learned > 0 && Account.GetHero(20002)!.exp == 0);
        // Heroes and welfare items are left out, as they aren't looked for in the bag.
        Assert.All(won.Where(item => item.itemKey!.type is not (ItemType.E_Hero or ItemType.E_Welfare)), item =>
            Assert.True(Account.GetItemCount(item.id) >= item.itemNum));

        Result.SetBattleDrops(map, monster, EBattleResultType.WorldNormalMonster, forMain: true);
        Result.OpenSys(true);
        // With forMain the gold is paid a second time, but the hero in the line-up learns nothing
        // more.
        Assert.Equal((2 * gold, learned), (Account.accountCS.coin, Account.GetHero(20001)!.exp));
    }

    [Theory]
    [InlineData(RemoteSetControl.VersionLevelLimit - 1, true)]
    [InlineData(RemoteSetControl.VersionLevelLimit, false)]
    public void Experience_is_shown_only_when_a_hero_can_take_it(uint level, bool isShown)
    {
        (uint map, uint monster) = Fight();
        // One level below the limit the main hero still takes experience; at the limit givenExp
        // must be zero.
        Account.ImproveLevel(CNetSys.MainHero, level);
        Result.SetBattleDrops(map, monster, EBattleResultType.WorldNormalMonster);
        Result.OpenSys(true);
        Assert.Equal(isShown, Result.givenExp > 0);
    }

    [Fact]
    public void Tips_tell_of_skills_that_a_fight_has_taught()
    {
        List<string> told = [];
        Tips.Due += told.Add;
        Result.SetChipsDrops([], 200_000, 100, 0, EBattleResultType.HeroIsland, forMain: true);
        Result.OpenSys(true);
        // Both uses of told.Add make equal delegates, so this removes the handler from the static
        // event.
        Tips.Due -= told.Add;
        Assert.NotEmpty(told);
        Assert.All(told, static text => Assert.Contains("学会了新招", text));   // the page shows the gold
    }

    [Theory]
    [InlineData(1, 0, GainValues.MonthCardExperience)]
    [InlineData(1, 1, GainValues.EndlessCardExperience)]
    public void Boss_drops_add_up_and_the_month_card_adds_its_share(int timed, int permanent, uint card)
    {
        (uint map, uint monster) = Fight();
        double share = GameUtil.GetControlVal(card);
        Result.SetBossDrops(map, monster, EBattleResultType.MozhuBoss);
        ulong gold = Result.gold;
        Assert.Equal(0ul, Result.goldBonus);
        (Account.accountCS.card1, Account.accountCS.card2) = (timed, permanent);
        // Boss drops add to what is laid out, but the bonus covers only the part added while a
        // card is held. With 100 gold and a share of 0.2 the steps give 100 and 0, then 200 and
        // 20.
        Result.SetBossDrops(map, monster, EBattleResultType.MozhuBoss);
        Assert.Equal(2 * gold, Result.gold);
        Assert.Equal(gold * share, Result.goldBonus, 1.0);

        // An ordinary fight starts over instead: gold is back at one fight's amount, not three
        // times it.
        Result.SetBattleDrops(map, monster, EBattleResultType.WorldNormalMonster);
        Assert.Equal((gold, Math.Round(gold * share)), (Result.gold, Result.goldBonus));
        Result.OpenSys(true);
        // The bonus is kept apart from gold and exp until payment, which adds both.
        Assert.Equal((gold + Result.goldBonus, Result.exp + Result.expBonus), (Account.accountCS.coin, Result.givenExp));
    }

    [Fact]
    public void All_bounties_of_the_day_are_swept_once()
    {
        Account.SetCurrentTask(TaskType.E_Main, 1000);
        BattleResultSys.SweepDrop_RewardTask();
        Assert.Equal((10, 1), (Account.tasklistCS.reward_task.today_count, Account.GetRewardTaskRing()));
        // The pay depends on the place of a bounty in its ring, so places 1 to 10 are summed one
        // by one.
        Assert.Equal((ulong)Enumerable.Range(1, 10).Sum(static place => Calculator.CalGoldByLevel(1, 0, place)), Account.accountCS.coin);

        // Tasks of the main story raise the number of bounties a day.
        Account.SetCurrentTask(TaskType.E_Main, 1099);
        // Emptied so that the daily count read below covers the second sweep alone.
        Account.dailyCS.list.Clear();
        Account.tasklistCS.reward_task.today_count = 13;
        Account.tasklistCS.reward_task.complete_task_count = 1;
        BattleResultSys.SweepDrop_RewardTask();
        int swept = Account.GetDaily(AchieveEnum.E_GetRingReward)!.own;
        // From 13 done to the daily 60 leaves 47 to sweep, and 60 bounties make six rings of ten.
        Assert.Equal((47, 60, 6), (swept, Account.tasklistCS.reward_task.today_count, Account.GetRewardTaskRing()));
        ulong gold = Account.accountCS.coin;
        Assert.True(gold > 0);
        // Nothing is left for the day, so another sweep must not change the coins.
        BattleResultSys.SweepDrop_RewardTask();
        Assert.Equal(gold, Account.accountCS.coin);
    }

    [Fact]
    public void Sweeps_pay_for_each_enemy_that_they_beat()
    {
        (Account.roomCS.max_layer, Account.roomCS.max_key) = (3, 7);
        (Account.battleGroundCS.level, Account.battleGroundCS.level_max) = (2, 5);
        // Each pair for SweepDrop_Explore stands for one secret map, as runs and bosses: (3, 1) is
        // three runs and one boss on the first, (1, 2) one run and two bosses on the last.
        // SweepDrop_EL covers layers 1 up to max_layer, here 3, and SweepDrop_BG floors level to
        // level_max, here 2 to 5, each times the number of runs.
        uint first = ModeMaps.Secret[0], last = ModeMaps.Secret[3], treasure = ModeMaps.Treasure[2];
        (Action Sweep, ulong Gold)[] sweeps =
        [
            (() => Account.Winnings.SweepDrop_Explore((3, 1), (0, 0), (0, 0), (1, 2)), 3 * Run(first) + Boss(first) + Run(last) + 2 * Boss(last)),
            (() => Result.SweepDrop_Treasure(0, 0, 2), 2 * Run(treasure)),
            (() => Result.SweepDrop_EL(2), 2 * (Demon(1) + Demon(2) + Demon(3))),
            (() => Result.SweepDrop_BG(2), 2 * (Floor(2) + Floor(3) + Floor(4) + Floor(5))),
            (() => Result.SetBattleGroundDrops(25, EBattleResultType.PiaoMiao), Floor(25)),
            (() => Result.SetBattleGroundDrops(26, EBattleResultType.PiaoMiao), 0),   // there is no such floor
            (() => Result.SetPurgatoryDrops(3, EBattleResultType.LianYu), TableResMgr.GetRecordById<TabPurgatoryData>(3)!.tab_data.gold),
        ];
        foreach ((Action sweep, ulong gold) in sweeps)
        {
            // Some ways of laying out add to the amounts, so each sweep has to start from nothing.
            Result.Clear();
            sweep();
            Assert.Equal((gold, gold > 0), (Result.gold, Result.exp > 0));
            // The same item from several enemies must be merged into one entry with a count.
            Assert.Equal(Result.rewardItems.Count, Result.rewardItems.DistinctBy(item => item.TableId).Count());
        }
        // Two runs at max_key 7 give 14 keys; the other sweeps add none.
        Assert.Equal(2 * 7, Account.roomCS.total_key);
        Result.SweepDrop_Treasure(0, 0, 0);
        Assert.NotEmpty(Result.rewardItems);   // gifts that don't depend on the runs

        Account.accountCS.card2 = 1;
        Result.SetBattleGroundDrops(25, EBattleResultType.PiaoMiao);
        // Here the card's share is already part of gold, unlike the separate goldBonus of fights
        // and bosses. The tolerance of 1 allows for rounding.
        Assert.Equal(Floor(25) * (1.0 + Account.GetMonthCardExpRate()), Result.gold, 1.0);

        static ResMapInfo Map(uint id) => TableResMgr.GetRecordById<ResMapData>(id)!.data;
        // One run beats all normal and elite enemies of the map; the boss is counted apart by
        // Boss.
        static ulong Run(uint map) => (ulong)Map(map).sweep_normal_num * Pay(map, Map(map).sweep_normal_id)
            + (ulong)Map(map).sweep_elite_num * Pay(map, Map(map).sweep_elite_id);
        static ulong Boss(uint map) => Pay(map, Map(map).sweep_boss_id);
        // The enemy's id follows from the layer: layer 3 is 510003.
        static ulong Demon(uint layer) => Pay(ModeMaps.HeartDemon, 510000 + layer);
        static ulong Floor(uint floor) => TableResMgr.GetRecordById<TabBattleGroundData>(floor)!.data.gold;
    }

    [Fact]
    public void Outgrown_maps_give_the_same_small_experience_for_each_run()
    {
        Account.roomCS.max_layer = 3;
        Action[] wins = [() => Result.SweepDrop_EL(1), () => Result.SetBattleDrops(ModeMaps.HeartDemon, 510001, EBattleResultType.EndlessRoom)];
        // The spread runs the sweeps at once, which matters because the level changes on the next
        // line.
        double[] full = [.. wins.Select(static win => (double)Learned(win))];
        Account.ImproveLevel(CNetSys.MainHero, 82);
        // Once the main hero has outgrown the map, a tenth of the experience is left, rounded for
        // each win.
        Assert.Equal(full.Select(static exp => Math.Round(exp / 10)), wins.Select(static win => (double)Learned(win)));
        // Ten runs may differ from ten times one run by 10, one for the rounding of each.
        Assert.Equal(10u * Learned(() => Result.SweepDrop_EL(1)), Learned(() => Result.SweepDrop_EL(10)), 10u);
        uint each = Learned(() => Account.Winnings.SweepDrop_Explore((1, 0))) + Learned(() => Account.Winnings.SweepDrop_Explore((0, 0), (1, 0)));
        // Sweeping two maps together must give exactly the sum of sweeping them apart, so the
        // reduction may not depend on the total.
        Assert.Equal(each, Learned(() => Account.Winnings.SweepDrop_Explore((1, 0), (1, 0))));

        // Doesn't clear first, so the comparisons hold only if each of these calls replaces the
        // experience of the one before.
        static uint Learned(Action sweep)
        {
            sweep();
            return Result.exp;
        }
    }

    [Fact]
    public void Drop_tests_of_scripts_give_nothing_to_the_account()
    {
        (uint map, uint monster) = Fight();
        List<string> log = [];
        void Hear(LogLevel level, string text) => log.Add(text);
        Log.Written += Hear;
        // The handler sits on a static event and has to go even when the script fails, or it would
        // hear later tests.
        try { Assert.True(Lua.Run($"BattleResultSys.DropTest({map}, {monster}, 20)", "test")); }
        finally { Log.Written -= Hear; }
        // The report is the last text logged, after whatever the twenty trials have written.
        Assert.StartsWith($"map:{map}-monster:{monster}-loop:20\nexp:", log[^1]);
        Assert.Equal((0ul, 0), (Result.gold, Result.rewardItems.Count));
        // Scripts pass the four pairs as eight plain numbers: two runs and one boss on the first
        // map, none elsewhere.
        Assert.True(Lua.Run("BattleResultSys.SweepDrop_Explore(2, 1, 0, 0, 0, 0, 0, 0)", "test"));
        Assert.True(Result.gold > 0);
    }

    [Fact]
    public void Scripts_open_the_page_and_learn_when_it_closes()
    {
        Assert.True(Lua.Run("BattleResultSys.OpenSys(true, true, function(won) seen = won end)", "test"));
        Result.Close();
        // The variable seen is global, so a second script can read it. The assertion fails if the
        // callback never ran or heard false.
        Assert.True(Lua.Run("assert(seen)", "test"));
    }

    [Fact]
    public void Results_of_every_kind_are_paid()
    {
        (uint map, uint monster) = Fight();
        // Progress that the sweeps depend on; without it some kinds would have nothing to pay.
        Account.roomCS.max_layer = 2;
        Account.battleGroundCS.level_max = 3;
        Account.SetCurrentTask(TaskType.E_Main, 1099);
        ResTaskData task = TableResMgr.All<ResTaskData>().First(task => task.tab_data.gold > 0);
        KeyPairVal[] items = [new(30001, 2)];

        // Goes through the enum itself, so a kind added later is tested too, by default as an
        // ordinary fight.
        foreach (EBattleResultType kind in Enum.GetValues<EBattleResultType>())
        {
            ulong before = Account.accountCS.coin;
            // Task, copy map and bounty results pay on their own; all other kinds are laid out
            // first and paid by OpenSys.
            Action<EBattleResultType> pay = kind switch
            {
                EBattleResultType.MainTask or EBattleResultType.BranchTask => kind => BattleResultSys.SetTaskRewards(task, kind),
                EBattleResultType.RewardTask => kind => BattleResultSys.SetTaskRewards(1, 1, kind),
                EBattleResultType.Sweep_ExpMap or EBattleResultType.Sweep_HeroClip => kind => BattleResultSys.ClearCopyMapAwards(items, 10, 10, 0, kind),
                EBattleResultType.Sweep_TaskReward => _ => BattleResultSys.SweepDrop_RewardTask(),
                _ => kind =>
                {
                    LayOut(kind);
                    Result.OpenSys(true);
                }
                ,
            };
            pay(kind);
            // Only a rise of the coins is asked for, as the exact amounts are checked in other
            // tests.
            Assert.True(Account.accountCS.coin > before, $"{kind}");
            Result.Close();   // a sweep leaves its page open
        }

        void LayOut(EBattleResultType kind)
        {
            switch (kind)
            {
                case EBattleResultType.ChipBattle or EBattleResultType.HeroIsland: Result.SetChipsDrops(items, 10, 10, 1, kind); break;
                case EBattleResultType.MozhuBoss: Result.SetBossDrops(map, monster, kind); break;
                case EBattleResultType.EndlessTowerBox: Result.SetELBoxDrops(map, monster, kind, 3); break;
                case EBattleResultType.PiaoMiao: Result.SetBattleGroundDrops(1, kind); break;
                case EBattleResultType.LianYu: Result.SetPurgatoryDrops(1, kind); break;
                case EBattleResultType.Sweep_Explore: Account.Winnings.SweepDrop_Explore((1, 1)); break;
                case EBattleResultType.Sweep_Treasure: Result.SweepDrop_Treasure(1, 0, 0); break;
                case EBattleResultType.Sweep_PiaoMiao: Result.SweepDrop_BG(1); break;
                case EBattleResultType.Sweep_ELRoom: Result.SweepDrop_EL(1); break;
                default: Result.SetBattleDrops(map, monster, kind); break;
            }
        }
    }

    [Fact]
    public void Bosses_pay_for_each_step_of_health_that_they_lost()
    {
        CSTeam boss = Fighters.Team(22061);
        boss.team_hero[0].batId = Fight().Monster;
        boss.team_hero[0].hero.level = 121;
        BattleSys fight = Fighters.Prepare(new BossFight(Fight().Monster, number: 7) { mapId = Fight().Map }, Fighters.Team(20001), boss);
        // The lost health alone decides the pay: this loss is worth two steps.
        fight.GetTeam(CampType.E_RED).roles[0].ChangeHp(-25_000_000);
        bool? won = null;
        // The fight counts as lost here, yet the callback hears true, because a boss that lost
        // health pays anyway.
        Result.OpenSys(false, win => won = win, fight);
        ulong twice = Result.gold;
        Result.Close();
        // Lays out a single step for comparison. Boss drops add up, so this works only because the
        // amounts of the fight are gone by now.
        Result.SetBossDrops(Fight().Map, Fight().Monster, EBattleResultType.MozhuBoss);
        Assert.Equal((true, 2 * Result.gold), (won, twice));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Results_close_after_a_second_during_automatic_play(bool isWin)
    {
        MainGamePageSys.Instance.SetAutoMove(true);
        bool? told = null;
        Result.OpenSys(isWin, win => told = win, Fighters.Create(Fighters.Team(20001), Fighters.Team(20002), setup: new() { mapId = Fight().Map }));
        // Stops just short of the second; the next run brings the total to 1.1 and past it.
        game.Run(.9);
        Assert.Null(told);
        game.Run(.2);
        Assert.Equal(isWin, told);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.BattleResult));
    }
}
