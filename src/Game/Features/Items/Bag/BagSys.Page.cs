namespace Qelmarch.Game;

// The page: seven tabs, and the details of the chosen item.
public sealed partial class BagSys
{
    /// <summary>The tabs, the items that they show, and their texts when they are empty.</summary>
    static readonly (ETabType Tab, ItemType Shown, int Empty)[] Tabs =
    [
        (ETabType.Bag_Equip, ItemType.E_Equip, ItemTexts.NoEquipment),
        (ETabType.Bag_Consume, ItemType.E_Consume, ItemTexts.NoMeals),
        (ETabType.Bag_Material, ItemType.E_Material, ItemTexts.NoMaterials),
        (ETabType.Bag_Task, ItemType.E_Task, ItemTexts.NoTaskItems),
        (ETabType.Bag_Kunfu, ItemType.E_KunfuBook, ItemTexts.NoGongBooks),
        (ETabType.Bag_Book, ItemType.E_Book, ItemTexts.NoSkillBooks),
        (ETabType.Bag_JadeGem, ItemType.E_JadeGem, ItemTexts.NoGems),
    ];

    const int Columns = 6;
    /// <summary>Pixels from one row to the next.</summary>
    const float RowPitch = 104;
    /// <summary>Pixels between two rows.</summary>
    const float RowGap = 8;

    /// <summary>Tabs with new items that the player hasn't looked at.</summary>
    readonly HashSet<ETabType> newTabs = [];
    ETabType tab = ETabType.Bag_Equip;
    List<BagItem> shownItems = [];
    BagItem? chosen;
    int chosenIndex;
    /// <summary>True when the bag has changed since the last redraw.</summary>
    bool isStale;

    /// <summary>Number of the chosen item in the list; -1 for none. Setting it is like a tap.</summary>
    [Promised] public int ChoosedIndex { get => View?.Content_ScrollRect.Choice ?? -1; set => View?.Content_ScrollRect.Tap(value); }

    /// <summary>Puts a red dot on each tab whose value is true. The others stay as they are.</summary>
    [Promised]
    public void SetRedNodeState(bool equip, bool consume, bool material, bool task, bool kunfu, bool book)
    {
        bool[] isNew = [equip, consume, material, task, kunfu, book];
        for (int i = 0; i < isNew.Length; i++)
            if (isNew[i]) newTabs.Add(Tabs[i].Tab);
        RefreshRedState();
    }

    /// <summary>Takes the red dot off the open tab.</summary>
    [Promised] public void ResetRedNodeFlag() => newTabs.Remove(tab);

    /// <summary>Puts a red dot on the tab of a new item, and on the button of the bag.</summary>
    public void RaiseRedDot(BagItem item)
    {
        ItemType type = MarkedTabOf(item);
        ETabType marked = Array.Find(Tabs, entry => entry.Shown == type).Tab;
        bool isShown = IsSysEnter && marked == tab;
        if (marked != ETabType.None && !isShown) newTabs.Add(marked);
        RefreshRedState();
        if (!IsSysEnter) MainGamePageSys.Instance.SetBagRedFlag(true);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.CompoundBtn_Button, Sounds.Tap, Compound);
        View.AddListeners(View.StrengthBtn_Button, Sounds.Tap, Use);
        View.AddListeners(View.SellBtn_Button, Sounds.Tap, Sell);
        View.AddListeners(View.ComposeBtn_Button, Sounds.Tap, BreakUp);
        View.Content_ScrollRect.onCellClick = (_, i) => Choose(i);
        ChoiceFrame.Follow(View.Content_ScrollRect, GameMsgID.E_CellCheck);
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";

