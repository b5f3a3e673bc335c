using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class MainPlayerSysTests : AccountFixture
{
    static MainPlayerSys Heroes => MainPlayerSys.Instance;

    [Fact]
    public void The_team_comes_first_and_whoever_is_missing_stands_on_the_other_list()
    {
        uint[] ids = [Companion, 20002, 20003, 20004, Star];
        foreach (uint id in ids) Account.AddHeroOne(id, id is Companion or Star);
        Assert.Equal([CNetSys.MainHero, Companion, Star, 20003, 20004, 20002], Heroes.m_herosData.Select(entry => entry.HeroId));
        Assert.DoesNotContain(Heroes.m_unHasHerosData, entry => entry.Record != null || ids.Contains(entry.HeroId));
        Assert.Null(Heroes.GetHeroEntry(20005));
    }

    [Fact]
    public void An_entry_stays_and_shows_its_hero_as_he_is_now()
    {
        HeroOneCS hero = Join(Star);
        HeroEntry entry = Heroes.GetHeroEntry(Star)!;
        int attack = entry.Attr!.attack;
        Account.ImproveLevel(CNetSys.MainHero, 40);
        Account.ImproveLevel(Star, 40);
        Assert.Same(entry, Heroes.GetHeroEntry(Star));
        Assert.True(entry.Attr!.attack > attack);

        // Also what nobody is told of, such as an opened seal.
        int life = entry.Attr!.hp;
        hero.medicine_lst = [new() { itemId = 150021, num = 80 }];
        Assert.True(entry.Attr!.hp > life);
    }

    [Theory]
    [InlineData(Star, 150021, true)]
    [InlineData(Star, 150022, false)]
    [InlineData(20005, 150021, true)]   // he isn't here
    public void A_hero_takes_a_medicine_twice_for_each_level(uint heroId, uint medicine, bool isFull)
    {
        HeroOneCS hero = Join(Star);
        (hero.level, hero.medicine_lst) = (40, [new() { itemId = 150021, num = 80 }]);
        Assert.Equal(80u, MainPlayerSys.GetMedicineLimit(hero));
        Assert.Equal(isFull, MainPlayerSys.IsMedicineFull(heroId, medicine));
    }
}
