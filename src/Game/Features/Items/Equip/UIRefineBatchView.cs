/*
 * Binds the window for a batch of rolls and draws its rows: RefineRow carries the finished texts
 * of a result, and RefineRowCell copies them into a UIRefineRowView. A row has two separate marks,
 * one for the result in use, set from the data, and one for the selected row, set by
 * ChooseBlockData.
 */
namespace Qelmarch.Game;

public sealed class UIRefineBatchView : BaseUIView
{
    [Bind] public readonly Button Beside = null!, Close_Button = null!, Setting_Button = null!, DoagainBtn_Button = null!, TihuanBtn_Button = null!;
    [Bind("MainTweener/Ribbon/Title_Text")] public readonly Label Title_Text = null!;
    [Bind] public readonly UIBagItemView Piece = null!;
    [Bind] public readonly Image BatchStage_Image = null!;
    [Bind] public readonly Label Name_Text = null!, None_Text = null!;
    /// <summary>
    /// Needs a path because the label itself is just called Text, like the one under Chosen.
    /// </summary>
    [Bind("MainTweener/Now/Text")] public readonly Label Now = null!;
    [Bind("MainTweener/Chosen/Text")] public readonly Label Chosen = null!;
    [Bind] public readonly GridLayoutHelper Filters = null!, Wishes = null!;
    [Bind] public readonly ScrollViewLooper Results = null!;
    [Bind] public readonly SceneObject SettingPanel = null!;
    [Bind] public readonly Button SettingOk_Button = null!, SettingClear_Button = null!;
}

/// <summary>Row of one result of a batch.</summary>
public sealed record RefineRow(IReadOnlyList<string> Lines, bool IsInUse);

public sealed class UIRefineRowView : BaseUIView
{
    [Bind] public readonly SceneObject Columns = null!, SwapImg_Image = null!, SelImg_Image = null!;
}

public sealed class RefineRowCell : BaseUIViewCell<UIRefineRowView, RefineRow>
{
    protected override void Fill(UIRefineRowView view, RefineRow data)
    {
        // Runs over the columns, not the lines: with four columns and two lines the last two are
        // emptied, which also wipes older text, and surplus lines are dropped.
        for (int i = 0; i < view.Columns.Children.Count; i++) view.Columns.Children[i].Get<Label>()!.Text = data.Lines.ElementAtOrDefault(i) ?? "";
        view.SwapImg_Image.Active = data.IsInUse;
    }

    public override void ChooseBlockData(bool selected) { if (View != null) View.SelImg_Image.Active = selected; }
}
