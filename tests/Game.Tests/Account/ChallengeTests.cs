/*
 * Tests the rules for tries, prices and rewards in three kinds of challenge. A first win unlocks
 * sweeping, which gives rewards without a fight; tries run out and are refilled by a purchase or
 * by NewDay. Most tests write the saved counters directly to reach a state and then compare
 * counters and money after the call. Wins of the island are played in the game's order: challenge,
 * result page, then SetIslandWin.
 */
namespace Qelmarch.Game.Tests.Account;

// Chip battles, the island and the copy maps: fought once, then swept.
public sealed class ChallengeTests : AccountFixture
{
    const uint Battle = 20001, Chip = 21001;
    const ulong SweepPrice = 10, RefillPrice = 50;

    /// <summary>Rewards of one win.</summary>
    static ulong Gold => TableResMgr.GetRecordById<TabChipBattleData>(Battle)!.data.gold;

    /// <summary>
    /// Looked up at each use, so checks after NewDay read the record that is in the list by then.
    /// </summary>
    ChipBattleOneCs Tries => Account.GetChipBattleOneCS(Battle)!;

    [Fact]
    public void Chip_battle_is_swept_only_after_a_win()
    {
        // Enough for any sweep here, so the refusals below do not come from a lack of diamonds.
        Account.AddMoney(ECoinType.Diamond, 1000);
        Func<bool>[] sweeps =
        [
            () => Account.ClearBattleOnce(Battle), () => Account.ClearBattles(Battle), () => Account.ClearBattleFree(Battle), Account.ClearBattleAll,
        ];
        Assert.All(sweeps, sweep => Assert.False(sweep()));

        Assert.True(Account.StartChallenge(Battle));
        BattleResultSys.Instance.OpenSys(true);
        Assert.True(Account.ChallengeBattleOnce(Battle, won: true));
        // The win used one of three tries, paid the gold once and set over, which is the mark that
        // allows sweeps.
        Assert.Equal((Gold, 2u, 1u), (Account.accountCS.coin, Tries.chance, Tries.over));
        Assert.InRange(Have(Chip), 1u, 3u);

        // Defeats use up tries too: these two take the last ones, and the third is refused.
        for (int i = 0; i < 2; i++) Assert.True(Account.ChallengeBattleOnce(Battle, won: false));
        Assert.False(Account.ChallengeBattleOnce(Battle, won: false));
        Assert.False(Account.StartChallenge(Battle));
        Assert.All(sweeps, sweep => Assert.False(sweep()));
        // Neither the defeats nor the refused sweeps gave gold, and a defeat does not take back
        // the earlier win.
        Assert.Equal((Gold, 1u), (Account.accountCS.coin, Tries.over));
    }

    /// <summary>
    /// In the row for all tries, the 2 left and the 3 of one refill make 5 sweeps at 10 diamonds,
    /// plus 50 for the refill: 100. That uses up the one refill, so both counters end at 0.
    /// </summary>
    [Theory]
    [InlineData("one", 1, 1, 2, 1, SweepPrice)]
    [InlineData("all tries", 6, 5, 0, 0, 5 * SweepPrice + RefillPrice)]
    [InlineData("after an advert", 0, 3, 0, 1, 0ul)]
    [InlineData("every battle", 2, 2, 0, 1, 0ul)]
    public void Sweeps_take_their_price_and_give_their_rewards(string sweep, int mostDiamonds, uint pays, uint chance, uint refill, ulong price)
    {
        (Tries.over, Tries.chance, Tries.refresh) = (1, sweep == "one" ? 3u : 2, 1);
        Account.AddMoney(ECoinType.Diamond, price);
        if (price > 0)
        {
            // With one diamond too few the sweep must be refused. A refusal that took a try or
            // gave gold would spoil the totals compared below.
            Account.ReduceMoney(ECoinType.Diamond, 1);
            Assert.False(Sweep());
            Account.AddMoney(ECoinType.Diamond, 1);
        }
        Assert.True(Sweep());
        Assert.Equal((pays * Gold, chance, refill), (Account.accountCS.coin, Tries.chance, Tries.refresh));
        uint chips = Have(Chip);
        if (sweep == "after an advert") Assert.Equal(6u, chips);   // the table's three for each try
        else Assert.InRange(chips, pays, 3 * pays);
        // The price was all the account had, so what is left now can only come from the rewards.
        Assert.InRange(Account.accountCS.diamond, 0ul, (ulong)Math.Max(mostDiamonds, 2));

        bool Sweep() => sweep switch
        {
            "one" => Account.ClearBattleOnce(Battle),
            "all tries" => Account.ClearBattles(Battle),
            "after an advert" => Account.ClearBattleFree(Battle),
            _ => Account.ClearBattleAll(),
        };
    }

    [Fact]
    public void Restarts_are_refused_while_nothing_is_used()
    {
        Account.AddMoney(ECoinType.Diamond, RefillPrice);
        Account.AddKillMoney(1);
        // Tries, island and purgatory are all unused here, so a restart would only waste the money
        // and one of the day's restarts.
        Func<bool>[] restarts = [() => Account.RefreshBattleOnce(Battle), Account.ResetIsland, Account.ResetPurgatoryBat];
        Assert.All(restarts, static restart => Assert.False(restart()));
        Assert.Equal((RefillPrice, 1u, 1u), (Account.accountCS.diamond, Account.shopRefreshCS.heroIsland_lst.resetTime, Account.purgatoryCs.batRefresh));
        Tries.chance = 1;
        Assert.True(Account.RefreshBattleOnce(Battle));
        // A refill fills the tries up to 3 whatever was left, costs 50 diamonds and uses one of
        // the three refills.
        Assert.Equal((0ul, 3u, 2u), (Account.accountCS.diamond, Tries.chance, Tries.refresh));
    }

