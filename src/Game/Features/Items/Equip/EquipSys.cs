namespace Qelmarch.Game;

public sealed class UIEquipPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly SceneObject Tabs = null!, Workshop = null!;
    [Bind] public readonly Label PlayerID_Text = null!;
    [Bind] public readonly HelpBtn Question = null!;
}

/// <summary>The workshop: seven tabs that improve equipment.</summary>
public sealed class EquipSys() : PageSys<EquipSys, UIEquipPageView>("uibag/uiequippage")
{
    readonly Dictionary<ETabType, IEquipTab> tabs = new()
    {
        [ETabType.Equip_Tunshi] = new DevourTab(),
        [ETabType.Equip_Inherit] = new InheritTab(),
        [ETabType.Equip_Xilian] = new WashTab(),
        [ETabType.Equip_RongZhu] = new FuseTab(),
        [ETabType.Equip_Seal] = new SealTab(),
        [ETabType.Equip_Yaodao] = new DuskfangTab(),
        [ETabType.Equip_Jade] = new JadeTab(),
    };

    /// <summary>Levels at which tabs open, and the texts before that.</summary>
    static readonly Dictionary<ETabType, (uint Level, int Refusal)> Gates = new()
    {
        [ETabType.Equip_RongZhu] = (55, WorkshopTexts.FusingOpensLater),
        [ETabType.Equip_Seal] = (75, WorkshopTexts.SealingOpensLater),
    };

    /// <summary>Opacity of the buttons of closed tabs.</summary>
    const float ClosedAlpha = .45f;

    ETabType tab = ETabType.Equip_Tunshi;
    /// <summary>True when what the tabs show has changed since the last redraw.</summary>
    bool isStale;

    /// <summary>Guid of the piece that the player has chosen; 0 for none.</summary>
    internal int ChosenGuid { get; set; }

    // Numbers of the chosen pieces and results in the lists of the open tab; -1 for none. Setting one is like a tap.
    [Promised] public int LeftSelectedIndex { get => Choice<PieceListView>(); set => Tap<PieceListView>(value); }
    [Promised] public int XiLianSelectedIndex { get => Choice<PieceListView>(); set => Tap<PieceListView>(value); }
    [Promised] public int BatchSelectedIndex { get => Choice<UIRefineBatchView>(); set => Tap<UIRefineBatchView>(value); }
    [Promised] public int JadeBatchSelectedIndex { get => Choice<UIRefineBatchView>(); set => Tap<UIRefineBatchView>(value); }

    // Prices of work on jades, which scripts can change.
    [Promised] public KeyValue gem_unequip_mats => Account.gem_unequip_mats;
    [Promised] public KeyValue jade_openhole_mats => Account.jade_openhole_mats;
    [Promised] public KeyValue jade_levelup_coin_mats => Account.jade_levelup_coin_mats;
    [Promised] public KeyValue jade_roll_mats => Account.jade_roll_mats;

    /// <summary>Ends the feeding of a Duskfang by a button that the player still holds.</summary>
    [Promised] public void OnPressUp() => ((DuskfangTab)tabs[ETabType.Equip_Yaodao]).StopFeeding();

    /// <param name="tab">None opens the first tab.</param>
    [Promised]
    public static void OpenSys(ETabType tab)
    {
        if (Instance.IsSysEnter) Instance.SwitchTab(tab);
        else if (Instance.tabs.ContainsKey(tab) && Instance.IsOpenOrTell(tab)) Instance.tab = tab;
        CGameRoot.SwitchOverlapUIState(SystemEnum.Equip);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.PlayerID_Text.Text = $"ID:{AccountMag.PlayerID}";
        foreach (TabTypeBtn button in View.Tabs.AllBelow<TabTypeBtn>()) button.Object.GetOrAdd<Group>().Alpha = IsOpen(button.Type) ? 1 : ClosedAlpha;
        MarkTab();
        tabs[tab].Open(View.Workshop);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args => { if (args is GameNotify chosenTab) SwitchTab((ETabType)chosenTab.intContent); });
        Listen(GameMsgID.E_BagUpdate, MarkStale);
        Listen(GameMsgID.E_HeroUpdate, MarkStale);
        Listen(GameMsgID.E_Account_Money, MarkStale);
        Listen(GameMsgID.E_OnlineNewDay, MarkStale);

        // Several changes in one frame are shown by one redraw.
        void MarkStale() => isStale = true;
    }

    protected override void OnUpdate() { if (IsSysEnter) tabs[tab].Update(); }

    protected override void OnAfterUpdate()
    {
        if (!isStale || !IsSysEnter) return;
        isStale = false;
        tabs[tab].Refresh();
    }

    protected override void SysLeave()
    {
        tabs[tab].Close();
        tab = ETabType.Equip_Tunshi;
        ChosenGuid = 0;
        base.SysLeave();
    }

    static int Choice<TPart>() where TPart : Component => ListOf<TPart>()?.Choice ?? -1;

    static void Tap<TPart>(int index) where TPart : Component => ListOf<TPart>()?.Tap(index);

    /// <summary>The list in an open part of the workshop; null while it is closed.</summary>
    static ScrollViewLooper? ListOf<TPart>() where TPart : Component =>
        UIManager.Instance.uiRoot.AllBelow<TPart>().Find(static part => part.Object.IsActive)?.Object.GetBelow<ScrollViewLooper>();

    void SwitchTab(ETabType next)
    {
        if (next == tab || !tabs.ContainsKey(next)) return;
        if (IsOpenOrTell(next))
        {
            tabs[tab].Close();
            tab = next;
            tabs[tab].Open(View.Workshop);
        }
        MarkTab();
    }

    /// <summary>True when the tab is open; otherwise tells the player when it will be.</summary>
    bool IsOpenOrTell(ETabType wanted)
    {
        if (IsOpen(wanted)) return true;
        MessageTipSys.ShowMessage(Gates[wanted].Refusal);
        return false;
    }

    static bool IsOpen(ETabType wanted) => !Gates.TryGetValue(wanted, out (uint Level, int Refusal) gate) || AccountMag.Level >= gate.Level;

    void MarkTab()
    {
        foreach (TabTypeBtn button in View.Tabs.AllBelow<TabTypeBtn>())
            if (button.Type == tab) button.SetState(true);
    }
}
