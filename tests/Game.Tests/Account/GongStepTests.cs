/*
 * Follows a hero's martial art from learning a book through preparing pages, trying for levels and
 * opening acupoints to giving it up. The tests address the art by index 0, where the first one
 * learnt is placed. Besides the result of a step they check what it cost, and that a refused step
 * changes nothing that was paid.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class GongStepTests : AccountFixture
{
    const uint Book = 82004, Another = 81001, FirstPage = 820041, ThirdPage = 820043;
    const uint Hero = CNetSys.MainHero;

    HeroGongCS Learn()
    {
        Add(Book);
        Assert.True(Account.LearnGong(Hero, Book));
        return Account.GetHeroGongOneByIndex(Hero, 0)!;
    }

    static TabGongData Row(uint book) => TableResMgr.GetRecordById<TabGongData>(book)!;

    /// <summary>
    /// A page keeps its full worth up to the level of its own number and then loses a fifth per
    /// level: the first page at level 4 gives .8 * .8 * .8 = .512, the third one .8.
    /// </summary>
    [Theory]
    [InlineData(FirstPage, 1, 1)]
    [InlineData(FirstPage, 4, .512f)]
    [InlineData(ThirdPage, 4, .8f)]
    [InlineData(ThirdPage, 2, 1)]
    [InlineData(Book, 3, .64f)]   // a whole book counts as a first page
    public void Page_adds_less_at_higher_levels(uint item, uint level, float share) =>
        Assert.Equal(CNetSys.GetItemData(item)!.data.value * share, CNetSys.GetPageWorth(item, level), .001f);

    [Fact]
    public void Martial_art_is_learnt_once_and_pages_have_a_limit()
    {
        HeroGongCS gong = Learn();
        Add(Book);
        Assert.False(Account.LearnGong(Hero, Book));
        // The refused attempt must not use up the second book.
        Assert.Equal(1u, Have(Book));

        Account.AddItemOne(FirstPage, 20);
        Assert.False(Account.PrepareGong(Hero, 0, [new(FirstPage, 11)]));
        Assert.True(Account.PrepareGong(Hero, 0, [new(FirstPage, 4)]));
        // The limit applies to the sum: 4 pages are in already, and 4 + 7 makes the same 11 that
        // were refused at once.
        Assert.False(Account.PrepareGong(Hero, 0, [new(FirstPage, 7)]));
        Assert.Equal((16u, 4u, 4 * CNetSys.GetPageWorth(FirstPage, 1)), (Have(FirstPage), gong.useCount, gong.rate));
    }

    [Fact]
    public void Failed_attempt_costs_the_same_and_giving_up_refunds_levels()
    {
        HeroGongCS gong = Learn();
        // Null means that no attempt took place, here for lack of experience, while false is an
        // attempt that failed and was paid for.
        Assert.Null(Account.TryGongLevel(Hero, 0));
        Main.gong_exp = 1_000_000;
        int spent = 0, kept = 0;
        // A failed attempt leaves the level as it is and the loop tries again. So spent counts all
        // attempts, kept only the successful ones.
        while (CNetSys.NextGongLevel(gong) is { } need)
        {
            int before = Main.gong_exp;
            bool done = Account.TryGongLevel(Hero, 0)!.Value;
            Assert.Equal((int)need.need_exp, before - Main.gong_exp);
            spent += (int)need.need_exp;
            if (done) kept += (int)need.need_exp;
        }
        Assert.Equal((uint)Row(Book).lvup_need.Count, gong.level);
        Assert.Equal(kept, Account.GetGongRefund(Hero, 0));
        // A second art is needed for the last check, which expects the hero to change over to it.
        Account.AddHeroGong(Hero, Another);
        Assert.True(Account.AbolishGong(Hero, 0));
        // Only the cost of levels gained comes back; failed attempts stay paid.
        Assert.Equal((1_000_000 - spent + kept, Another), (Main.gong_exp, Account.GetHeroUseGong(Hero)!.book_id));
    }

    [Fact]
    public void Acupoints_open_then_rise_and_the_special_effect_comes_last()
    {
        const uint Best = 84010;
        Add(Best);
        Account.LearnGong(Hero, Best);
        HeroGongCS gong = Account.GetHeroGongOneByIndex(Hero, 0)!;
        Pay(0, [new(CNetSys.Needle, 999), new(CNetSys.Dream, 7)]);
        Main.gong_exp = int.MaxValue;
        int points = Row(Best).acupoint_list.Count;
        Assert.False(Account.OpenPoint(Hero, 0, points - 1));   // not within reach yet
        // Sets the highest level directly, so that only the order of the points still matters.
        gong.level = (uint)Row(Best).lvup_need.Count;
        for (int point = 0; point < points; point++)
        {
            // Point 0 can't be raised while another is closed, even when it is open itself.
            Assert.False(Account.RaisePoint(Hero, 0, 0));
            Assert.True(Account.OpenPoint(Hero, 0, point));
            Assert.False(Account.OpenPoint(Hero, 0, point));
        }
        // Opening the points isn't enough, they must be raised to the end first.
        Assert.False(Account.UnlockVision(Hero, 0));
        for (int point = 0; point < points; point++) Assert.True(Account.RaisePoint(Hero, 0, point) && Account.RaisePoint(Hero, 0, point));
        // Two raises are the limit, a third is refused.
        Assert.False(Account.RaisePoint(Hero, 0, 0));
        Assert.True(Account.UnlockVision(Hero, 0));
        Assert.False(Account.UnlockVision(Hero, 0));
        // Paid once: the refused second unlocking takes nothing.
        Assert.Equal(7u - CNetSys.DreamsForVision, Have(CNetSys.Dream));
    }
}
