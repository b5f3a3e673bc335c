/*
 * Shows the tab that rolls new attributes for a piece, paid with materials or an advert, or many
 * at once through WashBatch. Refresh decides which piece is meant and stores it in a field that
 * the button handlers read. A roll only fills the swap list of the piece's record; the swap button
 * then asks Account to put it in place.
 */
namespace Qelmarch.Game;

public sealed class UIWashTabView : BaseUIView
{
    [Bind] public readonly PieceListView List = null!;
    [Bind] public readonly BenchView Bench = null!;
    [Bind] public readonly ChosenPieceView Chosen = null!;
    [Bind] public readonly ChangeView Change = null!;
    [Bind] public readonly MaterialView XiLianMaterialItem = null!;
    [Bind] public readonly SceneObject FreeWash = null!;
    [Bind] public readonly Button FreeXiLianChangeBtn_Button = null!, XiLianBatchBtn_Button = null!;
    [Bind] public readonly Button XiLianChangeBtn_Button = null!, XiLianSwapBtn_Button = null!;
    [Bind] public readonly Label TodayLastWash = null!, XiLianItemNume_Text = null!, BatchXiLianItemNume_Text = null!, BatchSoap_Text = null!;
}

/// <summary>Rolls new attributes for a piece. The old ones stay until the player takes the new ones.</summary>
public sealed class WashTab() : EquipTab<UIWashTabView>("uibag/uiequipwash")
{
    [Ref(typeof(ResGameResInfo))] const uint SteamEffect = 11000020;

    readonly WashBatch batch = new();
    /// <summary>
    /// Set by Refresh alone; null before its first run and while the list is empty.
    /// </summary>
    EquippedItem? piece;

    protected override void Bind()
    {
        View.List.Tapped = Choose;
        ChoiceFrame.Follow(View.List.Pieces, GameMsgID.E_XiLianCellCheck);
        On(View.XiLianChangeBtn_Button, () =>
        {
            // The check comes first so that WashEquip is not called without a piece. A refused
            // wash neither plays the steam nor blocks the next click.
            if (!HasPieceOrTell() || !Account.WashEquip(piece)) return;
            Pointer.IgnoreSecondClick();
            PlaySteam();
        });
        On(View.FreeXiLianChangeBtn_Button, () =>
        {
            if (!HasPieceOrTell()) return;
            EquippedItem? chosen = piece;   // the player may choose another piece during the advert
            AdController.Instance.ShowPosAds(AdType.Wash, View.FreeXiLianChangeBtn_Button, () => { if (Account.WashEquipByAd(chosen)) PlaySteam(); });
        });
        On(View.XiLianBatchBtn_Button, () => { if (HasPieceOrTell()) batch.Open(piece!); });
        // Has no check of its own; Refresh makes the button ready only when rolled attributes are
        // waiting.
        On(View.XiLianSwapBtn_Button, () => Account.SwapWashAttr(piece));
    }

    public override void Close()
    {
        // The batch window works on a piece of this tab, so it goes first.
        batch.Close();
        base.Close();
    }

    public override void Refresh()
    {
        View.List.Show(MainPlayerSys.Instance.GetWashItems(), WorkshopTexts.NoWashables);
        // Falls back to the first piece when the remembered one has left the list, for instance
        // because it can no longer be washed.
        piece = View.List.Find(Guid) ?? View.List.First;
        View.Bench.Show(piece != null);
        View.List.Mark(piece);
        Workbench.Show(View.Chosen, piece);
        // Must come after Workbench.Show, which would say that a piece with HeroId 0 is worn by
        // nobody.
        if (piece is { HeroId: 0 }) View.Chosen.Wearer_Text.Text = GameUtil.GetText(WorkshopTexts.InBag);
        // An empty item stands in for no piece, so the texts below need no separate branch.
        BagItem item = piece?.Item ?? new();
        string now = GameUtil.GetEquipDesc(item, withWave: false, swapList: false);
        string next = GameUtil.GetEquipDesc(item, withWave: false, swapList: true);
        // The colour number is kept at 1 or more: quality 0 gives 1, quality 4 stays 4. A missing
        // record gives 1 for the new text.
        View.Change.Now.Text = GameUtil.ColorText(now, Math.Max(1, (int)item.EquipQuality));
        View.Change.Next.Text = GameUtil.ColorText(next, Math.Max(1, (int)(item.EquipRecord?.quality_swap ?? 1)));
        // No record, no swap list and an empty swap list all fail the pattern and leave the button
        // not ready.
        View.XiLianSwapBtn_Button.SetReady(item.EquipRecord is { qualityList_swap.Count: > 0 });

        View.XiLianMaterialItem.Show(CNetSys.Soap, CNetSys.SoapForAWash);
        PriceTag.Show(View.XiLianItemNume_Text, ECoinType.Gold, CNetSys.CoinsForAWash);
        PriceTag.Show(View.BatchXiLianItemNume_Text, ECoinType.Gold, CNetSys.CoinsForAWash * CNetSys.WashesAtOnce);
        View.BatchSoap_Text.Text = ItemCellRenderer.CostText(CNetSys.Soap, CNetSys.SoapForAWash * CNetSys.WashesAtOnce);
        int left = Account.GetLastAdNum(AdType.Wash);
        View.FreeWash.Active = left > 0;
        View.TodayLastWash.Text = GameUtil.GetText(Words.LeftToday, left);
    }

    void PlaySteam() => Play(SteamEffect, View.Chosen.Piece, Sounds.Washed);

    /// <summary>True when a piece is chosen; otherwise tells the player that there is none.</summary>
    bool HasPieceOrTell()
    {
        if (piece != null) return true;
        MessageTipSys.ShowMessage(WorkshopTexts.NothingToWash);
        return false;
    }
}
