using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class WholeTeamTests : AccountFixture
{
    const uint Friend = 20001, Idler = 20007, Porridge = 150001, Feast = 150006, Book = 60001, Weapon = 42410, Coat = 42210, Pork = 150022, Soup = 150023;

    [Fact]
    public void One_tap_helps_everybody_who_fights_and_others_only_to_stars()
    {
        Account.ImproveLevel(CNetSys.MainHero, 12);
        Main.is_battle = true;
        (HeroOneCS friend, HeroOneCS idler) = (Join(Friend), Join(Idler));
        (friend.is_battle, idler.is_battle) = (true, false);
        foreach (uint thing in (uint[])[Feast, Book, ChipOf(Friend), ChipOf(Idler)]) Account.AddItemOne(thing, 40);
        Account.AddItemOne(Porridge, 9000);
        foreach (uint dish in (uint[])[Pork, Soup]) Account.AddItemOne(dish, 5);
        Add(Weapon);
        Told();
        (uint stars, uint idlers) = (friend.star, idler.star);

        Assert.Equal((11, 12u, 40u), (WholeTeam.Eat().Sum, friend.level, Have(Feast)));   // most of a feast would be lost on him
        Assert.StartsWith("苗半勺、顾书签一共添了", WholeTeam.Rise().Told("{0}{1}添了{2}颗星"));
        Assert.True(friend.star > stars);
        Assert.True(WholeTeam.Learn().Sum > 0 && !WholeTeam.CanLearn);
        Assert.Equal((5, 5u, 0u), (WholeTeam.Dine().Sum, Have(Pork), Have(Soup)));   // neither of them strikes with his fists
        Assert.Equal(1, WholeTeam.Dress());
        Assert.Equal((1u, 0), (idler.level, idler.arm_lst.Count));
        Assert.True(idler.star > idlers);   // or the dot that means him would never go out
        Assert.False(WholeTeam.IsWorthIt || HeroInfoSys.AnyRedDot || WholeTeam.CanDress);
        Add(CNetSys.JadeBox);
        Told();
        HeroGrowSys.HelpTeam();
        Assert.Contains("能用的都用上了\n行囊里还有“磨玉契”没拆", Told());
    }

    [Fact]
    public void Whoever_learns_a_move_by_that_tap_is_named_first()
    {
        const uint Cook = 20033;
        HeroOneCS cook = Join(Cook);
        (Main.is_battle, cook.is_battle) = (true, true);
        Account.AddItemOne(ChipOf(Cook), 90);
        Told();
        HeroGrowSys.HelpTeam();
        Assert.Matches("^.*颜翻天.*学会了新招.*手感来了.*\n打出暴击时", Told());
    }

    [Fact]
    public void Who_gets_his_fifth_star_learns_something_that_fights_show()
    {
        HeroOneCS friend = Join(Friend);
        (Main.is_battle, friend.is_battle, friend.star) = (true, true, 4);
        Account.AddItemOne(ChipOf(Friend), (uint)GameUtil.GetLevelLimitByKind(5));
        int had = HeroAttrSheet.Compute(friend).suitList.Count;
        Told();
        HeroGrowSys.HelpTeam();
        Assert.Contains("苗半勺学会“垫一口”", Told());
        Assert.Equal(had + 1, HeroAttrSheet.Compute(friend).suitList.Count);
    }

    /// <summary>The own hero and his friend fight with inner force, the third with his fists.</summary>
    [Fact]
    public void Books_go_to_whoever_fights_like_that_and_tempering_keeps_what_it_takes()
    {
        const uint Fists = 81001, Force = 81002, BetterForce = 82002, Boxer = 20003;
        Account.ImproveLevel(CNetSys.MainHero, 50);
        (HeroOneCS friend, HeroOneCS boxer) = (Join(Friend), Join(Boxer));
        foreach (HeroOneCS hero in (HeroOneCS[])[Main, friend, boxer]) hero.is_battle = true;
        foreach (uint book in (uint[])[Fists, Force, BetterForce]) Add(book);
        Account.AddItemOne(CNetSys.XiuLianEgg, 10);
        Account.AddItemOne(CNetSys.Needle, 9);
        Main.gong_exp = (int)Account.QiForNextRise - 2000;
        boxer.gong_exp = 3000 + 500;
        Told();
        HeroGrowSys.HelpTeam();
        Assert.Contains("阿欠练《三把火》：", Told());
        Assert.Equal([BetterForce, Force, Fists], ((HeroOneCS[])[Main, friend, boxer]).Select(hero => Account.GetHeroUseGong(hero.id)!.book_id));
        Assert.Equal((10u, (int)Account.QiForNextRise - 2000), (Have(CNetSys.XiuLianEgg), Main.gong_exp));
        Assert.True(boxer.gong_exp < 1000 && !WholeTeam.CanStudy);
    }

    [Fact]
    public void A_dear_book_is_for_the_strongest_and_what_the_player_has_had_somebody_learn_stays_in_use()
    {
        const uint Force = 81002, BetterForce = 82002;
        Account.ImproveLevel(CNetSys.MainHero, 50);
        HeroOneCS friend = Join(Friend);
        Main.is_battle = friend.is_battle = Account.AddHeroGong(Main.id, Force) && Account.AddHeroGong(friend.id, Force);
        Assert.Equal(Main, WholeTeam.ReaderOf(BetterForce));
        Account.ChooseGong(Main.id, Force);
        Assert.Equal(friend, WholeTeam.ReaderOf(BetterForce));
        foreach (int _ in (int[])[1, 2]) Add(BetterForce);
        WholeTeam.Study();
        Assert.Equal([Force, BetterForce], ((HeroOneCS[])[Main, friend]).Select(hero => Account.GetHeroUseGong(hero.id)!.book_id));
    }

    [Fact]
    public void A_round_of_the_hammer_is_felt_takes_what_it_says_and_tells_what_it_was_good_for()
    {
        Account.ImproveLevel(CNetSys.MainHero, 12);
        foreach (uint thing in (uint[])[Weapon, Coat]) Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(thing)));
        ItemOneCs[] worn = [.. Account.Getarmlist(CNetSys.MainHero)];
        Might before = Might.Of(Main);
        ulong price = Hammer.Next([Main]).Price;

        Account.accountCS.coin = price - 1;
        Assert.False(Hammer.Swing([Main]));
        Account.accountCS.coin = price;
        Assert.True(Hammer.Swing([Main]));
        Assert.Equal(0ul, Account.accountCS.coin);
        Assert.InRange(Might.Of(Main).Beside(before), 1.07, 1.3);

        Told();
        for (Account.accountCS.coin = 100 * price; Hammer.Next([Main]) is { Price: > 0 } round;)
        {
            ulong had = Account.accountCS.coin;
            Assert.True(Hammer.Swing([Main]));
            Assert.Equal(had - round.Price, Account.accountCS.coin);
        }
        Assert.Matches("阿欠一下多打.+，能多挨.+", Told());
        Assert.All(worn, static piece => Assert.Equal(CNetSys.GetEquiAttrData(piece.itemId)!.Top, piece.enhance_lv));
    }

    [Fact]
    public void Who_cannot_pay_for_all_has_one_after_the_other_hammered()
    {
        Account.ImproveLevel(CNetSys.MainHero, 12);
        HeroOneCS friend = Join(Friend);
        friend.level = 12;
        foreach (HeroOneCS hero in (HeroOneCS[])[Main, friend])
        {
            hero.is_battle = true;
            Assert.True(Account.PutOnEquip(hero.id, Add(Weapon)));
        }
        for (int round = 1; round <= 2; round++)
        {
            Account.accountCS.coin = 0;
            Account.accountCS.coin = Hammer.Next([Main, friend]).Price;
            Assert.True(Hammer.Swing([Main, friend]));
            Assert.Equal(round, ((HeroOneCS[])[Main, friend]).Count(static hero => CNetSys.Getarmlist(hero)[0].enhance_lv > 0));
        }
    }

    [Fact]
    public void The_pot_is_told_of_when_it_can_cook_what_somebody_grows_on()
    {
        const uint Cake = 150021, Rice = 70001, Lotus = 70003;
        Account.ImproveLevel(CNetSys.MainHero, 60);
        Pay(600_000, [new(Rice, 3)]);
        Assert.Null(MainPlayerSys.BestToCook([Main]).Recipe);
        Pay(600_000, [new(Lotus, 1)]);
        (ResGoodsCompData? recipe, double worth) = MainPlayerSys.BestToCook([Main]);
        Assert.Equal(Cake, recipe?.data.id);
        Assert.True(worth > 0);
        Assert.Empty(Main.medicine_lst);   // he has only thought of it
    }
}
