/*
 * Lists the exchanges of a festival as stalls, each with its cost, its award and the number left
 * today. Show drops exchanges without a usable reward and binds the rest; the looper's callback
 * then has Fill look up the table row by the swap's id. A tap on the button runs
 * Account.TakeActivitySwap through Take.
 */
namespace Qelmarch.Game;

public sealed class StallView : BaseUIView
{
    [Bind] public readonly Image Awning = null!;
    [Bind] public readonly Label Title_Text = null!, Desc_Text = null!;
    [Bind] public readonly GridLayoutHelper Cost = null!;
    [Bind] public readonly UIBagItemView AwardCell = null!;
    [Bind] public readonly Button Take_Button = null!;
}

/// <summary>Exchanges of a festival: items for items.</summary>
public sealed class SwapsPanel : WelfarePanel
{
    /// <summary>Pictures of the awnings, used in turn.</summary>
    static readonly string[] Cloths = ["red", "blue", "green", "red", "gold", "green"];

    [Bind] public readonly ScrollViewLooper Stalls = null!;

    public override bool IsOpen => Account.CheckIsInSwapActivity();
    public override DateTime? End => DateTime.FromBinary(Account.activitySwapCS.end_time);

    public override void Show()
    {
        // Fill relies on this filter: it reads the row and its first reward without checking them.
        List<ActivitySwapOneCS> swaps = Account.activitySwapCS.items.FindAll(HasReward);
        Stalls.onCellInit = (cell, index) => Fill(cell.Get<StallView>()!, swaps[index], Cloths[index % Cloths.Length]);
        Stalls.BindDataSource(swaps, backToStart: false);
    }

    /// <summary>False for a row that a new version has removed.</summary>
    static bool HasReward(ActivitySwapOneCS swap)
    {
        TabActivitySwapData? row = TableResMgr.GetRecordById<TabActivitySwapData>(swap.id);
        if (row == null) Log.Error($"No ID:{swap.id} in ActivitySwap Tab");
        // Only the first reward is tested. A missing row and a null or empty list fail the pattern
        // too, which gives false.
        return row?.reward is [{ id: not 0, count: not 0 }, ..];
    }

    static void Fill(StallView stall, ActivitySwapOneCS swap, string cloth)
    {
        TabActivitySwapData row = TableResMgr.GetRecordById<TabActivitySwapData>(swap.id)!;
        stall.Awning.Sprite = Assets.Sprite($"scene/awning-{cloth}");
        stall.Title_Text.Text = row.title;
        // Capping the count at the limit keeps the result from falling below zero: limit 3 and
        // count 5 give 3 - 3 = 0.
        stall.Desc_Text.Text = GameUtil.GetText(Words.LeftToday, swap.day_limit - Math.Min(swap.day_limit, swap.day_count));
        stall.Cost.BindDataSource(row.material.Count,
            (cell, i) => ItemCellRenderer.FillCostCell(cell.Get<UIBagItemView>(), row.material[i].id, row.material[i].count));
        ItemCellRenderer.FillItemCell(stall.AwardCell, new BagItem(row.reward[0].id, row.reward[0].count), showCountAlways: true, clickable: true);
        stall.Take_Button.SetReady(swap.day_count < swap.day_limit);
        // Uses the swap's own index, because the filter in Show can shift places in the list.
        stall.Take_Button.Clicked = () => Take(() => Account.TakeActivitySwap(swap.index));
    }
}
