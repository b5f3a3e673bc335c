/*
 * Checks the rules of the side modes: cultivation, dice, secret maps, weekly bosses, tower boxes,
 * sweeps, the tavern and the battleground. Many tests call the account directly and compare
 * balances and records before and after. Others start the game, open a page and press its buttons,
 * where running the game between the steps lets the page catch up. Where chance decides, a test
 * repeats the draw or accepts each outcome the rules allow.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Modes;

public sealed class ModeTests : AccountFixture
{
    /// <summary>
    /// A minute gives 6 points, and no more minutes count than were booked: 3 hours are 180
    /// minutes, or 1080 points, though 600 have passed. A pill adds three tenths (1404), and gold
    /// half of that again (2106). Ten minutes with a pill give 10 * 6 * 1.3 = 78. A start that lies
    /// in the future gives 0 and not a negative amount.
    /// </summary>
    [Theory]
    // Hours booked, minutes passed, with a pill or without, what the hero has gathered, gold that was paid for half as much again
    [InlineData(3, 600, false, 1080)]
    [InlineData(3, 600, true, 1404)]
    [InlineData(3, 600, true, 2106, 1_800_000)]
    [InlineData(6, 10, true, 78)]
    [InlineData(6, -30, false, 0)]
    public void Cultivation_counts_the_time_that_has_passed(int hours, int passed, bool withPill, int gathered, uint price = 0)
    {
        Join(Companion);
        if (withPill) Account.AddItemOne(CNetSys.PracticePill, 1);
        Assert.True(Account.StartPractice(0, Companion, hours, withPill));
        // A hero who practises already can't take a second place.
        Assert.False(Account.StartPractice(1, Companion, hours, false));
        PracticeOneCS slot = Account.GetPracticeSlot(0)!;
        // Moves the start back by the minutes that are to have passed; a negative number moves it
        // ahead.
        Account.ChangePracticeTime(slot, -passed);

        (int hero, int main) = (Account.GetHero(Companion)!.gong_exp, Main.gong_exp);
        if (price > 0)
        {
            // One coin short is refused and must leave the slot untouched, because the same slot
            // is collected right afterwards with the exact price.
            Pay(price - 1);
            Assert.False(Account.CollectPractice(slot, paid: true));
            Pay(price);
        }
        Assert.True(Account.CollectPractice(slot, paid: price > 0));
        // The main hero gets a quarter on top, rounded down: 78 points for the companion bring 19.
        Assert.Equal((gathered, gathered / 4), (Account.GetHero(Companion)!.gong_exp - hero, Main.gong_exp - main));
        Assert.Equal(0ul, Account.accountCS.coin);
        Assert.False(Account.CollectPractice(slot, paid: false));
    }

    [Fact]
    public void Heroes_practise_on_without_new_pills()
    {
        uint[] people = [20001, 20002, 20003];
        Account.AddItemOne(CNetSys.PracticePill, 3);
        foreach ((int pos, uint hero) in people.Index())
        {
            Join(hero);
            Account.StartPractice((uint)pos, hero, 3, withPill: pos < 2);
        }
        // Only the first two have finished. The third is still practising and must be neither paid
        // nor started again.
        foreach (uint hero in people[..2]) Account.ChangePracticeTime(Account.GetPracticeHero(hero), -600);
        // Takes away the messages so far, so that the sum below can come only from PractiseOn: 2 *
        // 1404 = 2808.
        Told();
        Assert.True(Account.PractiseOn());
        Assert.Contains("+2808", Told());
        Assert.Equal([1404, 1404, 0], people.Select(hero => Account.GetHero(hero)!.gong_exp));
        // All three keep their place and their 3 hours, but nobody has a pill this time, although
        // three were bought and only two heroes asked for one.
        Assert.Equal([(0u, 3, false), (1u, 3, false), (2u, 3, false)],
            people.Select(hero => Account.GetPracticeHero(hero)!).Select(static slot => (slot.pos, slot.lastTime, slot.isMed)));
        Assert.False(Account.PractiseOn());
    }

    [Fact]
    public void Dice_pay_at_once_and_adverts_lose_nothing()
    {
        const uint Stake = 10_000;
        Pay(Stake - 1);
        Assert.Null(Account.PlayDice(onBig: true, Stake));
        // The side changes with each throw and each third one is free, so six throws in a row
        // cover both sides, paid and free.
        for (int i = 0; i < 200; i++)
        {
            Pay(Stake);
            bool onBig = i % 2 == 0, isFree = i % 3 == 0;
            DiceThrow dice = isFree ? Account.PlayDiceForAdvert(onBig, Stake) : Account.PlayDice(onBig, Stake)!.Value;
            // Pay sets the balance to exactly one stake. A win leaves 20,000 either way. A loss
            // leaves 0 after a paid throw and 10,000 after a free one, which never touched the
            // stake.
            Assert.Equal(dice.IsWon ? 2 * Stake : isFree ? Stake : 0, Account.accountCS.coin);
            // A sum of 11 or more is big: 4 + 4 + 3 is, 4 + 3 + 3 is not.
            Assert.Equal(dice.First + dice.Second + dice.Third > 10, dice.IsBig);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Dice_page_bets_the_chosen_stake_on_the_chosen_side(bool onBig)
    {
        Game.Begin();
        Game.Run(.1);
        Pay(50_000);
        CGameRoot.SwitchStateSingleton(SystemEnum.Gamble);
        UIGambleView page = UIManager.Instance.GetUI<UIGambleView>("uipub/uigamble")!;
        page.Stakes.AllBelow<Toggle>()[1].IsOn = true;
        (onBig ? page.BigButton : page.SmallButton).IsOn = true;
        page.Start_Button.Clicked!();
        ConfirmWinSys.Instance.Answer(yes: true);
        Game.Run(4);
        Assert.Equal(GameUtil.GetText(onBig ? ModeTexts.BigSide : ModeTexts.SmallSide), page.Yazhu_Text.Text);
        // The throw is random, so both ends are allowed. They also prove the stake: with all
        // 50,000 on the table only 0 or 100,000 can remain, while a smaller stake would leave
        // something in between.
        Assert.Contains(Account.accountCS.coin, new ulong[] { 0, 100_000 });
    }

    /// <summary>
    /// The limits belong to the lower step: 30 still gives one entry, and 31 is the first roll to
    /// give two.
    /// </summary>
    [Theory]
    [InlineData(30, 1)]
    [InlineData(31, 2)]
    [InlineData(91, 5)]
    public void Secret_map_gets_as_many_entries_as_were_rolled(int roll, int entries)
    {
        Assert.Equal(entries, MapEntryDraw.Count(roll));
        Assert.All(Enumerable.Range(0, 50).Select(_ => MapEntryDraw.Draw(86)), drawn => Assert.InRange(drawn.Distinct().Count(), 1, MapEntryDraw.Most));
        Assert.NotNull(MapEntryDraw.Draw(0));   // where none fits there are none
    }

    [Fact]
    public void Boss_rewards_of_past_weeks_are_paid_once()
    {
        const uint Boss = 1208, Instance = 7;
        Account.SetBossChallengeCount(Instance);
        // Two weeks took the boss's whole life, and one took a two-hundredth of it, half a
        // percent, which earns no rank.
        BossRankCS good = new() { rank_value = CNetSys.BossLife }, next = new() { rank_value = CNetSys.BossLife },
            poor = new() { rank_value = CNetSys.BossLife / 200 };
        Account.GetBossSpawnData(Instance)!.rank_list.AddRange([good, next, poor]);
        ResBossRankData rank = CNetSys.GetBossRank(Boss, 100)!;

        Account.accountCS.diamond = 0;
        Assert.False(Account.TakeBossWeeks(Boss, Instance, [good, next, poor]));
        // Brings half a week's diamonds for each of the two ranked weeks. With a reward of 100
        // that is 100 in hand and 200 afterwards, so the price has been spent and both rewards
        // have come in.
        Account.accountCS.diamond = rank.data.diamond / 2 * 2;
        Assert.True(Account.TakeBossWeeks(Boss, Instance, [good, next, poor]));
        Assert.Equal((2 * rank.data.diamond, (int)rank.data.rank, 0), (Account.accountCS.diamond, good.reward_id, poor.reward_id));
        // The rank is now noted in reward_id, so the same weeks yield nothing more.
        Assert.False(Account.TakeBossWeeks(Boss, Instance, [good, next, poor]));
    }

    [Fact]
    public void Past_week_of_a_boss_shows_the_rank_that_was_taken()
    {
        const uint Boss = 1208, Instance = 7;
        Account.SetBossChallengeCount(Instance);
        // The damage alone would stand for the whole life, but rank 4 is what was noted as taken,
        // and that is what the page has to show.
        Account.GetBossSpawnData(Instance)!.rank_list.Add(new() { rank_value = CNetSys.BossLife, reward_id = 4 });
        BossRanklistSys.OpenSys(Boss, Instance);
        Game.Run(.1);
        Assert.Equal("4", UIManager.Instance.uiRoot.AllBelow<UIBossRankCellView>().First(static cell => cell.Object.IsActive).TextRank.Text);
    }

    [Fact]
    public void Diamonds_open_the_better_box_after_ten_others_at_the_latest()
    {
        Account.accountCS.diamond = 1_000_000;
        for (int opened = 0, surprises = 0; surprises < 3; opened++)
        {
            // A surprise comes at the eleventh box at the latest, so three need 33 at most, and 40
            // leaves some room.
            Assert.True(opened < 40);
            ulong price = Account.TowerBoxPrice;
            Assert.True(Account.OpenTowerBoxForDiamonds());
            // diamond_num counts the boxes since the last surprise and falls back to 0 with one.
            // Each other box makes the next one dearer by 100.
            if (Account.roomCS.diamond_num == 0) surprises++;
            else Assert.Equal(price + 100, Account.TowerBoxPrice);
        }
        Assert.False(Account.OpenTowerBox(1));

        // Entering the endless tower for the first time forgets the count: after three boxes the
        // price is back at 500 and the chance at 0.
        Account.roomCS.diamond_num = 3;
        Account.EnterEndlessFirst();
        Assert.Equal((500ul, 0), (Account.TowerBoxPrice, Account.SurpriseChance));
    }

    /// <summary>
    /// After ten plain boxes the next is certain to be a surprise, so the outcome doesn't depend on
    /// luck.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(10, true)]
    public void Better_box_is_shown_as_a_surprise(int opened, bool isSurprise)
    {
        (Account.accountCS.diamond, Account.roomCS.diamond_num) = (10_000, opened);
        UIELBoxSys.OpenSys(null);
        UIManager.Instance.GetUI<UIELBoxPageView>("uimainpage/uielboxpage")!.OpenDiamond_Btn.Clicked!();
        Assert.Equal(isSurprise, UIManager.Instance.GetUI<UIBattleResultView>("uibattlearray/uibattleresult")!.FxPanel.Active);
    }

    [Fact]
    public void Sweep_is_asked_about_again_when_a_new_day_brings_more_tries()
    {
        Game.Begin();
        Join(Companion);
        ChipBattleOneCs battle = Account.GetChipBattleOneCS(Companion)!;
        (battle.over, battle.chance, battle.refresh) = (1, 1, 0);
        Account.accountCS.diamond = 1000;
        CGameRoot.OverlapState(SystemEnum.ChipChallenge);
        Game.Run(.1);
        UIManager.Instance.GetUI<HeroChallengePageView>("uiheroinfo/herochallengepage")!.ClearAllBtn.Clicked!();
        // The day changes while the question is open, so its price is out of date when the player
        // says yes. Nothing may be paid then, and the question must come back with the price of
        // the new tries.
        PlatformTime.Set(PlatformTime.Now.AddDays(1));
        Game.Run(.1);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(1000ul, Account.accountCS.diamond);
        Assert.Contains($"{CNetSys.GetSweepPrice(Account.GetChipBattleOneCS(Companion)!)}", ConfirmWinSys.Instance.Content);
    }

    [Fact]
    public void Tavern_page_recruits_the_chosen_guest()
    {
        Game.Begin();
        Game.Run(.1);
        Account.AddMoney(ECoinType.Diamond, 1_000_000);
        CGameRoot.SwitchStateSingleton(SystemEnum.Pub);
        UIPubView page = UIManager.Instance.GetUI<UIPubView>("uipub/uipub")!;
        page.Guests.AllBelow<UIPubItemView>()[3].Get<Button>()!.Clicked!();
        page.BtnGet.Clicked!();
        // The fourth guest was chosen, and no other may have joined.
        Assert.Equal([false, false, false, true, false], Account.GetPubList().Select(Account.IsContainHero));
    }

    /// <summary>
    /// The second click must find the draw already under way or done: from 100 diamonds and 9
    /// tickets only one price is gone.
    /// </summary>
    [Theory]
    [InlineData(SystemEnum.Pub, "BtnRefreshDiamond", 20, 0)]
    [InlineData(SystemEnum.FireRoad, "Refresh_Button", 30, 0)]
    [InlineData(SystemEnum.Explore, "BuyBtn", 0, 1)]
    public void Double_click_pays_for_one_draw(SystemEnum page, string button, uint diamonds, uint lots)
    {
        const uint SecretMap = 111119;
        Game.Begin();
        Game.Run(1);
        Account.accountCS.diamond = 100;
        Account.AddItemOne(AppHelper.SecretMapTicketWash, 9);
        Account.purgatoryCs.lastRefreshNum = 0;
        // The three pages are opened in different ways, and the secret map also needs the id of
        // its map.
        if (page == SystemEnum.Explore) ExploreSys.OpenSys(SecretMap);
        else if (page == SystemEnum.FireRoad) FireRoadSys.OpenSys();
        else CGameRoot.SwitchStateSingleton(page);
        Game.Run(1);
        DoubleClick(UIManager.Instance.uiRoot.FindByName(button)!);
        Assert.Equal((100 - diamonds, 9 - lots), ((uint)Account.accountCS.diamond, Have(AppHelper.SecretMapTicketWash)));
    }

    /// <summary>
    /// With nine fallen there is still room for a fresh hero, so pressing the button without a
    /// choice asks nothing. Ten leave nobody to send, and the player is asked.
    /// </summary>
    [Theory]
    [InlineData(9, false)]
    [InlineData(10, true)]
    public void Battleground_can_be_left_when_the_fallen_fill_the_roster(int fallen, bool isAsked)
    {
        Game.Begin();
        Game.Run(.1);
        foreach (ResHeroData hero in TableResMgr.All<ResHeroData>().Take(15)) Join(hero.data.id);
        foreach (HeroOneCS hero in Account.heroDataCS.heros.Take(fallen))
            Account.battleGroundCS.heros.Add(new() { id = hero.id, is_battle = true, had_battle = true });
        CGameRoot.SwitchStateSingleton(SystemEnum.BattleGroundHeroPick);
        Game.Run(.4);
        UIManager.Instance.GetUI<UIHeroPickView>("uibattleground/uiheropick")!.Btn_Fight.Clicked!();
        Assert.Equal(isAsked, CGameRoot.SystemIsOn(SystemEnum.ConfirmWin));
    }

    [Fact]
    public void Tavern_offers_five_different_heroes() =>
        Assert.All(Enumerable.Range(0, 20).Select(static _ => PubSys.DrawOffer()), offer => Assert.Equal(5, offer.Distinct().Count()));
}
