/*
 * Holds the references to the labels, images, buttons and objects of the main page and contains no
 * logic of its own. MainGamePageSys reaches them through View, writes their texts and switches
 * them on and off. The fields are readonly and start as null!, which only quiets the compiler:
 * they are really null until [Bind] has been acted on, so nothing may use them earlier.
 */
namespace Qelmarch.Game;

/// <summary>The page over the map.</summary>
public sealed class UIMainGamePageView : BaseUIView
{
    // Who I am, and what works on me.
    [Bind] public readonly Label PlayerNameText = null!, RateText = null!, PlayerLvText = null!, TimeText = null!, PlayerIDText = null!;
    [Bind] public readonly Image ExpSliderImg = null!, WeakImg = null!;
    [Bind] public readonly SceneObject Shop_Image = null!, VIPBtn = null!, VIPBtn2 = null!;
    [Bind] public readonly Button BuffListBtn = null!, DoubleExpBtn = null!, BattleGroundBuffBtn = null!;
    [Bind] public readonly SceneObject WeakDeBuffPart = null!, DebuffBtn = null!;
    [Bind] public readonly Label DeBuffText = null!;

    [Bind] public readonly Label MapNameText = null!;
    /// <summary>
    /// YearMapBtn follows CheckIsInSwapActivity on each pass of SysUpdate, so switching it anywhere
    /// else lasts a Tick at most.
    /// </summary>
    [Bind] public readonly SceneObject SetBtn = null!, BossBtn = null!, YearMapBtn = null!;

    // In the mist there is only forward, sweep, sit down, or leave.
    [Bind] public readonly SceneObject BattleGroundPanel = null!, BattleGroundGiveup = null!, XiuLianBtn2 = null!, BtnSweep_BG = null!;

    // The rail.
    [Bind] public readonly SceneObject Panel = null!, SwapModuleBtn = null!, ModulePanel = null!, PanelOneBtn = null!, PanelTwoBtn = null!;
    /// <summary>
    /// BagModuleBtn stays hidden until main task 2002 is unlocked, together with ShopBtn;
    /// RecruitModuleBtn waits for 1002.
    /// </summary>
    [Bind] public readonly SceneObject PlayerModuleBtn = null!, BagModuleBtn = null!, RecruitModuleBtn = null!;
    [Bind] public readonly SceneObject TeamModuleBtn = null!, TaskModuleBtn = null!, WorldModuleBtn = null!;
    [Bind] public readonly SceneObject PlayerRedNodeImg = null!, BagRedNodeImg = null!, RecruitRedNodeImg = null!;
    [Bind] public readonly SceneObject RedNodeImg = null!, TaskRedNodeImg = null!, WorldRedNodeImg = null!;
    [Bind] public readonly SceneObject HeroRiseBtn = null!, GongBtn = null!, EquipBtn = null!;
    /// <summary>
    /// ChallengeModuleBtn appears with main task 1010, the highest-numbered of the challenge, team
    /// and recruit buttons' tasks except the bag's 2002.
    /// </summary>
    [Bind] public readonly SceneObject XiuLianBtn = null!, ChallengeModuleBtn = null!, ChaRedNodeImg = null!;

    // What today brings.
    [Bind] public readonly SceneObject ActivityPanel = null!, SignRedNodeImg = null!, ShopBtn = null!, FirstRechargeBtn = null!, GMBtn = null!;
    [Bind] public readonly Button Day7Btn = null!, TrusteeBtn = null!, DailyBtn = null!, SignBtn = null!;

    // The ways to a fight.
    [Bind] public readonly SceneObject SubModulePanel = null!, CloseBtn = null!;
    [Bind] public readonly SceneObject ChallengeChipBtn = null!, ChallengeIslandBtn = null!, BattleGroundBtn = null!, MapExpBtn = null!;
    [Bind] public readonly SceneObject FireRoadBtn = null!, TestRoomBtn = null!, NoLimitRoomBtn = null!, HeroTravelBtn = null!;
    [Bind] public readonly SceneObject RedNodeChip = null!, RedNodeIsland = null!, RedNodeBattleGround = null!;
    [Bind] public readonly SceneObject RedNodeRoom = null!, RedNodeTravel = null!;
    [Bind] public readonly Label TopNoticeText = null!, ChallengeText = null!, IslandText = null!, BattleGroundText = null!;
    [Bind] public readonly Label MapExpText = null!, NoLimitRoomText = null!, HeroTravelText = null!;

    // Notes that hang on the button they came from.
    [Bind] public readonly SceneObject MapDetail = null!, MapMaskBtn = null!, YearMapDetail = null!, YearMaskBtn = null!;
    /// <summary>
    /// Their panels, MapDetail and YearMapDetail, are closed by each SysEnter, so no note stays
    /// open from an earlier visit.
    /// </summary>
    [Bind] public readonly Label TitleText = null!, MapText = null!, YearMapText = null!;
    [Bind] public readonly SceneObject BuffDetail = null!, UnweakBtn = null!;
    [Bind] public readonly Button BuffMaskBtn = null!;
    [Bind] public readonly Label BuffText = null!, UnWeak_Text = null!, CDTime_Text = null!;
    /// <summary>
    /// VIPPanel is closed on each entry as well; the two labels bound by path below lie inside it.
    /// </summary>
    [Bind] public readonly SceneObject VIPPanel = null!, VIPMask = null!;
    /// <summary>
    /// Needs its path because the node is called Title_Text, unlike the field. Moving or renaming a
    /// node on the way means changing the path too.
    /// </summary>
    [Bind("VIPPanel/Window/Ribbon/Title_Text")] public readonly Label VIPTitleText = null!;
    /// <summary>
    /// The path ties this common name to the window inside VIPPanel.
    /// </summary>
    [Bind("VIPPanel/Window/Content")] public readonly Label Content = null!;
    [Bind] public readonly Label VIPContentText = null!;
    [Bind] public readonly SceneObject EndlessPanel = null!;
    [Bind] public readonly Label EL_TitleText = null!, EL_text = null!;

    // How I walk.
    [Bind] public readonly SceneObject BtnAutoAD = null!, YiXiangPanel = null!, AutonBattleFx = null!;
    /// <summary>
    /// Written only while walking time is left. At zero it keeps its last text, and
    /// RefreshWalkingTime switches AutoTime_Image off instead.
    /// </summary>
    [Bind] public readonly Label TextAutoTime = null!;
}
