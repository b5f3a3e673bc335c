/*
 * Tests how heroes join the account, by gift or from chips, and how they practise. A hero can join
 * only once: further copies turn into chips, and chips of a hero who is already there buy nothing.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class HeroTests : AccountFixture
{
    [Fact]
    public void Second_copy_of_a_hero_becomes_chips()
    {
        Account.AddHeros(Star, 1);
        Account.AddHeros(Companion, 3);
        // The list has its own order; Star joined first but stands last.
        Assert.Equal([CNetSys.MainHero, Companion, Star], Account.heroDataCS.heros.Select(hero => hero.id));
        // Two of the three copies become chips. The price is halved for each copy before doubling,
        // so an odd price of 25 would give 24.
        Assert.Equal(2u * (uint)(GameUtil.GetControlValInt(901) / 2), Have(ChipOf(Companion)));

        HeroOneCS joined = Account.GetHero(Star)!;
        Assert.Equal((1u, 3u, false, false), (joined.level, joined.star, joined.is_player, joined.is_battle));
        Assert.Equal([false, true, true, true, false], joined.skill_lst.Select(skill => skill.islock));
        Assert.All(Main.skill_lst, skill => Assert.False(skill.used && skill.islock));
        Assert.True(Main is { is_player: true, is_battle: true } && Main.skill_lst.Count(skill => skill.used) == 5);
    }

    [Fact]
    public void Chips_add_a_new_hero()
    {
        Account.AddHeroOne(Companion);
        Account.AddItemOne(ChipOf(Companion), 100);
        Assert.False(Account.CompoundHero(Companion));
        Assert.False(Account.CompoundHero(20049));
        Assert.Equal(100u, Have(ChipOf(Companion)));
        Account.AddItemOne(ChipOf(20049), (uint)GameUtil.GetControlValInt(901));
        Assert.True(Account.CompoundHero(20049));
        Assert.Equal(0u, Have(ChipOf(20049)));
    }

    [Fact]
    public void Hero_practises_at_one_place_and_adverts_add_up()
    {
        // The same hero is sent to two places, but the day counts one practice.
        for (int i = 0; i < 2; i++) Account.SetPracticeData((uint)i, Companion, 8, false);
        Assert.Equal(1, Account.GetDaily(AchieveEnum.E_HeroPractice)!.own);
        for (int i = 0; i < 3; i++) Account.PracticeAdsTime();
        Assert.False(Account.IsPracticeAdsTimeOver);
        Assert.Equal(TimeSpan.FromMinutes(60), Between(Account.practiceCS.ads_begin, Account.practiceCS.ads_time));
        PracticeOneCS practice = Account.GetPracticeHero(Companion)!;
        long begin = practice.beginTime;
        // The change is in minutes, and a negative one moves the start back.
        Account.ChangePracticeTime(practice, -120);
        Assert.Equal(TimeSpan.FromHours(-2), Between(begin, practice.beginTime));

        // The times are stored in the binary form of DateTime, so they must be converted before
        // they are subtracted.
        static TimeSpan Between(long from, long to) => DateTime.FromBinary(to) - DateTime.FromBinary(from);
    }
}
