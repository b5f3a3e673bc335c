/*
 * Checks the main page and what hangs on it: the weakness and walking-speed notes, menu buttons,
 * red dots and two guides. Each test sets up the account through the fixture, lets game time pass
 * with Game.Run, then presses the page's buttons through their Clicked delegates and reads back
 * texts, active flags or open systems. Time has to run between a change and most checks, because
 * the page and the dots catch up as frames pass. The first test needs no running game and asks the
 * account directly.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Main;

public sealed class MainPageTests : AccountFixture
{
    /// <summary>
    /// The felt stacks are limited both by the time left and by the defeats. 95 seconds with three
    /// defeats give 2, 600 seconds reach the limit of 3, and time without a defeat gives 0.
    /// </summary>
    [Theory]
    // Seconds that weakness still lasts, defeats, how many of them are felt
    [InlineData(0, 3, 0)]
    [InlineData(5, 0, 0)]
    [InlineData(5, 1, 1)]
    [InlineData(95, 3, 2)]
    [InlineData(600, 3, 3)]
    public void Weakness_counts_the_defeats_that_still_last(uint seconds, int deaths, int felt)
    {
        Account.accountCS.dead_count = deaths;
        if (seconds > 0)
        {
            // The spell starts now, so its whole interval is still to come when the stacks are
            // counted.
            MedicineOneCS weakness = new() { id = CNetSys.WeakDebuffId, last_die_time = PlatformTime.Now.ToBinary(), spawn_interval = seconds };
            GameTimeGlobal.Instance.AddMedicineRefresh(weakness, notify: false);
        }
        Assert.Equal(felt, Account.GetWeakStacks());
    }

    [Fact]
    public void Note_says_by_how_much_insoles_speed_up_the_usual_walk()
    {
        Game.Begin();
        Account.ChangeSpeedByAds();
        Game.Run(.5);
        UIMainGamePageView page = UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!;
        page.BuffListBtn.Clicked!();
        Assert.Contains(CNetSys.GetItemData(CNetSys.SpeedBuffId)!.item_desc, page.BuffText.Text);
    }

    [Fact]
    public void Advert_against_weakness_begins_only_while_it_helps()
    {
        Game.Begin();
        Account.BookDefeat();
        Game.Run(.5);
        UIMainGamePageView page = UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!;
        page.DebuffBtn.Clicked!();
        page.UnweakBtn.Clicked!();
        // The question stays open while the weakness of the single defeat runs out, half a second
        // a step. Saying yes after that must not start an advert, so the need for it has to be
        // checked again at the answer.
        Game.Run(CNetSys.WeakAddTime, .5);
        ConfirmWinSys.Instance.Answer(true);
        Assert.False(CGameRoot.SystemIsOn(SystemEnum.AdMaskTransfer));
    }

    [Fact]
    public void Buttons_come_with_the_main_story_and_show_red_dots()
    {
        Game.Begin();
        Game.Run(.5);
        UIMainGamePageView page = UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!;
        Assert.False(page.BagModuleBtn.Object.Active || page.TeamModuleBtn.Object.Active);

        // Task 2002 of the main story brings both buttons. The page needs about a second of game
        // time to show them.
        Account.SetCurrentTask(TaskType.E_Main, 2002, anew: true);
        Game.Run(1.1);
        Assert.True(page.BagModuleBtn.Object.Active && page.TeamModuleBtn.Object.Active && !page.BagRedNodeImg.Active);
        // A new item lights the bag's dot without a frame in between, and leaves the team's dot
        // alone.
        Account.AddItemOne(90001, 1);
        Assert.True(page.BagRedNodeImg.Active);
        Assert.False(page.RedNodeImg.Active);
        Game.Run(.1);
        // Selling the only new item puts the dot out again, once a frame has passed.
        Account.SellItem(BagSys.Instance.allItems[0].Guid, 1);
        Game.Run(.1);
        Assert.False(page.BagRedNodeImg.Active);
        Account.AddHeroOne(GameUtil.GetHeroList()[0].data.id);
        Assert.True(page.RedNodeImg.Active);

        page.BagModuleBtn.Clicked!();
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.Bag));
        Assert.False(page.BagRedNodeImg.Active);
    }

    /// <summary>The page says so below the window.</summary>
    [Fact]
    public void Taps_on_the_window_of_privileges_close_it_too()
    {
        Game.Begin();
        Game.Run(.5);
        UIMainGamePageView page = UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!;
        page.VIPBtn.Clicked!();
        // HandlerOf yields the object that takes a click on the given one. For the window around
        // the text this has to be the mask behind it, so a tap there does the same as a tap beside
        // it.
        Assert.Same(page.VIPMask.Object, Pointer.HandlerOf<IClickHandler>(page.Content.Object.Parent));
    }

    /// <summary>
    /// A placed of 0 leaves station 4 empty, and the guide goes on. With any hero of these cases on
    /// it, the guide ends after its first tap, though the line-up page opens all the same.
    /// </summary>
    [Theory]
    [InlineData(Companion, false)]
    [InlineData(CNetSys.MainHero, false)]   // the main hero would refuse to leave the station
    [InlineData(0, true)]
    public void Guide_of_the_line_up_spares_players_who_have_placed_a_hero(uint placed, bool goesOn)
    {
        const uint Watchman = 20021;
        Game.Begin();
        Game.Run(.5);
        // The companion joins in each case, so the last one shows that owning a hero is not enough
        // to end the guide: one has to stand on a station.
        Account.AddHeroOne(Companion);
        Account.ChangeHeroStation(placed, 4, true);
        Account.AddHeroOne(Star);
        Account.AddHeroOne(Watchman);
        GuideSys.Instance.StartGuide(2001);
        Game.Run(.1);
        UIManager.Instance.GetUI<UIGuidePageView>("uimainpage/uiguidepage")!.NextClick_Btn.Clicked!();
        Game.Run(.5);
        Assert.True(CGameRoot.SystemIsOn(SystemEnum.BattleArray));
        Assert.Equal(goesOn, CGameRoot.SystemIsOn(SystemEnum.Guide));
        if (!goesOn) return;
        for (int i = 0; i < 2; i++) UIManager.Instance.GetUI<UIGuidePageView>("uimainpage/uiguidepage")!.NextClick_Btn.Clicked!();
        // Two more taps place the Watchman and not the Star, though the Star joined first.
        Assert.Equal((true, false), (Account.GetHeroBattleState(Watchman), Account.GetHeroBattleState(Star)));
    }

    /// <summary>
    /// Without a weapon the guide stops after 2 taps. A weapon at level 0 takes it through all 4,
    /// and one at level 8 ends it a tap earlier.
    /// </summary>
    [Theory]
    // Enhancement of the weapon, -1 for none; taps until the guide ends
    [InlineData(-1, 2)]
    [InlineData(0, 4)]
    [InlineData(8, 3)]   // it can't be enhanced any more
    public void Guide_to_enhancing_ends_where_it_is_of_no_use(int level, int taps)
    {
        Game.Begin();
        Game.Run(.5);
        if (level >= 0)
        {
            ItemOneCs weapon = Add(41410);
            weapon.enhance_lv = (uint)level;
            Account.PutOnEquip(CNetSys.MainHero, weapon);
        }
        GuideSys.Instance.StartGuide(6001);
        Game.Run(.1);
        int tapped = 0;
        // Taps as long as the guide is open, so the count is the number of steps the player really
        // sees.
        for (; CGameRoot.SystemIsOn(SystemEnum.Guide); tapped++) UIManager.Instance.GetUI<UIGuidePageView>("uimainpage/uiguidepage")!.NextClick_Btn.Clicked!();
        Assert.Equal(taps, tapped);
    }

    /// <summary>
    /// With exactly enough chips and books all three dots light up. One less of each leaves only
    /// the level's dot, since the food is added in full in each case. A hero who doesn't fight is
    /// marked for the star alone.
    /// </summary>
    [Theory]
    // Items more than the star and the skill cost, whether the hero fights, red dots of level, star and skill
    [InlineData(0, true, "True True True")]
    [InlineData(-1, true, "True False False")]
    [InlineData(0, false, "False True False")]   // other heroes would be marked for ever
    public void Heroes_are_marked_when_the_bag_holds_what_they_need(int more, bool isFighting, string dots)
    {
        Game.Begin();
        Account.ImproveLevel(CNetSys.MainHero, 20);
        // Only the companion may light a dot, so the main hero is taken out of the fight and the
        // companion keeps a single skill, set to level 3. Otherwise other needs could hide a wrong
        // result.
        HeroOneCS hero = Join(Companion);
        (hero.is_battle, Main.is_battle) = (isFighting, false);
        SkillDataCS skill = hero.skill_lst.Find(static skill => skill is { used: true, islock: false })!;
        (hero.skill_lst, skill.level) = ([skill], 3);
        ResSkillInfo row = TableResMgr.GetRecordById<ResSkillData>(skill.id)!.data;
        Account.AddItemOne(HeroGrowSys.Food.Value[0].data.id, 1);
        // Chips are counted for the star after the present one, books for a skill at level 3. With
        // more at -1 both fall one short.
        Account.AddItemOne(ChipOf(Companion), (uint)(GameUtil.GetLevelLimitByKind((int)hero.star + 1) + more));
        Account.AddItemOne(row.book_id, (uint)(GrowthPrices.BooksForSkill(row, 3) + more));
        Game.Run(.1);
        Assert.Equal(dots, $"{HeroInfoSys.LvUpRedDot} {HeroInfoSys.StarUpRedDot} {HeroInfoSys.SkillUpRedDot}");

        // Books in plenty don't help a skill that already stands at the limit: level 3 with a
        // limit of 3 can't rise.
        Account.AddItemOne(row.book_id, 999);
        Assert.False(HeroInfoSys.CanUpgrade(skill, limit: 3));
    }

    [Fact]
    public void Red_dot_of_the_team_follows_food_and_chips()
    {
        Game.Begin();
        Account.ImproveLevel(CNetSys.MainHero, 20);
        HeroOneCS hero = Join(Companion);
        Game.Run(.5);
        // Puts out whatever the preparations have lit, so that the checks below see only their own
        // changes.
        MainGamePageSys.Instance.SetArrayRedFlag(false);
        SceneObject dot = UIManager.Instance.GetUI<UIMainGamePageView>("uimainpage/uimaingamepage")!.RedNodeImg;
        ResGoodsMedicineData food = HeroGrowSys.Food.Value[0];
        Assert.False(dot.Active);
        // The steps build on each other: one food lights the dot, feeding it to the hero empties
        // the bag and puts the dot out, and only then can chips be seen to light it by themselves.
        Assert.True(IsLitAfter(() => Account.AddItemOne(food.data.id, 1)));
        Assert.False(IsLitAfter(() => Account.UseMedicine(food, 1, hero.id)));
        Assert.True(IsLitAfter(() => Account.AddItemOne(ChipOf(Companion), 999)));

        // Makes the change and lets a moment pass before reading the dot, which is not expected to
        // follow at once.
        bool IsLitAfter(Action change)
        {
            change();
            Game.Run(.1);
            return dot.Active;
        }
    }
}
