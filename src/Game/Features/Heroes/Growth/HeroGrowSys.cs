namespace Qelmarch.Game;

/// <summary>Levels, stars and skills of the hero whom the page below has chosen; or what it takes to bring him here.</summary>
public sealed partial class HeroGrowSys() : PageSys<HeroGrowSys, UIHeroGrowPageView>("uigrowup/uiherogrowpage")
{
    static HeroEntry? Hero => HeroInfoSys.Instance.nowHeroData;

    ETabType? asked;
    uint askedSkill;

    public ETabType mNowType { get; private set; } = ETabType.LevelUp;

    /// <param name="heroId">0: whoever has the most use of it.</param>
    /// <param name="skill">The one that the player was reading about.</param>
    public static void Open(ETabType tab, uint heroId, uint skill = 0)
    {
        (Instance.asked, Instance.askedSkill) = (tab, skill);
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
        View.AddListeners(View.StarGoBtn, Sounds.Tap, () => Account.ImproveHeroStar(Hero!.HeroId));
        View.AddListeners(View.DebtBtn, Sounds.Tap, () => HeroChallengeSys.OpenFor(Hero!.HeroId));
        View.AddListeners(View.SkillGoBtn, Sounds.Tap, Learn);
        View.AddListeners(View.Team_Button, Sounds.Tap, WholeTeam.Grow);
        View.AddListeners(View.ColGoBtn, Sounds.Tap, () => Account.CompoundHero(Hero!.HeroId));
        View.ScrollLooper.OnTap(index =>
        {
            View.ScrollLooper.SelectCell(index);
            ShowAppetite();
        });
        bool learns = HeroInfoSys.Instance.IsUndecided && !HeroInfoSys.LvUpRedDot && HeroInfoSys.SkillUpRedDot;
        (mNowType, skillId, eater) = (asked ?? (learns ? ETabType.SkillUp : ETabType.LevelUp), askedSkill, default);
        (asked, askedSkill) = (null, 0);
        (mNowType switch { ETabType.SkillUp => View.ImproveSkill, ETabType.StarUp => View.ImproveStar, _ => View.ImproveLevel }).SetState(true);
        ChooseFood();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_GroupTab, args =>
        {
            if ((ETabType?)(args as GameNotify)?.intContent is not { } tab || tab == mNowType || tab is < ETabType.LevelUp or > ETabType.SkillUp) return;
            mNowType = tab;
            HeroInfoSys.Instance.RefreshHeroList();   // its marks follow the tab
            if (tab == ETabType.StarUp) HeroInfoSys.Instance.ShowMarked(HeroInfoSys.HasStarUpgrade);
            else if (tab == ETabType.SkillUp)
                HeroInfoSys.Instance.ShowMarked(static entry => entry.Record is { is_battle: true } && HeroInfoSys.HasSkillUpgrade(entry));
        });
        Listen(GameMsgID.E_HeroCellCheck, ShowHero);
        Listen(GameMsgID.E_BagUpdate, ShowHero);
    }

    void ShowHero()
    {
        if (Hero is not { } hero) return;
        bool here = hero.Record != null;
        View.TabGroup.Active = here;
        View.CollectChipPanel.Active = !here;
        View.ImproveLevelPanel.Active = here && mNowType == ETabType.LevelUp;
        View.ImproveStarPanel.Active = here && mNowType == ETabType.StarUp;
        View.ImproveSkillPanel.Active = here && mNowType == ETabType.SkillUp;
        View.ImproveLevel.SetRed(HeroInfoSys.LvUpRedDot);
        View.ImproveStar.SetRed(HeroInfoSys.StarUpRedDot);
        View.ImproveSkill.SetRed(HeroInfoSys.SkillUpRedDot);
        View.Team_Button.SetReady(WholeTeam.IsWorthIt);
        if (hero.Record is not { } record) ShowCollectPanel(hero);
        else if (mNowType == ETabType.LevelUp) ShowLevelTab(record);
        else if (mNowType == ETabType.StarUp) ShowStarTab(hero, record);
        else ShowSkillTab(hero, record);
    }

    /// <summary>Chips of a hero, and how many his next star or his coming takes.</summary>
    static void ShowChips(HeroEntry hero, UIBagItemView cell, Label name, Gauge bar)
    {
        ItemCellRenderer.FillItemCell(cell, new BagItem(hero.ItemData.data.chip_id, 1), clickable: true);
        name.Text = GameUtil.GetItemName(hero.ItemData.data.chip_id);
        if (hero.ChipsForStar is { Need: > 0 } chips) bar.Show(chips.Have, chips.Need);
        else bar.Show(1, 1, GameUtil.GetText(Words.AllStars));
    }
}
