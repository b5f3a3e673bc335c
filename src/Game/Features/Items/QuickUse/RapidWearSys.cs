namespace Qelmarch.Game;

public sealed class UIRapidWearPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Beside = null!, Lock_Button = null!, Left_Button = null!, Right_Button = null!;
    [Bind("MainTweener/BtnGroup/Lock_Button/Text")] public readonly Label LockContent_Label = null!;
    [Bind("MainTweener/BtnGroup/Right_Button/Text")] public readonly Label RightContent_Label = null!;
    [Bind] public readonly ScrollViewLooper Pieces = null!;
    [Bind] public readonly UIItemDetailsView Details = null!;
}

public sealed class UIWearItemView : BaseUIView
{
    [Bind] public readonly UIBagItemView Item = null!;
    [Bind] public readonly SceneObject flagObj = null!;
}

/// <summary>A piece that fits the place, with a mark when the hero wears it.</summary>
public sealed class WearItemCell : BaseUIViewCell<UIWearItemView, BagItem>
{
    protected override void Fill(UIWearItemView view, BagItem data)
    {
        ItemCellRenderer.FillItemCell(view.Item, data);
        view.flagObj.Active = RapidWearSys.Instance.IsWorn(data);
    }

    public override void ChooseBlockData(bool selected) => ItemCellRenderer.SetActiveSafe(View?.Item, selected);
}

/// <summary>Lists the pieces for one place of a hero: the worn one first, then those of the bag.</summary>
public sealed class RapidWearSys() : PageSys<RapidWearSys, UIRapidWearPageView>("uiplayer/uirapidwearpage")
{
    /// <summary>Cells of the list; empty ones fill it up.</summary>
    const int Places = 24;

    List<BagItem> items = [];
    HeroEntry? hero;
    /// <summary>Number of the chosen piece in `items`.</summary>
    int index;

    BagItem Chosen => items[index];

    /// <summary>Number of the chosen piece in the list; -1 for none. Setting it is like a tap.</summary>
    [Promised] public int ChoosedIndex { get => View?.Pieces.Choice ?? -1; set => View?.Pieces.Tap(value); }

    /// <summary>Opens the page for a hero. Does nothing when the list is empty.</summary>
    public static void Open(HeroEntry hero, IEnumerable<BagItem> items)
    {
        Instance.hero = hero;
        Instance.items = [.. items];
        Instance.index = 0;
        if (Instance.items.Count == 0) return;
        while (Instance.items.Count < Places) Instance.items.Add(new());
        CGameRoot.OverlapState(SystemEnum.RapidWear);
    }

    public bool IsWorn(BagItem item) => item.Guid != 0 && hero != null && Account.FindEquipByGuid(item.Guid, hero.HeroId) != null;

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Beside, Sounds.Close, Close);
        View.AddListeners(View.Left_Button, Sounds.Tap, () => EquipEnhanceSys.Open(Chosen, IsWorn(Chosen) ? hero!.HeroId : 0));
        View.AddListeners(View.Right_Button, Sounds.Tap, WearOrTakeOff);
        View.AddListeners(View.Lock_Button, Sounds.Tap, SwitchLock);
        View.Pieces.onCellClick = (_, i) =>
        {
            if (items[i].HasNoRecord) return;
            AudioManager.Instance.PlaySound(Sounds.Tap);
            Choose(i);
        };
        ChoiceFrame.Follow(View.Pieces, GameMsgID.E_CellCheck);
        View.Pieces.BindDataSource(items);
        View.Pieces.ScrollTo(index);
        Choose(index);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_BagUpdate, Redraw);
        Listen(GameMsgID.E_HeroUpdate, Redraw);
    }

    void Choose(int chosen)
    {
        index = chosen;
        View.Pieces.SelectCell(chosen);
        ItemDetails.Show(View.Details, Chosen, hero);
        View.Left_Button.Object.Active = Chosen.SubType is not (ItemType.E_Jade or ItemType.E_Duskfang);
        View.RightContent_Label.Text = GameUtil.GetText(IsWorn(Chosen) ? ItemTexts.TakeOff : ItemTexts.Wear);
        View.Lock_Button.Object.Active = Chosen.EquipRecord != null;
        View.LockContent_Label.Text = GameUtil.GetText(Chosen.IsLocked ? ItemTexts.Unlock : ItemTexts.Lock);
    }

    void WearOrTakeOff()
    {
        if (IsWorn(Chosen)) Account.TakeOffEquip(hero!.HeroId, Chosen.ItemRecord);
        else if (!Account.PutOnEquip(hero!.HeroId, Chosen.ItemRecord!)) AudioManager.Instance.PlaySound(Sounds.Refused);
        Pointer.Renew();   // a double click doesn't undo it
    }

    void SwitchLock()
    {
        if (Chosen.IsLocked) Account.UnLockEquip(Chosen.Guid);
        else Account.LockEquip(Chosen.Guid);
    }

    /// <summary>Redraws the list in its old order. Pieces that have gone leave their cells empty.</summary>
    void Redraw()
    {
        for (int i = 0; i < items.Count; i++)
            if (items[i].HasItemRecord && !IsWorn(items[i]) && Account.FindEquipByGuid(items[i].Guid, 0) == null) items[i] = new();
        View.Pieces.BindDataSource(items, backToStart: false);
        Choose(Chosen.HasNoRecord ? Math.Max(0, items.FindIndex(item => !item.HasNoRecord)) : index);
    }
}
