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

        WholeTeam.Grow();
        Assert.Equal((12u, 40u), (friend.level, Have(Feast)));   // most of a feast would be lost on him
        Assert.True(friend.star > stars && !WholeTeam.CanLearn);
        Assert.Equal((5u, 0u), (Have(Pork), Have(Soup)));   // neither of them strikes with his fists
        Assert.Equal(1, WholeTeam.Dress());
        Assert.Equal((1u, 0), (idler.level, idler.arm_lst.Count));
        Assert.True(idler.star > idlers);   // or the dot that means him would never go out
        Assert.False(WholeTeam.IsWorthIt || HeroInfoSys.AnyRedDot || WholeTeam.CanDress);
        Add(CNetSys.JadeBox);
        Told();
        Assert.Equal(Boost.Unpack, Boost.Next?.Deed);
    }

    [Theory]
    [InlineData(9999, 3)]
    [InlineData(10_000, 4)]
    public void Nobody_is_tempered_as_long_as_luck_decides(int qi, int steps)
    {
        const uint Herb = 70019;
        Account.ImproveLevel(CNetSys.MainHero, 60);
        (Main.is_battle, Main.rise.level, Main.gong_exp) = (true, 3, qi);
        Account.AddItemOne(CNetSys.PracticePill, 2);
        Account.AddItemOne(Herb, 12);
        Told();
        WholeTeam.Grow();
        Assert.Equal((steps, steps == 3 ? 12u : 2u), (Main.rise.level, Have(Herb)));
        Assert.False(WholeTeam.CanTemper);
    }

    /// <summary>The cook learns a move by it, the other an art that fights show.</summary>
    [Theory]
    [InlineData(20033, 0, "学会“手感来了”")]
    [InlineData(Friend, 4, "学会“垫一口”：")]
    public void A_star_that_teaches_something_is_left_to_the_player_and_told_first(uint who, uint had, string lesson)
    {
        HeroOneCS hero = Join(who);
        if (had > 0) hero.star = had;
        Main.is_battle = hero.is_battle = true;
        Account.AddItemOne(ChipOf(who), 90);
        WholeTeam.Grow();
        uint star = hero.star;
        Assert.StartsWith(lesson, Boost.Next!.Good);
        Strides strides = new(hero);
        Assert.True(Account.ImproveHeroStar(who));
        Assert.StartsWith(lesson, strides.Measure().News[0]);
        Assert.Equal((star + 1, "添1颗星"), (hero.star, strides.Deeds));
        Assert.True(strides.Life.Has > strides.Life.Had);
    }

    [Fact]
    public void A_level_is_told_that_teaches_a_move_or_fits_him_for_what_has_waited_in_the_bag()
    {
        const uint FineCoat = 43240;
        Main.is_battle = true;
        uint[] Told() => [.. Enumerable.Range(2, 24).Select(static level => (uint)level).Where(level =>
        {
            Main.level = level;
            return Milestones.Passed(Main, level - 1);
        })];
        uint[] moves = Told();
        Assert.InRange(moves.Length, 1, 12);
        Add(Weapon);
        Assert.Equal(moves, Told());
        Add(FineCoat);
        Assert.Equal([20u], Told().Except(moves));
    }

    /// <summary>One throws up whom he goes after himself, the next only hits more of them, the last does both.</summary>
    [Fact]
    public void No_new_move_is_recommended_that_takes_from_the_team_what_its_chases_begin_with()
    {
        ResSkillData[] moves = [.. ((uint[])[2000001, 2000002, 2000003]).Select(static id => TableResMgr.GetRecordById<ResSkillData>(id)!)];
        Account.ImproveLevel(CNetSys.MainHero, 60);
        Main.is_battle = true;
        Assert.Equal((false, true), (HeroSkillSys.IsBetter(moves[1], moves[0]), HeroSkillSys.IsBetter(moves[2], moves[0])));
        Main.skill_lst.ForEach(static move => move.used = false);
        Assert.True(HeroSkillSys.IsBetter(moves[1], moves[0]));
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
        Account.AddItemOne(CNetSys.XiuLianEgg, 2);
        Account.AddItemOne(CNetSys.Needle, 9);
        Main.gong_exp = (int)Account.QiForNextRiseOf(Main) - 2000;
        boxer.gong_exp = 3000 + 500;
        Strides strides = new(Main);
        WholeTeam.Grow();
        Assert.StartsWith("练《三把火》：", strides.Measure().News[0]);
        Assert.Equal([BetterForce, Force, Fists], ((HeroOneCS[])[Main, friend, boxer]).Select(hero => Account.GetHeroUseGong(hero.id)!.book_id));
        Assert.Equal((2u, (int)Account.QiForNextRiseOf(Main) - 2000), (Have(CNetSys.XiuLianEgg), Main.gong_exp));
        Assert.True(boxer.gong_exp < 1000 && !WholeTeam.CanStudy);

        // No chips bring him any further, only the vat.
        (boxer.star, boxer.gong_exp) = (Account.GetStarLimit(boxer.id), 4640);
        WholeTeam.Grow();
        Assert.InRange(boxer.gong_exp, (int)Account.QiForNextRiseOf(boxer), 4640);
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
        WholeTeam.Grow();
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
