/*
 * Binds the controls of the page that follows a battle: outcome panels, rewards, learners and the
 * statistics of single fighters. The views are mere holders of bound fields, except the learner's,
 * which listens to its animated figure and replays the winning clip after a pause.
 */
namespace Qelmarch.Game;

public sealed class UIBattleResultView : BaseUIView
{
    [Bind] public readonly Button BlackMask_Image = null!, SuccessPanel = null!, TipBtn_Text = null!;
    [Bind] public readonly Button BattleDataBtn = null!, CloseDataBtn = null!;
    [Bind] public readonly SceneObject Field = null!, Stand = null!, Bowl = null!, Sunshine = null!;
    [Bind] public readonly SceneObject FailPanel = null!, FxPanel = null!, BattleDataPanel = null!;
    [Bind] public readonly Image Calm = null!, Place = null!, Hour = null!, Mood = null!;
    [Bind] public readonly GridLayoutHelper Fighters = null!, Grid = null!;
    /// <summary>
    /// Both share one view type, so a change to UISpoilsView has to suit either layout.
    /// </summary>
    [Bind] public readonly UISpoilsView Fought = null!, Swept = null!;
    [Bind] public readonly SceneObject Lesson = null!, Fled = null!, Wounds = null!;
    [Bind] public readonly Gauge ToNext = null!;
    [Bind] public readonly Label TextCountDown = null!, PlayerID_Text = null!, RoundText = null!, Taken = null!, Next = null!, Errand = null!;
    [Bind] public readonly Label Saying = null!, Advice = null!, Weakness = null!;
}

/// <summary>Rewards. After a sweep there is room for more of them, because no heroes are shown.</summary>
public sealed class UISpoilsView : BaseUIView
{
    [Bind] public readonly SceneObject Pay = null!;
    [Bind] public readonly Label AwardText = null!;
    [Bind("Verdict/Word")] public readonly Label Verdict = null!;
    [Bind] public readonly GridLayoutHelper Content = null!;
    /// <summary>
    /// Null where the layout has no such list, so check before filling it.
    /// </summary>
    [Bind(Optional = true)] public readonly GridLayoutHelper? Learners;
}

public sealed class UILearnerView : BaseUIView
{
    [Bind] public readonly Label Level = null!;
    [Bind("Learning/Exp/Fill")] public readonly Image Fill = null!;
    [Bind] public readonly SceneObject Learning = null!, Risen = null!, Light = null!;
    [Bind(Optional = true)] public readonly SceneObject? Stands;
    [Bind(Optional = true)] public readonly Animator? Figure;
    [Bind(Optional = true)] public readonly Image? Frame, HeadIcon;

    /// <summary>
    /// A layout without a figure never subscribes, which is why CheerAgain may use Figure without a
    /// null check.
    /// </summary>
    protected override void OnCreated()
    {
        base.OnCreated();
        if (Figure != null) Figure.Ended += CheerAgain;
    }

    /// <summary>Repeats the cheer after a while, each hero at another time.</summary>
    void CheerAgain(string clip) => Figure!.Object.Tween.Later(1.5f + Object.Index * .4f, () =>
    {
        // Tested after the delay, not before: a figure that has moved on to another clip meanwhile
        // is left alone. The delay grows with the position, 1.5 for index 0 and 1.5 + 2 × 0.4 =
        // 2.3 for index 2.
        if (clip == SkillManager.Win && Figure.Current == clip) Figure.Play(clip);
    });
}

/// <summary>Statistics of one fighter.</summary>
public sealed class UIBattleDataBlockView : BaseUIView
{
    [Bind] public readonly Image Frame = null!, HeadIcon = null!;
    [Bind] public readonly Label ChipName = null!, Data_Text = null!;
    [Bind] public readonly SceneObject CampRed = null!, CampBlue = null!;
}
