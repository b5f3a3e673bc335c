using System.Collections;

namespace Qelmarch.Game;

public sealed class UIFuseTabView : BaseUIView
{
    [Bind] public readonly ScrollViewLooper Pieces = null!;
    [Bind] public readonly SceneObject Empty_Text = null!;
    [Bind] public readonly Label SuccessRate_Text = null!, RongzhuBaoDi = null!;
    [Bind] public readonly UIBagItemView RongZhuMaterialItem1 = null!, RongZhuMaterialItem2 = null!, RongZhuMaterialItem3 = null!, RongZhuResultItem = null!;
    [Bind] public readonly SceneObject Fire = null!;
    [Bind] public readonly UICostView Gloves = null!;
    [Bind] public readonly Toggle ProtectToggle = null!;
    [Bind] public readonly Button RongzhuBtn_Button = null!;
    /// <summary>Covers the page while pieces are smelted.</summary>
    [Bind] public readonly SceneObject RongzhuNullImage = null!;
}

/// <summary>Smelts pieces of one stage into a better one: three of the first stage, or two of the second with starter.</summary>
public sealed class FuseTab() : EquipTab<UIFuseTabView>("uibag/uiequipfuse")
{
    [Ref(typeof(ResGameResInfo))] const uint FlameEffect = 11000023;
    /// <summary>How often the fire flares up while pieces are smelted.</summary>
    const int Flames = 5;
    /// <summary>Seconds from one flame to the next.</summary>
    const float FlameSeconds = .6f;
    /// <summary>Height of the flames above the fire's foot, in pixels.</summary>
    const float FlameHeight = 40;

    /// <summary>The slots by number, from 1 on; an empty slot holds an empty item.</summary>
    readonly Dictionary<int, BagItem> slots = [];
    List<BagItem> pieces = [];
    BagItem result = new();

    /// <summary>Pieces in the slots.</summary>
    IEnumerable<BagItem> Filled => slots.Values.Where(item => item.HasItemRecord);

    /// <summary>Stage of the pieces in the slots; 0 when they are empty.</summary>
    int Stage => Filled.Select(item => item.EquipData?.data.stage ?? 0).FirstOrDefault(stage => stage > 0);

    /// <summary>How many pieces are smelted at once. At the second stage, the starter takes the third slot.</summary>
    int PiecesNeeded => Stage == 2 ? 2 : 3;

    protected override void Bind()
    {
        View.Pieces.onCellClick = (_, i) => { if (!pieces[i].HasNoRecord) Tap(pieces[i]); };
        On(View.RongzhuBtn_Button, Fuse);
        View.ProtectToggle.Changed = _ => AudioManager.Instance.PlaySound(Sounds.Tap);
        UIBagItemView[] cells = [View.RongZhuMaterialItem1, View.RongZhuMaterialItem2, View.RongZhuMaterialItem3];
        for (int i = 0; i < cells.Length; i++)
        {
            int slot = i + 1;
            UIEventListener.Get(cells[i].Object.Parent!).onClick = _ => { if (slots[slot].HasItemRecord) Tap(slots[slot]); };
        }
    }

    protected override void Begin()
    {
        for (int slot = 1; slot <= 3; slot++) slots[slot] = new();
        result = new();
        View.RongzhuNullImage.Active = false;
        Notify.Event.Register(GameMsgID.E_RongzhuSuccess, this, args => result = new BagItem((args as GameNotify)?.objContent as ItemOneCs));
    }

    // Closing the tab stops a smelting that has just begun, before any piece is taken.
    public override void Close()
    {
        Notify.Event.Unregister(this);
        base.Close();
    }

