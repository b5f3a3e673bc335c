namespace Qelmarch.Game;

/// <summary>The main page, which lies over the map: the player's state, and buttons to all other pages.</summary>
public sealed partial class MainGamePageSys() : PageSys<MainGamePageSys, UIMainGamePageView>("uimainpage/uimaingamepage")
{
    /// <summary>Seconds after which the page looks again at what changes by itself.</summary>
    const double TickSeconds = 1;
    /// <summary>Pixels beside the words of the task strip.</summary>
    const float StripMargin = 12;
    /// <summary>Greatest width of the task strip, in pixels.</summary>
    const float MaxStripWidth = 284;

    // Tasks from which on the main page has the buttons
    [Ref(typeof(ResTaskInfo))] const uint TeamTask = 1001, RecruitTask = 1002, ChallengeTask = 1010, BagTask = 2002;

    double nextTickTime;
    /// <summary>The minute of the day that is written on the page; -1 for none.</summary>
    int minute = -1;
    /// <summary>True when the current task may ask for something else now.</summary>
    bool isTaskStripStale;

    public bool autoMove => Map.autoMove;

    static MapSceneSys Map => MapSceneSys.Instance;

    protected override void SysInit()
    {
        base.SysInit();
        CGameRoot.overStateLeaveCallback += _ => isTaskStripStale = true;
        // The main hero, who is the first, is no news.
        NotifyNet.Event.Register(CNetMsgID.E_Hero_NewHero, this, () => SetArrayRedFlag(Account.heroDataCS.heros.Count > 1));
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        foreach (SceneObject closed in (SceneObject[])[View.VIPPanel, View.SubModulePanel, View.MapDetail, View.YearMapDetail, View.PanelTwoBtn])
            closed.Active = false;
        View.PanelOneBtn.Active = true;
        CloseBuffDetail();
        RefreshPlayerHead();
        RefreshMapInfo();
        RefreshMedicineBuffs();
        RefreshModuleButtons();
        RefreshYiXiangPanel();
        RefreshRedDots();
        RefreshWelfareDot();
        View.PlayerIDText.Text = $"ID:{AccountMag.PlayerID}";
        ShowAutoMove();
        hasReturned = isTaskStripStale = true;
        nextTickTime = 0;
        if (Map.HasEnterMap) Map.EnableRole();
        ShowFirstPrompts();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_Account_Attribute, RefreshPlayerHead);
        Listen(GameMsgID.E_ChangeMap, RefreshMapInfo);
        Listen(GameMsgID.E_ChangeMap, ShowAutoMove);
        Listen(GameMsgID.E_GetServerTime, RefreshMedicineBuffs);
        Listen(GameMsgID.E_GetServerTime, RefreshBattleGroundBuffs);
        Listen(GameMsgID.E_MedicineUpdate, RefreshMedicineBuffs);
        Listen(GameMsgID.E_BuffUpdate, RefreshBattleGroundBuffs);
        Listen(GameMsgID.E_Welfare_Update, RefreshWelfareDot);
        Listen(GameMsgID.E_Welfare_DayUpdate, RefreshWelfareDot);
        Listen(GameMsgID.E_OnlineNewDay, () =>
        {
            RefreshWelfareDot();
            RefreshActivityDots();
            if (View.SubModulePanel.Active) ShowSubModulePanel();
        });
        Listen(CNetMsgID.E_UpdateAchieve, RefreshActivityDots);
        Listen(GameMsgID.E_HeroUpdate, RefreshYiXiangPanel);
        foreach (GameMsgID change in (GameMsgID[])[GameMsgID.E_BagUpdate, GameMsgID.E_ChipUpdate, GameMsgID.E_HeroUpdate]) Listen(change, RefreshHeroDots);
        ListenToGuides();
    }

    protected override void SysLeave()
    {
        CloseBuffDetail();
        HideSubModulePanel();
        base.SysLeave();
    }

    protected override void SysUpdate()
    {
        if (isTaskStripStale) RefreshTaskStrip();
        if (Clock.Now < nextTickTime) return;
        nextTickTime = Clock.Now + TickSeconds;
        PrepareNextPage();
        ShowTime();
        if (detail == BuffNote.None) TryStartLevelGuide();
        RefreshWeakness();
        RefreshBuffDetail();
        RefreshHostingDot();
        RefreshAutoMoveTime();
        RefreshModuleButtons();
        View.YearMapBtn.Object.Active = Account.CheckIsInSwapActivity();
    }

    void ShowTime()
    {
        int now = (int)PlatformTime.Now.TimeOfDay.TotalMinutes;
        if (now == minute) return;
        minute = now;
        View.TimeText.Text = $"{PlatformTime.Now:HH:mm}";
    }

    /// <summary>Writes what the current task asks for next; without a task the strip is hidden.</summary>
    void RefreshTaskStrip()
    {
        isTaskStripStale = false;
        string errand = TaskSys.Errand;
        View.ErrandBtn.Object.Active = errand != "";
        View.ErrandText.Text = errand;
        RectPlace strip = View.ErrandBtn.Object.Rect!;
        strip.Resize(strip.Size with { X = Math.Min(View.ErrandText.Measure().X, MaxStripWidth) + 2 * StripMargin });
    }

    public void SetAutoMove(bool on)
    {
        Map.SetAutoMove(on);
        if (IsSysEnter) ShowAutoMove();
    }

    /// <summary>Without monsters to walk to, as in the battleground, automatic walking can only be switched off.</summary>
    void ShowAutoMove()
    {
        View.AutonBattleFx.Active = autoMove;
        View.BtnAutoAD.Object.Active = autoMove || !Map.IsBattleGroundMap();
    }

    /// <summary>Shows how long the player may still let the role walk by itself, and ends it after that.</summary>
    void RefreshAutoMoveTime()
    {
        TimeSpan left = Account.GetLastOfflineTime();
        View.AutoTime_Image.Active = left > TimeSpan.Zero;
        if (left > TimeSpan.Zero) View.TextAutoTime.Text = Utility.FormatTimeSecond((long)left.TotalSeconds);
        else SetAutoMove(false);
    }

    /// <summary>Shows the buttons that the main story has unlocked.</summary>
    public void RefreshModuleButtons()
    {
        if (!IsSysEnter) return;
        ShowFrom(TeamTask, View.TeamModuleBtn);
        ShowFrom(RecruitTask, View.RecruitModuleBtn);
        ShowFrom(ChallengeTask, View.ChallengeModuleBtn);
        ShowFrom(BagTask, View.BagModuleBtn);
        ShowFrom(BagTask, View.ShopBtn);
    }

    /// <summary>Shows a button when the main story has reached a task, otherwise hides it.</summary>
    static void ShowFrom(uint task, Button button) => button.Object.Active = Account.IsMainTaskUnLock(task);
}
