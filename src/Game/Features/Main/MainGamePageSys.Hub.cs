/*
 * Ties the main page's buttons to what they open, start or change. AddFunction pairs each button
 * with an action, through On with the tap sound, or directly through View.AddListeners without it.
 * The actions open pages through CGameRoot, hand over to other systems such as BattleGroundGate,
 * or change the page's own view, such as its rows of buttons. OpenBag, OpenTeam and SwapButtonRows
 * also serve the guides, so changing them changes what a guide's step does.
 */
using System.Numerics;

namespace Qelmarch.Game;

// Actions of the buttons.
public sealed partial class MainGamePageSys
{
    /// <summary>Group of the tweens that the button for the other row plays.</summary>
    const int SwapTweens = 1;

    protected override void AddFunction()
    {
        On(View.PlayerModuleBtn, static () => CGameRoot.OverlapState(SystemEnum.Heros));
        On(View.Shop_Image, static () => CGameRoot.OverlapState(SystemEnum.Heros));
        On(View.BagModuleBtn, OpenBag);
        On(View.RecruitModuleBtn, OpenRecruitment);
        On(View.TeamModuleBtn, OpenTeam);
        On(View.TaskModuleBtn, static () => TaskSys.Open(TaskType.E_Main));
        On(View.WorldModuleBtn, static () => Open(SystemEnum.WorldMap));
        On(View.SwapModuleBtn, SwapButtonRows);
        On(View.HeroRiseBtn, static () => HeroRiseSys.OpenSys(null));
        On(View.GongBtn, static () => HeroGongSys.OpenGongPage(CNetSys.MainHero));
        On(View.EquipBtn, static () => Open(SystemEnum.Equip));
        On(View.XiuLianBtn, static () => CGameRoot.OverlapState(SystemEnum.Practice));
        On(View.XiuLianBtn2, static () => CGameRoot.OverlapState(SystemEnum.Practice));
        On(View.ChallengeModuleBtn, ShowSubModulePanel);

        On(View.ShopBtn, static () => Open(SystemEnum.ShopMall));
        On(View.Day7Btn, static () => CGameRoot.OverlapState(SystemEnum.Activity7Day));
        On(View.TrusteeBtn, static () => CGameRoot.OverlapState(SystemEnum.Trusteeship));
        On(View.DailyBtn, static () => Open(SystemEnum.DailyTask));
        On(View.SignBtn, static () => Open(SystemEnum.Welfare));
        On(View.SetBtn, static () => Open(SystemEnum.Setting));

        On(View.CloseBtn, HideSubModulePanel);
        On(View.ChallengeChipBtn, static () => Open(SystemEnum.ChipChallenge));
        On(View.ChallengeIslandBtn, static () => Open(SystemEnum.HeroIsland));
        On(View.MapExpBtn, static () => Open(SystemEnum.MapExp));
        On(View.FireRoadBtn, static () => Open(SystemEnum.FireRoad));
        On(View.BattleGroundBtn, BattleGroundGate.Enter);
        On(View.TestRoomBtn, StartTestFight);
        On(View.NoLimitRoomBtn, EndlessTowerGate.Enter);
        // A tap only shows a message; the HeroTravel page is opened by talking to an NPC, in
        // Encounters.
        On(View.HeroTravelBtn, static () => MessageTipSys.ShowMessage(RefusalTexts.OpensTomorrow));
        On(View.BattleGroundGiveup, BattleGroundGate.AskToLeave);
        On(View.BtnSweep_BG, BattleGroundGate.Sweep);

        On(View.ErrandBtn, TaskSys.GoOn);
        On(View.BossBtn, ShowMapDetail);
        On(View.MapMaskBtn, () => View.MapDetail.Active = false);
        On(View.YearMapBtn, ShowYearMonsters);
        On(View.YearMaskBtn, () => View.YearMapDetail.Active = false);
        // Both privilege buttons share one panel, so each tap has to pass its own seal, title and
        // text.
        On(View.VIPBtn, () => ShowPrivileges("街", HubTexts.NeighbourTitle, HubTexts.Neighbour));
        On(View.VIPBtn2, () => ShowPrivileges("账", HubTexts.TabTitle, HubTexts.Tab));
        On(View.VIPMask, () => View.VIPPanel.Active = false);

        // ShowBuffDetail returns at once when there is no buff of the given kind, so these four
        // need no check of their own.
        On(View.BuffListBtn, () => ShowBuffDetail(BuffNote.Medicine));
        On(View.DoubleExpBtn, () => ShowBuffDetail(BuffNote.Experience));
        On(View.BattleGroundBuffBtn, () => ShowBuffDetail(BuffNote.BattleGround));
        On(View.DebuffBtn, () => ShowBuffDetail(BuffNote.Weakness));
        On(View.BuffMaskBtn, CloseBuffDetail);
        // Without a sound of their own: what they open has one.
        View.AddListeners(View.BtnAutoAD, static () => AdGiftSys.Open(AdGiftKind.offline), onlyOne: true);
        View.AddListeners(View.UnweakBtn, AskToRest, onlyOne: true);
    }

