namespace Qelmarch.Game;

public sealed class UIInheritTabView : BaseUIView
{
    [Bind] public readonly PieceListView List = null!;
    [Bind] public readonly BenchView Bench = null!;
    [Bind] public readonly InheritSideView Giver = null!, Heir = null!;
    [Bind] public readonly Label InheritEquipPlayer_Text = null!, InheritMoneyNume_Text = null!;
    [Bind] public readonly MaterialView InheritMaterial = null!;
    [Bind] public readonly Button InheritBtn_Button = null!;
}

/// <summary>One of the two pieces, with the trait that it has from devouring.</summary>
public sealed class InheritSideView : BaseUIView
{
    [Bind] public readonly UIBagItemView Piece = null!;
    [Bind] public readonly SceneObject Card = null!;
    [Bind] public readonly Label Name_Text = null!;
    [Bind("Card/Text")] public readonly Label Effect_Text = null!;
    [Bind] public readonly LevelBarView Level = null!;
}

/// <summary>Moves the trait that one piece has from devouring to another piece.</summary>
public sealed class InheritTab() : EquipTab<UIInheritTabView>("uibag/uiequipinherit")
{
    [Ref(typeof(ResGameResInfo))] const uint WritingEffect = 11000021;

    /// <summary>Guid of the piece that loses its trait; 0 for none.</summary>
    int giver;
    /// <summary>Guid of the piece that gets the trait; 0 for none.</summary>
    int heir;

    protected override void Bind()
    {
        View.List.Tapped = Tap;
        On(View.InheritBtn_Button, Inherit);
    }

    protected override void Begin()
    {
        giver = 0;
        heir = 0;
    }

    public override void Refresh()
    {
        View.List.Show(MainPlayerSys.Instance.GetInheritItems(), WorkshopTexts.NoGivers);
        EquippedItem? from = View.List.Find(giver);
        EquippedItem? to = View.List.Find(heir);
        giver = from?.Item.Guid ?? 0;
        heir = to?.Item.Guid ?? 0;
        View.List.Mark(from, to);
        bool isAnyChosen = from != null || to != null;
        View.Bench.Show(isAnyChosen);
        View.InheritBtn_Button.SetReady(from is { Item.EatLevel: > 0 } && to != null);
        Show(View.Giver, from, isAnyChosen);
        Show(View.Heir, to, isAnyChosen);
        View.InheritEquipPlayer_Text.Text = Workbench.WearerOf(from ?? new());
        uint deeds = Math.Max(1, from?.Item.EatLevel ?? 1);
        View.InheritMaterial.Show(CNetSys.TransferDeed, from == null ? null : deeds);
        PriceTag.Show(View.InheritMoneyNume_Text, ECoinType.Gold, (ulong)(GameUtil.GetControlVal(PriceValues.GoldForTransferDeed) * deeds));
    }

    /// <param name="hasCard">False hides the trait and its level.</param>
    static void Show(InheritSideView view, EquippedItem? piece, bool hasCard)
    {
        EquipOneCs? equip = piece?.Item.EquipRecord;
        view.Card.Active = hasCard;
        view.Level.Object.Active = hasCard;
        ItemCellRenderer.FillItemCell(view.Piece, piece?.Item, clickable: true);
        view.Name_Text.Text = piece == null ? "" : GameUtil.GetItemNameText(piece.Item);
        view.Effect_Text.Text = equip == null ? GameUtil.GetText(WorkshopTexts.NothingChosen) : DevourTexts.Now(equip, piece!.Item.Quality);
        view.Level.Show(equip);
    }

    /// <summary>Takes a chosen piece back, or shows another one before it is chosen.</summary>
    void Tap(EquippedItem piece)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        int guid = piece.Item.Guid;
        if (guid == giver) Put(0, heir);
        else if (guid == heir) Put(giver, 0);
        else if (giver != 0 && heir != 0) MessageTipSys.ShowMessage(WorkshopTexts.SlotsAreFull);
        else RapidUseSys.OpenWithCallback(piece.Item, () =>
        {
            if (giver == 0) Put(guid, heir);
            else Put(giver, guid);
        }, showActions: true, showHeroList: true);

        void Put(int from, int to)
        {
            giver = from;
            heir = to;
            Refresh();
        }
    }

    /// <summary>Asks first when the second piece has a trait of its own, because that is lost.</summary>
    void Inherit()
    {
        EquippedItem? from = View.List.Find(giver);
        EquippedItem? to = View.List.Find(heir);
        if (to is { Item.EatLevel: > 0 } && from is { Item.EatLevel: > 0 })
            ConfirmWinSys.Ask(GameUtil.GetText(WorkshopTexts.AskToReplaceTrait, GameUtil.GetItemNameText(to.Item)), Go);
        else Go();

        void Go()
        {
            if (Account.InheritEquip(from, to)) Play(WritingEffect, View.Heir.Piece, Sounds.Leaf);
        }
    }
}
