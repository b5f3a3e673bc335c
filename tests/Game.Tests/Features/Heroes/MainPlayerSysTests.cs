/*
 * Tests hero data as the player sees it: the order of the hero lists, the attributes, the medicine
 * limit and the damage reduction on the player page. Each test changes the account that the
 * fixture provides, then reads back through MainPlayerSys or through the text lines made from a
 * HeroEntry. Two tests fetch an entry before the change and read it again afterwards, so an entry
 * that kept old values would fail them.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class MainPlayerSysTests : AccountFixture
{
    static MainPlayerSys Heroes => MainPlayerSys.Instance;

    [Fact]
    public void Lists_put_the_line_up_first_and_hold_each_hero_once()
    {
        uint[] ids = [Companion, 20002, 20003, 20004, Star];
        foreach (uint id in ids) Account.AddHeroOne(id, id is Companion or Star);
        // 20002 joined before 20003 and 20004 but comes last, so heroes outside the line-up don't
        // stand in the order of joining.
        Assert.Equal([CNetSys.MainHero, Companion, Star, 20003, 20004, 20002], Heroes.m_herosData.Select(entry => entry.HeroId));
        Assert.DoesNotContain(Heroes.m_unHasHerosData, entry => entry.Record != null || ids.Contains(entry.HeroId));
        Assert.Null(Heroes.GetHeroEntry(20005));
    }

    [Fact]
    public void Entry_shows_the_newest_state_of_its_hero()
    {
        HeroOneCS hero = Join(Star);
        HeroEntry entry = Heroes.GetHeroEntry(Star)!;
        int attack = entry.Attr!.attack;
        Account.ImproveLevel(CNetSys.MainHero, 40);
        Account.ImproveLevel(Star, 40);
        Assert.Same(entry, Heroes.GetHeroEntry(Star));
        Assert.True(entry.Attr!.attack > attack);

        // Also after changes without a notice, such as an opened seal.
        int life = entry.Attr!.hp;
        hero.medicine_lst = [new() { itemId = 150021, num = 80 }];
        Assert.True(entry.Attr!.hp > life);
    }

    [Theory]
    [InlineData(Star, 150021, true)]
    [InlineData(Star, 150022, false)]
    [InlineData(20005, 150021, true)]   // hasn't joined
    public void Medicine_limit_is_twice_the_level(uint heroId, uint medicine, bool isFull)
    {
        // At level 40 the limit is 2 * 40 = 80, which the 80 pieces of 150021 just reach, while
        // 150022 hasn't been taken at all.
        HeroOneCS hero = Join(Star);
        (hero.level, hero.medicine_lst) = (40, [new() { itemId = 150021, num = 80 }]);
        Assert.Equal(80u, MainPlayerSys.GetMedicineLimit(hero));
        Assert.Equal(isFull, MainPlayerSys.IsMedicineFull(heroId, medicine));
    }

    [Theory]
    [InlineData(45051, 0)]     // it makes an enemy suffer more
    [InlineData(48169, 12)]
    public void Player_page_adds_the_damage_reduction_of_suits(uint piece, int percent)
    {
        Account.ImproveLevel(CNetSys.MainHero, 90);
        HeroEntry hero = Heroes.GetMainHeroEntry()!;
        double before = Reduced();
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(piece)));
        // Both numbers are read from displayed text, so the tolerance leaves room for rounding.
        Assert.Equal(percent, Reduced() - before, .11);

        // Builds the lines anew at each call and takes the number that stands directly before
        // "%(限" in the line "减伤".
        double Reduced() => double.Parse(Regex.Match(HeroAttrTexts.Of(hero).Find(static line => line.Name == "减伤").Value, @"-?[\d.]+(?=%\(限)").Value,
            CultureInfo.InvariantCulture);
    }
}
