namespace Qelmarch.Game;

/// <summary>A window in which the player chooses how many of each material to use up.</summary>
/// <param name="worth">What one piece of a material adds.</param>
/// <param name="each">Text of a row; {0} is what its chosen pieces add.</param>
/// <param name="total">Text below the list; {0} is what all chosen pieces add.</param>
/// <param name="question">Asked before the materials are used up.</param>
/// <param name="isFilled">True when the limit counts what the materials add, false when it counts their pieces.</param>
sealed class MaterialPicker(MaterialPickerView view, Func<BagItem, float> worth, int each, int total, int question, Action<List<KeyPairVal>> done,
    bool isFilled = false)
{
    readonly Dictionary<BagItem, uint> chosen = [];
    uint most;

    /// <param name="most">Limit for all materials together. The last piece may go beyond it.</param>
    public void Open(List<BagItem> items, uint most, string limit)
    {
        chosen.Clear();
        this.most = most;
        view.UseCountText.Text = limit;
        view.EmptyText.Active = items.Count == 0;
        view.ChipSureBtn.Interactable = items.Count > 0;
        view.AddListeners(view.ChipPageCloseBtn, Sounds.Close, Close);
        view.AddListeners(view.ChipSureBtn, Sounds.Tap, () =>
        {
            if (chosen.Count == 0) Close();
            else ConfirmWinSys.Ask(GameUtil.GetText(question), () =>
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
        // The rows share one limit.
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
        row.CurrentDegreeText.Text = GameUtil.GetText(each, Shown(worth(item) * count));
        row.MaxText.Text = GameUtil.GetText(HeroTexts.MostOfMaterial, Most(item));
    }

    float Worth => chosen.Sum(row => worth(row.Key) * row.Value);

    void ShowTotal() => view.DegreeText.Text = GameUtil.GetText(total, Shown(Worth));

    uint Most(BagItem item)
    {
        float room = Math.Max(0, most - chosen.Where(row => row.Key != item).Sum(row => Size(row.Key) * row.Value));
        return Math.Min(item.HasItemRecord ? item.Num : item.Count, (uint)MathF.Ceiling(room / Size(item)));
    }

    float Size(BagItem item) => isFilled ? worth(item) : 1;

    /// <summary>A value with up to two decimals, never rounded up.</summary>
    static string Shown(float value) => $"{Utility.Float2(value):0.##}";
}
