namespace Qelmarch.Game;

public sealed class UIBatchUseView : BaseUIView
{
    [Bind] public readonly Button Beside = null!, Close_Button = null!, Cancel_Btn = null!, Ok_Btn = null!, Add_Btn = null!, Sub_Btn = null!;
    [Bind("MainTweener/Ribbon/Title_Text")] public readonly Label Page_Tt_Lab = null!;
    [Bind("MainTweener/Ok_Btn/Text")] public readonly Label OkContent_Lab = null!;
    [Bind] public readonly UIBagItemView BagItem_Obj = null!;
    [Bind] public readonly Label Content_Lab = null!, CenterEquipType_Txt = null!, Warn_Lab = null!;
    [Bind] public readonly Label Desc_Lab = null!, CurrentUse_Lab = null!, Worth_Lab = null!;
    [Bind] public readonly Slider Select_Slider = null!;
}

public enum BatchUseKind { sell, use, buy }

/// <summary>Asks how many pieces of an item to sell, use or buy, and hands the answer to the caller.</summary>
public sealed class BatchUseSys() : PageSys<BatchUseSys, UIBatchUseView>("uimessagetip/uibatchuse")
{
    /// <summary>Most pieces of an item that can be sold or used at once.</summary>
    internal const int MostAtOnce = 200;

    BatchUseKind kind;
    int minimum, maximum;
    /// <summary>Number that the player has chosen so far.</summary>
    int count;
    BagItem? item;
    Action<int>? callback;
    Func<int, string>? worth;

    /// <param name="callback">Gets the number after the window has closed; not called when the player cancels.</param>
    /// <param name="worth">Text for what that many pieces cost or bring; null shows none.</param>
    public static void Open(BatchUseKind kind, int minimum, int maximum, BagItem? item, Action<int>? callback, Func<int, string>? worth = null)
    {
        Instance.kind = kind;
        Instance.minimum = minimum;
        Instance.maximum = Math.Max(minimum, maximum);
        Instance.item = item;
        Instance.callback = callback;
        Instance.worth = worth;
        CGameRoot.OverlapState(SystemEnum.BatchUse);
    }

    /// <summary>Asks how many to use, but uses a single piece at once.</summary>
    public static void AskToUse(BagItem item, uint most, Action<int> use)
    {
        if (most < 2) use(1);
        else Open(BatchUseKind.use, 1, (int)most, item, use);
    }

    protected override void AddFunction()
    {
        (int title, int ok, int question) = kind switch
        {
            BatchUseKind.sell => (ItemTexts.TitleOfSelling, ItemTexts.Sell, ItemTexts.HowManyToSell),
            BatchUseKind.use => (ItemTexts.TitleOfUsing, Words.Use, ItemTexts.HowManyToUse),
            _ => (ItemTexts.TitleOfBuying, ItemTexts.Buy, ItemTexts.HowManyToBuy),
        };
        View.Page_Tt_Lab.Text = GameUtil.GetText(title);
        View.OkContent_Lab.Text = GameUtil.GetText(ok);
        View.Desc_Lab.Text = GameUtil.GetText(question);
        View.Warn_Lab.Text = kind == BatchUseKind.use ? GameUtil.GetText(ItemTexts.UsedForGood) : "";
        ItemCellRenderer.FillItemCell(View.BagItem_Obj, item);
        View.Content_Lab.Text = item == null ? "" : GameUtil.GetItemNameText(item);
        View.CenterEquipType_Txt.Text = item == null ? "" : GameUtil.GetText(ItemTexts.TypeIs, GameUtil.GetTextPlus500((uint)item.SubType));

        View.AddListeners(View.Beside, Sounds.Tap, Close);
        View.AddListeners(View.Close_Button, Sounds.Tap, Close);
        View.AddListeners(View.Cancel_Btn, Sounds.Tap, Close);
        View.AddListeners(View.Ok_Btn, Sounds.Tap, Answer);
        View.AddListeners(View.Add_Btn, Sounds.Tap, () => View.Select_Slider.Value = count + 1);
        View.AddListeners(View.Sub_Btn, Sounds.Tap, () => View.Select_Slider.Value = count - 1);
        View.Select_Slider.Changed = value => Show((int)value);
        View.Select_Slider.Min = minimum;
        View.Select_Slider.Max = maximum;
        View.Select_Slider.Value = minimum;
        Show(minimum);
    }

    // Prices change when a discount ends at midnight.
    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, () => Show(count));

    void Show(int chosen)
    {
        count = Math.Clamp(chosen, minimum, maximum);
        View.CurrentUse_Lab.Text = $"{count}";
        View.Worth_Lab.Text = worth?.Invoke(count) ?? "";
    }

    void Answer()
    {
        int chosen = count;
        Action<int>? then = callback;
        callback = null;   // a second tap must not answer again
        Close();
        then?.Invoke(chosen);
    }
}
