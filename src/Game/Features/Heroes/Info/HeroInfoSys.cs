namespace Qelmarch.Game;

/// <summary>Lists all heroes and shows one of them. The growth page and the line-up lie over this page.</summary>
public sealed partial class HeroInfoSys() : PageSys<HeroInfoSys, UIHeroInfoPageView>("uiheroinfo/uiheroinfopage")
{
    readonly List<HeroEntry> listed = [];
    ETabType module = ETabType.Hero_Team;
    /// <summary>Hero to show when the list is filled next; 0 keeps the shown one.</summary>
    uint wanted;
    Progress before;

    /// <summary>How far a hero has grown; <c>Skills</c> adds up all skill levels.</summary>
    readonly record struct Progress(uint Hero, uint Level, uint Star, long Skills);

    /// <summary>Step of the guide that begins when the page opens; 0 when there is none.</summary>
    public uint guidID;

    public HeroEntry? nowHeroData { get; private set; }

    /// <param name="heroId">0 shows the first hero.</param>
    public static void Open(ETabType module, uint heroId)
    {
        (Instance.module, Instance.wanted) = (module, heroId);
        if (Instance.IsSysEnter) Instance.ShowModule();
        else CGameRoot.SwitchStateSingleton(SystemEnum.MainHeroInfo);
    }

    protected override void AddFunction()
    {
        before = default;
        View.AddListeners(View.Back, Sounds.Close, static () => CGameRoot.SwitchStateSingleton(SystemEnum.Main));
        View.ScrollLooper.OnTap(Select);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args =>
        {
            if ((ETabType?)(args as GameNotify)?.intContent is not { } tab || tab == module || tab is not (ETabType.Hero_Enhance or ETabType.Hero_Team)) return;
            module = tab;
            ShowModule();
        });
        foreach (GameMsgID change in (GameMsgID[])[GameMsgID.E_ChipUpdate, GameMsgID.E_HeroUpdate, GameMsgID.E_BagUpdate]) Listen(change, RefreshHeroList);
        Listen(GameMsgID.E_Guide_2006, () => View.Back.Clicked?.Invoke());
        ShowModule();
        if (guidID != 0) GuideSys.Instance.StartGuide(guidID);
        guidID = 0;
    }

    protected override void SysLeave()
    {
        foreach (SystemEnum over in (SystemEnum[])[SystemEnum.HeroUp, SystemEnum.BattleArray]) CGameRoot.CloseOverlapState(over);
        base.SysLeave();
        (module, nowHeroData) = (ETabType.Hero_Team, null);
    }

    void ShowModule()
    {
        bool team = module == ETabType.Hero_Team;
        View.Ours.Active = !team;
        (team ? View.TeamModuleToggle : View.ImproveModuleToggle).SetState(true);
        CGameRoot.CloseOverlapState(team ? SystemEnum.HeroUp : SystemEnum.BattleArray);
        SystemEnum over = team ? SystemEnum.BattleArray : SystemEnum.HeroUp;
        if (!CGameRoot.SystemIsOn(over)) CGameRoot.OverlapState(over);
        MainPlayerSys.Instance.SortOwnedHeroes();
        listed.Clear();
        RefreshHeroList();
    }

    /// <summary>Redraws the list. Its order changes only when a hero has joined: no row moves while its hero is fed.</summary>
    public void RefreshHeroList()
    {
        if (IsSysEnter) View.ImproveModuleToggle.SetRed(AnyRedDot);
        if (module == ETabType.Hero_Team) return;
        MainPlayerSys heroes = MainPlayerSys.Instance;
        bool isNew = listed.TakeWhile(static entry => entry.Record != null).Count() != heroes.m_herosData.Count;
        if (isNew)
        {
            listed.Clear();
            listed.AddRange([.. heroes.m_herosData, .. heroes.m_unHasHerosData]);
        }
        View.ScrollLooper.RefreshList(listed);
        uint shown = wanted != 0 ? wanted : nowHeroData?.HeroId ?? 0;
        int index = Math.Max(0, listed.FindIndex(entry => entry.HeroId == shown));
        if (isNew || wanted != 0) View.ScrollLooper.ScrollTo(index);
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

    /// <summary>Lets the hero's picture sparkle when level, stars or skills have risen since the last redraw. Only a level needs a sound here.</summary>
    void CelebrateGrowth(HeroEntry entry)
    {
        (Progress was, HeroOneCS? hero) = (before, entry.Record);
        before = new(entry.HeroId, hero?.level ?? 0, hero?.star ?? 0, hero?.skill_lst.Sum(static skill => skill.level) ?? 0);
        if (before.Hero != was.Hero || before == was) return;
        if (before.Level > was.Level) AudioManager.Instance.PlaySound(Sounds.LevelUp);
        View.LeftPanel.Celebrate(hasNewStar: before.Star > was.Star);
    }
}
