/*
 * Runs the page that shows one hero's skills at a time. The selected hero is kept in
 * MainPlayerSys, and Refresh redraws everything from there after a turn of the arrows, a change of
 * set or a hero update. It then takes one of two ways: ShowChoice for the main hero, ShowSkills
 * for the others. ShowSkills notes the described skill in shown, which GoBtn hands to HeroGrowSys.
 */
namespace Qelmarch.Game;

/// <summary>Shows the skills of the hero on the player page. Those of the main hero can be chosen from two sets.</summary>
public sealed partial class HeroSkillSys() : PageSys<HeroSkillSys, UIHeroSkillView>("uiskill/uiheroskill")
{
    /// <summary>Level of the player from which on skills can be chosen and raised.</summary>
    const uint NeededLevel = 5;

    /// <summary>
    /// Read anew each time, so the page follows the selection; it can be null, which callers must
    /// check.
    /// </summary>
    static HeroEntry? Hero => MainPlayerSys.Instance.m_nowHeroData;

    /// <summary>Skill whose description is open; 0 for the main hero.</summary>
    uint shown;

    protected override void AddFunction()
    {
        if (Hero == null) MainPlayerSys.Instance.SelectFirstHero();
        View.AddListeners(View.Back, Sounds.Close, () =>
        {
            // The main state comes first, then the player page is opened with the hero selected
            // now, who may differ from the one at the start.
            CGameRoot.SwitchState(SystemEnum.Main);
            if (Hero != null) MainPlayerSys.OpenPage(Hero.HeroId);
        });
        View.AddListeners(View.GoBtn, Sounds.Tap, () =>
        {
            if (CanChooseOrTell() && Hero != null) HeroGrowSys.Open(ETabType.SkillUp, Hero.HeroId, shown);
        });
        View.AddListeners(View.LeftArray_Button, Sounds.Tap, () => Turn(-1));
        View.AddListeners(View.RightArray_Button, Sounds.Tap, () => Turn(1));
        View.GoBtn.SetReady(AccountMag.Level >= NeededLevel);
        BindChoice();
        Refresh();
    }

    protected override void AddEventListener()
    {
        // Without a GameNotify the tab counts as 0. ChooseSet ignores whatever isn't one of the
        // two sets.
        Listen(GameMsgID.E_GroupTab, args => ChooseSet((ETabType)((args as GameNotify)?.intContent ?? 0)));
        Listen(GameMsgID.E_HeroUpdate, Refresh);
        // The guide presses the buttons through their own click handlers, so its steps do the same
        // as a tap.
        Listen(GameMsgID.E_Guide_4003, () => View.Rows.Get(SecondChase).Get<Button>()?.Clicked?.Invoke());
        Listen(GameMsgID.E_Guide_4004, () => View.SellBtn_Button.Clicked?.Invoke());
        Listen(GameMsgID.E_Guide_4005, () => View.Back.Clicked?.Invoke());
    }

    /// <summary>True when the player has the level to choose and raise skills; otherwise tells which one it takes.</summary>
    static bool CanChooseOrTell()
    {
        if (AccountMag.Level >= NeededLevel) return true;
        MessageTipSys.ShowMessage(RefusalTexts.BelowFive);
        return false;
    }

    void Turn(int step)
    {
        if (MainPlayerSys.Instance.SelectNeighbour(step)) Refresh();
    }

    void Refresh()
    {
        // The panel and shown belong to the state before, so both are reset. For the main hero
        // shown stays 0, as ShowChoice doesn't set it.
        View.UsePanel.Active = false;
        shown = 0;
        if (Hero is not { Record: { } record } hero) return;
        HeroCellPresenter.FillCard(View.Card, hero);
        View.HeroLevel_Text.Text = $"Lv.{record.level}";
        HeroCellPresenter.ShowExp(View.Exp, record);
        int index = MainPlayerSys.Instance.NowIndex;
        // With three heroes, index 0 hides the left arrow and index 2 the right one, since 2 + 1
        // is not below 3.
        View.LeftArray_Button.Object.Active = index > 0;
        View.RightArray_Button.Object.Active = index + 1 < MainPlayerSys.Instance.m_herosData.Count;

        View.MainSkillPage.Active = record.is_player;
        View.XiakeSkillPage.Active = !record.is_player;
        if (record.is_player) ShowChoice(record);
        else ShowSkills(hero, record);
    }

    /// <summary>Lists the ultimate first, then normal attacks, then the other skills.</summary>
    void ShowSkills(HeroEntry hero, HeroOneCS record)
    {
        View.AttackType_Text.Text = GameUtil.GetText(hero.HeroData.hero_feature == FeatureEnum.E_Magic ? Words.InnerSkills : Words.OuterSkills);
        // The sort is stable: skills of the same rank keep the order in which KnownSkillsOf gives
        // them.
        SkillDataCS[] skills =
        [
            .. from skill in SkillCellPresenter.KnownSkillsOf(record)
               let type = TableResMgr.GetRecordById<ResSkillData>(skill.id)!.data.type
               orderby type switch { SkillTypeEnum.E_Esoteric => 0, SkillTypeEnum.E_Normal => 1, _ => 2 }
               select skill,
        ];
        View.SkillsPanel.BindDataSource(skills.Length, (cell, i) =>
        {
            SkillCellPresenter.FillSkillCell(cell.Get<SkillLittleItemView>(), skills[i]);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => Show(i));
        });
        // Every redraw starts at the first skill again, also after a hero update. An empty list
        // has nothing to select.
        if (skills.Length > 0) Show(0);

        void Show(int chosen)
        {
            for (int i = 0; i < skills.Length; i++) SkillCellPresenter.SetSelected(View.SkillsPanel.Get(i).Get<SkillLittleItemView>(), i == chosen);
            SkillDataCS entry = skills[chosen];
            shown = entry.id;
            Notify.Event.Fire(GameMsgID.E_HeroSkillCheck, new GameNotify { objContent = entry });
            SkillCellPresenter.FillSkillCell(View.Top, entry, record.star);
            if (!entry.islock) View.Top.SkillName_Text.Text += SkillCellPresenter.LevelSuffix(entry.level);
            // A locked skill is passed with level 0, whatever level its entry holds, and gets no
            // level suffix above.
            SkillCellPresenter.FillSkillCell(View.SkillDetail, TableResMgr.GetRecordById<ResSkillData>(entry.id), entry.islock ? 0 : entry.level,
                hero.SkillLimit);
        }
    }
}