    public override void Refresh()
    {
        pieces = BagSys.Instance.GetRongzhuEquips();
        foreach ((int slot, BagItem item) in slots.ToArray())
            if (item.HasItemRecord && !pieces.Exists(piece => piece.Guid == item.Guid)) slots[slot] = new();
        if (!Filled.Any()) slots[3] = new();

        View.Empty_Text.Active = pieces.Count == 0;
        View.Pieces.BindDataSource(pieces, backToStart: false);
        View.Pieces.SelectCells(Filled.Select(item => pieces.FindIndex(piece => piece.Guid == item.Guid)));

        ItemCellRenderer.FillItemCell(View.RongZhuMaterialItem1, slots[1]);
        ItemCellRenderer.FillItemCell(View.RongZhuMaterialItem2, slots[2]);
        if (Stage == 2) ItemCellRenderer.FillCostCell(View.RongZhuMaterialItem3, CNetSys.Starter, (ulong)StarterNeeded);
        else ItemCellRenderer.FillItemCell(View.RongZhuMaterialItem3, slots[3]);
        ItemCellRenderer.FillItemCell(View.RongZhuResultItem, result, clickable: !result.HasNoRecord);
        View.Fire.Active = result.HasNoRecord;
        View.RongZhuResultItem.Object.Active = !result.HasNoRecord;

        ItemCellRenderer.FillCost(View.Gloves, CNetSys.OvenGlove, (ulong)GlovesNeeded);
        View.SuccessRate_Text.Text = Stage == 0 ? "0%" : $"{Account.SmeltChance(Stage):0.##}%";
        View.RongzhuBtn_Button.SetReady(Filled.Count() >= PiecesNeeded);
        View.RongzhuBaoDi.Text = Stage switch { 0 => GameUtil.GetText(WorkshopTexts.PutPiecesIn), 1 => "", _ => SureAfter };
    }

    static float GlovesNeeded => GameUtil.GetControlVal(PriceValues.GlovesForSmelting);
    static float StarterNeeded => GameUtil.GetControlVal(PriceValues.StarterForSmelting);
    /// <summary>Says when smelting is sure to succeed.</summary>
    static string SureAfter => Account.SmeltFailures is { } failed
        ? GameUtil.GetText(WorkshopTexts.SmeltsAfter, failed) : GameUtil.GetText(WorkshopTexts.SmeltsForCertain);

    /// <summary>Takes a piece out of its slot, or shows another one before it is put in.</summary>
    void Tap(BagItem item)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        result = new();
        int slot = slots.FirstOrDefault(entry => entry.Value.Guid == item.Guid && item.Guid != 0).Key;
        if (slot > 0)
        {
            slots[slot] = new();
            Refresh();
        }
        else if (Filled.Count() >= PiecesNeeded) MessageTipSys.ShowMessage(WorkshopTexts.SlotsAreFull);
        else RapidUseSys.OpenWithCallback(item, () => Put(item), showActions: true, showHeroList: true);
    }

    void Put(BagItem item)
    {
        int stage = item.EquipData?.data.stage ?? 0;
        if (stage is not (1 or 2)) MessageTipSys.ShowMessage(RefusalTexts.StageCantBeSmelted);
        else if (Stage != 0 && Stage != stage) MessageTipSys.ShowMessage(WorkshopTexts.AnotherStage);
        else slots[slots.First(entry => entry.Value.HasNoRecord).Key] = item;
        Refresh();
    }

    void Fuse()
    {
        if (Filled.Count() < PiecesNeeded) MessageTipSys.ShowMessage(RefusalTexts.TooFewPiecesToSmelt);
        else if (Stage == 2 && BagSys.Instance.GetItemCount(CNetSys.Starter) < StarterNeeded)
            MessageTipSys.ShowMessage(MissingTexts.NamedItem, GameUtil.GetItemName(CNetSys.Starter));
        else if (View.ProtectToggle.IsOn && BagSys.Instance.GetItemCount(CNetSys.OvenGlove) < GlovesNeeded)
            MessageTipSys.ShowMessage(MissingTexts.OvenGloves);
        else if (Risks is { Length: > 0 } risks) ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToSmelt, risks), () => View.Run(Smelt()));
        else View.Run(Smelt());
    }

    /// <summary>Warnings before smelting; empty when there is no risk.</summary>
    string Risks =>
        (Filled.Any(static item => item.EatLevel > 0) ? $"{GameUtil.GetText(WorkshopTexts.TraitsWillMelt)}\n" : "")
        + (!View.ProtectToggle.IsOn && Account.SmeltChance(Stage) < 100 && Filled.Any(static item => item.Quality >= (int)ItemQuality.E_Purple)
            ? $"{GameUtil.GetText(WorkshopTexts.PiecesMayMelt)}\n" : "");

    IEnumerator Smelt()
    {
        View.RongzhuNullImage.Active = true;
        AudioManager.Instance.PlaySound(Sounds.Melted);
        for (int flame = 0; flame < Flames; flame++)
        {
            UICommonSys.PlayEffectAt(FlameEffect, View.Fire, y: FlameHeight);
            yield return Wait.Seconds(FlameSeconds);
        }
        Account.RongzhuItem(slots, View.ProtectToggle.IsOn, Stage);
        View.RongzhuNullImage.Active = false;
        Refresh();
    }
}
