/*
 * Holds the widgets of a cooking page and the cells of its recipe list. Each UICookItem writes one
 * ResGoodsCompData into a UICookItemView when Fill runs. When it is selected, it fires E_CellCheck
 * with itself as the content, so a listener can reach the chosen cell.
 */
namespace Qelmarch.Game;

public sealed class UICookPageView : BaseUIView
{
    [Bind] public readonly Button CloseBtn = null!, GoBtn = null!;
    [Bind("Sheet/Header/Row/Title_Text")] public readonly Label TitleText = null!;
    [Bind] public readonly Label FoodMaterialTitleText = null!, MoneyCostText = null!, WarnText = null!, HoldText = null!;
    [Bind] public readonly SceneObject CookTab = null!, GemTab = null!, Recipes = null!, Steam = null!;
    [Bind] public readonly TabTypeBtn ScatteredToggle = null!, Toggle_GemType1 = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly UIItemDetailsView Product = null!;
    [Bind] public readonly GridLayoutHelper FoodMaterials = null!;
    [Bind] public readonly Image Place = null!, MoneyIconImg = null!;
}

/// <summary>A recipe in the list, with a mark when the player has its materials.</summary>
public sealed class UICookItemView : BaseUIView
{
    [Bind] public readonly SceneObject CheckmarkImg = null!, FlagImg = null!;
    [Bind] public readonly UIBagItemView Thing = null!;
    [Bind] public readonly Label ContentText = null!;
}

public sealed class UICookItem : BaseUIViewCell<UICookItemView, ResGoodsCompData>
{
    protected override void Fill(UICookItemView view, ResGoodsCompData data)
    {
        ItemCellRenderer.FillItemCell(view.Thing, new BagItem(data.data.id, 1));
        view.ContentText.Text = GameUtil.GetItemName(data.data.id);
        // Evaluated only while the cell is being filled, so a change in the player's materials
        // shows after the next Fill.
        view.FlagImg.Active = CNetSys.Instance.HasItems(data.MaterialsList);
    }

    public override void ChooseBlockData(bool selected)
    {
        // View may be null here. Only the mark depends on it: a selected cell still announces
        // itself below, while deselecting just hides the mark.
        if (View != null) View.CheckmarkImg.Active = selected;
        if (selected) Notify.Event.Fire(GameMsgID.E_CellCheck, new GameNotify { objContent = this });
    }
}
