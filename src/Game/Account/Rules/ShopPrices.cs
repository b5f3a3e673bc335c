namespace Qelmarch.Game;

/// <summary>Prices of merchants and of the mall. Halves are rounded to the even neighbour.</summary>
static class ShopPrices
{
    /// <summary>Lowest discount that a card can have.</summary>
    const float MinDiscount = .4f;
    /// <summary>Replaces a discount below the lowest one.</summary>
    const float DefaultDiscount = .8f;

    /// <summary>Price of a merchant's offer.</summary>
    /// <param name="tenths">Price in tenths of the full one.</param>
    public static uint OfOffer(uint fullPrice, uint tenths) => (uint)MathF.Round(fullPrice * .1f * tenths);

    /// <summary>Draws the price of an offer, in tenths of the full one.</summary>
    public static uint RollTenths() => Chance.Whole(1, 100) switch { < 10 => 9, < 30 => 8, < 50 => 7, < 70 => 6, < 90 => 5, _ => 4 };

    /// <summary>Diamonds for new goods of a merchant.</summary>
    /// <param name="refresh">1 for the first paid refresh of the day, 2 for the second one, and so on.</param>
    public static ulong OfRefresh(uint refresh) => refresh * (ulong)GameUtil.GetControlValInt(PriceValues.ShopRefresh);

    /// <summary>Diamonds for one item of the mall.</summary>
    public static ulong OfMallItem(uint fullPrice, float discount) => (ulong)MathF.Round(discount * fullPrice);

    /// <summary>The discount that counts when there are several. Discounts are factors of the price; 1 is the full price.</summary>
    public static float GetBestDiscount(params float[] discounts)
    {
        float best = discounts.Min();
        return best < MinDiscount ? DefaultDiscount : best;
    }
}
