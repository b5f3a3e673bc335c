/*
 * Runs campaigns, advert rewards and the daily reset on the fixture's account. A campaign is a
 * text that Campaign puts into RemoteSetControl and has read by UpdateWelfare; the tests then
 * raise the totals and take steps by their index. What Have counts and the stored flags show
 * whether a reward was given once, kept or handed over late.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class WelfareTests : AccountFixture
{
    const uint Grass = 70001, Stone = 90001;

    void Campaign(string code)
    {
        RemoteSetControl.Instance.WelfareCode1 = code;
        Account.UpdateWelfare(false);
    }

    [Fact]
    public void Welfare_steps_are_taken_once_and_never_lost()
    {
        // Fields are parted by |, steps by #, and items by &. The first step needs 10 and gives 2
        // Grass and 1 Stone, so a total of 9 isn't enough and 9 + 1 is.
        Campaign($"1,new|2030-4-1^00:00|2030-6-1^00:00|春天|10${Grass}*2&{Stone}*1#50${Grass}*9");
        Account.RechargeUpdate(9);
        Assert.False(Account.HasWelfareReward);
        Account.RechargeUpdate(1);
        Assert.True(Account.HasWelfareReward);
        Assert.True(Account.GetWelfareAward(0));
        Assert.Equal((2u, 1u), (Have(Grass), Have(Stone)));
        Assert.False(Account.GetWelfareAward(0));   // taken
        Assert.False(Account.GetWelfareAward(1));   // not reached
        Assert.False(Account.GetWelfareAward(7));

        // the same campaign with another step keeps the taken ones
        Campaign($"1,more|2030-4-1^00:00|2030-6-1^00:00|春天|10${Grass}*2#40${Grass}*5");
        Assert.Equal([1u, 0u], Account.welfareBackCS.items.Select(step => step.hasTake));

        // an invalid text changes nothing; a new campaign first gives the rewards that were reached
        Account.RechargeUpdate(30);
        Campaign("2,new|2030-4-1|oh");
        Campaign($"2,new|2030-4-1|2030-6-1|夏天|x${Grass}*1");
        Campaign($"2,new|2030-4-1|2030-6-31|夏天|10${Grass}*1");
        Campaign("2,new|2030-4-1|2030-6-1|夏天|10$999999*1");   // an item of a later version
        // The 10 and 30 recharged so far outlast four bad texts: missing fields, a threshold that
        // is no number, a 31st of June and an unknown item.
        Assert.Equal(40u, Account.GetWelfareTotal());
        Campaign($"2,new|2030-6-1|2030-7-1|夏天|10${Grass}*1");
        // Grass is 2 from the first step and 5 from the step at 40, which was reached but not
        // taken.
        Assert.Equal((7u, 0u), (Have(Grass), Account.GetWelfareTotal()));
        Account.RechargeUpdate(10);   // it hasn't begun
        Assert.Equal(0u, Account.GetWelfareTotal());
    }

    [Fact]
    public void Advert_steps_start_again_each_day()
    {
        Account.UpdateAdWelfare(true);
        Account.RechargeAdUpdate(4);
        Assert.False(Account.GetAdWelfareAward(0));
        Account.RechargeAdUpdate(1);
        Account.UpdateAdWelfare(true);
        // Five adverts reach the first step, and the daily update hands over its reward unasked
        // before the total starts at 0 again.
        Assert.Equal((40u, 0u), (Have(2100018), Account.GetAdWelfareTotal()));
    }

    [Fact]
    public void New_day_resets_adverts_and_discounts()
    {
        Account.ChangeLastAdNum(AdType.Gold, -100);
        Account.UpdateShopDiscount(free: true);
        // Taking away 100 stops at 0.
        Assert.Equal(0, Account.GetLastAdNum(AdType.Gold));
        Assert.True(Account.GetIfDoDiscount() && Account.GetDiscountCard1() is >= .4f and < 1 && Account.GetDiscountCard2() == 1);
        Account.NewDay();
        Assert.Equal(CNetSys.AdCap(AdType.Gold), Account.GetLastAdNum(AdType.Gold));
        Assert.True(Account is { shopDiscountCS: { free: false, discount_card1: 1 } });
    }
}
