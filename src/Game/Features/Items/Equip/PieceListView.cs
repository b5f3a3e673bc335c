namespace Qelmarch.Game;

/// <summary>A piece in the list of a tab.</summary>
public sealed class PieceCell : BaseUIViewCell<UIBagItemView, EquippedItem>
{
    protected override void Fill(UIBagItemView view, EquippedItem data) => ItemCellRenderer.FillItemCell(view, data.Item);

    public override void ChooseBlockData(bool selected) => ItemCellRenderer.SetActiveSafe(View, selected);
}

/// <summary>The pieces that a tab can improve: <c>&lt;piece-list/&gt;</c>.</summary>
public sealed class PieceListView : BaseUIView
{
    /// <summary>Cells of the list; empty ones fill it up.</summary>
    const int Places = 14;

    [Bind] public readonly ScrollViewLooper Pieces = null!;
    [Bind] public readonly Label Empty_Text = null!;

    List<EquippedItem> shown = [];

    /// <summary>Called with the piece that the player has tapped.</summary>
    public Action<EquippedItem>? Tapped;

    /// <param name="empty">Text for an empty list.</param>
    public void Show(IEnumerable<EquippedItem> pieces, int empty, bool backToStart = false)
    {
        shown = [.. pieces];
        Empty_Text.Text = GameUtil.GetText(empty);
        Empty_Text.Object.Active = shown.Count == 0;
        while (shown.Count is > 0 and < Places) shown.Add(new());
        Pieces.onCellClick = (_, i) => { if (!shown[i].Item.HasNoRecord) Tapped?.Invoke(shown[i]); };
        Pieces.BindDataSource(shown, backToStart);
    }

    /// <summary>The piece with that guid; null when the list doesn't have it.</summary>
    public EquippedItem? Find(int guid) => guid == 0 ? null : shown.Find(piece => piece.Item.Guid == guid);

    public EquippedItem? First => shown.FirstOrDefault();

    /// <summary>Marks the chosen pieces, and no others.</summary>
    public void Mark(params EquippedItem?[] chosen) =>
        Pieces.SelectCells(chosen.OfType<EquippedItem>().Select(piece => shown.FindIndex(row => row.Item.Guid == piece.Item.Guid)).Where(row => row >= 0));
}
