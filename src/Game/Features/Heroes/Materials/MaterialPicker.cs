namespace Qelmarch.Game;

/// <summary>A window in which the player chooses how many of each material to use up.</summary>
/// <param name="worth">What one piece of a material adds.</param>
/// <param name="rowText">Id of the text in a row; {0} is what its chosen pieces add.</param>
/// <param name="totalText">Id of the text below the list; {0} is what all chosen pieces add.</param>
/// <param name="question">Id of the question before the materials are used up.</param>
/// <param name="use">Uses up the chosen materials.</param>
/// <param name="isWorthLimited">True when the limit counts what the materials add, false when it counts their pieces.</param>
sealed class MaterialPicker(MaterialPickerView view, Func<BagItem, float> worth, int rowText, int totalText, int question, Action<List<KeyPairVal>> use,
    bool isWorthLimited = false)
{
    /// <summary>Number of pieces of each chosen material.</summary>
    readonly Dictionary<BagItem, uint> chosen = [];
    uint limit;

    /// <param name="limit">Limit for all materials together. The last piece may go beyond it.</param>
    /// <param name="limitText">Tells the player the limit.</param>
    public void Open(List<BagItem> items, uint limit, string limitText)
    {
        chosen.Clear();
        this.limit = limit;
        view.UseCountText.Text = limitText;
        view.EmptyText.Active = items.Count == 0;
        view.ChipSureBtn.Interactable = items.Count > 0;
        view.AddListeners(view.ChipPageCloseBtn, Sounds.Close, Close);
        view.AddListeners(view.ChipSureBtn, Sounds.Tap, () =>
        {
            if (chosen.Count == 0) Close();
            else ConfirmWinSys.Ask(GameUtil.GetText(question), () =>
            {
                Close();
                use([.. chosen.Select(row => new KeyPairVal(row.Key.TableId, row.Value))]);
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
        row.Amount.Show(chosen.GetValueOrDefault(item), MostOf(item), count => Choose(item, count));
        Show(row, item);
    }

    void Choose(BagItem item, uint count)
    {
        if (count > 0) chosen[item] = count;
        else chosen.Remove(item);
        ShowTotal();
        // The rows share one limit, so a choice in one of them leaves less for the others.
        foreach (UIGongChipItemView row in view.ChipScrollRect.Object.AllBelow<UIGongChipItemView>())
        {
            if (row.Get<ScrollViewCell>()?.dataObject is not BagItem other) continue;
            row.Amount.Slider.Max = MostOf(other);
            Show(row, other);
        }
    }

    void Show(UIGongChipItemView row, BagItem item)
    {
        uint count = chosen.GetValueOrDefault(item);
        row.CurrentUse_Label.Text = $"{count}";
        row.CurrentDegreeText.Text = GameUtil.GetText(rowText, Format(worth(item) * count));
        row.MaxText.Text = GameUtil.GetText(HeroTexts.MostOfMaterial, MostOf(item));
    }

    void ShowTotal()
    {
        view.DegreeText.Text = GameUtil.GetText(totalText, Format(chosen.Sum(row => worth(row.Key) * row.Value)));
        view.ChipSureBtn.SetReady(chosen.Count > 0);
    }

    /// <summary>Pieces of a material that the player can choose: those already chosen, and more of the bag while the rows leave room.</summary>
    uint MostOf(BagItem item)
    {
        float taken = chosen.Where(row => row.Key != item).Sum(row => SizeOf(row.Key) * row.Value);
        float left = Math.Max(0, limit - taken);
        uint held = item.HasItemRecord ? item.Num : item.Count;
        return Math.Max(chosen.GetValueOrDefault(item), Math.Min(held, (uint)MathF.Ceiling(left / SizeOf(item))));
    }

    /// <summary>How much of the limit one piece takes.</summary>
    float SizeOf(BagItem item) => isWorthLimited ? worth(item) : 1;

    /// <summary>A value with up to two decimals, never rounded up.</summary>
    static string Format(float value) => $"{Utility.Float2(value):0.##}";
}
