namespace Qelmarch.Game;

/// <summary>All heroes, and one of them who is being looked after. What is done for him lies over this page.</summary>
public sealed partial class HeroInfoSys() : PageSys<HeroInfoSys, UIHeroInfoPageView>("uiheroinfo/uiheroinfopage")
{
    readonly List<HeroEntry> listed = [];
    ETabType module = ETabType.Hero_Team;
    SystemEnum cameFrom = SystemEnum.Main;
    uint wanted;
    int index;
    bool isPicked;
    Standing before;

    /// <summary>How far somebody has come.</summary>
    readonly record struct Standing(uint Hero, uint Level, uint Star, long Skills);

    /// <summary>A step of the guide that begins when the page opens.</summary>
    public uint guidID;

    public HeroEntry? nowHeroData { get; private set; }

    /// <summary>The player has come without a certain hero in mind.</summary>
    public bool IsUndecided => wanted == 0 && nowHeroData == null;

    /// <summary>Opens the page on a hero. Where the line-up is open, it gives way.</summary>
    public static void Open(ETabType module, uint heroId)
    {
        (Instance.module, Instance.wanted, Instance.isPicked) = (module, heroId, heroId != 0);
        if (Instance.IsSysEnter)
        {
            Instance.ShowModule();
            return;
        }
        if (CGameRoot.mCurState is SystemEnum.HeroDetail or SystemEnum.Enroll) Instance.cameFrom = CGameRoot.mCurState;
        else if (BagSys.Instance.IsSysEnter) Instance.cameFrom = SystemEnum.Bag;
        CGameRoot.SwitchStateSingleton(SystemEnum.MainHeroInfo);
    }

    protected override void AddFunction()
    {
        before = default;
        View.AddListeners(View.Back, Sounds.Close, GoBack);
        View.ScrollLooper.OnTap(at =>
        {
            isPicked = true;
            Select(at);
        });
    }

    void GoBack()
    {
        bool isBag = cameFrom == SystemEnum.Bag;   // which lies over the main page
        CGameRoot.SwitchStateSingleton(isBag ? SystemEnum.Main : cameFrom);
        if (isBag) CGameRoot.OverlapState(SystemEnum.Bag);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args =>
        {
            if ((ETabType?)(args as GameNotify)?.intContent is not { } tab || tab == module || tab is not (ETabType.Hero_Enhance or ETabType.Hero_Team)) return;
            module = tab;
            ShowModule();
        });
        Listen(GameMsgID.E_ChipUpdate, RefreshHeroList);
        Listen(GameMsgID.E_HeroUpdate, RefreshHeroList);
        Listen(GameMsgID.E_Guide_2006, () => View.Back.Clicked?.Invoke());
        ShowModule();
        if (guidID != 0) GuideSys.Instance.StartGuide(guidID);
        guidID = 0;
    }

    protected override void SysLeave()
    {
        foreach (SystemEnum over in (SystemEnum[])[SystemEnum.HeroUp, SystemEnum.BattleArray]) CGameRoot.CloseOverlapState(over);
        base.SysLeave();
        (module, nowHeroData, index, isPicked, cameFrom) = (ETabType.Hero_Team, null, 0, false, SystemEnum.Main);
    }

    void ShowModule()
    {
        bool team = module == ETabType.Hero_Team;
        View.Ours.Active = !team;
        (team ? View.TeamModuleToggle : View.ImproveModuleToggle).SetState(true);
        CGameRoot.CloseOverlapState(team ? SystemEnum.HeroUp : SystemEnum.BattleArray);
        if (!CGameRoot.SystemIsOn(Over(team))) CGameRoot.OverlapState(Over(team));
        MainPlayerSys.Instance.SortOwnedHeroes();
        listed.Clear();
        // Whoever is hungry comes first, then who could learn something.
        if (!team && IsUndecided) wanted = Account.heroDataCS.heros.Find(HasLevelUpgrade)?.id
            ?? MainPlayerSys.Instance.m_herosData.Find(static entry => entry.Record is { is_battle: true } && HasSkillUpgrade(entry))?.HeroId ?? 0;
        RefreshHeroList();
    }

    static SystemEnum Over(bool team) => team ? SystemEnum.BattleArray : SystemEnum.HeroUp;

    /// <summary>Shows everybody as he is now. The chosen one stays chosen.</summary>
    public void RefreshHeroList()
    {
        if (IsSysEnter) View.ImproveModuleToggle.SetRed(AnyRedDot);
        if (module == ETabType.Hero_Team) return;
        MainPlayerSys heroes = MainPlayerSys.Instance;
        // Whoever gets better while one looks stays where he is; only somebody new brings a new order.
        int here = heroes.m_herosData.Count;
        bool isNew = listed.Count(static entry => entry.Record != null) != here || listed.Take(here).Any(static entry => entry.Record == null);
        if (isNew)
        {
            listed.Clear();
            listed.AddRange([.. heroes.m_herosData, .. heroes.m_unHasHerosData]);
        }
        View.ScrollLooper.RefreshList(listed);
        int at = listed.FindIndex(entry => wanted != 0 ? entry.HeroId == wanted : entry == nowHeroData);
        if (isNew || wanted != 0) View.ScrollLooper.ScrollTo(Math.Max(at, 0));
        wanted = 0;
        Select(at >= 0 ? at : Math.Min(index, listed.Count - 1));
    }

    /// <summary>
    /// A dot on a tab means somebody in the list: it leads to him, unless the chosen one has a mark himself. Whoever the player has picked stays;
    /// then the other's face comes into sight.
    /// </summary>
    public void ShowMarked(Func<HeroEntry, bool> isMarked)
    {
        if (nowHeroData == null || isMarked(nowHeroData)) return;
        int at = listed.FindIndex(entry => isMarked(entry));
        if (at < 0) return;
        View.ScrollLooper.Reveal(at);
        if (!isPicked) Select(at);
    }

    void Select(int at)
    {
        if (at < 0 || at >= listed.Count) return;
        (index, nowHeroData) = (at, listed[at]);
        View.ScrollLooper.SelectCell(at);
        HeroCellPresenter.FillCard(View.LeftPanel, nowHeroData);
        Rejoice(nowHeroData);
        Notify.Event.Fire(GameMsgID.E_HeroCellCheck);
    }

    /// <summary>He is glad of whatever he didn't have a moment ago.</summary>
    void Rejoice(HeroEntry entry)
    {
        (Standing was, HeroOneCS? hero) = (before, entry.Record);
        Standing now = before = new(entry.HeroId, hero?.level ?? 0, hero?.star ?? 0, hero?.skill_lst.Sum(static skill => skill.level) ?? 0);
        if (was.Hero != now.Hero) return;
        // Stars and skills have sounds of their own.
        if (now.Level > was.Level)
        {
            AudioManager.Instance.PlaySound(Sounds.LevelUp);
            MessageTipSys.ShowMessage(News.HeroRose, entry.HeroData.hero_name, now.Level);
        }
        if (now.Level > was.Level || now.Star > was.Star || now.Skills > was.Skills) View.LeftPanel.Rejoice(now.Star > was.Star);
    }
}
