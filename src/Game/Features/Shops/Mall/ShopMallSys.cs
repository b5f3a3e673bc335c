/*
 * Runs the diamond shop page, its purchases and its discount cards. AddFunction picks the goods
 * and wires the page, then ShowToday binds the list and shows the discount. A tap on a cell goes
 * through Buy, which asks for the number, and Ask, which confirms and hands the purchase to the
 * account. Both draw buttons end in DrawCard, which changes the account first and then shows
 * prices and cards from it. The account keeps the discount; the page holds just `goods`, whose
 * order the cell indices rely on.
 */
namespace Qelmarch.Game;

/// <summary>Sells goods for diamonds. Three cards hide discounts: the first is free, the others cost an advert, and the best counts for the day.</summary>
public sealed class ShopMallSys() : PageSys<ShopMallSys, UIShopMallPageView>("uishop/uishopmallpage")
{
    ResShopGoodsData[] goods = [];

    /// <summary>A price factor as Chinese shops write it: 8 for 0.8, 85 for 0.85.</summary>
    public static string Tenths(float factor)
    {
        // Rounds before the cast, which would otherwise cut a product just below a whole number
        // down by one. 0.8 gives 80 and then 8, 0.85 stays 85, and an undrawn 1 gives 10.
        int hundredths = (int)MathF.Round(factor * 100);
        return $"{(hundredths % 10 == 0 ? hundredths / 10 : hundredths)}";
    }

