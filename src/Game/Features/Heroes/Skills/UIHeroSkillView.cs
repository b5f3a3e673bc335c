/*
 * Declares the controls of the skill page, which HeroSkillSys fills. One layout serves both kinds
 * of hero: Refresh shows either MainSkillPage or XiakeSkillPage, while the card, level, experience
 * and arrows are filled for both.
 */
namespace Qelmarch.Game;

public sealed class UIHeroSkillView : BaseUIView
{
    [Bind] public readonly Button Back = null!, GoBtn = null!, ChangeBtn = null!, LeftArray_Button = null!, RightArray_Button = null!;
    [Bind] public readonly HeroCardView Card = null!;
    [Bind] public readonly Label HeroLevel_Text = null!;
    [Bind] public readonly Gauge Exp = null!;

    // Controls for companions
    [Bind] public readonly SceneObject XiakeSkillPage = null!;
    [Bind] public readonly Label AttackType_Text = null!;
    [Bind] public readonly GridLayoutHelper SkillsPanel = null!;
    [Bind] public readonly SkillBreakCellView Top = null!;
    [Bind] public readonly SkillDetailView SkillDetail = null!;

    // Controls for the main hero
    [Bind] public readonly SceneObject MainSkillPage = null!, UsePanel = null!;
    [Bind] public readonly TabTypeBtn SetOne_Toggle = null!, SetTwo_Toggle = null!;
    [Bind] public readonly GridLayoutHelper Rows = null!;
    /// <summary>
    /// CloseBtn_Image closes UsePanel, not the page, and SellBtn_Button puts the chosen skill to
    /// use.
    /// </summary>
    [Bind] public readonly Button CloseBtn_Image = null!, SellBtn_Button = null!;
    [Bind] public readonly SkillBreakCellView Chosen = null!;
    [Bind] public readonly SkillEffectView Effect = null!;
}
