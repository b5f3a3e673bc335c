namespace Qelmarch.Game;

/// <summary>Raises level, stars and skills of the hero on the page below. Of heroes who haven't joined it shows the chips.</summary>
public sealed partial class HeroGrowSys() : PageSys<HeroGrowSys, UIHeroGrowPageView>("uigrowup/uiherogrowpage")
{
    static HeroEntry? Hero => HeroInfoSys.Instance.nowHeroData;

    /// <summary>Tab and skill to begin with; null and 0 when the page may choose.</summary>
    (ETabType? Tab, uint Skill) wanted;

    public ETabType mNowType { get; private set; } = ETabType.LevelUp;

    /// <param name="heroId">0 shows the first hero.</param>
    /// <param name="skill">Skill to begin with on the tab of skills; 0 lets the page choose.</param>
    public static void Open(ETabType tab, uint heroId, uint skill = 0)
    {
        Instance.wanted = (tab, skill);
        HeroInfoSys.Open(ETabType.Hero_Enhance, heroId);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Transport, Sounds.Tap, () =>
        {
            CGameRoot.SwitchStateSingleton(SystemEnum.Main);
            CGameRoot.OverlapState(SystemEnum.WorldMap);
        });
        View.AddListeners(View.EatOneBtn, Sounds.Tap, () => Eat((food, hero) => Account.UseMedicine(food, 1, hero)));
        View.AddListeners(View.EatMoreBtn, Sounds.Tap, () => Eat((food, hero) => Account.UseMoreExpMed(food, hero)));
        View.AddListeners(View.StarGoBtn, Sounds.Tap, RaiseStar);
        View.AddListeners(View.SkillGoBtn, Sounds.Tap, RaiseSkill);
        View.AddListeners(View.Team_Button, Sounds.Tap, GrowTeam);
        View.AddListeners(View.ColGoBtn, Sounds.Tap, () => Account.CompoundHero(Hero!.HeroId));
        View.ScrollLooper.OnTap(index =>
        {
            View.ScrollLooper.SelectCell(index);
            ShowButtonsOfFood();
        });
        mNowType = wanted.Tab ?? ETabType.LevelUp;
        skillId = wanted.Skill;
        wanted = default;
        shownExp = default;
        TabTypeBtn tab = mNowType switch
        {
            ETabType.SkillUp => View.ImproveSkill,
            ETabType.StarUp => View.ImproveStar,
            _ => View.ImproveLevel,
        };
        tab.SetState(true);
        ChooseFood();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args =>
        {
            var tab = (ETabType)((args as GameNotify)?.intContent ?? 0);
            if (tab == mNowType || tab is not (ETabType.LevelUp or ETabType.StarUp or ETabType.SkillUp)) return;
            mNowType = tab;
            HeroInfoSys.Instance.RefreshHeroList();   // the red dots in the list depend on the tab
        });
        Listen(GameMsgID.E_HeroCellCheck, ShowHero);
    }

    void ShowHero()
    {
        if (Hero is not { } hero) return;
        bool hasJoined = hero.Record != null;
        View.TabGroup.Active = hasJoined;
        View.CollectChipPanel.Active = !hasJoined;
        View.ImproveLevelPanel.Active = hasJoined && mNowType == ETabType.LevelUp;
        View.ImproveStarPanel.Active = hasJoined && mNowType == ETabType.StarUp;
        View.ImproveSkillPanel.Active = hasJoined && mNowType == ETabType.SkillUp;
        View.ImproveLevel.SetRed(HeroInfoSys.LvUpRedDot);
        View.ImproveStar.SetRed(HeroInfoSys.StarUpRedDot);
        View.ImproveSkill.SetRed(HeroInfoSys.SkillUpRedDot);
        View.Team_Button.SetReady(WholeTeam.CanGrow);
        if (hero.Record is not { } record) ShowCollectPanel(hero);
        else if (mNowType == ETabType.LevelUp) ShowLevelTab(record);
        else if (mNowType == ETabType.StarUp) ShowStarTab(hero, record);
        else ShowSkillTab(hero, record);
    }

    /// <summary>Ends the presses of a held button, and ignores a double click, when the next step would cost something dearer.</summary>
    static void StopBeforeDearer(Button button)
    {
        button.IsRefused = true;
        Pointer.Renew();
    }

    static void GrowTeam()
    {
        if (WholeTeam.CanGrow) WholeTeam.Grow();
        else MessageTipSys.ShowMessage(HeroTexts.TeamCantGrow);
    }

    /// <summary>Shows how many chips of the hero the bag holds, and how many the next star or joining costs.</summary>
    static void ShowChips(HeroEntry hero, UIBagItemView cell, Label name, Gauge bar)
    {
        ItemCellRenderer.FillItemCell(cell, new BagItem(hero.ItemData.data.chip_id, 1), clickable: true);
        name.Text = GameUtil.GetItemName(hero.ItemData.data.chip_id);
        if (hero.ChipsForStar is { Need: > 0 } chips) bar.Show(chips.Have, chips.Need);
        else bar.Show(1, 1, GameUtil.GetText(Words.AllStars));
    }
}