    protected override void AddFunction()
    {
        // Leaves out rows that are off sale or cost nothing. Higher `hot` comes first, and equal
        // ones go by id, so the order is the same on each opening.
        goods =
        [
            .. from row in TableResMgr.All<ResShopGoodsData>()
               where row is { onsale_flag: true, data.cost: > 0 }
               orderby row.data.hot descending, row.data.id
               select row,
        ];
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Beside, Sounds.Tap, () => LayOutCards(false));
        View.AddListeners(View.Discount_Image, Sounds.Tap, () => LayOutCards(true));
        View.AddListeners(View.Keeper, Sounds.Tap, () => LayOutCards(true));
        View.AddListeners(View.FreeBtn, Sounds.Tap, DrawFreeCard);
        View.AddListeners(View.AdBtn, Sounds.Tap, DrawCardByAdvert);
        // Cells know just their index, so both callbacks look the row up in `goods`. They are set
        // before ShowToday binds the list.
        View.ScrollView.onCellInit = (cell, index) => Fill(cell.Get<ShopMallCellView>()!, goods[index]);
        View.ScrollView.onCellClick = (cell, index) =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            Notify.Event.Fire(GameMsgID.E_ShopCheck, new GameNotify { objContent = cell });
            Buy(goods[index]);
        };
        ShowToday(backToStart: true);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_OnlineNewDay, Refresh);
        Listen(GameMsgID.E_DiscountUpdate, Refresh);
    }

    /// <summary>Shows prices and discounts anew when the page is open.</summary>
    public void Refresh()
    {
        // Other code can call this while the page is closed, when there is no view to fill.
        if (IsSysEnter) ShowToday(backToStart: false);
    }

    /// <summary>Shows goods and discount. The cards are open until one was drawn.</summary>
    void ShowToday(bool backToStart)
    {
        View.ScrollView.BindDataSource(goods, backToStart);
        // A factor of exactly 1 stands for "no card drawn yet", so the cards open; with any other
        // factor the shopkeeper shows.
        LayOutCards(Account.GetShopDiscount() == 1);
        ShowDiscount();
    }

    /// <summary>Shows either the cards or the shopkeeper.</summary>
    void LayOutCards(bool on)
    {
        View.DisCountPanel.Active = on;
        View.Keeper.Object.Active = !on;
    }

    static void Fill(ShopMallCellView cell, ResShopGoodsData row)
    {
        var item = new BagItem(row.data.id, 1);
        ItemCellRenderer.FillItemCell(cell.BagItemBlock, item);
        cell.CellContent_Txt.Text = GameUtil.ColorText(item.DisplayName, item.Quality);
        cell.Desc_Txt.Text = Utility.Fill(row.shop_desc, row.data.count);
        PriceTag.Show(cell.CoinCost_Txt, ECoinType.Diamond, Account.GetMallPrice(row));
        cell.Flag_Img.Active = row.hot_flag;
    }

    static void Buy(ResShopGoodsData row)
    {
        // The item has count 1 because it serves for icon and name; the number to buy comes from
        // the window, from 1 to `sellcount`. The last callback works out the total for each
        // number: at 30 diamonds apiece, 4 show 120.
        var item = new BagItem(row.data.id, 1);
        BatchUseSys.Open(BatchUseKind.buy, 1, (int)row.data.sellcount, item, count => Ask(row, item, (uint)count),
            count => GameUtil.GetText(Words.SoManyDiamonds, Account.GetMallPrice(row) * (ulong)count));
    }

    static void Ask(ResShopGoodsData row, BagItem item, uint count)
    {
        string what = GameUtil.ColorText($"{item.DisplayName}*{count}", item.Quality);
        // Remembers the price of one piece as it was when the question opened, to compare it when
        // the player agrees.
        ulong price = Account.GetMallPrice(row);
        ConfirmWinSys.Ask(GameUtil.GetText(Questions.Buy, what), () =>
        {
            if (Account.GetMallPrice(row) != price) Buy(row);   // a discount has ended meanwhile: shows the new price
            else if (Account.BuyItem(row, count)) AudioManager.Instance.PlaySound(Sounds.Done);
        });
    }

    void DrawFreeCard()
    {
        // The free card is checked first: when it and all the others are drawn, the player reads
        // that the free one is gone.
        if (Account.GetIfDoDiscount()) MessageTipSys.ShowMessage(RefusalTexts.FreeCardIsDrawn);
        else if (!Account.HasUndrawnCard) MessageTipSys.ShowMessage(RefusalTexts.AllCardsAreDrawn);
        else DrawCard(free: true);
    }

    void DrawCardByAdvert()
    {
        // Checks for an undrawn card before the advert, so that nobody watches one for nothing.
        // The card is drawn in the callback.
        if (Account.HasUndrawnCard) AdController.Instance.ShowPosAds(AdType.Discount, View.AdBtn, () => DrawCard(free: false));
        else MessageTipSys.ShowMessage(RefusalTexts.AllCardsAreDrawn);
    }

    void DrawCard(bool free)
    {
        // The draw counts even when the page has closed meanwhile, so the account is changed
        // before that check. The list is bound again because its prices depend on the discount.
        Account.UpdateShopDiscount(free);
        if (!IsSysEnter) return;   // an advert may outlast the page
        View.ScrollView.BindDataSource(goods, backToStart: false);
        ShowDiscount();
    }

    void ShowDiscount()
    {
        float factor = Account.GetShopDiscount();
        View.Discount_Image.Object.Active = factor != 1;
        View.Discount_Text.Text = GameUtil.GetText(ShopTexts.Discount, Tenths(factor));
        View.DiscountCardCell1.Show(Account.GetDiscountCard1());
        View.DiscountCardCell2.Show(Account.GetDiscountCard2());
        View.DiscountCardCell3.Show(Account.GetDiscountCard3());
        View.FreeBtn.Words = GameUtil.GetText(Account.GetIfDoDiscount() ? ShopTexts.DiscountIsDrawn : ShopTexts.DrawDiscount);
        // The free button needs both an unused free draw and a card left; the advert button needs
        // a card and an advert left.
        View.FreeBtn.SetReady(!Account.GetIfDoDiscount() && Account.HasUndrawnCard);
        int adverts = Account.GetLastAdNum(AdType.Discount);
        View.AdBtn.SetReady(Account.HasUndrawnCard && adverts > 0);
        View.AdLastTip.Text = GameUtil.GetText(Words.AdvertsLeft, adverts);
    }
}
