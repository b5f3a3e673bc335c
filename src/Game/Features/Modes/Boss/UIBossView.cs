/*
 * Holds the controls of the three boss pages and of the cell that two of them share. BossSys,
 * BossRankSys and BossRanklistSys each fill their own page view and attach its buttons.
 * UIBossRankCellView draws itself: both lists call Show with a rank and a text, and the page of
 * past weeks then adds price, button and the mark of a taken reward.
 */
namespace Qelmarch.Game;

/// <summary>
/// BossSys sets name, picture and figure once on entry, but redraws tries, gauge and buttons with
/// each refresh.
/// </summary>
public sealed class UIBossView : BaseUIView
{
    [Bind]
    public readonly Button Close_Button = null!, ChallangeBtn_Button = null!, BuyBtn_Button = null!, RankBtn = null!, RanklistBtn = null!,
        TeamBtn = null!;
    [Bind] public readonly HelpBtn Question_Image = null!;
    [Bind] public readonly Label Name_Text = null!, Fair = null!, Desc_Text = null!, RefreshCost_Text = null!;
    [Bind] public readonly Image Ground = null!, HeadIcon_Image = null!;
    [Bind] public readonly Bystander Boss = null!;
    [Bind] public readonly Gauge Progress = null!;
    /// <summary>
    /// Takes turns with the challenge and buy buttons: it shows once the boss is over, and they are
    /// hidden then.
    /// </summary>
    [Bind] public readonly SceneObject CompletedImage = null!;
}

/// <summary>A rank of a boss, or a past week.</summary>
public sealed class UIBossRankCellView : BaseUIView
{
    /// <summary>Ranks that have a medal of their own.</summary>
    const int Medals = 3;

    [Bind] public readonly SceneObject Selected = null!;
    [Bind] public readonly Image Medal = null!;
    [Bind] public readonly Label TextRank = null!, TextDesc = null!, TextGold = null!, TextDiamond = null!;
    [Bind] public readonly GridLayoutHelper RankRewardLooper = null!;

    // Only cells of past weeks have these controls.
    [Bind(Optional = true)] public readonly Button ButtonGet = null!;
    [Bind(Optional = true)] public readonly Label GetCostDiamond = null!;
    [Bind(Optional = true)] public readonly SceneObject Geted = null!;

    /// <param name="rank">Null for a week that reached no rank.</param>
    public void Show(ResBossRankData? rank, string desc)
    {
        // A comparison with null is false, so a week without a rank gets the plain medal and the
        // name below never reads a null rank. Rank 2 gives kit/medal-2, rank 4 kit/medal.
        bool hasOwnMedal = rank?.data.rank <= Medals;
        Medal.Sprite = Assets.Sprite(hasOwnMedal ? $"kit/medal-{rank!.data.rank}" : "kit/medal");
        TextRank.Text = rank == null ? GameUtil.GetText(Words.Nothing) : $"{rank.data.rank}";
        TextDesc.Text = desc;
        TextGold.Text = GameUtil.ShortNumber(rank?.data.gold ?? 0);
        TextDiamond.Text = $"{rank?.data.diamond ?? 0}";
        // Each call makes its own array, which the callback below keeps; without a rank it is
        // empty and the grid shows no items.
        BagItem[] items = rank == null ? [] : [.. rank.reward.Select(static item => new BagItem(item.id, (uint)item.count))];
        RankRewardLooper.BindDataSource(items.Length, (cell, i) => ItemCellRenderer.FillItemCell(cell.Get<UIBagItemView>(), items[i], clickable: true));
    }
}

public sealed class UIBossRankView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, ButtonGet = null!;
    [Bind] public readonly HelpBtn Question_Image = null!;
    [Bind] public readonly Label Title_Text = null!, TextKillValue = null!, ResetTimeTxt = null!;
    [Bind] public readonly ScrollViewLooper RankLooper = null!;
    [Bind] public readonly Bystander Boss = null!;

    /// <summary>
    /// Searched below the button by the name "Text" at each read; renaming that child breaks the
    /// page when it refreshes.
    /// </summary>
    public Label TextBtnState => ButtonGet.Object.Find("Text")!.Get<Label>()!;
}

public sealed class UIBossRanklistPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, ButtonGetAll = null!;
    [Bind] public readonly Label Title_Text = null!, AllCost = null!, Empty_Text = null!;
    [Bind] public readonly ScrollViewLooper Looper = null!;
    /// <summary>
    /// The number of children under Tally limits how many groups of weeks can be drawn. Late shows
    /// only when there is at least one week, just when Empty_Text is hidden.
    /// </summary>
    [Bind] public readonly SceneObject Tally = null!, Late = null!;
    [Bind] public readonly Bystander Boss = null!;
}
