/*
 * Buys from the merchants and the mall as a player does: choose a cell, press the button, answer
 * the question. Balances are read before and after, so the price on the page, the price asked and
 * the money taken must agree. The tests also change goods and discounts behind an open page, which
 * has to follow.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Shops;

/// <summary>Buys through the pages.</summary>
public sealed class TradeTests : AccountFixture
{
    /// <summary>
    /// Enough of each coin that no purchase fails for want of money.
    /// </summary>
    const ulong Rich = 1_000_000_000;

    [Theory]
    [InlineData(MerchantKind.ShopOne)]
    [InlineData(MerchantKind.ShopTwo)]
    [InlineData(MerchantKind.Purgatory)]
    public void Merchants_take_the_shown_price_and_sell_each_item_once(MerchantKind shop)
    {
        // Fills the Purgatory shop's goods before any shop is opened, as the same steps run for
        // all three.
        Account.RefreshPurgatoryShop();
        foreach (ECoinType coin in (ECoinType[])[ECoinType.Gold, ECoinType.Diamond, ECoinType.Order]) Account.AddMoney(coin, Rich);
        ShopSys.Open(shop);
        UIShopSysView page = UIManager.Instance.GetUI<UIShopSysView>("uishop/uishopsys")!;
        // Calls the click handler directly with index 2. The same index picks the expected goods
        // from the account below.
        page.Goods.onCellClick!(null!, 2);
        var goods = new ShopGoodsEntry(Account.GetGoods(shop)[2], shop);
        ulong before = Account.GetMoney(goods.coinType);
        Assert.Contains(page.Goods.Object.AllBelow<ShopItemView>(), cell => cell.Price_Txt.Text == GameUtil.ShortNumber((ulong)goods.price));

        page.BuyBtn_Button.Clicked!();
        ConfirmWinSys.Instance.Answer(true);
        Assert.Equal(before - goods.price, Account.GetMoney(goods.coinType));
        Assert.True(Have(goods.item.TableId) >= goods.item.Count);
        // The result is dropped: what was said about the first purchase mustn't count for the
        // check after the second.
        Told();
        page.BuyBtn_Button.Clicked!();
        ConfirmWinSys.Instance.Answer(true);
        Assert.Contains(GameUtil.GetText(RefusalTexts.SoldOut), Told());

        // A free refresh costs 0 and asks nothing, so the question is answered only when there is
        // a price.
        ulong price = Account.GetFreeRefreshes(shop) > 0 ? 0 : Account.GetRefreshPrice(shop);
        ulong diamonds = Account.accountCS.diamond;
        page.RefreshBtn_Button.Clicked!();
        if (price > 0) ConfirmWinSys.Instance.Answer(true);
        Assert.Equal(diamonds - price, Account.accountCS.diamond);
        Assert.DoesNotContain(Account.GetGoods(shop), line => line.soldout == 1);

        // Prices turn red when the player can't pay them.
        foreach (ECoinType coin in (ECoinType[])[ECoinType.Gold, ECoinType.Diamond, ECoinType.Order]) Account.ReduceMoney(coin, Account.GetMoney(coin));
        Game.Run(.1);
        // A price that can't be paid starts with a colour tag, which an affordable one lacks.
        Assert.Contains(page.Goods.Object.AllBelow<ShopItemView>(), cell => cell.Price_Txt.Text.StartsWith("<color", StringComparison.Ordinal));
    }

    [Fact]
    public void Chosen_offer_stays_chosen_when_the_goods_change()
    {
        ShopSys.Open(MerchantKind.ShopOne);
        UIShopSysView page = UIManager.Instance.GetUI<UIShopSysView>("uishop/uishopsys")!;
        page.Goods.onCellClick!(null!, 2);
        List<ShopOneCs> goods = Account.shopRefreshCS.shopOne_lst;
        goods.Reverse();
        // Index 2 counted from the other end is Count - 1 - 2, so with eight goods the choice
        // moves from 2 to 5. It follows the offer, not the place.
        Assert.Equal(goods.Count - 3, Chosen());
        // Removes the chosen offer itself, after which the choice falls back to the first.
        goods.RemoveAt(goods.Count - 3);
        Assert.Equal(0, Chosen());

        // Tells the page that the goods changed, as the list was altered without its knowledge,
        // and insists on exactly one chosen cell.
        int Chosen()
        {
            NotifyNet.Event.Fire(CNetMsgID.E_ShopOne_Update);
            return Assert.Single(page.Goods.GetSelectCells());
        }
    }

    [Fact]
    public void Mall_takes_the_price_with_the_drawn_discount()
    {
        Account.AddMoney(ECoinType.Diamond, Rich);
        CGameRoot.OverlapState(SystemEnum.ShopMall);
        UIShopMallPageView page = UIManager.Instance.GetUI<UIShopMallPageView>("uishop/uishopmallpage")!;
        Assert.True(page.DisCountPanel.Active);
        page.FreeBtn.Clicked!();
        float factor = Account.GetShopDiscount();
        Assert.True(factor < 1);
        Told();
        page.FreeBtn.Clicked!();
        // The second draw is refused and leaves the first factor as it was.
        Assert.Equal((factor, true), (Account.GetShopDiscount(), Told().Contains(GameUtil.GetText(RefusalTexts.FreeCardIsDrawn))));

        // Sorted as the page shows them, hot goods first and then by id, so that an index in this
        // array is also the index of a cell.
        ResShopGoodsData[] goods =
            [.. TableResMgr.All<ResShopGoodsData>().Where(row => row.onsale_flag).OrderByDescending(row => row.data.hot).ThenBy(row => row.data.id)];
        // A different cost makes sure that the text for the second goods can't be right by showing
        // the first one's price.
        ResShopGoodsData first = goods[0], other = goods.First(row => row.data.cost != first.data.cost);
        Assert.True(IsPriceShown());
        ulong before = Account.accountCS.diamond;
        Assert.True(Account.BuyItem(first, 2));
        // The price is worked out for one piece and then doubled, so any rounding happens before
        // the multiplication.
        Assert.Equal(before - 2 * Account.GetMallPrice(first), Account.accountCS.diamond);

        Account.SetShopDiscount();   // by a script, while the page is open
        Assert.True(IsPriceShown());
        Account.SetTotalShopDiscount(.85f);
        ShopMallSys.Instance.Refresh();
        Assert.Equal(GameUtil.GetText(ShopTexts.Discount, 85), page.Discount_Text.Text);
        // The array position stands for the cell that the player taps.
        page.ScrollView.onCellClick!(null!, Array.IndexOf(goods, other));   // asks how many to buy
        UIBatchUseView number = UIManager.Instance.GetUI<UIBatchUseView>("uimessagetip/uibatchuse")!;
        Assert.Equal(GameUtil.GetText(Words.SoManyDiamonds, Account.GetMallPrice(other)), number.Worth_Lab.Text);

        // When the discount ends before the last answer, the player sees the new price first.
        number.Ok_Btn.Clicked!();
        // Changes the price between the order and its confirmation. A factor of 1 means the full
        // cost.
        Account.SetTotalShopDiscount(1);
        before = Account.accountCS.diamond;
        ConfirmWinSys.Instance.Answer(true);
        // Nothing was paid, and the number window now names the undiscounted cost.
        Assert.Equal((before, GameUtil.GetText(Words.SoManyDiamonds, other.data.cost)), (Account.accountCS.diamond, number.Worth_Lab.Text));

        // Compares with the price of the moment, so it can be asked again after each change of the
        // discount.
        bool IsPriceShown() =>
            page.ScrollView.Object.AllBelow<ShopMallCellView>().Exists(cell => cell.CoinCost_Txt.Text == $"{Account.GetMallPrice(first)}");
    }
}
