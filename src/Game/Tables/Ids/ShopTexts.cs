/*
 * Names page texts about discounts and prices; the id that follows them, 110715, is already
 * RefusalTexts.AdvertsAreOff.
 */
namespace Qelmarch.Game;

/// <summary>Texts in shops.</summary>
[Ref(typeof(ResPageValueInfo))]
static class ShopTexts
{
    public const int Discount = 110711, DrawDiscount = 110712, DiscountIsDrawn = 110713, PriceOfGoods = 110714;
}
