/*
 * Holds the bound parts of the mall page, of a goods cell and of a discount card. ShopMallSys
 * fills the first two from outside, while a card fills itself through Show, which gets its factor
 * from the account by way of ShopMallSys.ShowDiscount.
 */
namespace Qelmarch.Game;

public sealed class UIShopMallPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Discount_Image = null!, Keeper = null!, Beside = null!, FreeBtn = null!, AdBtn = null!;
    [Bind] public readonly ScrollViewLooper ScrollView = null!;
    [Bind] public readonly Label Discount_Text = null!, AdLastTip = null!;
    [Bind] public readonly SceneObject DisCountPanel = null!;
    [Bind] public readonly DiscountCardCellView DiscountCardCell1 = null!, DiscountCardCell2 = null!, DiscountCardCell3 = null!;
}

/// <summary>
/// One row of the goods list, filled by ShopMallSys.Fill.
/// </summary>
public sealed class ShopMallCellView : BaseUIView
{
    [Bind] public readonly UIBagItemView BagItemBlock = null!;
    [Bind] public readonly Label CellContent_Txt = null!, Desc_Txt = null!, CoinCost_Txt = null!;
    [Bind] public readonly SceneObject Flag_Img = null!;
}

/// <summary>A card that hides a discount until it is drawn.</summary>
public sealed class DiscountCardCellView : BaseUIView
{
    [Bind] public readonly SceneObject LockState = null!, UnLockState = null!;
    [Bind] public readonly Label Factor_Text = null!;

    /// <param name="factor">Factor for all prices; 1 while the card isn't drawn.</param>
    public void Show(float factor)
    {
        bool isDrawn = factor != 1;
        // Must be read before UnLockState changes below: a card is new when it has a factor but
        // still looks locked. Showing it again with 0.8 finds it unlocked and plays no animation.
        bool isNew = isDrawn && !UnLockState.Active;
        LockState.Active = !isDrawn;
        UnLockState.Active = isDrawn;
        Factor_Text.Text = ShopMallSys.Tenths(factor);
        if (isNew) UnLockState.Get<UITweenScale>()!.Play(true);
    }
}
