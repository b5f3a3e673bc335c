namespace Qelmarch.Game.Account;

// The mall's discounts: one for all, and three cards that the player draws.
public sealed partial class CNetSys
{
    const float FestivalPrice = .4f, LeastPrice = .4f, UsualPrice = .8f;

    /// <summary>
    /// The share of its prices that the mall asks for: the best of today's discounts. One that can't be is taken for the usual one.
    /// </summary>
    public float GetShopDiscount()
    {
        ShopDiscountCS mine = shopDiscountCS;
        float best = new[] { mine.discount, mine.discount_card1, mine.discount_card2, mine.discount_card3 }.Min();
        return best < LeastPrice ? UsualPrice : best;
    }

    /// <summary>Today's free card has been drawn.</summary>
    public bool GetIfDoDiscount() => shopDiscountCS.free;
    public bool HasUndrawnCard => shopDiscountCS is { discount_card1: 1 } or { discount_card2: 1 } or { discount_card3: 1 };
    public float GetDiscountCard1() => shopDiscountCS.discount_card1;
    public float GetDiscountCard2() => shopDiscountCS.discount_card2;
    public float GetDiscountCard3() => shopDiscountCS.discount_card3;

    [Promised] public void SetShopDiscount(float card)
    {
        shopDiscountCS.discount_card1 = card;
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }

    [Promised] public void SetShopDiscount()
    {
        ShopDiscountCS mine = shopDiscountCS;
        (mine.discount, mine.discount_card1, mine.free) = (1, FestivalPrice, true);
        mine.discount_card2 = GameUtil.RollDiscountFactor(true);
        mine.discount_card3 = GameUtil.RollDiscountFactor(true);
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }

    [Promised] public void SetTotalShopDiscount(float all) => SetDiscounts(all, drawn: true);

    /// <summary>Draws the first card that hasn't been drawn; a free draw is today's only one.</summary>
    public void UpdateShopDiscount(bool free)
    {
        ShopDiscountCS mine = shopDiscountCS;
        if (mine.discount_card1 == 1) mine.discount_card1 = GameUtil.RollDiscountFactor(!free);
        else if (mine.discount_card2 == 1) mine.discount_card2 = GameUtil.RollDiscountFactor(!free);
        else if (mine.discount_card3 == 1) mine.discount_card3 = GameUtil.RollDiscountFactor(!free);
        if (free) mine.free = true;
        TriggerDaily(AchieveEnum.E_ChallengeDemonlord, 1);
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }

    /// <summary>At a festival all cards lie open, so drawing one counts as done.</summary>
    void RefreshShopDiscount()
    {
        bool isFestival = CheckIsInSwapActivity();
        SetDiscounts(isFestival ? FestivalPrice : 1, isFestival);
        if (isFestival) TriggerDaily(AchieveEnum.E_ChallengeDemonlord, 1);
    }

    void SetDiscounts(float all, bool drawn)
    {
        ShopDiscountCS mine = shopDiscountCS;
        mine.discount = mine.discount_card1 = mine.discount_card2 = mine.discount_card3 = all;
        mine.free = drawn;
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }
}
