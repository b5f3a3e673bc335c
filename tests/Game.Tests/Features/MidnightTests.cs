/*
 * Opens a page, moves the clock to the next midnight and checks that the account and the page have
 * changed with the day. The constructor starts the game for each test. No frames are run after the
 * clock moves, so the new state has to be there as soon as it is read.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features;

/// <summary>Pages that are open when a day begins show the new one.</summary>
public sealed class MidnightTests : AccountFixture
{
    public MidnightTests() => Game.Begin();

    [Fact]
    public void The_mall_asks_for_what_it_shows()
    {
        // Half price holds for today only. At midnight the factor is 1 again, so each shown price
        // must rise.
        Account.SetTotalShopDiscount(.5f);
        CGameRoot.OverlapState(SystemEnum.ShopMall);
        UIShopMallPageView page = UIManager.Instance.GetUI<UIShopMallPageView>("uishop/uishopmallpage")!;
        ulong[] before = Prices();
        DayBegins();
        Assert.Equal(1, Account.GetShopDiscount());
        Assert.All(Prices().Zip(before), static price => Assert.True(price.First > price.Second));

        // Reads the prices as the player sees them, from active cells only. A text that is no
        // whole number makes the test fail.
        ulong[] Prices() => [.. page.ScrollView.Object.AllBelow<ShopMallCellView>().Where(static cell => cell.Object.IsActive).Select(static cell => ulong.Parse(cell.CoinCost_Txt.Text))];
    }

    [Fact]
    public void Others_sit_in_the_tavern()
    {
        CGameRoot.SwitchState(SystemEnum.Pub);
        Account.SetPubData(PubSys.DrawOffer());
        DayBegins();
        Assert.Equal((5, 1u), (Account.GetPubList().Count, Account.GetPubRefreshCount()));
    }

    static void DayBegins() => PlatformTime.Set(PlatformTime.Now.Date.AddDays(1));
}
