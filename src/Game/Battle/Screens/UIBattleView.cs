/*
 * Gathers the parts of the fight's screen, and of one small entry with a face and a skill name, as
 * public fields without any logic. Whoever drives the screen sets texts, pictures and visibility
 * through them. They hold null until they are bound, so nothing may be shown before that.
 */
namespace Qelmarch.Game;

public sealed class UIBattleView : BaseUIView
{
    /// <summary>
    /// One bubble for each side, each with its own countdown: Say starts it anew, and it runs down
    /// only while GoOn is called on that bubble.
    /// </summary>
    [Bind] public readonly SpeechBubble SpeechBlue = null!, SpeechRed = null!;
    /// <summary>
    /// Grids are filled by count and callback, so their cells have no fields here.
    /// </summary>
    [Bind] public readonly GridLayoutHelper BloodBarCanvas = null!, hero_grid = null!;
    [Bind] public readonly QueueTableHelper SkillTableBlue = null!, SkillTableRed = null!;
    [Bind] public readonly SceneObject ComboAni = null!, comboFx = null!;
    [Bind] public readonly Label comboText = null!, RoundText = null!, EnergyText = null!, speedupText = null!;
    [Bind] public readonly Image EnergySlider = null!, WardLeftImg = null!, WardRightImg = null!;
    [Bind] public readonly Button BtnSpeedUp = null!, BtnAuto = null!, BtnEscape = null!, RestBtn = null!, LeftBtn = null!, RightBtn = null!;
    [Bind] public readonly SceneObject auto = null!;
    [Bind] public readonly Image InkLeft = null!, InkRight = null!;

    /// <summary>Everything but the fighters, their bars and the portraits.</summary>
    [Bind] public readonly Group Around = null!;
    [Bind] public readonly SceneObject anchorSplash = null!, splashView = null!;
    [Bind] public readonly Image splashMask = null!, splashBand = null!, splashIcon = null!;
    [Bind] public readonly Label splashDesc = null!;

    [Bind] public readonly SceneObject LeftDesc = null!, RightDesc = null!;
    [Bind] public readonly Button Beside = null!;
    /// <summary>
    /// The Mine and Enemy fields mirror each other: a part added to one panel needs its twin in the
    /// other.
    /// </summary>
    [Bind] public readonly Button MineBack = null!, MineLeftArray_Button = null!, MineRightArray_Button = null!;
    [Bind] public readonly Button EnemyBack = null!, EnemyLeftArray_Button = null!, EnemyRightArray_Button = null!;
    [Bind] public readonly Label MineName = null!, MineAttr = null!, MineValues = null!, MineBonus = null!, MineStates = null!;
    [Bind] public readonly Label EnemyName = null!, EnemyAttr = null!, EnemyValues = null!, EnemyBonus = null!, EnemyStates = null!;
}

/// <summary>Name of a skill with the caster's face, at the edge of the screen.</summary>
public sealed class UISkillHeroItemBlueView : BaseUIView
{
    [Bind] public readonly Image heroIcon = null!;
    [Bind] public readonly Label skillName = null!;
}
