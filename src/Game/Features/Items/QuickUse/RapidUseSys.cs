namespace Qelmarch.Game;

/// <summary>
/// Everything about a thing that was tapped somewhere, beside what somebody of the team wears in its place. From the bag it can be
/// used on him at once.
/// </summary>
public sealed partial class RapidUseSys() : PageSys<RapidUseSys, UIRapidUsePageView>("uiplayer/uirapidusepage")
{
    BagItem item = new();
    Action? callback;
    bool showActions, showHeroList;
    List<HeroEntry> heroes = [];
    HeroEntry? hero, patient;

    /// <summary>A thing without a row has nothing to tell.</summary>
    /// <param name="showActions">It can be used, and strengthened.</param>
    /// <param name="showHeroList">The player chooses on whom.</param>
    public static void Open(BagItem item, bool showActions = false, bool showHeroList = false) => OpenWithCallback(item, null, showActions, showHeroList);

    /// <summary>For him alone; whoever has none of it only reads about it.</summary>
    public static void OpenFor(HeroEntry hero, BagItem item)
    {
        Instance.patient = hero;
        Open(item, showActions: item.Count > 0);
    }

    /// <param name="callback">What using a piece of equipment means there, in the place of wearing it.</param>
    public static void OpenWithCallback(BagItem item, Action? callback, bool showActions, bool showHeroList)
    {
        if (item.HasNoRecord) return;
        (Instance.item, Instance.callback, Instance.showActions, Instance.showHeroList) = (item, callback, showActions, showHeroList);
        CGameRoot.OverlapState(SystemEnum.RapidUse);
    }

    protected override void AddFunction()
    {
        heroes = patient == null ? Guests() : [patient];
        View.LeftPanel.Active = showHeroList && heroes.Count > 0;
        View.Heroes.OnTap(ChooseHero);
        View.Heroes.BindDataSource(heroes);
        foreach (Button button in (Button[])[View.Close_Button, View.Beside]) View.AddListeners(button, Sounds.Close, Close);
        View.AddListeners(View.LockBtn_Button, Sounds.Tap, SwitchLock);
        View.AddListeners(View.EnhanceBtn_Button, Sounds.Tap, Enhance);
        View.AddListeners(View.UseBtn_Button, Sounds.Tap, Use);
        ChooseHero(showHeroList ? WhoGains() : 0);
    }

    /// <summary>The team; for a meal also whoever stays at home and is still hungry.</summary>
    List<HeroEntry> Guests()
    {
        List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
        return !showHeroList || !CNetSys.IsMeal(item.TableId) ? team
            : [.. team, .. MainPlayerSys.Instance.m_herosData.Except(team).Where(one => Account.CanBeFed(one.HeroId, item.TableId))];
    }

    /// <summary>Who can still grow on a meal; anything else is shown to the first.</summary>
    int WhoGains() => item.Type == ItemType.E_Consume ? Math.Max(0, heroes.FindIndex(one => Account.CanBeFed(one.HeroId, item.TableId))) : 0;

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Guide_3004, () => ChooseHero(0));
        Listen(GameMsgID.E_Guide_3005, Use);
    }

    protected override void SysLeave()
    {
        (callback, patient) = (null, null);
        base.SysLeave();
    }

    /// <summary>Without a team the thing is still shown, compared with nobody's.</summary>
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
        bool isOther = worn != null && worn.Guid != item.Guid;
        View.CenterBgImg_Image.Active = isOther;
        View.Bare.Active = !isOther;
        View.WornPlace.Active = isOther || showHeroList && item.Type == ItemType.E_Equip;   // while the player goes through his team, nothing else moves
        // Five faces, and few know all their names.
        (View.Wearer.Text, View.Bare_Text.Text) = ($"{hero?.HeroData.hero_name}身上", $"{hero?.HeroData.hero_name}这个位置还空着。");
        if (isOther) ItemDetails.Show(View.Worn, worn, hero);
    }

    void ShowItem()
    {
        ItemDetails.Show(View.Item, item, hero);
        bool isEquip = item.Type == ItemType.E_Equip, isPlain = item.SubType is not (ItemType.E_Jade or ItemType.E_Duskfang);
        View.LockBtn_Button.Object.Active = isEquip && item.EquipRecord != null && callback == null;
        View.LockContent_Label.Text = GameUtil.GetText(item.IsLocked ? ItemTexts.Unlock : ItemTexts.Lock);
        View.EnhanceBtn_Button.Object.Active = isEquip && isPlain && callback == null && showActions;
        View.UseBtn_Button.Object.Active = showActions;
        View.UseBtn_Button.SetReady(!CNetSys.IsMeal(item.TableId) || hero == null || Account.CanBeFed(hero.HeroId, item.TableId));
        View.Title.Text = item.HasItemRecord || BagSys.Instance.GetItemCount(item.TableId) > 0 ? "手里这件" : "还没到手";
    }
}
