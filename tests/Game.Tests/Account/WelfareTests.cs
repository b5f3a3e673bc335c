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
    public void Steps_open_with_the_total_are_taken_once_and_never_lost()
    {
        Campaign($"1,new|2030-4-1^00:00|2030-6-1^00:00|春天|10${Grass}*2&{Stone}*1#50${Grass}*9");
        Account.RechargeUpdate(10);
        Assert.True(Account.GetWelfareAward(0));
        Assert.Equal((2u, 1u), (Have(Grass), Have(Stone)));
        Assert.False(Account.GetWelfareAward(0));   // taken
        Assert.False(Account.GetWelfareAward(1));   // not reached
        Assert.False(Account.GetWelfareAward(7));

        // The same campaign with another step keeps what was taken.
        Campaign($"1,more|2030-4-1^00:00|2030-6-1^00:00|春天|10${Grass}*2#40${Grass}*5");
        Assert.Equal([1u, 0u], Account.welfareBackCS.items.Select(step => step.hasTake));

        // A text that isn't one changes nothing; a new campaign first hands out what was reached.
        Account.RechargeUpdate(30);
        Campaign("2,new|2030-4-1|oh");
        Campaign($"2,new|2030-4-1|2030-6-1|夏天|x${Grass}*1");
        Assert.Equal(40u, Account.GetWelfareTotal());
        Campaign($"2,new|2030-6-1|2030-7-1|夏天|10${Grass}*1");
        Assert.Equal((7u, 0u), (Have(Grass), Account.GetWelfareTotal()));
        Account.RechargeUpdate(10);   // it hasn't begun
        Assert.Equal(0u, Account.GetWelfareTotal());
    }

    [Fact]
    public void Adverts_open_steps_anew_each_day()
    {
        Account.UpdateAdWelfare(true);
        Account.RechargeAdUpdate(4);
        Assert.False(Account.GetAdWelfareAward(0));
        Account.RechargeAdUpdate(1);
        Account.UpdateAdWelfare(true);
        Assert.Equal((40u, 0u), (Have(2100018), Account.GetAdWelfareTotal()));
    }

    [Theory]
    [InlineData(7, 0, 1, 2)]
    [InlineData(10, 0, 60, 3)]
    [InlineData(10, 180, 30, 4)]
    [InlineData(10, 170, 30, 0)]
    [InlineData(16, 300, 100, 0)]
    [InlineData(16, 300, 101, 5)]
    [InlineData(17, 350, 60, 6)]
    [InlineData(18, 9999, 9999, 0)]
    public void Minors_spend_little(uint age, uint spent, uint amount, int answer)
    {
        (Account.realnameCS.registered, Account.realnameCS.age) = (true, age);
        Account.RechargeSuccess(spent);
        Assert.Equal(answer, Account.RechargeCheck(amount));
        PlatformTime.Set(new(2031, 5, 1));   // the same month of another year
        Assert.Equal(age < 18 && amount > 100 || age < 16 && amount > 50 || age < 8, Account.RechargeCheck(amount) != 0);
    }

    [Fact]
    public void A_festival_gives_a_gift_a_day_and_swaps_only_for_all_of_the_price()
    {
        RemoteSetControl.Instance.ActivityGiftTime = "3|2030-4-30|2030-5-20|2030-5-21";
        RemoteSetControl.Instance.ActivitySwapTime = "3|2030-4-30|2030-5-20";
        Account.OninitData();
        PlatformTime.Set(new(2030, 5, 1, 8, 0, 5));
        Assert.True(Account.CheckIsInActivity() && Account.CheckIsInSwapActivity());
        Assert.False(Account.TakeActivitySwap(0));
        Assert.True(Account.TakeActivityGift(0));
        Assert.False(Account.TakeActivityGift(0));
        Assert.False(Account.TakeActivityGift(1));

        TabActivitySwapData swap = TableResMgr.All<TabActivitySwapData>().First();
        for (uint i = 0; i < swap.tab_data.max; i++)
        {
            foreach (Reward price in swap.material) Account.AddItemOne(price.id, price.count);
            Assert.True(Account.TakeActivitySwap(0));
        }
        foreach (Reward price in swap.material) Account.AddItemOne(price.id, price.count);
        Assert.False(Account.TakeActivitySwap(0));

        PlatformTime.Set(new(2030, 5, 2, 9, 0, 0));
        Account.OninitData();
        Assert.True(Account.TakeActivitySwap(0) && Account.TakeActivityGift(1));
        PlatformTime.Set(new(2030, 5, 20, 9, 0, 0));
        Account.OninitData();
        Assert.False(Account.CheckIsInActivity() || Account.activityGiftCS.items.Count > 0);
    }

    [Fact]
    public void A_new_day_brings_adverts_and_full_prices_back()
    {
        Account.ChangeLastAdNum(AdType.Gold, -100);
        Account.UpdateShopDiscount(free: true);
        Assert.Equal(0, Account.GetLastAdNum(AdType.Gold));
        Assert.True(Account.GetIfDoDiscount() && Account.GetDiscountCard1() is >= .4f and < 1 && Account.GetDiscountCard2() == 1);
        Account.NewDay();
        Assert.Equal(CNetSys.AdCap(AdType.Gold), Account.GetLastAdNum(AdType.Gold));
        Assert.True(Account is { shopDiscountCS: { free: false, discount_card1: 1 } });
    }
}
