namespace Qelmarch.Game;

// Discounts of the mall: one that always holds, and three cards that the player draws. They are factors; 1 is the full price.
public sealed partial class CNetSys
{
    /// <summary>Discount during the festival.</summary>
    const float FestivalDiscount = .4f;

    /// <summary>Factor for the prices of the mall: the lowest of today's discounts.</summary>
    public float GetShopDiscount() => ShopPrices.GetBestDiscount(
        shopDiscountCS.discount, shopDiscountCS.discount_card1, shopDiscountCS.discount_card2, shopDiscountCS.discount_card3);

    /// <summary>True when today's free card has been drawn.</summary>
    public bool GetIfDoDiscount() => shopDiscountCS.free;
    public bool HasUndrawnCard => shopDiscountCS is { discount_card1: 1 } or { discount_card2: 1 } or { discount_card3: 1 };
    public float GetDiscountCard1() => shopDiscountCS.discount_card1;
    public float GetDiscountCard2() => shopDiscountCS.discount_card2;
    public float GetDiscountCard3() => shopDiscountCS.discount_card3;

    /// <summary>Sets the discount of the first card.</summary>
    [Promised]
    public void SetShopDiscount(float card)
    {
        shopDiscountCS.discount_card1 = card;
        LocalSave(SaveRequestId.E_ShopDiscountCS);
    }

    /// <summary>Draws all three cards. The first one has the discount of the festival.</summary>
    [Promised]
    public void SetShopDiscount()
    {
        ShopDiscountCS mine = shopDiscountCS;
        mine.discount = 1;
        mine.discount_card1 = FestivalDiscount;
        mine.discount_card2 = GameUtil.RollDiscountFactor(true);
        mine.discount_card3 = GameUtil.RollDiscountFactor(true);
        mine.free = true;
        LocalSave(SaveRequestId.E_ShopDiscountCS);
        Notify.Event.Fire(GameMsgID.E_DiscountUpdate);
    }

    [Promised] public void SetTotalShopDiscount(float all) => SetDiscounts(all, drawn: true);

    /// <summary>Draws the first card that hasn't been drawn. There is one free draw a day.</summary>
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

    /// <summary>Resets the discounts for a new day. During the festival all cards are drawn, which also completes the daily goal.</summary>
    void RefreshShopDiscount()
    {
        bool isFestival = CheckIsInSwapActivity();
        SetDiscounts(isFestival ? FestivalDiscount : 1, isFestival);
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
