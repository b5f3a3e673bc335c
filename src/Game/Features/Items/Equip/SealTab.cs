/*
 * Runs the workshop tab that seals a piece or unseals it, one half at a time. A tap in the list
 * opens the RapidUseSys window, whose callback stores the guid in chosen. The two buttons hand
 * that piece to Account and, on success, move its guid from chosen to result, so that the finished
 * piece stays in view. State is kept as guids, and Refresh looks the pieces up anew and redraws
 * both halves from half, chosen and result.
 */
namespace Qelmarch.Game;

public sealed class UISealTabView : BaseUIView
{
    [Bind] public readonly PieceListView List = null!;
    [Bind] public readonly BenchView Bench = null!;
    [Bind] public readonly SceneObject OpenSeal = null!, CloseSeal = null!;
    [Bind] public readonly ChosenPieceView Chosen = null!;
    [Bind] public readonly Label LastOpenTime_Text = null!, SealBaoDi = null!, CloseSealEquipPlayer_Text = null!;
    [Bind] public readonly Label CloseSealItemName_Text = null!, SuccessRate_Text = null!, Price_Text = null!;
    [Bind] public readonly GridLayoutHelper SealGrid = null!;
    [Bind] public readonly UIBagItemView SealItem = null!, SealResultItem = null!;
    [Bind] public readonly MaterialView Tool = null!;
    [Bind] public readonly Button SealBtn_Button = null!, OpenSealBtn_Button = null!;
    [Bind] public readonly TabTypeBtn CloseToggle = null!;
}

/// <summary>Seals a piece, or unseals it for additional effects.</summary>
public sealed class SealTab() : EquipTab<UISealTabView>("uibag/uiequipseal")
{
    [Ref(typeof(ResGameResInfo))] const uint SealEffect = 11000022;

    /// <summary>The open half of the tab: sealing or unsealing.</summary>
    ETabType half = ETabType.Equip_CloseSeal;
    /// <summary>Guid of the chosen piece; 0 for none.</summary>
    int chosen;
    /// <summary>Guid of the finished piece that is still shown; 0 for none.</summary>
    int result;

    /// <summary>
    /// False means sealing, because half starts as Equip_CloseSeal and the handler in Begin lets in
    /// no value but the two seal tabs.
    /// </summary>
    bool IsOpening => half == ETabType.Equip_OpenSeal;

    protected override void Bind()
    {
        View.List.Tapped = Tap;
        On(View.SealBtn_Button, Seal);
        On(View.OpenSealBtn_Button, Unseal);
    }

    protected override void Begin()
    {
        chosen = 0;
        result = 0;
        Notify.Event.Register(GameMsgID.E_GroupTab, this, args =>
        {
            var next = (ETabType)((args as GameNotify)?.intContent ?? 0);
            // Args of another type count as 0. The half that is already open is ignored too, so a
            // repeated message does not clear the player's choice.
            if (next is not (ETabType.Equip_OpenSeal or ETabType.Equip_CloseSeal) || next == half) return;
            half = next;
            chosen = 0;
            result = 0;
            Refresh();
        });
    }

    public override void Close()
    {
        // Pairs with the Register in Begin; a handler left behind would call Refresh on a closed
        // tab.
        Notify.Event.Unregister(this);
        base.Close();
    }

    public override void Refresh()
    {
        MainPlayerSys heroes = MainPlayerSys.Instance;
        if (IsOpening) View.List.Show(heroes.GetOpenSealItems(), WorkshopTexts.NothingIsSealed);
        else View.List.Show(heroes.GetCloseSealItems(), WorkshopTexts.NothingToSeal);
        // Both lookups also run with guid 0, and their Item and HeroId are read below without a
        // null check. An empty choice is recognised by Item.HasNoRecord, not by null.
        EquippedItem finished = heroes.GetEquippedByGuid(result);
        // An unsealed piece stays on the bench, with its new effects.
        EquippedItem piece = IsOpening && chosen == 0 ? finished : heroes.GetEquippedByGuid(chosen);
        EquippedItem? listed = View.List.Find(chosen);   // null also for a seal that is lost with its last opening
        View.List.Mark(listed);
        // The result keeps the bench open when the list runs empty: after the only piece in it is
        // sealed, First is null but result still holds its guid.
        View.Bench.Show(View.List.First != null || result != 0);
        View.OpenSeal.Active = IsOpening;
        View.CloseSeal.Active = !IsOpening;
        View.SealBtn_Button.Object.Active = !IsOpening;
        View.OpenSealBtn_Button.Object.Active = IsOpening;
        // Readiness follows listed and not piece, since piece may be the finished one that is
        // merely still on show.
        View.SealBtn_Button.SetReady(listed != null);
        View.OpenSealBtn_Button.SetReady(listed != null);

        if (IsOpening) ShowOpening(piece);
        else ShowSealing(piece, finished);
        (uint tool, uint price) = IsOpening ? (CNetSys.SealKnife, PriceValues.KnivesForSeal) : (CNetSys.SealingClay, PriceValues.ClayForSeal);
        // The constant in price is a key for GetControlVal, not the amount itself.
        View.Tool.Show(tool, (ulong)GameUtil.GetControlVal(price));
        float chance = IsOpening ? CNetSys.UnsealChance(piece.HeroId) : CNetSys.SealChance(piece.HeroId);
        // The chance is already in percent and is not multiplied: 30 shows as 30%, 33.333 as
        // 33.33%.
        View.SuccessRate_Text.Text = $"{chance:0.##}%";
        PriceTag.Show(View.Price_Text, ECoinType.Gold, (ulong)GameUtil.GetControlVal(PriceValues.GoldForSeal));
    }

