/*
 * Checks the purgatory part of the account: how stars are drawn and opened, how the stages follow
 * each other, and how draws and shop refreshes are paid. A test sets fields of purgatoryCs
 * directly, calls the account or the result screen, and reads the same fields back. Account and
 * Run look up the game at each use, so they follow when a test replaces it by one loaded from the
 * same disk. xUnit makes a new instance for each test, and Dispose ends the game that is current
 * by then.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class PurgatoryTests : IDisposable
{
    readonly MemoryDisk disk = new();
    TestGame game;
    CNetSys Account => game.Account;
    PurgatoryCs Run => Account.purgatoryCs;

    public PurgatoryTests() => game = new TestGame().Load(disk);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, 1, 2)]
    [InlineData(3, 2, 3)]
    [InlineData(3, 3, 4)]
    [InlineData(3, 5, 3)]
    [InlineData(7, 7, 7)]
    [InlineData(7, 9, 7)]
    public void Win_at_the_most_open_stars_opens_one_more(uint open, uint won, uint then)
    {
        // Only a win at exactly the open number opens one more: with 3 open, 3 won gives 4, while
        // 2 or 5 won leave 3. At 7 nothing is added.
        Run.maxStar = open;
        BattleResultSys.Instance.SetPurgatoryDrops(Math.Min(won, 7), EBattleResultType.LianYu);
        BattleResultSys.Instance.OpenSys(true);
        Assert.Equal(then, Run.maxStar);

        // A later fight that pays nothing draws no stars.
        BattleResultSys.Instance.Close();
        // A draw gives at least one star, so a zero that is still there afterwards proves that
        // none was made.
        Run.currentStar = 0;
        BattleResultSys.Instance.OpenSys(true);
        Assert.Equal(0u, Run.currentStar);
    }

    [Fact]
    public void Most_stars_are_sure_after_nine_draws_without_luck()
    {
        Run.maxStar = 5;
        List<uint> drawn = [];
        // With 2000 draws a share of one sixteenth means about 125, and the range checked below
        // allows 60 to 180, so chance hardly ever fails the test.
        for (int i = 0; i < 2000; i++)
        {
            // Free draws use neither the draws of the day nor diamonds, so the loop can't run out
            // of them.
            Assert.True(Account.RefreshPurgatoryCs(free: true));
            drawn.Add(Run.currentStar);
        }
        // Any ten draws in a row must contain a five: nine may miss, then the tenth is sure.
        Assert.All(Enumerable.Range(0, drawn.Count - 10), at => Assert.Contains(5u, drawn.Skip(at).Take(10)));
        // one draw of sixteen gives one star
        Assert.InRange(drawn.Count(star => star == 1) / 2000.0, .03, .09);
        Assert.Equal([1u, 2, 3, 4, 5], drawn.ToHashSet().Order().ToArray());
    }

    /// <summary>The stars of the next stage are drawn before the win opens more, and then again.</summary>
    [Fact]
    public void Sure_draw_stays_sure_when_a_win_opens_more_stars()
    {
        // Stops one below the most, because there a win has nothing left to open.
        for (uint open = 1; open < CNetSys.MostStars; open++)
        {
            // Nine draws without luck make the next one sure. The count is set again in each pass
            // because a sure draw uses it up.
            Preferences.Player.Set("PurgatoryRefresh", 9);
            (Run.maxStar, Run.currentMap) = (open, 1);
            Account.FightNext();
            // The win raises the open number and draws again. With 3 open, the draw in FightNext
            // was sure of 3, and this one must still be sure of 4, although the first has already
            // used the count.
            Account.SetPurgatoryStar(open);
            Assert.Equal(open + 1, Run.currentStar);
        }
    }

    [Fact]
    public void Stars_are_drawn_once_for_each_stage_when_all_are_open()
    {
        Run.maxStar = CNetSys.MostStars;
        for (int i = 0; i < 50; i++)
        {
            // Back to the first stage, as fifty fights would otherwise run past the five stages.
            Run.currentMap = 1;
            Account.FightNext();
            uint drawn = Run.currentStar;
            Account.SetPurgatoryStar(CNetSys.MostStars);
            // A second draw could give the same number by chance, hence the fifty passes.
            Assert.Equal(drawn, Run.currentStar);
        }
    }

    [Fact]
    public void Answer_about_seven_stars_costs_nothing_when_the_next_stage_has_opened()
    {
        game.Begin();
        game.Run(.5);
        (Run.maxStar, Run.currentStar) = (7, 7);
        uint draws = Run.lastRefreshNum;
        Account.SetPurgatoryRefresh();
        CGameRoot.OverlapState(SystemEnum.FireRoad);
        // With seven stars already drawn, the button asks first, and the question stays open while
        // the time moves on.
        UIManager.Instance.GetUI<UIFireRoadPageView>("uifireroad/uifireroadpage")!.Refresh_Button.Clicked!();
        PlatformTime.Set(PlatformTime.Now.AddMinutes(30));
        // After the jump of 30 minutes this moves the run to stage 2, so the answer below comes
        // too late for the stage it was asked about.
        game.Run(.5);
        ConfirmWinSys.Instance.Answer(true);
        Assert.Equal((2u, draws), (Run.currentMap, Run.lastRefreshNum));
    }

    [Fact]
    public void Draws_of_the_day_are_used_before_diamonds()
    {
        uint free = Run.lastRefreshNum;
        Assert.True(free > 0);
        for (uint i = 0; i < free; i++) Assert.True(Account.RefreshPurgatoryCs(false));
        // The new account has no diamonds, so the first draw beyond those of the day is refused.
        Assert.False(Account.RefreshPurgatoryCs(false));
        Account.AddMoney(ECoinType.Diamond, 130);
        Assert.True(Account.RefreshPurgatoryCs(false));
        Assert.True(Account.RefreshPurgatoryShop(advert: true));
        Assert.True(Account.RefreshPurgatoryShop());
        // The paid draw and the two shop refreshes took 30 of the 130 diamonds together.
        Assert.Equal((100ul, 0u, 1u), (Account.accountCS.diamond, Run.freeRefresh, Run.oneRefresh));
        Assert.True(Account.RefreshPurgatoryShop());
        Assert.False(Account.RefreshPurgatoryShop());
        Assert.True(Account.RefreshPurgatoryShop(advert: true));
        Assert.Equal((0ul, 2u, 8), (Account.accountCS.diamond, Run.oneRefresh, Run.shopOne_lst.Count));
    }

    [Fact]
    public void Run_has_five_stages_and_starts_again_for_a_secret_order()
    {
        Account.SetPurgatoryRefresh();
        Account.SetPurgatoryRefresh();
        Assert.Equal(1800u, Run.oneCS.spawn_interval);
        for (int i = 0; i < 5; i++) Account.FightNext();
        // Five fights lead from stage 1 to 6, which is past the last one, and the wait is cleared.
        Assert.Equal((6u, 0u), (Run.currentMap, Run.oneCS.spawn_interval));
        Assert.False(Account.ResetPurgatoryBat());
        Account.AddKillMoney(1);
        // Sets a wait again, so that the reset has something to clear.
        Account.SetPurgatoryRefresh();
        Assert.True(Account.ResetPurgatoryBat());
        // the wait of the old run would skip the first stage
        Assert.Equal((1u, 0u, 0u), (Run.currentMap, Run.batRefresh, Run.oneCS.spawn_interval));

        using var witness = new Witness();
        Account.FightNext();
        // Drops the messages of the fight, so that the update found below can only come from the
        // new day.
        witness.Told();
        Account.NewDay();
        Assert.Equal(1u, Run.currentMap);
        Assert.Contains($"#{(int)CNetMsgID.E_Purgatory_DataUpdate},", witness.Told());
    }

    [Fact]
    public void Empty_shop_is_filled_without_resetting_the_run()
    {
        Account.AddMoney(ECoinType.Order, 70);
        Run.maxStar = 4;
        // The list is saved empty, so the eight goods found after loading must have been filled in
        // by the next start, with orders and stars kept.
        Run.shopOne_lst.Clear();
        CNetSys.LocalSave(SaveRequestId.E_PurgatoryCs);
        game.Run(1);
        Device.TellQuitting();
        game.Dispose();
        game = new TestGame().Load(disk);
        Assert.Equal((70u, 4u, 8), (Run.totalOrder, Run.maxStar, Run.shopOne_lst.Count));
    }
}
