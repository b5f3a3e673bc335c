/*
 * Names the parts of the bag's page that BagSys fills and wires, and defines the cell that draws
 * one item. The fields stay null until they are bound, so nothing may read them earlier.
 */
namespace Qelmarch.Game;

public sealed class UIBagPageView : BaseUIView
{
    [Bind]
    public readonly Button Close_Button = null!, CompoundBtn_Button = null!, StrengthBtn_Button = null!, SellBtn_Button = null!,
        ComposeBtn_Button = null!;
    /// <summary>
    /// BagSys.Show switches Chosen and Unchosen as opposites.
    /// </summary>
    [Bind] public readonly SceneObject Tabs = null!, Empty = null!, Chosen = null!, Unchosen = null!;
    [Bind] public readonly ScrollViewLooper Content_ScrollRect = null!;
    [Bind] public readonly UIItemDetailsView Details = null!;
    [Bind] public readonly Label PlayerID_Text = null!, Empty_Text = null!;
}

/// <summary>Cell of a list in which one item is chosen.</summary>
public sealed class BagItemCell : BaseUIViewCell<UIBagItemView, BagItem>
{
    /// <summary>
    /// Gets items without a record, too, because Bind pads the rows with them.
    /// </summary>
    protected override void Fill(UIBagItemView view, BagItem data) => ItemCellRenderer.FillItemCell(view, data);

    public override void ChooseBlockData(bool selected) => ItemCellRenderer.SetActiveSafe(View, selected);
}
