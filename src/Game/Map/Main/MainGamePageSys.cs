/*
 * Keeps the page over the map current: SysEnter draws it once, then events either refresh their
 * own part at once or set a stale flag that SysUpdate settles on its next pass. SysUpdate works at
 * most once per Tick, and SysEnter clears that wait. autoMove is loaded by SysInit, changed only
 * through SetAutoMove afterwards, and also read by Greet, which holds back its news while the hero
 * walks alone.
 */
namespace Qelmarch.Game;

/// <summary>The page over the map: everything the player opens begins here, and everything that works on him shows here.</summary>
public sealed partial class MainGamePageSys() : PageSys<MainGamePageSys, UIMainGamePageView>("uimainpage/uimaingamepage")
{
    /// <summary>
    /// Key under which autoMove is saved as 1 or 0. Under another key the saved choice would no
    /// longer be found and would read as 0, off.
    /// </summary>
    const string WalksAlone = "IsBattleUIAuto";
    const double Tick = 1;
    const float BesideErrand = 12, LongestErrand = 284;

    double nextTick;
    /// <summary>
    /// -1 matches no minute of the day (0 to 1439), so the first ShowTime writes the clock.
    /// </summary>
    int minute = -1;
    /// <summary>Something has been said, fought or handed in.</summary>
    bool isErrandStale;

    /// <summary>The hero walks and fights by himself, for as long as the player has time for it.</summary>
    public bool autoMove { get; private set; }

    static MapSceneSys Map => MapSceneSys.Instance;

