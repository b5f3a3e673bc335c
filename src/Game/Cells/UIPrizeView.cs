namespace Qelmarch.Game;

/// <summary>An item that was won, with its name: <c>&lt;prize/&gt;</c>.</summary>
public sealed class UIPrizeView : BaseUIView
{
    [Bind] public readonly UIBagItemView Thing = null!;
    [Bind] public readonly Label Name = null!;

    public void Show(BagItem item)
    {
        ItemCellRenderer.FillItemCell(Thing, item);
        Name.Text = GameUtil.ColorText(item.DisplayName, item.Quality);
    }
}
