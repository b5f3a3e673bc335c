namespace Qelmarch.Game;

/// <summary>
/// Rolls many results at once, of which the player takes one. Switches hide results without the wanted attributes; the best result comes first.
/// </summary>
abstract class RefineBatch<T> where T : class
{
    /// <summary>Most attributes that the player can want.</summary>
    const int MostWishes = 5;

    /// <summary>Attributes that shown results must have. The results are sorted by the first of them.</summary>
    readonly List<uint> filter = [];
    List<T> all = [];
    List<T> shown = [];
    /// <summary>The window; null before it is opened for the first time.</summary>
    UIRefineBatchView? view;
    T? chosen;

    protected EquippedItem Piece { get; private set; } = new();

    protected abstract int Title { get; }
    /// <summary>Attributes that the player can want, in their order.</summary>
    protected abstract IReadOnlyDictionary<uint, string> Names { get; }
    protected abstract IReadOnlyList<uint> Wishes { get; }
    protected abstract void SaveWishes(IReadOnlyCollection<uint> ids);
    /// <summary>Pays for a batch and rolls it. Null when the price can't be paid; the player has been told.</summary>
    protected abstract List<T>? Roll();
    protected abstract RefineRow RowOf(T result);
    protected abstract bool HasAll(T result, IEnumerable<uint> wanted);
    /// <summary>Value of an attribute in a result.</summary>
    protected abstract float AmountOf(T result, uint id);
    /// <summary>Attributes of a result; null describes the piece as it is.</summary>
    protected abstract string Describe(T? result);
    /// <summary>Gives the attributes of a result to the piece; null tells the player to choose one.</summary>
    protected abstract void Take(T? result);
    /// <summary>Texts that ask before another batch is rolled, and before the window closes.</summary>
    protected abstract (int AskAgain, int AskClose) Questions { get; }
    /// <summary>Price of another batch.</summary>
    protected abstract string Price { get; }

    public void Open(EquippedItem piece)
    {
        Piece = piece;
        if (!RollAnew()) return;
        view ??= Make();
        view.UIEnter();
        view.SettingPanel.Active = false;
        view.Title_Text.Text = GameUtil.GetText(Title);
        ShowFilters();
        Refresh(backToStart: true);
    }

    /// <summary>Closes the window; all results are lost.</summary>
    public void Close()
    {
        all = [];
        shown = [];
        chosen = null;
        if (view.Exists()) view.UILeave();
    }

    /// <summary>Redraws the list after a change of the piece.</summary>
    public void Refresh(bool backToStart = false)
    {
        if (view == null || all.Count == 0) return;
        ItemCellRenderer.FillItemCell(view.Piece, Piece.Item);
        ItemDetails.ShowStage(view.BatchStage_Image, Piece.Item);
        view.Name_Text.Text = GameUtil.GetItemNameText(Piece.Item);
        shown = filter.Count == 0 ? all : [.. all.Where(result => HasAll(result, filter)).OrderByDescending(result => AmountOf(result, filter[0]))];
        view.None_Text.Text = shown.Count == 0 ? GameUtil.GetText(WorkshopTexts.NoneHasWishes) : "";
        view.Results.BindDataSource(shown.ConvertAll(RowOf), backToStart);
        Choose(chosen == null ? 0 : shown.IndexOf(chosen));
    }

    bool RollAnew()
    {
        if (Roll() is not { Count: > 0 } results) return false;
        all = results;
        chosen = null;
        return true;
    }

    void Choose(int index)
    {
        chosen = shown.ElementAtOrDefault(index);
        if (chosen != null) view!.Results.SelectCell(index);
        else view!.Results.ClearSelectCell();
        view.Now.Text = Describe(null);
        view.Chosen.Text = chosen == null ? "" : Describe(chosen);
        view.TihuanBtn_Button.SetReady(chosen != null);
    }

    UIRefineBatchView Make()
    {
        UIRefineBatchView made = UIManager.Instance.GetItemUI<UIRefineBatchView>("uibag/uirefinebatch", UIManager.Instance.uiRoot)!;
        Bind(made.Beside, AskToClose);
        Bind(made.Close_Button, AskToClose);
        Bind(made.DoagainBtn_Button, AskToRollAgain);
        Bind(made.TihuanBtn_Button, () =>
        {
            Take(chosen);
            Refresh();
        });
        Bind(made.Setting_Button, ShowWishes);
        Bind(made.SettingOk_Button, KeepWishes);
        Bind(made.SettingClear_Button, ClearWishes);
        made.Results.OnTap(Choose);
        return made;

        static void Bind(Button button, Action clicked) => button.Clicked = () =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            clicked();
        };
    }

    void AskToClose() => ConfirmWinSys.Ask(GameUtil.GetText(Questions.AskClose), Close);

    void AskToRollAgain() => ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskAtPrice, GameUtil.GetText(Questions.AskAgain), Price), () =>
    {
        if (RollAnew()) Refresh(backToStart: true);
    });

    /// <summary>Shows a switch for each wished attribute. It hides the results that lack the attribute.</summary>
    void ShowFilters()
    {
        filter.Clear();
        view!.Filters.BindDataSource(Wishes.Count, (cell, i) => Fill(cell, Wishes[i], false, on =>
        {
            if (on) filter.Add(Wishes[i]);
            else filter.Remove(Wishes[i]);
            chosen = null;
            Refresh(backToStart: true);
        }));
    }

    /// <summary>Opens the list of all attributes, in which the player switches the wished ones on.</summary>
    void ShowWishes()
    {
        view!.SettingPanel.Active = true;
        uint[] ids = [.. Names.Keys];
        view.Wishes.BindDataSource(ids.Length, (cell, i) => Fill(cell, ids[i], Wishes.Contains(ids[i]), null));
    }

    void ClearWishes()
    {
        SaveWishes([]);
        ShowWishes();
        ShowFilters();
        Refresh(backToStart: true);
    }

    void KeepWishes()
    {
        uint[] ids = [.. Names.Keys.Zip(view!.Wishes.Object.AllBelow<Toggle>()).Where(wish => wish.Second.IsOn).Select(wish => wish.First)];
        if (ids.Length > MostWishes || ids.Length == 0 && Wishes.Count > 0)   // without earlier wishes, none is an answer
        {
            MessageTipSys.ShowMessage(ids.Length == 0 ? WorkshopTexts.NothingWished : WorkshopTexts.TooManyWishes);
            return;
        }
        SaveWishes(ids);
        view.SettingPanel.Active = false;
        ShowFilters();
        Refresh(backToStart: true);
    }

    /// <summary>Fills a cell with the switch for an attribute.</summary>
    void Fill(SceneObject cell, uint id, bool on, Action<bool>? changed)
    {
        Toggle toggle = cell.GetBelow<Toggle>()!;
        toggle.Changed = null;
        toggle.IsOn = on;
        toggle.Changed = changed;
        cell.GetBelow<Label>()!.Text = Names.GetValueOrDefault(id, "");
    }
}
