namespace Qelmarch.Game;

/// <summary>
/// Gifts of the growth fund, shown as letters: one for each level. The tab is hidden, as the game sells no fund; scripts can show the panel by its
/// toggle.
/// </summary>
public sealed class GrowthPanel : WelfarePanel
{
    [Bind] public readonly ScrollViewLooper Steps = null!;

    static bool HasFund => Account.growUpWelfCS.flag == 1;

    public override bool HasTab => false;
    /// <summary>True until everything is taken, also for levels that aren't reached.</summary>
    public override bool HasGift => !HasFund || TableResMgr.All<TabGrowUpWelfData>().Any(static letter => !Account.IsLetterOpen(letter.tab_data.lv));

    public override void Show()
    {
        TabGrowUpWelfData[] letters = [.. TableResMgr.All<TabGrowUpWelfData>()];
        Steps.onCellInit = (cell, index) =>
        {
            TabGrowUpWelfData letter = letters[index];
            GiftRowView row = cell.Get<GiftRowView>()!;
            FillAwards(row.Awards, [.. GiftsOf(letter)]);
            row.Show(Utility.Fill(letter.title, letter.tab_data.lv), StateOf(letter), () => Open(letter));
        };
        Announce(Steps, GameMsgID.E_ShopCheck);
        Steps.BindDataSource(letters, backToStart: false);
    }

    /// <summary>State of a letter; null without the fund.</summary>
    static GiftState? StateOf(TabGrowUpWelfData letter) =>
        HasFund ? GiftCellView.StateOf(Account.IsLetterOpen(letter.tab_data.lv), isDue: Account.accountCS.level >= letter.tab_data.lv) : null;

    static IEnumerable<BagItem> GiftsOf(TabGrowUpWelfData letter) =>
        letter.tab_data.awardAttr.Where(award => award.id != 0).Select(award => new BagItem(award.id, award.count));

    /// <summary>Takes the gifts of a level. A box with suits asks for a choice first.</summary>
    static void Open(TabGrowUpWelfData letter)
    {
        uint level = letter.tab_data.lv;
        if (Account.accountCS.level < level)
        {
            MessageTipSys.ShowMessage(ItemTexts.LevelIsNotReached);
            return;
        }
        BagItem[] gifts = [.. GiftsOf(letter)];
        BagItem? box = gifts.FirstOrDefault(gift => gift.SubType == ItemType.E_Gift);
        if (box != null && SelSuitSys.HasSuits(box.TableId)) SelSuitSys.Open(level, box.TableId);
        else Take(() =>
        {
            IEnumerable<RewardEntry> others = gifts.Where(gift => gift != box).Select(static gift => new RewardEntry(gift.TableId, gift.Count));
            return Account.TakeAwayAwards(level, [.. others, .. ContentsOf(box)]);
        });
    }

    [Ref(typeof(ResItemInfo), Last = LastBox - FirstBox)] const uint FirstBox = 2160001;
    const uint LastBox = 2160003;
    /// <summary>Drop group of the first box. Each box has one group.</summary>
    [Ref(typeof(ResDropInfo), Last = LastBox - FirstBox)] const uint FirstDrop = 9003;

    /// <summary>Rolls what a box without suits holds; empty without a box.</summary>
    static IEnumerable<RewardEntry> ContentsOf(BagItem? box)
    {
        if (box?.TableId is not (>= FirstBox and <= LastBox)) return [];
        uint drop = FirstDrop + box.TableId - FirstBox;
        return GameUtil.RollDrop(drop, takeMax: false).Select(static item => new RewardEntry(item.id, item.itemNum));
    }
}
