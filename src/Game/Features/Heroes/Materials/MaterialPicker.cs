namespace Qelmarch.Game;

/// <summary>A window in which the player says how many of which things go into something.</summary>
/// <param name="worth">What one of them adds.</param>
/// <param name="each">Says what the chosen ones of a row add; "{0}" is that sum.</param>
/// <param name="total">The same of all together.</param>
/// <param name="question">Asked before they are used up.</param>
/// <param name="isFilled">What they add is what there is room for, and not their number.</param>
sealed class MaterialPicker(MaterialPickerView view, Func<BagItem, float> worth, string each, string total, string question, Action<List<KeyPairVal>> done,
    bool isFilled = false)
{
    readonly Dictionary<BagItem, uint> chosen = [];
    uint most;

    /// <param name="most">As much as may go in altogether. The last one may be more than is needed.</param>
    /// <param name="wanted">Lies there already, from the first ones.</param>
    public void Open(List<BagItem> items, uint most, string limit, uint wanted = 0)
    {
        chosen.Clear();
        this.most = wanted;
        foreach (BagItem item in items) if (Most(item) is > 0 and var count) chosen[item] = count;
        this.most = most;
        view.UseCountText.Text = limit;
        view.EmptyText.Active = items.Count == 0;
        view.ChipSureBtn.Interactable = items.Count > 0;
        view.AddListeners(view.ChipPageCloseBtn, Sounds.Close, Close);
        view.AddListeners(view.ChipSureBtn, Sounds.Tap, () =>
        {
            if (chosen.Count == 0) Close();
            else ConfirmWinSys.Ask(question, () =>
            {
                Close();
                done([.. chosen.Select(row => new KeyPairVal(row.Key.TableId, row.Value))]);
            });
        });
        view.ChipScrollRect.onCellInit = (cell, index) => Fill(cell.Get<UIGongChipItemView>()!, items[index]);
        view.ChipScrollRect.BindDataSource(items);
        ShowTotal();
        view.UIEnter();
    }

    public void Close() => view.UILeave();

    void Fill(UIGongChipItemView row, BagItem item)
    {
        ItemCellRenderer.FillItemCell(row.Chip_Item, item, showCount: false);
        row.NameText.Text = GameUtil.ColorText(item.DisplayName, item.Quality);
        row.Amount.Show(chosen.GetValueOrDefault(item), Most(item), count => Choose(item, count));
        Show(row, item);
    }

    void Choose(BagItem item, uint count)
    {
        if (count > 0) chosen[item] = count;
        else chosen.Remove(item);
        ShowTotal();
        // What one takes, the others can't.
        foreach (UIGongChipItemView row in view.ChipScrollRect.Object.AllBelow<UIGongChipItemView>())
        {
            if (row.Get<ScrollViewCell>()?.dataObject is not BagItem other) continue;
            row.Amount.Slider.Max = Most(other);
            Show(row, other);
        }
    }

    void Show(UIGongChipItemView row, BagItem item)
    {
        uint count = chosen.GetValueOrDefault(item);
        row.CurrentUse_Label.Text = $"{count}";
        row.CurrentDegreeText.Text = Utility.Fill(each, Shown(worth(item) * count));
        row.MaxText.Text = $"最大:{Most(item)}";
    }

    float Worth => chosen.Sum(row => worth(row.Key) * row.Value);

    void ShowTotal() => view.DegreeText.Text = Utility.Fill(total, Shown(Worth));

    uint Most(BagItem item)
    {
        float room = Math.Max(0, most - chosen.Where(row => row.Key != item).Sum(row => Size(row.Key) * row.Value));
        return Math.Min(item.HasItemRecord ? item.Num : item.Count, (uint)MathF.Ceiling(room / Size(item)));
    }

    float Size(BagItem item) => isFilled ? worth(item) : 1;

    /// <summary>Cut, not rounded: nobody is promised more than he gets.</summary>
    static string Shown(float value) => $"{Utility.Float2(value):0.##}";
}
