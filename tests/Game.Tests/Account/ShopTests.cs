/*
 * Checks the prices and refusals of the shops: the daily offers, the purgatory shop, the mall and
 * selling from the bag. Tests give the account a known sum and compare what is left, both after a
 * purchase and after a refusal, which must cost nothing. Some prices are tested by changing a row
 * of the shared tables, and such a test puts the old value back in a finally block.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class ShopTests : AccountFixture
{
    const uint Material = 90031, Hood = 43040;

    [Fact]
    public void Refreshes_get_dearer_until_the_next_day()
    {
        // The first refresh costs 20 and leaves 39, which is too little for the second.
        Account.accountCS.diamond = 59;
        uint[] first = Goods();
        Assert.Equal(8, first.Distinct().Count());
        Assert.True(Account.RefreshOneData(free: false));
        Assert.Equal(39ul, Account.accountCS.diamond);
        uint[] second = Goods();
        Assert.NotEqual(first, second);
        // Drops earlier messages, so that only the one about missing diamonds is compared.
        Told();
        Assert.False(Account.RefreshOneData(free: false));
        Assert.Equal(GameUtil.GetText(MissingTexts.DiamondsToRefresh), Told());
        Assert.Equal((39ul, 2u), (Account.accountCS.diamond, Account.shopRefreshCS.oneRefresh));
        // The refused refresh has changed neither goods, diamonds nor the count.
        Assert.Equal(second, Goods());
        Assert.True(Account.RefreshOneData(free: true));
        Account.NewDay();
        Assert.Equal(1u, Account.shopRefreshCS.oneRefresh);

        uint[] Goods() => [.. Account.shopRefreshCS.shopOne_lst.Select(goods => goods.id)];
    }

    [Fact]
    public void Offers_are_sold_once_at_the_price_of_the_day()
    {
        ShopOneCs line = Account.shopRefreshCS.shopOne_lst.Find(goods => CNetSys.GetItemData(goods.id)!.type != ItemType.E_Equip)!;
        var goods = new ShopGoodsEntry(line, MerchantKind.ShopOne);
        Assert.InRange(goods.price, 1u, uint.MaxValue);
        Assert.False(Account.BuyShopItem(MerchantKind.ShopOne, goods));
        // Enough for two, so the second purchase is refused because the offer is sold and not for
        // want of money.
        Account.AddMoney(goods.coinType, goods.price * 2);
        uint before = Have(line.id);
        Assert.True(Account.BuyShopItem(MerchantKind.ShopOne, goods));
        Assert.Equal((before + line.count, (ulong)goods.price), (Have(line.id), Account.GetMoney(goods.coinType)));
        Assert.False(Account.BuyShopItem(MerchantKind.ShopOne, goods));
        Assert.Equal(goods.price, Account.GetMoney(goods.coinType));
    }

    [Fact]
    public void Item_offered_twice_can_be_bought_twice()
    {
        // The two lines are equal in every value, so a purchase has to mark the very line it was
        // made from. Looking it up by id would find the first one again and refuse the second.
        ShopOneCs twin = new() { id = 810011, count = 1, sale = 10 }, other = new() { id = 810011, count = 1, sale = 10 };
        Account.purgatoryCs.shopOne_lst = [twin, other];
        Account.AddMoney(ECoinType.Order, 1_000_000);
        foreach (ShopOneCs line in Account.purgatoryCs.shopOne_lst)
            Assert.True(Account.BuyShopItem(MerchantKind.Purgatory, new(line, MerchantKind.Purgatory)));
        Assert.Equal(2u, Have(810011));
    }

    /// <summary>
    /// The price is cut to whole coins here: 75 × 7 / 10 = 52.5 gives 52, and 85 × 9 / 10 = 76.5
    /// gives 76.
    /// </summary>
    [Theory]
    [InlineData(75, 7, 52)]
    [InlineData(85, 9, 76)]
    public void Offer_prices_are_tenths_of_the_full_one(uint full, uint sale, uint price)
    {
        ResItemInfo row = CNetSys.GetItemData(Material)!.data;
        uint old = row.price_buy;
        row.price_buy = full;
        try
        {
            var line = new ShopOneCs { id = Material, count = 1, sale = sale };
            var goods = new ShopGoodsEntry(line, row.shop_type);
            Assert.Equal((price, row.shop_coin_type), (goods.price, goods.coinType));
            // The account has no orders, so the same line can't be bought in the purgatory shop.
            Assert.False(Account.BuyShopItem(MerchantKind.Purgatory, new(line, MerchantKind.Purgatory)));
        }
        finally { row.price_buy = old; }
    }

    /// <summary>
    /// One piece is rounded before it is multiplied: 5 × .5 = 2.5 becomes 2, and three cost 6. A
    /// card of .3 gives 4 for each piece, not a part of 5 like the others. A price of -1 stands for
    /// a refusal: a cost of 0, 120 diamonds where there are 100, or 21 pieces.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 3, 15)]
    [InlineData(.5f, 5, 3, 6)]      // halves go to the even neighbour
    [InlineData(.4f, 5, 2, 4)]
    [InlineData(.3f, 5, 2, 8)]
    [InlineData(1, 0, 1, -1)]
    [InlineData(1, 6, 20, -1)]
    [InlineData(1, 1, 21, -1)]      // only so many at once
    public void Mall_prices_have_discounts_and_are_never_zero(float card, uint cost, uint count, int price)
    {
        // Takes goods sold by up to 20 at once, so 20 pieces can only fail for their price and 21
        // only for their number.
        ResShopGoodsData goods = TableResMgr.All<ResShopGoodsData>()
            .First(row => row.data.sellcount == 20 && CNetSys.GetItemData(row.data.id)?.data.stack_num > 100);
        (uint old, goods.data.cost) = (goods.data.cost, cost);
        try
        {
            (Account.accountCS.diamond, Account.shopDiscountCS.discount_card2) = (100, card);
            Assert.Equal(price >= 0, Account.BuyItem(goods, count));
            Assert.Equal((price >= 0 ? count : 0, 100ul - (ulong)Math.Max(price, 0)), (Have(goods.data.id), Account.accountCS.diamond));
        }
        finally { goods.data.cost = old; }
    }

    [Fact]
    public void Selling_refuses_more_items_than_there_are()
    {
        Account.AddItemOne(Material, 5);
        ItemOneCs stack = Account.bagCS.array[0], piece = Add(Hood);
        uint price = CNetSys.GetItemData(Material)!.data.price_sell, hood = CNetSys.GetItemData(Hood)!.data.price_sell;
        Assert.False(Account.SellItem(stack.guid, 6));
        Assert.False(Account.SellItem(stack.guid, 0));
        Assert.True(Account.SellItem(stack.guid, 2));
        Assert.Equal((3u, 2ul * price), (stack.num, Account.accountCS.coin));

        Account.LockEquip(piece.guid);
        // A locked piece is refused both alone and in a list.
        Assert.False(Account.SellItem(piece.guid, 1) || Account.SellItems([new BagItem(piece)]));
        Account.UnLockEquip(piece.guid);
        piece.enhance_lv = 3;
        // The stack is listed twice, but its last 3 pieces may be paid only once: with the 2 sold
        // before, that makes 5 × price.
        BagItem[] all = [new(stack), new(piece), new(stack)];
        Told();
        Assert.True(Account.SellItems(all));
        // Everything is gone by now, so the same list sells nothing and pays nothing.
        Assert.False(Account.SellItems(all));
        ResEquipAttrInfo hammered = CNetSys.GetEquiAttrData(Hood)!.data;   // comes back
        // The coins spent on hammering come back with the price. For level 3 that is 3 × coinbase
        // and 3 × coinup, which fits steps that add coinup 0, 1 and 2 times.
        Assert.Equal(5ul * price + hood + 3 * hammered.coinbase + 3 * hammered.coinup, Account.accountCS.coin);
        Assert.Equal((0, 0), (Account.bagCS.array.Count, Account.equipCS.array.Count));
    }
}