    /// <summary>Place of the bag's button in the world; null while it can't be seen.</summary>
    public Vector2? BagPlace => IsSysEnter && View.BagModuleBtn.IsLive ? View.BagModuleBtn.Object.ToWorld(Vector2.Zero) : null;

    void On(Button button, Action tapped) => View.AddListeners(button, Sounds.Tap, tapped);

    /// <summary>Opens a page in place of all others that lie over the main page.</summary>
    static void Open(SystemEnum page) => CGameRoot.SwitchOverlapUIState(page);

    static void OpenRecruitment()
    {
        // The walk is stopped before the page changes, as in OpenTeam; OpenBag has no such step.
        Map.StopRole();
        CGameRoot.SwitchStateSingleton(SystemEnum.Enroll);
    }

    void OpenBag()
    {
        // This also clears the stored flag, so RefreshRedDots doesn't light the dot again until
        // something sets it anew.
        SetBagRedFlag(false);
        Open(SystemEnum.Bag);
    }

    void OpenTeam()
    {
        // The dot may stay lit after this: SetArrayRedFlag also shows it while something waits in
        // MainHeroInfo.
        SetArrayRedFlag(false);
        Map.StopRole();
        HeroInfoSys.Open(ETabType.Hero_Team, 0);
    }

    /// <summary>Shows the other row of buttons.</summary>
    void SwapButtonRows()
    {
        HideSubModulePanel();
        // Read before either row changes, as both rows and the tween depend on it. With the first
        // row showing it is true: PanelOneBtn goes off, PanelTwoBtn comes on, and the tweens get
        // true. ShowAround relies on a second swap bringing PanelOneBtn back.
        bool wasFront = View.PanelOneBtn.Active;
        View.PanelOneBtn.Active = !wasFront;
        View.PanelTwoBtn.Active = wasFront;
        // A button without a tween group still swaps the rows, just without the movement.
        View.SwapModuleBtn.Object.GetBelow<UITweenGroupMag>()?.Play(SwapTweens, wasFront);
    }

    /// <param name="seal">Character on the seal; its picture has that name.</param>
    void ShowPrivileges(string seal, int title, int text)
    {
        // The character becomes part of the sprite's path: "账" loads "seal/账/large". A new seal
        // therefore needs a picture under its own character.
        View.VIPSeal.Sprite = Assets.Sprite($"seal/{seal}/large");
        View.VIPTitleText.Text = GameUtil.GetText(title);
        View.Content.Text = GameUtil.GetText(text);
        View.VIPContentText.Text = GameUtil.GetText(HubTexts.ValidFor, GameUtil.GetText(ItemTexts.LastsForGood));
        View.VIPPanel.Active = true;
    }
}
