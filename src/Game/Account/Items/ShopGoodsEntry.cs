namespace Qelmarch.Game;

/// <summary>Something that a merchant offers, at the price that he asks for it today.</summary>
public sealed class ShopGoodsEntry
{
    /// <summary>As it stands on his list, where the same thing may stand twice.</summary>
    public readonly ShopOneCs line;
    public readonly BagItem item;
    /// <summary>0: he doesn't sell that at all.</summary>
    public readonly ECoinType coinType;
    public readonly uint price;
    /// <summary>In tenths of the full price.</summary>
    public readonly uint sale;
    /// <summary>There is none left, or none for whoever has been given the same thing elsewhere.</summary>
    public readonly bool soldOut;

    public ShopGoodsEntry(ShopOneCs line, MerchantKind shop)
    {
        (this.line, item, sale) = (line, new(line.id, line.count), line.sale);
        soldOut = line.soldout == 1;
        (coinType, uint full) = item.ItemData?.data switch
        {
            { } row when row.shop_type == shop => (row.shop_coin_type, row.price_buy),
            { } row when row.shop_type_two == shop => (row.shop_coin_type_two, row.price_buy_two),
            _ => (default, 0u),
        };
        price = (uint)MathF.Round(full * .1f * sale);
    }
}
