namespace Qelmarch.Game;

/// <summary>Lists all heroes and shows one of them. The growth page and the line-up lie over this page.</summary>
public sealed partial class HeroInfoSys() : PageSys<HeroInfoSys, UIHeroInfoPageView>("uiheroinfo/uiheroinfopage")
{
    readonly List<HeroEntry> listed = [];
    ETabType module = ETabType.Hero_Team;
    /// <summary>Hero to show when the list is filled next; 0 keeps the shown one.</summary>
    uint wanted;
    /// <summary>Progress of the shown hero at the last redraw.</summary>
    Progress shownProgress;

    /// <summary>How far a hero has grown; <c>Skills</c> adds up all skill levels.</summary>
    readonly record struct Progress(uint Hero, uint Level, uint Star, long Skills);

    /// <summary>Step of the guide that begins when the page opens; 0 when there is none.</summary>
    public uint guidID;

    public HeroEntry? nowHeroData { get; private set; }

    /// <param name="heroId">0 shows the first hero.</param>
    public static void Open(ETabType module, uint heroId)
    {
        Instance.module = module;
        Instance.wanted = heroId;
        if (Instance.IsSysEnter) Instance.ShowModule();
        else CGameRoot.SwitchStateSingleton(SystemEnum.MainHeroInfo);
    }

    protected override void AddFunction()
    {
        shownProgress = default;
        View.AddListeners(View.Back, Sounds.Close, static () => CGameRoot.SwitchStateSingleton(SystemEnum.Main));
        View.ScrollLooper.OnTap(Select);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args =>
        {
            var tab = (ETabType)((args as GameNotify)?.intContent ?? 0);
            if (tab == module || tab is not (ETabType.Hero_Enhance or ETabType.Hero_Team)) return;
            module = tab;
            ShowModule();
        });
        Listen(GameMsgID.E_ChipUpdate, RefreshHeroList);
        Listen(GameMsgID.E_HeroUpdate, RefreshHeroList);
        Listen(GameMsgID.E_BagUpdate, RefreshHeroList);
        Listen(GameMsgID.E_Guide_2006, () => View.Back.Clicked?.Invoke());
        ShowModule();
        if (guidID != 0) GuideSys.Instance.StartGuide(guidID);
        guidID = 0;
    }

    protected override void SysLeave()
    {
        CGameRoot.CloseOverlapState(SystemEnum.HeroUp);
        CGameRoot.CloseOverlapState(SystemEnum.BattleArray);
        base.SysLeave();
        module = ETabType.Hero_Team;
        nowHeroData = null;
    }

    void ShowModule()
    {
        bool isTeam = module == ETabType.Hero_Team;
        View.Ours.Active = !isTeam;
        (isTeam ? View.TeamModuleToggle : View.ImproveModuleToggle).SetState(true);
        CGameRoot.CloseOverlapState(isTeam ? SystemEnum.HeroUp : SystemEnum.BattleArray);
        SystemEnum pageAbove = isTeam ? SystemEnum.BattleArray : SystemEnum.HeroUp;
        if (!CGameRoot.SystemIsOn(pageAbove)) CGameRoot.OverlapState(pageAbove);
        MainPlayerSys.Instance.SortOwnedHeroes();
        listed.Clear();
        RefreshHeroList();
    }

    /// <summary>Redraws the list. It is sorted anew only when a hero has joined, so that no row moves while the player feeds its hero.</summary>
    public void RefreshHeroList()
    {
        if (IsSysEnter) View.ImproveModuleToggle.SetRed(AnyRedDot);
        if (module == ETabType.Hero_Team) return;
        MainPlayerSys heroes = MainPlayerSys.Instance;
        // The list begins with those who had joined when it was sorted.
        int joined = listed.TakeWhile(static entry => entry.Record != null).Count();
        bool mustSort = joined != heroes.m_herosData.Count;
        if (mustSort)
        {
            listed.Clear();
            listed.AddRange([.. heroes.m_herosData, .. heroes.m_unHasHerosData]);
        }
        View.ScrollLooper.RefreshList(listed);
        uint shown = wanted != 0 ? wanted : nowHeroData?.HeroId ?? 0;
        int index = Math.Max(0, listed.FindIndex(entry => entry.HeroId == shown));
        if (mustSort || wanted != 0) View.ScrollLooper.ScrollTo(index);
        wanted = 0;
        Select(index);
    }

    void Select(int index)
    {
        if (index < 0 || index >= listed.Count) return;
        nowHeroData = listed[index];
        View.ScrollLooper.SelectCell(index);
        HeroCellPresenter.FillCard(View.LeftPanel, nowHeroData);
        CelebrateGrowth(nowHeroData);
        Notify.Event.Fire(GameMsgID.E_HeroCellCheck);
    }

    /// <summary>Lets the hero's picture sparkle when level, stars or skills have risen since the last redraw.</summary>
    void CelebrateGrowth(HeroEntry entry)
    {
        HeroOneCS? hero = entry.Record;
        Progress before = shownProgress;
        Progress now = new(entry.HeroId, hero?.level ?? 0, hero?.star ?? 0, hero?.skill_lst.Sum(static skill => skill.level) ?? 0);
        shownProgress = now;
        if (now.Hero != before.Hero || now == before) return;
        // The account plays the sounds for new stars and skill levels.
        if (now.Level > before.Level) AudioManager.Instance.PlaySound(Sounds.LevelUp);
        View.LeftPanel.Celebrate(hasNewStar: now.Star > before.Star);
    }
}