    protected override void SysInit()
    {
        base.SysInit();
        autoMove = Preferences.Player.Get(WalksAlone, 0) != 0;
        // The callback also runs while the page is left, so IsSysEnter is tested before View is
        // touched.
        CGameRoot.overStateLeaveCallback += _ =>
        {
            isErrandStale = true;
            if (IsSysEnter && View.SubModulePanel.Active) NoteChallenges();
        };
        CGameRoot.overStateEnterCallback += state => { if (state == SystemEnum.Story) HideSubModulePanel(); };
        NotifyNet.Event.Register(CNetMsgID.E_Hero_NewHero, this, () => SetArrayRedFlag(Account.heroDataCS.heros.Count > 1));
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        foreach (SceneObject closed in (SceneObject[])
            [View.VIPPanel, View.SubModulePanel, View.MapDetail, View.YearMapDetail, View.PanelTwoBtn, View.Risen]) closed.Active = false;
        View.PanelOneBtn.Active = true;
        CloseBuffDetail();
        RefreshPlayerHead();
        RefreshMapInfo();
        RefreshMedicineBuffs();
        RefreshBattleGroundBuffs();
        RefreshModuleButtons();
        RefreshYiXiangPanel();
        RefreshRedDots();
        View.PlayerIDText.Text = $"ID:{AccountMag.PlayerID}";
        View.AutonBattleFx.Active = autoMove;
        // With nextTick at 0, the stale errand is drawn by the first SysUpdate after entering
        // instead of waiting out a Tick.
        isErrandStale = hasReturned = true;
        nextTick = 0;
        if (Map.HasEnterMap) Map.EnableRole();   // whoever went to another page may walk again
        OpenFirstNotice();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Account_Attribute, WatchPlayerHead);
        Listen(GameMsgID.E_ChangeMap, RefreshMapInfo);
        Listen(GameMsgID.E_GetServerTime, RefreshMedicineBuffs);
        Listen(GameMsgID.E_GetServerTime, RefreshBattleGroundBuffs);
        Listen(GameMsgID.E_MedicineUpdate, RefreshMedicineBuffs);
        Listen(GameMsgID.E_BuffUpdate, RefreshBattleGroundBuffs);
        Listen(GameMsgID.E_Welfare_Update, RefreshWelfareDot);
        Listen(GameMsgID.E_Welfare_DayUpdate, RefreshWelfareDot);
        Listen(GameMsgID.E_HeroUpdate, RefreshYiXiangPanel);
        Listen(CNetMsgID.E_UpdateAchieve, RefreshTodaysDots);
        Listen(GameMsgID.E_OnlineNewDay, () =>
        {
            RefreshRedDots();
            isErrandStale = true;   // people have news
            if (View.SubModulePanel.Active) ShowSubModulePanel();
        });
        // These changes can come in bursts, so they only set a flag; SysUpdate then recomputes the
        // red dot once per pass, however many arrived.
        foreach (GameMsgID change in (GameMsgID[])[GameMsgID.E_BagUpdate, GameMsgID.E_ChipUpdate, GameMsgID.E_HeroUpdate])
            Listen(change, () => isTeamStale = true);
        ListenToGuides();
    }

    protected override void SysLeave()
    {
        CloseBuffDetail();
        View.SubModulePanel.Active = false;
        base.SysLeave();
    }

    protected override void SysUpdate()
    {
        if (Clock.Now < nextTick) return;
        nextTick = Clock.Now + Tick;
        GetReady();
        // Must come before the errand check: a new minute marks the errand stale, and this same
        // pass then redraws it.
        ShowTime();
        // While the map is emptied, the errand is read again on every pass, without waiting for a
        // flag.
        if (isErrandStale || Map.IsEmptied) RefreshErrand();
        if (detail == BuffNote.None) TryStartLevelGuide();
        RefreshWeakness();
        RefreshBuffDetail();
        RefreshReturnDots();
        RefreshGuestDot();
        if (isTeamStale) SetArrayRedFlag(arrayRedFlag);
        RefreshWalkingTime();
        RefreshModuleButtons();
        View.YearMapBtn.Object.Active = Account.CheckIsInSwapActivity();
    }

    void RefreshErrand()
    {
        isErrandStale = false;
        string errand = TaskSys.Errand;
        View.ErrandBtn.Object.Active = errand != "";
        View.ErrandText.Text = errand;
        RectPlace strip = View.ErrandBtn.Object.Rect!;
        // The strip follows its text up to LongestErrand, plus a margin on both sides: a text 100
        // wide gives 124, one of 400 gives 284 + 24 = 308.
        strip.Resize(strip.Size with { X = Math.Min(View.ErrandText.Measure().X, LongestErrand) + 2 * BesideErrand });
    }

    void ShowTime()
    {
        // Whole minutes since midnight: 13:05:40 gives 785. Passes within the same minute end at
        // the next line.
        int now = (int)PlatformTime.Now.TimeOfDay.TotalMinutes;
        if (now == minute) return;
        minute = now;
        isErrandStale = true;
        View.TimeText.Text = $"{PlatformTime.Now:HH:mm}";
    }

    public void SetAutoMove(bool on)
    {
        // RefreshWalkingTime calls this with false on each pass without time left; returning here
        // spares a repeated save and StopAutoWalk.
        if (on == autoMove) return;
        autoMove = on;
        Preferences.Player.Set(WalksAlone, on ? 1 : 0);
        if (!on) Map.StopAutoWalk();
        // Off the page only the value changes; SysEnter sets the effect from autoMove later.
        if (IsSysEnter) View.AutonBattleFx.Active = on;
    }

    /// <summary>What the player has bought by adverts runs out.</summary>
    void RefreshWalkingTime()
    {
        TimeSpan left = Account.GetLastOfflineTime();
        View.AutoTime_Image.Active = left > TimeSpan.Zero;
        if (left > TimeSpan.Zero) View.TextAutoTime.Text = Utility.FormatTimeSecond((long)left.TotalSeconds);
        else SetAutoMove(false);
    }

    /// <summary>Most buttons come with the story.</summary>
    public void RefreshModuleButtons()
    {
        // Public, so it can be called while the page is left; it then does nothing, and SysEnter
        // catches up.
        if (!IsSysEnter) return;
        Unlock(View.TeamModuleBtn, 1001);
        Unlock(View.BagModuleBtn, 2002);
        Unlock(View.ShopBtn, 2002);
        Unlock(View.RecruitModuleBtn, 1002);
        Unlock(View.ChallengeModuleBtn, 1010);
    }

    /// <summary>
    /// Hides a locked button altogether. SysUpdate repeats the check, so a button appears within a
    /// Tick of its task being unlocked.
    /// </summary>
    static void Unlock(Button button, uint task) => button.Object.Active = Account.IsMainTaskUnLock(task);
}
