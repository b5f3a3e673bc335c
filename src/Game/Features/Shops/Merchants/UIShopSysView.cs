/*
 * Holds the bound parts of the merchant page and the cell for one offer. ShopSys fills the page
 * itself; for each cell it calls Show when the list sets the cell up and Choose when its selection
 * changes.
 */
namespace Qelmarch.Game;

public sealed class UIShopSysView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, RefreshBtn_Button = null!, FreeRefreshBtn_Button = null!, BuyBtn_Button = null!;
    [Bind("Sheet/Header/Row/Title_Text")] public readonly Label Title_Text = null!;
    [Bind] public readonly Label ResetTitle_Text = null!, Gongxun_Text = null!;
    [Bind] public readonly Image Keeper = null!;
    [Bind] public readonly ScrollViewLooper Goods = null!;
    [Bind] public readonly UIItemDetailsView Details = null!;
    [Bind] public readonly SceneObject Gongxun_Image = null!, Advert = null!;
}

/// <summary>An item that a merchant sells.</summary>
public sealed class ShopItemView : BaseUIView
{
    /// <summary>Tenths of the price that an item without a discount costs.</summary>
    const uint FullPrice = 10;

    [Bind] public readonly UIBagItemView UIBagItem_Obj = null!;
    [Bind] public readonly SceneObject Row = null!, RowOn = null!, Sale_Img = null!, SoldOut_Img = null!;
    [Bind] public readonly Label Sale_Txt = null!, Price_Txt = null!;
    [Bind] public readonly Image Gold_Img = null!;

    public void Show(ShopGoodsEntry goods)
    {
        ItemCellRenderer.FillItemCell(UIBagItem_Obj, goods.item);
        // `sale` counts tenths of the price: 10 hides the badge, while 8 shows it with 8 in its
        // text.
        Sale_Img.Active = goods.sale != FullPrice;
        Sale_Txt.Text = GameUtil.GetText(ShopTexts.Discount, goods.sale);
        PriceTag.Show(Price_Txt, goods.coinType, goods.price);
        // Orders have a picture of their own; other currencies get theirs by coin type.
        Gold_Img.Sprite = Assets.Sprite(goods.coinType == ECoinType.Order ? "icon/medal/C98B55" : GameUtil.GetCoinIcon(goods.coinType));
        SoldOut_Img.Active = goods.soldOut;
    }

    public void Choose(bool chosen)
    {
        // Exactly one of the two backgrounds is active, so both are set each time; cells may be
        // used again for other offers.
        Row.Active = !chosen;
        RowOn.Active = chosen;
    }
}
