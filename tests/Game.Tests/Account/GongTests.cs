/*
 * Tests the martial arts of heroes through the account: the separate list of each set, the special
 * effect, eggs, acupoints and levels. An art is added first, as later calls find it by book id or
 * list index, and costs are read back from Main.gong_exp.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class GongTests : AccountFixture
{
    [Fact]
    public void Each_set_has_its_own_martial_arts()
    {
        Assert.True(Account.AddHeroGong(CNetSys.MainHero, 81001));
        Assert.True(Account.AddHeroGong(CNetSys.MainHero, 81002));
        Assert.False(Account.AddHeroGong(CNetSys.MainHero, 81001));
        Assert.Equal([true, false], Account.GetHeroGonglist(CNetSys.MainHero).Select(gong => gong.isUse));
        Account.MainPlayerChange(CNetSys.MainHero);
        // The change leads to the other set, whose list is still empty, so 81001 is no duplicate
        // here.
        Assert.True(Account.AddHeroGong(CNetSys.MainHero, 81001));
        Account.MainPlayerChange(CNetSys.MainHero);
        Assert.Equal(2, Account.GetHeroGonglist(CNetSys.MainHero).Count);
        Account.SetHeroGongUse(CNetSys.MainHero, 81002);
        Assert.Equal(81002u, Account.GetHeroUseGong(CNetSys.MainHero)!.book_id);
        // Index 2 is just past the two arts. Removing index 1 takes the art in use, and the
        // remaining one doesn't replace it.
        Assert.False(Account.RemoveHeroGong(CNetSys.MainHero, 2));
        Assert.True(Account.RemoveHeroGong(CNetSys.MainHero, 1));
        Assert.Null(Account.GetHeroUseGong(CNetSys.MainHero));
    }

    [Theory]
    [InlineData(50, 20, true, 30, true)]
    [InlineData(30, 20, true, 10, false)]
    [InlineData(19, 20, false, 19, true)]
    [InlineData(50, -20, false, 50, true)]
    public void Special_effect_goes_off_when_it_cant_be_paid_again(int pool, int cost, bool paid, int left, bool on)
    {
        Account.AddHeroGong(CNetSys.MainHero, 81001);
        Account.SetHeroGongYx(CNetSys.MainHero, 81001);
        Account.OpenCloseHeroYx(CNetSys.MainHero);
        Account.AddHerogongExp(CNetSys.MainHero, pool);
        // What is left must cover the same cost again: 50 - 20 leaves 30 and the effect stays, 30
        // - 20 leaves 10 and it goes off. A refused payment changes neither.
        Assert.Equal(paid, Account.ReduceHerogongExp(CNetSys.MainHero, cost));
        Assert.Equal((left, on), (Main.gong_exp, Account.GetHeroUseGongFx(CNetSys.MainHero) != null));
    }

    [Fact]
    public void Eggs_are_eaten_while_there_is_room_for_all_their_true_qi()
    {
        Account.AddItemOne(CNetSys.XiuLianEgg, 5);
        // This leaves room for one point less than three eggs give, so only two of the five fit
        // whole.
        Main.gong_exp = GameUtil.GetControlValInt(GainValues.MostQi) - 3 * GameUtil.GetControlValInt(GainValues.ExperienceFromEgg) + 1;
        Assert.Equal(2u, Account.CountEggsOrTell(CNetSys.MainHero));
    }

    [Fact]
    public void Acupoints_and_levels_are_refused_without_enough_true_qi()
    {
        Account.AddHeroGong(CNetSys.MainHero, 81001);
        HeroGongCS gong = Account.GetHeroGongOneByIndex(CNetSys.MainHero, 0)!;
        Main.gong_exp = 100;
        Assert.True(Account.AcupointOpen(CNetSys.MainHero, 0, 2, 810013, 30));
        Assert.False(Account.AcupointOpen(CNetSys.MainHero, 0, 2, 810013, 30));
        Assert.False(Account.AcupointOpen(CNetSys.MainHero, 1, 0, 810011, 30));
        Assert.False(Account.AcupointLvUp(CNetSys.MainHero, 0, 1, 30));
        Assert.True(Account.AcupointLvUp(CNetSys.MainHero, 0, 2, 30));
        Assert.Equal((2u, 40), (Account.GetGongAcupoint(CNetSys.MainHero, 0, 2)!.level, Main.gong_exp));

        Account.HeroGongRate(CNetSys.MainHero, 0, 5, 3);
        Account.HeroGongRateEx(CNetSys.MainHero, 0, 2);
        Assert.False(Account.LevelUpHerogong(CNetSys.MainHero, 0, 41, 1));
        // The last argument is the number of levels gained. With 0 the try still costs 20 and
        // clears rate and useCount but keeps rate_ex; gaining a level clears rate_ex too.
        Assert.True(Account.LevelUpHerogong(CNetSys.MainHero, 0, 20, 0));
        Assert.Equal((1u, 0f, 0u, 2f), (gong.level, gong.rate, gong.useCount, gong.rate_ex));
        Assert.True(Account.LevelUpHerogong(CNetSys.MainHero, 0, 20, 1));
        Assert.Equal((2u, 0f, 0), (gong.level, gong.rate_ex, Main.gong_exp));
    }
}
