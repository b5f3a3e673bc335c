namespace Qelmarch.Game;

public sealed class UISelItemPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, SelCancelBtn_Button = null!, SelOkBtn_Button = null!;
    [Bind] public readonly ScrollViewLooper Choices = null!;
}

public sealed class UISelItemCellView : BaseUIView
{
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly Label ItemName = null!;
    [Bind] public readonly Toggle SelToggle = null!;
    [Bind] public readonly SceneObject Read = null!;
}

/// <summary>Offers several items, of which the player takes one: the one whose switch is on. A tap beside the switch describes an item.</summary>
public sealed class SelItemSys() : PageSys<SelItemSys, UISelItemPageView>("uiwelfare/uiselitempage")
{
    Func<RewardEntry, bool> take = _ => false;
    List<BagItem> items = [];
    /// <summary>Number of the item whose switch is on; -1 for none.</summary>
    int selected;

    public IReadOnlyList<RewardEntry> Choices { get; private set; } = [];

    /// <param name="take">Gives the chosen item, and takes what it costs.</param>
    public static void Open(IEnumerable<RewardEntry> choices, Func<RewardEntry, bool> take)
    {
        Instance.Choices = [.. choices.Where(choice => choice.id != 0 && choice.count > 0)];
        Instance.take = take;
        if (Instance.Choices.Count > 0) CGameRoot.OverlapState(SystemEnum.SelItem);
    }

    protected override void AddFunction()
    {
        items = [.. Choices.Select(choice => new BagItem(choice.id, (uint)choice.count))];
        selected = -1;
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.SelCancelBtn_Button, Sounds.Close, Close);
        View.AddListeners(View.SelOkBtn_Button, Sounds.Tap, () => Take(Choices.ElementAtOrDefault(selected)));
        View.Choices.onCellInit = (cell, index) => Fill(cell.Get<UISelItemCellView>()!, index);
        View.Choices.onCellSelected = (cell, _, isRead) => cell.Get<UISelItemCellView>()!.Read.Active = isRead;
        View.Choices.OnTap(index =>
        {
            View.Choices.SelectCell(index);
            RapidUseSys.Open(items[index]);
        });
        View.Choices.ClearSelectCell();
        View.Choices.BindDataSource(items);
    }

    void Fill(UISelItemCellView view, int index)
    {
        ItemCellRenderer.FillItemCell(view.UIBagItem, items[index]);
        view.ItemName.Text = GameUtil.ColorText(items[index].DisplayName, items[index].Quality);
        view.SelToggle.Changed = null;
        view.SelToggle.IsOn = index == selected;
        view.SelToggle.Changed = _ =>
        {
            selected = index;
            View.Choices.ClearSelectCell();   // else another item than the chosen one may stay lit
            View.Choices.BindDataSource(items, backToStart: false);
        };
    }

    /// <summary>Gives the choice and closes the page; null asks for a choice.</summary>
    public void Take(RewardEntry? choice)
    {
        if (choice == null)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NothingChosen);
            return;
        }
        take(choice);
        Close();
    }
}
