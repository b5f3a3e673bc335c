/*
 * Holds the widgets of the main page and, in a second small class, those of a slot for one hero's
 * vision. The fields are readonly, start as null! and carry [Bind], so no code may use them before
 * they are bound. MainGamePageSys decides what they show: it sets the starting state whenever the
 * page is entered, then refreshes texts and visibility on events and on a tick of one second.
 */
namespace Qelmarch.Game;

public sealed class UIMainGamePageView : BaseUIView
{
    // The player's head, and buffs.
    [Bind] public readonly Label PlayerNameText = null!, RateText = null!, PlayerLvText = null!, TimeText = null!, PlayerIDText = null!;
    /// <summary>
    /// ExpSliderImg is filled by experience divided by what the level needs, capped at 1: 50 of 200
    /// gives 0.25. A need of 0 leaves it empty.
    /// </summary>
    [Bind] public readonly Image ExpSliderImg = null!, WeakImg = null!;
    [Bind] public readonly Button Shop_Image = null!, VIPBtn = null!, VIPBtn2 = null!;
    [Bind] public readonly Button BuffListBtn = null!, DoubleExpBtn = null!, BattleGroundBuffBtn = null!, DebuffBtn = null!;
    [Bind] public readonly SceneObject WeakDeBuffPart = null!;
    [Bind] public readonly Label DeBuffText = null!;

    [Bind] public readonly Label MapNameText = null!;
    /// <summary>
    /// The measured width of this text, capped at 284, plus 12 on both sides is the width of
    /// ErrandBtn: 100 gives 124, and 400 gives 308.
    /// </summary>
    [Bind] public readonly Label ErrandText = null!;
    [Bind] public readonly Button ErrandBtn = null!;
    [Bind] public readonly Button SetBtn = null!, BossBtn = null!, YearMapBtn = null!;

    // In the battleground.
    [Bind] public readonly SceneObject BattleGroundPanel = null!;
    /// <summary>
    /// BtnSweep_BG is ready while the run's floor is not above the record: with a record of 6,
    /// floor 4 is, floor 7 isn't.
    /// </summary>
    [Bind] public readonly Button BattleGroundGiveup = null!, XiuLianBtn2 = null!, BtnSweep_BG = null!;

    // The two rows of buttons.
    [Bind] public readonly SceneObject Panel = null!, PanelOneBtn = null!, PanelTwoBtn = null!;
    [Bind] public readonly Button SwapModuleBtn = null!, PlayerModuleBtn = null!, BagModuleBtn = null!, RecruitModuleBtn = null!;
    [Bind] public readonly Button TeamModuleBtn = null!, TaskModuleBtn = null!, WorldModuleBtn = null!;
    [Bind] public readonly SceneObject BagRedNodeImg = null!, RedNodeImg = null!, PlayerRedNodeImg = null!;
    [Bind] public readonly Button HeroRiseBtn = null!, GongBtn = null!, EquipBtn = null!, XiuLianBtn = null!, ChallengeModuleBtn = null!;

    // Red dots that only scripts show.
    [Bind] public readonly SceneObject RecruitRedNodeImg = null!, TaskRedNodeImg = null!, WorldRedNodeImg = null!, ChaRedNodeImg = null!;
    [Bind] public readonly SceneObject RedNodeChip = null!, RedNodeIsland = null!, RedNodeBattleGround = null!, RedNodeRoom = null!, RedNodeTravel = null!;

    // Activities.
    [Bind] public readonly SceneObject SignRedNodeImg = null!;
    [Bind] public readonly Button ShopBtn = null!, Day7Btn = null!, TrusteeBtn = null!, DailyBtn = null!, SignBtn = null!;
    /// <summary>Buttons that only scripts show. They add the actions, too.</summary>
    [Bind] public readonly Button FirstRechargeBtn = null!, GMBtn = null!;

    // The panel of challenges.
    [Bind] public readonly SceneObject SubModulePanel = null!;
    [Bind] public readonly Button CloseBtn = null!, ChallengeChipBtn = null!, ChallengeIslandBtn = null!, BattleGroundBtn = null!;
    [Bind] public readonly Button MapExpBtn = null!, FireRoadBtn = null!, TestRoomBtn = null!, NoLimitRoomBtn = null!, HeroTravelBtn = null!;
    [Bind] public readonly Label TopNoticeText = null!, ChallengeText = null!, IslandText = null!, BattleGroundText = null!;
    [Bind] public readonly Label MapExpText = null!, NoLimitRoomText = null!, HeroTravelText = null!;

    // Notes below their buttons.
    [Bind] public readonly SceneObject MapDetail = null!, YearMapDetail = null!;
    [Bind] public readonly Button MapMaskBtn = null!, YearMaskBtn = null!;
    [Bind] public readonly Label MapText = null!, YearMapText = null!;
    [Bind] public readonly SceneObject BuffDetail = null!, BuffTip = null!;
    [Bind] public readonly Button BuffMaskBtn = null!, UnweakBtn = null!;
    [Bind] public readonly Label BuffText = null!, UnWeak_Text = null!, CDTime_Text = null!;
    [Bind] public readonly SceneObject VIPPanel = null!;
    [Bind] public readonly Button VIPMask = null!;
    [Bind] public readonly Image VIPSeal = null!;
    [Bind("VIPPanel/VIPMask/Window/Ribbon/Title_Text")] public readonly Label VIPTitleText = null!;
    [Bind("VIPPanel/VIPMask/Window/Content")] public readonly Label Content = null!;
    [Bind] public readonly Label VIPContentText = null!;
    [Bind] public readonly SceneObject EndlessPanel = null!;
    /// <summary>
    /// In the endless tower the title is hidden, and the text tells how much weaker the boss is, 5
    /// percent for each kill up to 10: 7 kills give 35, 12 give 50.
    /// </summary>
    [Bind] public readonly Label EL_TitleText = null!, EL_text = null!;

    // Automatic walking, and visions.
    [Bind] public readonly Button BtnAutoAD = null!;
    /// <summary>
    /// AutoTime_Image is active while time for automatic walking is left; at zero the tick also
    /// switches walking off. The slots in YiXiangPanel are found by their type, and heroes beyond
    /// the number of slots aren't shown.
    /// </summary>
    [Bind] public readonly SceneObject AutonBattleFx = null!, AutoTime_Image = null!, YiXiangPanel = null!;
    [Bind] public readonly Label TextAutoTime = null!;
}

/// <summary>A hero's vision, and the number of fights for which the hero's true qi pays for it.</summary>
public sealed class YiXiangItemView : BaseUIView
{
    [Bind] public readonly SceneObject YiXianglImg_Image = null!, GaiImage = null!;
    [Bind] public readonly Button MaskImage = null!;
    /// <summary>
    /// Coloured only when the hero's vision is on and the true qi pays for at least one fight, else
    /// grey.
    /// </summary>
    [Bind] public readonly Image HeadlImg_Image = null!;
    /// <summary>
    /// Whole fights, rounded down: 250 true qi at a price of 100 gives 2. A price of 0 gives 0
    /// instead of a division by zero.
    /// </summary>
    [Bind] public readonly Label BatText = null!;
}