    [Fact]
    public void New_chip_battles_keep_earlier_wins()
    {
        int all = Account.shopRefreshCS.chipBat_lst.Count;
        (Tries.over, Tries.chance, Tries.refresh) = (1, 0, 0);
        // Imitates a save made with another table: one battle is missing, and two with ids the
        // table does not have are marked as won.
        Account.shopRefreshCS.chipBat_lst.RemoveAt(all - 1);
        Account.shopRefreshCS.chipBat_lst.Add(new() { id = 1, over = 1 });
        Account.shopRefreshCS.chipBat_lst.Add(new() { id = 2, over = 1 });
        Account.NewDay();
        // The list is as long as before and holds one win. So the unknown ids are gone with their
        // wins, and the missing battle is back, not yet won.
        Assert.Equal((all, 1), (Account.shopRefreshCS.chipBat_lst.Count, Account.shopRefreshCS.chipBat_lst.Count(battle => battle.over == 1)));
        Assert.Equal((1u, 3u, 3u), (Tries.over, Tries.chance, Tries.refresh));
    }

    [Fact]
    public void Island_is_swept_once_a_day()
    {
        HeroIslandOneCs island = Account.shopRefreshCS.heroIsland_lst;
        for (uint level = 1; level <= 5; level++)
        {
            Assert.True(Account.ChallengeIsland());
            BattleResultSys.Instance.OpenSys(true);
            // The page is closed before the win is recorded, so that the next level starts with no
            // result open.
            BattleResultSys.Instance.Close();
            Account.SetIslandWin();
        }
        Assert.Equal((5u, 5u, 5u), (island.currentLevel, island.topLevel, island.getBoxId));
        ulong levels = (ulong)TableResMgr.All<TabIslandLevelData>().Take(5).Sum(static landing => landing.tab_data.gold);
        ulong box = TableResMgr.All<TabIslandBoxData>().First().tab_data.gold;
        // Five levels and the first box, which belongs to level 5, make up the total.
        Assert.Equal((levels + box, 2ul + 20), (Account.accountCS.coin, Account.accountCS.diamond));

        // Nothing is left to sweep, as currentLevel has caught up with topLevel.
        Assert.False(Account.ClearIsland());
        Assert.True(Account.ResetIsland());
        Assert.False(Account.ResetIsland());
        // Goes back to just before level 5, to win it a second time.
        island.currentLevel = 4;
        Assert.True(Account.ChallengeIsland());
        Assert.Equal(TableResMgr.GetRecordById<TabIslandLevelData>(5)!.tab_data.diamond, Account.Winnings.Diamonds);   // the box is empty
        island.currentLevel = 0;
        Assert.True(Account.ClearIsland());
        // The sweep pays the gold of the five levels again but not that of the box, which is given
        // once.
        Assert.Equal((2 * levels + box, 5u), (Account.accountCS.coin, island.currentLevel));

        island.currentLevel = island.topLevel = GameUtil.GetIslandMaxLevel();
        Assert.True(Account.IsIslandMaxLevel());
        Assert.False(Account.ChallengeIsland());
        // A win reported at the last level must not push topLevel past the end of the table.
        Account.SetIslandWin();
        Assert.Equal(GameUtil.GetIslandMaxLevel(), island.topLevel);
    }

    /// <summary>Parcels can only be opened in their letters. In the bag they could only be sold.</summary>
    [Fact]
    public void Island_never_gives_parcels() => Assert.DoesNotContain(TableResMgr.All<TabIslandBoxData>().SelectMany(static box => box.tab_data.reward),
        static prize => CNetSys.GetItemData(prize.id)?.sub_type == ItemType.E_Gift);

    [Fact]
    public void Tries_of_experience_maps_are_reset_each_day()
    {
        ResMapCopyExpInfo map = TableResMgr.GetRecordByIndex<TabMapCopyExpData>(0)!.tab_data;
        // Without entering the map first, a completion is ignored. The same call counts once the
        // map is set as the current one.
        Account.SetCurrentChallangeCopyMapCompleted(map.map_id);
        Assert.False(Account.IsCopyMapCompleted(map.map_id));
        Account.SetCurrentChallangeCopyMapId(map.map_id);
        Account.SetCurrentChallangeCopyMapCompleted(map.map_id);
        Assert.True(Account.IsCopyMapCompleted(map.map_id));

        Account.GainSweepReward(map);
        Assert.Equal(map.gold, Account.accountCS.coin);
        Assert.True(Account.accountCS.level > 1 && Account.bagCS.array.Count > 0);

        Assert.False(Account.BuyHallTry(map));   // none is used
        Account.accountCS.diamond = map.sweep_cost - 1;
        Assert.False(Account.SweepHall(map));
        Account.accountCS.diamond = map.sweep_cost;
        Assert.True(Account.SweepHall(map));
        // Only the sweep has used a try. Neither completing the map nor GainSweepReward counted as
        // one.
        Assert.Equal((0ul, 1), (Account.accountCS.diamond, Account.copyMapCS.exp_times));
        Account.accountCS.diamond = map.buy_cost - 1;
        Assert.False(Account.BuyHallTry(map));
        Account.accountCS.diamond = map.buy_cost;
        Assert.True(Account.BuyHallTry(map));
        // A bought try lowers exp_times again instead of raising a limit, and buy_times counts the
        // purchase. NewDay clears both.
        Assert.Equal((0ul, 0, 1u), (Account.accountCS.diamond, Account.copyMapCS.exp_times, Account.copyMapCS.buy_times));
        Account.NewDay();
        Assert.Equal((0, 0u), (Account.copyMapCS.exp_times, Account.copyMapCS.buy_times));
    }
}
