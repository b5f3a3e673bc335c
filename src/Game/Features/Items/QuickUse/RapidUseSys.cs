namespace Qelmarch.Game;

/// <summary>Describes an item that was tapped, beside the one that a hero wears in its place. Opened from the bag, it uses the item on a hero.</summary>
public sealed partial class RapidUseSys() : PageSys<RapidUseSys, UIRapidUsePageView>("uiplayer/uirapidusepage")
{
    BagItem item = new();
    Action? callback;
    bool showActions, showHeroList;
    List<HeroEntry> heroes = [];
    /// <summary>Chosen hero; null when the line-up is empty.</summary>
    HeroEntry? hero;
    /// <summary>The only hero on whom the item can be used; null offers the line-up.</summary>
    HeroEntry? patient;

    /// <summary>Number of the chosen hero in the list; -1 for none. Setting it is like a tap.</summary>
    [Promised] public int ChoosedIndex { get => View?.Heroes.Choice ?? -1; set => View?.Heroes.Tap(value); }

    /// <param name="showActions">Shows the buttons that use and enhance the item.</param>
    /// <param name="showHeroList">Shows the list of heroes, so that the player can choose one.</param>
    public static void Open(BagItem? item, bool showActions = false, bool showHeroList = false) => OpenWithCallback(item, null, showActions, showHeroList);

    /// <summary>Offers a medicine to one hero; without any in the bag it is only described.</summary>
    public static void OpenFor(HeroEntry hero, BagItem item)
    {
        Instance.patient = hero;
        Open(item, showActions: item.Count > 0);
    }

    /// <param name="callback">Called instead of wearing the equipment; null wears it.</param>
    public static void OpenWithCallback(BagItem? item, Action? callback, bool showActions, bool showHeroList)
    {
        if (item is not { HasNoRecord: false }) return;
        Instance.item = item;
        Instance.callback = callback;
        Instance.showActions = showActions;
        Instance.showHeroList = showHeroList;
        CGameRoot.OverlapState(SystemEnum.RapidUse);
    }

    protected override void AddFunction()
    {
        heroes = patient == null ? MainPlayerSys.Instance.GetBattleHeroes() : [patient];
        View.LeftPanel.Active = showHeroList && heroes.Count > 0;
        View.Heroes.OnTap(ChooseHero);
        ChoiceFrame.Follow(View.Heroes, GameMsgID.E_HeroCheck, "Check_Image", ChoiceFrame.AroundHero);
        View.Heroes.BindDataSource(heroes);
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Beside, Sounds.Close, Close);
        View.AddListeners(View.LockBtn_Button, Sounds.Tap, SwitchLock);
        View.AddListeners(View.EnhanceBtn_Button, Sounds.Tap, Enhance);
        View.AddListeners(View.UseBtn_Button, Sounds.Tap, Use);
        ChooseHero(0);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Guide_3004, () => ChooseHero(0));
        Listen(GameMsgID.E_Guide_3005, Use);
    }

    protected override void SysLeave()
    {
        callback = null;
        patient = null;
        base.SysLeave();
    }

    /// <summary>Chooses a hero of the list, and compares the item with what the hero wears.</summary>
    void ChooseHero(int index)
    {
        hero = index < heroes.Count ? heroes[index] : null;
        View.Heroes.SelectCell(index);
        ShowWorn();
        ShowItem();
    }

    void ShowWorn()
    {
        BagItem? worn = item.Type == ItemType.E_Equip ? hero?.GetWornItem(item.Slot) : null;
        bool isShown = worn != null && (showHeroList || worn.Guid != item.Guid);
        View.CenterBgImg_Image.Active = isShown;
        View.Bare.Active = !isShown;
        View.WornPlace.Active = isShown || showHeroList && item.Type == ItemType.E_Equip;   // keeps its room while heroes are chosen
        string name = hero?.HeroData.hero_name ?? "";
        View.Wearer.Text = GameUtil.GetText(ItemTexts.WornBy, name);
        View.Bare_Text.Text = GameUtil.GetText(ItemTexts.WearsNothing, name);
        if (isShown) ItemDetails.Show(View.Worn, worn, hero);
    }

    void ShowItem()
    {
        ItemDetails.Show(View.Item, item, hero);
        bool isEquip = item.Type == ItemType.E_Equip;
        bool canBeEnhanced = isEquip && item.SubType is not (ItemType.E_Jade or ItemType.E_Duskfang);
        View.LockBtn_Button.Object.Active = isEquip && item.EquipRecord != null && callback == null;
        View.LockContent_Label.Text = GameUtil.GetText(item.IsLocked ? ItemTexts.Unlock : ItemTexts.Lock);
        View.EnhanceBtn_Button.Object.Active = canBeEnhanced && callback == null && showActions;
        View.UseBtn_Button.Object.Active = showActions;
        View.UseContent_Label.Text = GameUtil.GetText(callback == null ? Words.Use : ItemTexts.PutOnBench);
        bool isOwned = item.HasItemRecord || Account.GetItemCount(item.TableId) > 0;
        View.Title.Text = GameUtil.GetText(isOwned ? ItemTexts.InHand : ItemTexts.NotOwned);
    }
}
