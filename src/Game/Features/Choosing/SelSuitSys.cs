namespace Qelmarch.Game;

public sealed class UISelSuitPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, SelCancelBtn_Button = null!, SelOkBtn_Button = null!;
    [Bind] public readonly SelSuitView Suit_1 = null!, Suit_2 = null!;
}

public sealed class SelSuitView : BaseUIView
{
    [Bind] public readonly Label Suit_Text = null!;
    [Bind] public readonly Toggle Suit_Toggle = null!;
    [Bind] public readonly GridLayoutHelper Pieces = null!;
}

/// <summary>Lets the player choose one of two suits from a box of the growth fund.</summary>
public sealed class SelSuitSys() : PageSys<SelSuitSys, UISelSuitPageView>("uiwelfare/uiselsuitpage")
{
    [Ref(typeof(ResItemInfo), Last = LastBox - FirstBox)] const uint FirstBox = 2160004;
    const uint LastBox = 2160007;
    /// <summary>Drop group of the first box's first suit. Each box has two groups.</summary>
    [Ref(typeof(ResDropInfo), Last = 2 * (LastBox - FirstBox) + 1)] const uint FirstDrop = 9006;

    TabGrowUpWelfData? row;
    uint boxId;
    (string Name, List<KeyPairVal> Pieces)[] suits = [];

    /// <summary>True for boxes from which the player chooses a suit.</summary>
    internal static bool HasSuits(uint boxId) => boxId is >= FirstBox and <= LastBox;

    /// <summary>Offers the two suits of a box. Does nothing for boxes without suits.</summary>
    /// <param name="level">Level of the growth fund whose gifts hold the box.</param>
    public static void Open(uint level, uint boxId)
    {
        if (!HasSuits(boxId)) return;
        uint drop = FirstDrop + 2 * (boxId - FirstBox);
        Instance.row = TableResMgr.GetRecordById<TabGrowUpWelfData>(level);
        Instance.boxId = boxId;
        Instance.suits = [Roll(drop), Roll(drop + 1)];
        if (Instance.suits.All(suit => suit.Pieces.Count > 0)) CGameRoot.OverlapState(SystemEnum.SelSuit);

        (string, List<KeyPairVal>) Roll(uint id) => (
            GameUtil.ColorText(TableResMgr.GetRecordById<ResDropData>(id)?.drop_name ?? "", CNetSys.GetItemData(boxId)?.quality ?? 1),
            [.. GameUtil.RollDrop(id, takeMax: false).Where(piece => piece.id != 0 && piece.itemNum > 0)]);
    }

    protected override void AddFunction()
    {
        Fill(View.Suit_1, suits[0]);
        Fill(View.Suit_2, suits[1]);
        View.Suit_1.Suit_Toggle.IsOn = true;
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.SelCancelBtn_Button, Sounds.Close, Close);
        View.AddListeners(View.SelOkBtn_Button, Sounds.Tap, Take);
    }

    static void Fill(SelSuitView view, (string Name, List<KeyPairVal> Pieces) suit)
    {
        view.Suit_Text.Text = suit.Name;
        view.Pieces.BindDataSource(suit.Pieces.Count, (cell, i) =>
            ItemCellRenderer.FillItemCell(cell.Get<UIBagItemView>(), new BagItem(suit.Pieces[i].id, suit.Pieces[i].itemNum), clickable: true));
    }

    /// <summary>Gives the chosen suit instead of the box, and the other gifts of the level.</summary>
    void Take()
    {
        if (row == null || AccountMag.Level < row.tab_data.lv)
        {
            MessageTipSys.ShowMessage(ItemTexts.LevelIsNotReached);
            return;
        }
        List<KeyPairVal> suit = suits[View.Suit_1.Suit_Toggle.IsOn ? 0 : 1].Pieces;
        Account.TakeAwayAwards(row.tab_data.lv,
        [
            .. row.tab_data.awardAttr.Where(award => award.id != 0 && award.id != boxId).Select(award => new RewardEntry(award.id, award.count)),
            .. suit.Select(piece => new RewardEntry(piece.id, piece.itemNum)),
        ]);
        Close();
    }
}
