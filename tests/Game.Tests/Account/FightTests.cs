/*
 * Tests fights whose results are stored in the account: weekly bosses, the battleground and the
 * endless tower. Boss health and battleground health are handed in after each fight, and the
 * account works out damage, levels and survivors from them. NewDay and NewWeek are called directly
 * to show what each resets. Most tests change the account step by step, so their later checks rest
 * on the earlier ones.
 */
namespace Qelmarch.Game.Tests.Account;

// Fights whose damage lasts.
public sealed class FightTests : AccountFixture
{
    const uint Boss = 7;

    [Fact]
    public void Boss_damage_lasts_for_a_week()
    {
        Account.SetBossSpawnData(Boss, [new(1, 1, 5, 1000)]);   // the boss was never fought
        Assert.Null(Account.GetBossSpawnData(Boss));
        // Using a try creates the boss's record, without which the spawn data above was ignored.
        Account.SetBossChallengeCount(Boss);
        (int, int, int Damage, bool Over)[] fights =
        [
            (900, 1000, 100, false),   // lost health counts, not what is left
            (1000, 1000, 100, false),  // the boss has healed: earlier damage still counts
            (1000, 600, 500, false),
            (0, 0, 2100, true),
        ];
        // Each fight adds what was lost since the one before: 100 at first, nothing when the boss
        // healed to 1000, then 400 for 500 in all, then 1000 + 600 for 2100.
        foreach ((int one, int other, int damage, bool over) in fights)
        {
            Account.SetBossSpawnData(Boss, [new(1, 1, one, 1000), new(1, 2, other, 1000)]);
            Assert.Equal((damage, over), (Account.GetBossRankKillValue(Boss), Account.GetBossSpawnData(Boss)!.is_over));
        }
        // The sum of 2,000,000,000 twice doesn't fit an int.
        Assert.Equal(4_000_000_000, CNetSys.GetBossBekillHp([new(1, 1, 0, 2_000_000_000), new(1, 2, 5, 2_000_000_005)]));
        Assert.True(Account.SetBossRankReward(Boss, 3));
        // Only one reward can be taken a week.
        Assert.False(Account.SetBossRankReward(Boss, 4));

        Account.NewDay();
        BossSpawnDataCS boss = Account.GetBossSpawnData(Boss)!;
        // A new day gives back the tries but leaves damage and defeat as they are.
        Assert.Equal((0, 2100, true), (boss.challenge_count, boss.bossRankCS.rank_value, boss.is_over));
        Account.NewWeek();
        Assert.Equal((0, false, 0, false), (boss.bossRankCS.rank_value, boss.is_over, boss.list.Count, Account.IsGetBossRankReward(Boss)));
        // The ended week is kept in rank_list with its damage and reward.
        Assert.Equal((2100, 3), (Assert.Single(boss.rank_list).rank_value, boss.rank_list[0].reward_id));

        // a week without a reward has its own date, not that of an earlier reward
        PlatformTime.Set(PlatformTime.Now.AddDays(7));
        Account.NewWeek();
        Assert.Equal(PlatformTime.Now.ToBinary(), boss.rank_list[1].last_record);
    }

    /// <summary>
    /// A rank starts exactly at its share: 100 is first, 99.9 only second. Below 1 percent there is
    /// none, so the null result becomes 0.
    /// </summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(99.9, 2)]
    [InlineData(1, 6)]
    [InlineData(.9, 0)]
    public void Boss_ranks_begin_at_their_share_of_the_health(double percent, uint rank) =>
        Assert.Equal(rank, CNetSys.GetBossRank(1201, percent)?.data.rank ?? 0);

    [Fact]
    public void Used_tries_of_a_boss_are_bought_back_for_diamonds()
    {
        // Enough for exactly one try.
        Account.AddMoney(ECoinType.Diamond, (ulong)CNetSys.BossTryPrice);
        Assert.False(Account.BuyBossTry(Boss));   // none is used
        for (int i = 0; i < 2; i++) Account.SetBossChallengeCount(Boss);
        // Two tries are used, so the second purchase fails for want of diamonds, not of used
        // tries.
        Assert.Equal((true, false), (Account.BuyBossTry(Boss), Account.BuyBossTry(Boss)));
        Assert.Equal((CNetSys.BossTries - 1, 0ul), (Account.GetBossTriesLeft(Boss), Account.accountCS.diamond));
    }

    [Fact]
    public void Growth_heals_battleground_heroes_until_their_first_fight()
    {
        HeroOneCS hero = Join(Companion);
        Account.ChangeBattleHeroStation(Companion, 3, true);
        int full = 0;
        for (int fights = 0; fights < 2; fights++)
        {
            Account.ImproveLevel(Companion, hero.level + 20);
            // Taken in the first round only. In the second the hero has grown again but has
            // already fought, so his health must stay at the old value.
            if (fights == 0) full = HeroAttrSheet.Compute(hero).hp;
            Account.BattleGroundFight();
            Assert.Equal(full, Account.battleGroundCS.heros[0].hp);
        }
    }