        View.Tabs.AllBelow<TabTypeBtn>().Find(static button => button.Type == ETabType.Bag_Equip)!.SetState(true);
        ShowTab(ETabType.Bag_Equip);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args =>
        {
            if (args is GameNotify chosenTab && chosenTab.intContent != (int)tab) ShowTab((ETabType)chosenTab.intContent);
        });
        // Scripts take the choice back by firing the event without a cell.
        Listen(GameMsgID.E_CellCheck, args => { if (args is not GameNotify { objContent: not null }) Show(null); });
        Listen(GameMsgID.E_BagUpdate, () => isStale = true);
        Listen(GameMsgID.E_Guide_3003, Use);
    }

    void ShowTab(ETabType next)
    {
        if (!Array.Exists(Tabs, entry => entry.Tab == next)) return;
        tab = next;
        newTabs.Remove(next);
        RefreshRedState();
        Bind(backToStart: true);
        Choose(0, silent: true);
    }

    /// <summary>Shows the red dots of tabs whose new items are still in the bag.</summary>
    public void RefreshRedState()
    {
        if (!IsSysEnter) return;
        foreach (TabTypeBtn button in View.Tabs.AllBelow<TabTypeBtn>()) button.SetRed(newTabs.Contains(button.Type) && HoldsItems(button.Type));
    }

    bool HoldsItems(ETabType wanted)
    {
        ItemType type = Array.Find(Tabs, entry => entry.Tab == wanted).Shown;
        return allItems.Exists(item => !item.HasNoRecord && MarkedTabOf(item) == type);
    }

    /// <summary>Takes the red dot off the button of the bag when heroes have put on all new equipment before the player looked at it.</summary>
    void ForgetGoneItems()
    {
        if (newTabs.Count == 0) return;
        all = null;   // the list may be older than an item that has just come
        if (newTabs.Any(HoldsItems)) return;
        newTabs.Clear();
        MainGamePageSys.Instance.SetBagRedFlag(false);
    }

    /// <summary>Chips of jades lie among the materials, but mark the tab of jades.</summary>
    static ItemType MarkedTabOf(BagItem item) => item.SubType == ItemType.E_Jadechip ? ItemType.E_JadeGem : TabOf(item);

    void Bind(bool backToStart)
    {
        (_, ItemType type, int empty) = Array.Find(Tabs, entry => entry.Tab == tab);
        shownItems = [.. GetDatasWithType(type)];
        View.Empty.Active = shownItems[0].HasNoRecord;
        View.Empty_Text.Text = GameUtil.GetText(empty);
        // Fills the page with whole rows.
        int places = Columns * (int)((View.Content_ScrollRect.Object.Rect!.Size.Y + RowGap) / RowPitch);
        while (shownItems.Count < places || shownItems.Count % Columns > 0) shownItems.Add(new());
        View.Content_ScrollRect.BindDataSource(shownItems, backToStart);
    }

    // Several changes in one frame are shown by one redraw.
    protected override void OnAfterUpdate()
    {
        if (!isStale) return;
        isStale = false;
        if (IsSysEnter) Redraw();
        else ForgetGoneItems();
    }

    /// <summary>Keeps the chosen item, or chooses the one that has taken its place.</summary>
    void Redraw()
    {
        Bind(backToStart: false);
        RefreshRedState();
        int at = chosen is { HasNoRecord: false } ? shownItems.FindIndex(item => item.Guid == chosen.Guid) : -1;
        if (at < 0) Pointer.Renew();   // a double click doesn't use the next item, too
        Choose(at >= 0 ? at : Math.Min(chosenIndex, shownItems.Count - 1), silent: true);
    }

    void Choose(int index, bool silent = false)
    {
        if (!silent) AudioManager.Instance.PlaySound(Sounds.Tap);
        View.Content_ScrollRect.SelectCell(View.Empty.Active ? -1 : index);
        chosenIndex = index;
        Show(shownItems[index]);
    }

    /// <summary>Shows an item with its buttons; null and empty cells show none.</summary>
    void Show(BagItem? item)
    {
        chosen = item;
        View.Chosen.Active = item is { HasNoRecord: false };
        View.Unchosen.Active = !View.Chosen.Active;
        if (View.Chosen.Active) ItemDetails.Show(View.Details, item);
        ShowButtons();
    }

    void ShowButtons()
    {
        (bool use, bool compound, bool sell, bool breakUp) = chosen is { HasNoRecord: false } item ? ActionsOf(item) : default;
        View.StrengthBtn_Button.Object.Active = use;
        View.CompoundBtn_Button.Object.Active = compound;
        View.SellBtn_Button.Object.Active = sell;
        View.ComposeBtn_Button.Object.Active = breakUp;
    }

    /// <summary>Which buttons an item has.</summary>
    internal static (bool Use, bool Compound, bool Sell, bool BreakUp) ActionsOf(BagItem item) => item switch
    {
        { SubType: ItemType.E_DuskfangChip or ItemType.E_Jadechip } => (false, true, true, false),
        { SubType: ItemType.E_Duskfang or ItemType.E_Jade } => (true, false, false, true),
        { Type: ItemType.E_Equip or ItemType.E_Consume } or { SubType: ItemType.E_Box } => (true, false, HasPrice(item), false),
        { SubType: ItemType.E_Map, TableId: AppHelper.TreasureMapThree } => (true, false, true, false),
        { SubType: ItemType.E_Map } => (true, true, false, false),
        _ => (false, false, HasPrice(item), false),
    };

    /// <summary>False for gifts and keys of the story, which the player must not lose by mistake.</summary>
    static bool HasPrice(BagItem item) => item.ItemData?.data.price_sell > 0;
}
