namespace Qelmarch.Game;

public sealed class UIExploreView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, FreeBuyBtn = null!, BuyBtn = null!, ChallangeBtn = null!;
    [Bind] public readonly Image map_Image = null!;
    [Bind] public readonly SceneObject Completed = null!, Completed_Boss = null!, Redraw = null!, Calm = null!;
    [Bind] public readonly GridLayoutHelper Moods = null!;
    [Bind] public readonly Label ChallengeDesc_Text = null!, Lv_Text = null!, MapName_Text = null!;
    [Bind] public readonly UIBagItemView FreeWashMaterial = null!, WashMaterial = null!, ChallengeMaterial = null!;
}

/// <summary>The entrance of a secret map: its entries, which change monsters and drops, and the price of entering.</summary>
public sealed class ExploreSys() : PageSys<ExploreSys, UIExploreView>("uiexplore/uiexplore")
{
    /// <summary>Item whose picture stands for an advert.</summary>
    [Ref(typeof(ResItemInfo))] const uint AdvertItem = 2160014;

    /// <summary>Id of the secret map.</summary>
    uint map;

    public static void OpenSys(uint mapId)
    {
        Instance.map = mapId;
        CGameRoot.SwitchStateSingleton(SystemEnum.Explore);
    }

    /// <summary>The secret map; null when the tables don't know its id.</summary>
    ResMapData? Place => TableResMgr.GetRecordById<ResMapData>(map);

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, static () => CGameRoot.SwitchStateSingleton(SystemEnum.Main));
        View.AddListeners(View.ChallangeBtn, Sounds.Tap, GoIn);
        View.AddListeners(View.BuyBtn, Sounds.Tap, Redraw);
        View.AddListeners(View.FreeBuyBtn, Sounds.Tap, () => AdController.Instance.ShowPosAds(AdType.Mijing, View.FreeBuyBtn, Roll));
        if (Place == null) Log.Error($"封印地图模块：{map}表中不存在！");
        else if (Account.GetMapEntry(map).Count == 0) Roll();
        Refresh();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, Refresh);

    void Refresh()
    {
        if (!IsSysEnter || Place is not { } place) return;
        View.Completed.Active = Account.GetMapEntry_Clear(map);
        View.Completed_Boss.Active = Account.GetMapEntry_BossClear(map);
        View.map_Image.Sprite = Assets.Sprite(place.data.picture);
        View.MapName_Text.Text = place.data.name;
        View.Lv_Text.Text = GameUtil.GetText(ModeTexts.SecretMapLevel, place.data.monster_level);
        ItemCellRenderer.FillCostCell(View.WashMaterial, AppHelper.SecretMapTicketWash, 1);
        View.BuyBtn.SetReady(Account.GetItemCount(AppHelper.SecretMapTicketWash) > 0);
        string adverts = ItemCellRenderer.CostText((ulong)Account.GetLastAdNum(AdType.Mijing), 1);
        ItemCellRenderer.FillItemCell(View.FreeWashMaterial, new BagItem(AdvertItem, 1), extraText: adverts);
        uint key = CNetSys.KeyOf(place);
        ItemCellRenderer.FillCostCell(View.ChallengeMaterial, key, 1);
        View.ChallangeBtn.SetReady(Account.GetItemCount(key) > 0);
        View.ChallengeDesc_Text.Text = GameUtil.GetText(ModeTexts.SecretMapCosts, GameUtil.GetItemName(key));
        IReadOnlyList<uint> entries = Account.GetMapEntry(map);
        View.Calm.Active = entries.Count == 0;
        View.Redraw.Active = entries.Count < 4;   // a longer list covers the button
        View.Moods.BindDataSource(entries.Count, (line, i) =>
        {
            string name = TableResMgr.GetRecordById<ResMapEntryData>(entries[i])?.data.name ?? "";
            // Each further entry gives the texts the colour of a higher quality.
            line.Find<Label>("Mood")!.Text = entries.Count <= MapEntryDraw.Most ? GameUtil.ColorText(name, entries.Count + 1) : name;
        });
    }

    /// <summary>Draws other entries for nothing: for a map without any, and after an advert.</summary>
    void Roll()
    {
        if (Place is { } place) Account.SetMapEntry(map, MapEntryDraw.Draw(place.data.level));
        Refresh();
    }

    /// <summary>Draws other entries for a ticket.</summary>
    void Redraw()
    {
        if (Place is not { } place || !Account.RedrawMapEntry(place)) return;
        Pointer.IgnoreSecondClick();
        Refresh();
    }

    void GoIn()
    {
        if (CGameRoot.mCurState != SystemEnum.Explore) return;   // a second tap while the map loads must not pay again
        if (Place is not { } place || !Account.UnlockPlace(place)) return;
        MapSceneSys.Instance.ChangeMap(map, EMapLoadType.E_Transfer);
    }
}