    void ShowOpening(EquippedItem piece)
    {
        Workbench.Show(View.Chosen, piece);
        // Has to follow Workbench.Show, which writes NothingChosen here for a piece without a
        // record; this line replaces that with the wearer's text.
        View.Chosen.Wearer_Text.Text = Workbench.WearerOf(piece);
        View.LastOpenTime_Text.Text = piece.Item.HasSealValues ? "" : GameUtil.GetText(WorkshopTexts.TriesLeft, piece.Item.SealTime, CNetSys.Openings);
        // A missing record or a missing list becomes an empty list, so the grid is bound to 0
        // rows.
        List<SealValue> seals = piece.Item.EquipRecord?.sealList ?? [];
        View.SealGrid.BindDataSource(seals.Count, (line, i) => ItemDetails.FillSeal(line.Get<UISealAttrItemView>()!, seals[i]));
        // The pattern tests for null only, so a count of 0 still picks the SingleEntries text.
        string luck = Account.SingleUnsealings is { } single
            ? GameUtil.GetText(WorkshopTexts.SingleEntries, single) : GameUtil.GetText(WorkshopTexts.TwoEntriesLikely);
        View.SealBaoDi.Text = piece.Item.HasNoRecord ? "" : luck;
    }

    /// <param name="finished">The piece that was sealed last.</param>
    void ShowSealing(EquippedItem piece, EquippedItem finished)
    {
        ItemCellRenderer.FillItemCell(View.SealItem, piece.Item, clickable: true);
        ItemCellRenderer.FillItemCell(View.SealResultItem, finished.Item, clickable: true);
        View.CloseSealItemName_Text.Text = GameUtil.GetItemNameText(finished.Item);
        View.CloseSealEquipPlayer_Text.Text = Workbench.WearerOf(piece);
    }

    /// <summary>
    /// Only opens the window; the choice changes when its use button runs the callback, so closing
    /// it otherwise keeps the earlier piece.
    /// </summary>
    void Tap(EquippedItem piece)
    {
        if (piece.Item.Guid == chosen) return;
        AudioManager.Instance.PlaySound(Sounds.Tap);
        RapidUseSys.OpenWithCallback(piece.Item, () =>
        {
            chosen = piece.Item.Guid;
            // Lets Seal work again, which refuses as long as a finished piece is shown.
            result = 0;
            Refresh();
        }, showActions: true, showHeroList: true);
    }

    void Seal()
    {
        if (result != 0)
        {
            MessageTipSys.ShowMessage(WorkshopTexts.TakeSealedFirst);
            return;
        }
        EquippedItem piece = MainPlayerSys.Instance.GetEquippedByGuid(chosen);
        // An empty choice goes to Account as null, whereas Unseal shows its own message for it.
        if (Account.CloseSealEquip(piece.Item.HasNoRecord ? null : piece))
        {
            chosen = 0;
            result = piece.Item.Guid;
            MessageTipSys.ShowMessage(WorkshopTexts.Sealed, GameUtil.GetItemNameText(piece.Item));
            Play(SealEffect, View.SealResultItem, Sounds.SealSet);
        }
        Refresh();
    }

    void Unseal()
    {
        EquippedItem piece = MainPlayerSys.Instance.GetEquippedByGuid(chosen);
        if (piece.Item.HasNoRecord) MessageTipSys.ShowMessage(WorkshopTexts.NothingToUnseal);
        else if (Account.OpenSealEquip(piece))
        {
            chosen = 0;   // otherwise a further tap would replace the new effects
            result = piece.Item.Guid;
            MessageTipSys.ShowMessage(WorkshopTexts.Unsealed, GameUtil.GetItemNameText(piece.Item));
            Play(SealEffect, View.Chosen.Piece, Sounds.SealSet);
        }
        // A failed opening keeps chosen, so the player can try again without another tap. If the
        // seal was lost with it, Refresh no longer finds the piece in the list and the button
        // stops being ready.
        Refresh();
    }
}
