namespace Qelmarch.Game;

/// <summary>The page over the map: everything the player opens begins here, and everything that works on him shows here.</summary>
public sealed partial class MainGamePageSys() : PageSys<MainGamePageSys, UIMainGamePageView>("uimainpage/uimaingamepage")
{
    const string WalksAlone = "IsBattleUIAuto";
    const double Tick = 1;
    const float BesideErrand = 12, LongestErrand = 284, TimeToRead = 12;
    /// <summary>Before that one doesn't think of tomorrow.</summary>
    const uint FirstPromise = 1010;

    double nextTick;
    int minute = -1;
    /// <summary>Something has been said, fought or handed in.</summary>
    bool isErrandStale;
    /// <summary>The part of its price that he has.</summary>
    float saved;
    uint wished;

    /// <summary>The hero walks and fights by himself, for as long as the player has time for it.</summary>
    public bool autoMove { get; private set; }

    static MapSceneSys Map => MapSceneSys.Instance;

    protected override void SysInit()
    {
        base.SysInit();
        autoMove = Preferences.Player.Get(WalksAlone, 0) != 0;
        CGameRoot.overStateLeaveCallback += _ =>
        {
            isErrandStale = true;
            if (IsSysEnter && View.SubModulePanel.Active) NoteChallenges();
        };
        CGameRoot.overStateEnterCallback += state =>
        {
            if (state == SystemEnum.Story) HideSubModulePanel();
            if (state == SystemEnum.HeroDetail) Preferences.Player.Set(KnowsMoves, 1);
            if (Crafts.TryGetValue(state, out string? craft)) Preferences.Player.Set(craft, Seen);
        };
        NotifyNet.Event.Register(CNetMsgID.E_Hero_NewHero, this, () =>
        {
            SetArrayRedFlag(Account.heroDataCS.heros.Count > 1);
        });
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
        isErrandStale = hasReturned = true;
        nextTick = 0;
        if (Map.HasEnterMap) Map.EnableRole();   // whoever went to another page may walk again
        if (ReturnsToChallenges) ShowWayToChallenges();
        ReturnsToChallenges = false;
        OpenFirstNotice();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Account_Attribute, WatchPlayerHead);
        Listen(GameMsgID.E_Account_Money, () => isErrandStale = true);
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
        SeeToRemedy();
        FillWish();
        if (Clock.Now < nextTick) return;
        nextTick = Clock.Now + Tick;
        GetReady();
        ShowTime();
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
        Fit(View.ErrandBtn, View.ErrandText, 2 * BesideErrand);
        bool looksAhead = Account.IsMainTaskUnLock(FirstPromise) && !Map.IsMapOnce(Map.mapid);
        Longing? wish = looksAhead ? Longing.Now : null;
        View.WishBtn.Object.Active = wish != null;
        if (wish != null) ShowWish(wish);
    }

    void ShowWish(Longing wish)
    {
        (View.WishText.Text, View.WishSavedText.Text, saved) = ($"{wish.Name} {wish.Wearer}", wish.Saved, wish.Share);
        if (wish.Thing == wished) return;
        wished = wish.Thing;
        ItemCellRenderer.SetItemIcon(View.WishImage, wished);
        View.WishGround.Sprite = Assets.Sprite(GameUtil.GetQualityIcon(wish.Quality));
        View.WishEffectText.Text = wish.Effect;
        ShowEffect(true);
        View.WishBtn.Object.StopTweens();
        View.WishBtn.Object.Tween.Later(TimeToRead, () => ShowEffect(false));

        void ShowEffect(bool on) => (View.WishEffectText.Object.Active, View.WishFacts.Active) = (on, !on);
    }

    /// <summary>What was earned meanwhile is seen to come in.</summary>
    void FillWish()
    {
        const float ASecond = .25f;
        float shown = View.WishBar.Fill;
        if (shown == saved) return;
        View.WishBar.Fill = shown < saved ? Math.Min(saved, shown + ASecond * Clock.Step) : saved;
        if (View.WishBar.Fill == 1) UICommonSys.Sparkle(View.WishBtn.Object, new(-80, 20), new(30, -10), new(110, 16));   // he has it
    }

    /// <summary>Whoever stands beside it is meant himself.</summary>
    static void Fit(Button button, Label words, float around)
    {
        RectPlace strip = button.Object.Rect!;
        strip.Resize(strip.Size with { X = Math.Min(words.Measure().X, LongestErrand) + around });
    }

    void ShowTime()
    {
        int now = (int)PlatformTime.Now.TimeOfDay.TotalMinutes;
        if (now == minute) return;
        minute = now;
        isErrandStale = true;
        View.TimeText.Text = $"{PlatformTime.Now:HH:mm}";
    }

    public void SetAutoMove(bool on)
    {
        if (on == autoMove) return;
        autoMove = on;
        Preferences.Player.Set(WalksAlone, on ? 1 : 0);
        if (!on) Map.StopAutoWalk();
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
        if (!IsSysEnter) return;
        Unlock(View.TeamModuleBtn, 1001);
        Unlock(View.BagModuleBtn, 2002);
        Unlock(View.ShopBtn, 2002);
        Unlock(View.RecruitModuleBtn, 1002);
        Unlock(View.ChallengeModuleBtn, 1010);
        Unlock(View.SwapModuleBtn, 1010);
        Unlock(View.XiuLianBtn, 1018);
        OpenCrafts();
        View.TrusteeBtn.Object.Active = TrusteeshipSys.Instance.IsOffered;
        TellOfChallenges();
    }

    static void Unlock(Button button, uint task) => button.Object.Active = Account.IsMainTaskUnLock(task);
}