    [Fact]
    public void Battleground_damage_lasts_until_the_level_is_won()
    {
        Account.EnterBattleGround();
        Account.battleGroundCS.heros.Add(new() { id = 20001, hp = 500, is_battle = true });
        Account.AddBattleGroundBuff(190001);
        Account.AddBattleGroundBuff(180030);
        Account.BattleGroundFight();

        // Hero 1 isn't in the line-up, and his entry changes nothing. A lost fight keeps the level
        // at 1, but the health of hero and enemies is remembered.
        Account.SetBattleGroundLose([new(20001, 9, 120, 500), new(1, 8, 1, 1)], [new(5, 50, 0, 100), new(5, 51, 30, 100)]);
        Assert.Equal((1u, 0u, 120), (Account.battleGroundCS.level, Account.battleGroundCS.level_max, Account.battleGroundCS.heros[0].hp));
        Assert.Equal((0, 30), (Account.GetBattleGroundEnemy(50)!.challenge_hp, Account.GetBattleGroundEnemy(51)!.challenge_hp));
        Assert.Equal([180030u], Account.battleGroundCS.buffs);   // the other one was for one fight
        Account.SetBattleGroundLose([new(20001, 9, 0, 500)], [new(5, 51, 0, 100)]);
        Assert.Contains(Account.battleGroundCS.enemies, static enemy => enemy.challenge_hp > 0);   // without enemies, the floor could never be won

        Account.SetBattleGroundWin([new(20001, 9, 0, 500)]);
        // Winning moves on to level 2, records 1 as the highest level won and clears the enemies.
        Assert.Equal((2u, 1u, false), (Account.battleGroundCS.level, Account.battleGroundCS.level_max, Account.CheckBattleGround()));
        Assert.Empty(Account.battleGroundCS.enemies);

        Account.EnterBattleGround();
        // Entering again starts over at level 1 without heroes, but keeps level_max. The free
        // entry is used up until the next day.
        Assert.True(Account.battleGroundCS is { level: 1, level_max: 1, heros.Count: 0 } && !Account.IsBattleGroundFree());
        Account.NewDay();
        Assert.True(Account.IsBattleGroundFree());
    }

    [Fact]
    public void Battleground_has_its_own_line_up()
    {
        HeroOneCS hero = Join(Companion);
        Account.ImproveLevel(CNetSys.MainHero, 30);
        Assert.Equal((1u, 30u), (Account.GetMinLvInTeam(), Main.level));
        // The map decides which line-up is asked about. On a battleground map it is the
        // battleground's, which is still empty: the lowest level is then 9999 and the companion's
        // station 0.
        Account.roleSpawnCS.map_id = TableResMgr.All<ResMapData>().First(map => map.map_type == MapTypeEnum.E_BattleGroundMap).data.id;
        Assert.Equal((9999u, 0), (Account.GetMinLvInTeam(), Account.GetHeroStation(Companion)));

        Account.ChangeBattleHeroStation(Companion, 4, true);
        BattleGroundHeroOneCS one = Account.battleGroundCS.heros.Single();
        Assert.Equal((HeroAttrSheet.Compute(hero).hp, true, 4), (one.hp, Account.GetHeroBattleState(Companion), Account.GetHeroStation(Companion)));
        Account.ChangeBattleHeroStation(Companion, -1, false);
        // A hero who hasn't fought leaves without a trace.
        Assert.Empty(Account.battleGroundCS.heros);

        Account.ChangeBattleHeroStation(Companion, 4, true);
        (Account.battleGroundCS.heros[0].had_battle, Account.battleGroundCS.heros[0].hp) = (true, 0);
        Assert.True(Account.GetHeroDefeatState(Companion) && !Account.GetHeroBattleState(Companion));
        Account.ChangeBattleHeroStation(Companion, -1, false);
        // One who has fought keeps his record, because a new one would start at full health.
        Assert.Single(Account.battleGroundCS.heros);
        Account.roleSpawnCS.map_id = 0;
        Assert.True(Account.GetHeroBattleState(Companion) && !Account.GetHeroDefeatState(Companion));
    }

    /// <summary>
    /// Found keys fill up to 6, but 8 already owned aren't cut down. The largest uint must not wrap
    /// round to a negative number.
    /// </summary>
    [Theory]
    [InlineData(4, 4, 6)]
    [InlineData(8, 1, 8)]
    [InlineData(0, uint.MaxValue, 6)]
    public void Found_keys_only_fill_up_to_a_limit(int have, uint found, int left)
    {
        Account.SetEL_key(have);
        Account.AddItemOne(AppHelper.SecretkeyID, found);
        Assert.Equal(left, Account.roomCS.total_key);
        // Keys are paid in full or not at all: asking for one too many takes none, so the exact
        // number still works.
        Assert.False(Account.ReduceEndlessKey(left + 1));
        Assert.True(Account.ReduceEndlessKey(left));
    }

    [Fact]
    public void Best_endless_tower_run_has_the_highest_layer_then_the_most_keys()
    {
        Climb(2, 3);
        Climb(2, 2);
        // The second run reached the same layer with fewer keys and changes nothing.
        Assert.Equal((2, 3), (Account.roomCS.max_layer, Account.roomCS.max_key));
        Climb(3, 1);
        // A higher layer wins even with fewer keys, and max_key is then that run's 1. All the keys
        // add up: 3 + 2 + 1.
        Assert.Equal((3, 1, 6), (Account.roomCS.max_layer, Account.roomCS.max_key, Account.roomCS.total_key));

        void Climb(int layers, int keys)
        {
            Account.EnterEndlessFirst();
            // EnterEndlessFirst already counts as layer 1, so three layers take two more calls.
            for (int i = 1; i < layers; i++) Account.EnterEndless(1110401, sameLayer: false);
            for (int i = 0; i < keys; i++) Account.SetELDrop_Key(1);
        }
    }
}
