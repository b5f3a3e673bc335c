/*
 * Holds the controls of the daily goals page and of its rows, without any logic. UIDailySys fills
 * the page and each TaskDailyCellView, and sets the tap on the Button of the whole cell.
 */
namespace Qelmarch.Game;

public sealed class UIDailyPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly Label Total_Text = null!, ResetTimeTxt = null!;
    /// <summary>
    /// Filled to a share from 0 to 1, and the sun is anchored at the same share, so both must span
    /// the same width.
    /// </summary>
    [Bind] public readonly Image DayFill = null!;
    [Bind] public readonly SceneObject Sun = null!, RewardsPanel = null!;
}

/// <summary>A daily goal. A tap on it takes its reward.</summary>
public sealed class TaskDailyCellView : BaseUIView
{
    [Bind] public readonly UIBagItemView Reward = null!;
    [Bind] public readonly Label Title_Text = null!, AP_Text = null!;
    [Bind("Progress/Fill")] public readonly Image Fill = null!;
    [Bind("Progress/Text")] public readonly Label ProgressTxt = null!;
    /// <summary>
    /// Row and RowOn take turns: RowOn and DueDot show while a reward is due, Row otherwise.
    /// CompleteImg shows once it was taken.
    /// </summary>
    [Bind] public readonly SceneObject Row = null!, RowOn = null!, CompleteImg = null!, DueDot = null!;
}

/// <summary>A daily goal with a button, for pages of scripts.</summary>
public sealed class DailyCellView : BaseUIView
{
    [Bind] public readonly Label Title_Text = null!, AP_Text = null!, ProgressTxt = null!;
    [Bind] public readonly Image FillSlider = null!;
    [Bind] public readonly Button Take_Button = null!;
    [Bind] public readonly SceneObject Take_Image = null!;
}
