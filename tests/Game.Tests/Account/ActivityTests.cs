/*
 * Tests the festival that gives daily gifts and sells by exchange. The constructor writes the
 * dates into the shared RemoteSetControl and then starts the account on 1 May 2030. StartAt stands
 * for a new visit: it moves the clock first and then runs OninitData, which reads both the clock
 * and the dates, so the order matters.
 */
using Qelmarch.Game.Tests.Features.Online;

namespace Qelmarch.Game.Tests.Account;

public sealed class ActivityTests : AccountFixture
{
    public ActivityTests()
    {
        RemoteSetControl.Instance.ActivityGiftTime = "3|2030-4-30|2030-5-20|2030-5-21";
        RemoteSetControl.Instance.ActivitySwapTime = "3|2030-4-30|2030-5-20";
        StartAt(new(2030, 5, 1, 8, 0, 0));
        PlatformTime.Set(PlatformTime.Now.AddSeconds(5));
    }

    void StartAt(DateTime time)
    {
        PlatformTime.Set(time);
        Account.OninitData();
    }

    [Fact]
    public void Festival_gives_one_gift_a_day()
    {
        Assert.True(Account.CheckIsInActivity());
        Assert.True(Account.TakeActivityGift(0));
        Assert.False(Account.TakeActivityGift(0));
        // Gift n can be had n days after 1 May here: gift 1 on 2 May, gift 2 on 3 May, gift 5 on 6
        // May.
        Assert.False(Account.TakeActivityGift(1));
        StartAt(new(2030, 5, 2, 9, 0, 0));
        Assert.True(Account.TakeActivityGift(1));
        // The end date itself is already outside the festival, and its gifts are cleared.
        StartAt(new(2030, 5, 20, 9, 0, 0));
        Assert.False(Account.CheckIsInActivity() || Account.activityGiftCS.items.Count > 0);
    }

    [Fact]
    public void Longer_festival_keeps_what_was_taken_and_gets_the_later_gifts()
    {
        RemoteSetControl.Instance.ActivityGiftTime = "4|2030-4-30|2030-5-4|2030-5-21";
        Account.OninitData();
        Account.TakeActivityGift(0);
        // Only the end moves, from 4 to 20 May. On 6 May gift 5 lies past the old end, so it
        // exists only if the list has grown, while gift 0 must still count as taken.
        RemoteSetControl.Instance.ActivityGiftTime = "4|2030-4-30|2030-5-20|2030-5-21";
        StartAt(new(2030, 5, 6, 8, 0, 0));
        Assert.False(Account.TakeActivityGift(0));
        Assert.True(Account.TakeActivityGift(5));
        Assert.False(Account.TakeActivityGift(6));
    }

    [Fact]
    public void Festival_goes_on_while_the_operators_settings_are_missing()
    {
        Account.TakeActivityGift(0);
        // Nothing is expected to answer at this address, so the dates already known must stay in
        // force. An empty answer, applied below, does end the festival.
        using var file = new OnlineFile("""{ "SettingsAddress": "http://127.0.0.1:1/" }""");
        StartAt(new(2030, 5, 3, 8, 0, 0));
        Assert.False(Account.TakeActivityGift(0));
        Assert.True(Account.TakeActivityGift(2) && Account.CheckIsInSwapActivity());
        RemoteSetControl.Instance.Apply([]);   // they name no festival
        Account.OninitData();
        Assert.False(Account.CheckIsInActivity() || Account.CheckIsInSwapActivity());
    }

    [Fact]
    public void Invalid_festival_dates_are_ignored()
    {
        ActivityGiftCS gifts = Account.activityGiftCS;
        // This number is no valid binary date, and DateTime.FromBinary would throw on it.
        gifts.start_time = gifts.items[0].set_time = Account.activitySwapCS.current_time = long.MaxValue;
        Account.OninitData();
        Assert.False(Account.HasActivityGift);
        gifts.start_time = 0;
        Assert.True(Account.HasActivityGift);
    }

    [Fact]
    public void Exchange_takes_the_whole_price_up_to_a_daily_limit()
    {
        Assert.True(Account.CheckIsInSwapActivity());
        // Refused because no material is in the bag yet.
        Assert.False(Account.TakeActivitySwap(0));
        TabActivitySwapData swap = TableResMgr.All<TabActivitySwapData>().First();
        // The loop runs once more than the limit allows. The price of that last, refused exchange
        // stays in the bag and pays for the one on the next day.
        for (uint i = 0; i <= swap.tab_data.max; i++)
        {
            foreach (Reward price in swap.material) Account.AddItemOne(price.id, price.count);
            Assert.Equal(i < swap.tab_data.max, Account.TakeActivitySwap(0));
        }
        StartAt(new(2030, 5, 2, 9, 0, 0));
        Assert.True(Account.TakeActivitySwap(0));
    }
}
