namespace Qelmarch.Game.Account;

public sealed partial class CNetSys
{
    const float LeastPrice = .4f, CautiousPrice = .8f;

    /// <summary>The share of its prices that the mall asks for: the best of today's discounts. One that can't be gets the usual one.</summary>
    public float GetShopDiscount()
    {
        ShopDiscountCS offers = shopDiscountCS;
        float best = Math.Min(Math.Min(offers.discount, offers.discount_card1), Math.Min(offers.discount_card2, offers.discount_card3));
        return best < LeastPrice ? CautiousPrice : best;
    }
}
