/*
 * Tests WholeTeam.Grow, which spends food and chips from the bag on the heroes in the line-up. The
 * tests stock the bag, call Told so that the new items are seen, let the team grow, and compare
 * levels, stars and what is left.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class WholeTeamTests : AccountFixture
{
    const uint Idler = 20007, Porridge = 150001, Book = 60001;

    [Fact]
    public void Grow_feeds_the_line_up_and_takes_the_stars_that_chips_pay()
    {
        Account.ImproveLevel(CNetSys.MainHero, 12);
        (HeroOneCS fighter, HeroOneCS idler) = (Join(Companion), Join(Idler));
        (Main.is_battle, fighter.is_battle, idler.is_battle) = (true, true, false);
        // The idler gets chips too, so his unchanged stars show that he was passed over and not
        // that he lacked the means.
        foreach (uint item in (uint[])[Book, ChipOf(Companion), ChipOf(Idler)]) Account.AddItemOne(item, 40);
        Account.AddItemOne(Porridge, 9000);
        Told();
        (uint stars, uint idlersStars) = (fighter.star, idler.star);

        List<string> shown = [];
        Tips.Due += shown.Add;
        WholeTeam.Grow();
        // Unsubscribing works because both delegates have the same list and method; otherwise
        // later tips would still reach this list.
        Tips.Due -= shown.Add;
        Assert.Contains(shown, static text => text.Contains("学会了新招"));
        // The fighter stops at 12, the level of the main hero, despite plenty of food.
        Assert.True(fighter.level == 12 && fighter.star > stars);
        Assert.Equal((1u, idlersStars, 40u), (idler.level, idler.star, Have(Book)));
        Assert.False(WholeTeam.CanGrow);
    }

    [Fact]
    public void Grow_divides_scarce_food_equally()
    {
        Account.ImproveLevel(CNetSys.MainHero, 60);
        HeroOneCS[] fighters = [Join(Companion), Join(Star)];
        foreach (HeroOneCS hero in fighters) hero.is_battle = true;
        // An odd number can't be halved, yet all of it must be eaten and both levels must come out
        // equal.
        Account.AddItemOne(Porridge, 101);
        Told();
        WholeTeam.Grow();
        Assert.Equal((0u, fighters[0].level), (Have(Porridge), fighters[1].level));

        Account.AddItemOne(Porridge, 1);
        Told();
        WholeTeam.Grow();
        Assert.Contains(GameUtil.GetHeroName(Star), Told());   // also without a new level
    }
}
