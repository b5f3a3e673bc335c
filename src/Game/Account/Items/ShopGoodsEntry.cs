namespace Qelmarch.Game;

/// <summary>An offer of a shop, at its price of today.</summary>
[OpenToScripts]
public sealed class ShopGoodsEntry
{
    /// <summary>Save record of the offer. A shop can offer the same item twice.</summary>
    public readonly ShopOneCs line;
    public readonly BagItem item;
    /// <summary>0 when the shop doesn't sell the item.</summary>
    public readonly ECoinType coinType;
    public readonly uint price;
    /// <summary>Price in tenths of the full one.</summary>
    public readonly uint sale;
    /// <summary>True when the offer was bought.</summary>
    public readonly bool soldOut;

    public ShopGoodsEntry(ShopOneCs line, MerchantKind shop)
    {
        this.line = line;
        item = new(line.id, line.count);
        sale = line.sale;
        soldOut = line.soldout == 1;
        (coinType, uint full) = item.ItemData?.data switch
        {
            { } row when row.shop_type == shop => (row.shop_coin_type, row.price_buy),
            { } row when row.shop_type_two == shop => (row.shop_coin_type_two, row.price_buy_two),
            _ => (default, 0u),
        };
        price = ShopPrices.OfOffer(full, sale);
    }
}
