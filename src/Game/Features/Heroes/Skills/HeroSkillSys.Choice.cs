namespace Qelmarch.Game;

// The main hero has two sets of five rows of skills, and uses one skill of each row. Skills of both sets can't be used together.
public sealed partial class HeroSkillSys
{
    /// <summary>Index of the skill that the guide points at: the second one in the row of chases.</summary>
    const int SecondChase = 7;

    /// <summary>The set that is shown. It need not be the one in use.</summary>
    ETabType set = ETabType.Skill_SetOne;
    /// <summary>Skill in the window that asks whether to use it.</summary>
    ResSkillData? chosen;
    /// <summary>Skill in use in the row of the chosen one; 0 when there is none.</summary>
    uint replaced;

    void BindChoice()
    {
        MarkSet();
        View.AddListeners(View.CloseBtn_Image, Sounds.Close, () => View.Close(View.UsePanel));
        View.AddListeners(View.SellBtn_Button, Sounds.Tap, Use);
        View.AddListeners(View.ChangeBtn, Sounds.Tap, AskForOutfit);
    }

    /// <summary>Asks before the main hero changes to the other set of equipment, and says how much of it there is.</summary>
    static void AskForOutfit()
    {
        if (Account.GetHero(ResHeroData.MainHero) is not { } hero) return;
        int pieces = (hero.index == 0 ? hero.arm_lst2 : hero.arm_lst).Count;
        string content = pieces > 0 ? GameUtil.GetText(HeroTexts.OutfitHas, pieces) : GameUtil.GetText(HeroTexts.OutfitIsEmpty);
        ConfirmWinSys.Ask(GameUtil.GetText(HeroTexts.AskForOutfit, content), static () => Account.MainPlayerChange(ResHeroData.MainHero),
            GameUtil.GetText(HeroTexts.OutfitTitle));
    }

    void ChooseSet(ETabType tab)
    {
        if (tab == set || tab is not (ETabType.Skill_SetOne or ETabType.Skill_SetTwo)) return;
        if (!CanChooseOrTell())
        {
            MarkSet();
            return;
        }
        set = tab;
        Refresh();
    }

    void MarkSet() => (set == ETabType.Skill_SetOne ? View.SetOne_Toggle : View.SetTwo_Toggle).SetState(true);

    /// <summary>Shows the skills of the set that the main hero has.</summary>
    void ShowChoice(HeroOneCS record)
    {
        List<(ResSkillData Skill, List<ResSkillData> Row)> choices = [];
        foreach (List<ResSkillData> row in SkillSets.PlacesOf(set == ETabType.Skill_SetOne ? SkillSets.First : SkillSets.Second))
            foreach (ResSkillData skill in row) choices.Add((skill, row));
        View.Rows.BindDataSource(choices.Count, (cell, i) =>
        {
            (ResSkillData skill, List<ResSkillData> row) = choices[i];
            if (record.skill_lst.Find(known => known.id == skill.data.id) is not { } entry)
            {
                cell.Active = false;
                return;
            }
            SmallSkillCellView view = cell.Get<SmallSkillCellView>()!;
            SkillCellPresenter.FillSkillCell(view, skill, entry);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => OpenUsePanel(record, skill, entry, row));
        });
    }

    void OpenUsePanel(HeroOneCS record, ResSkillData skill, SkillDataCS entry, List<ResSkillData> row)
    {
        chosen = skill;
        replaced = record.skill_lst.Find(known => known.used && row.Exists(choice => choice.data.id == known.id))?.id ?? 0;
        SkillCellPresenter.FillSkillCell(View.Chosen, entry, record.star);
        SkillCellPresenter.FillSkillEffect(View.Effect, skill, entry.level, GameUtil.GetText(Words.Effect));
        View.SellBtn_Button.Interactable = !entry.used;
        View.SellBtn_Button.Words = GameUtil.GetText(entry switch
        {
            { used: true } => HeroTexts.SkillInUse,
            { islock: true } => Words.NotLearnt,
            _ => Words.Use,
        });
        View.SellBtn_Button.SetReady(!entry.islock);
        View.Open(View.UsePanel);
    }

    /// <summary>Uses the chosen skill. A skill of the other set replaces all that are in use, so the player is asked first.</summary>
    void Use()
    {
        if (chosen is not { } skill || Account.GetHero(ResHeroData.MainHero) is not { } hero) return;
        bool needsStars = skill.data.lock_type == LockKind.Star;
        uint reached = needsStars ? hero.star : hero.level;
        if (skill.data.lock_type != LockKind.None && reached < skill.data.lock_limit)
        {
            MessageTipSys.ShowMessage(needsStars ? RefusalTexts.StarTooLowForSkill : RefusalTexts.LevelTooLowForSkill);
            AudioManager.Instance.PlaySound(Sounds.Refused);
            View.Close(View.UsePanel);
            return;
        }
        if (replaced != 0 || SharesSet(hero, skill))
        {
            Account.MainPlayerUseSkill(hero.id, replaced, skill.data.id, keepOthers: true);
            View.Card.Celebrate();
            return;
        }
        ConfirmWinSys.Ask(GameUtil.GetText(Questions.ChangeSkillSet), () =>
        {
            Account.OpenCloseHeroYx(hero.id, false);   // the special effect of the martial art
            Account.MainPlayerUseSkill(hero.id, 0, skill.data.id, keepOthers: false);
        });
    }

    /// <summary>True when the skill belongs to the same set as those in use.</summary>
    static bool SharesSet(HeroOneCS hero, ResSkillData skill) =>
        hero.skill_lst.Find(static known => known.used) is { } used && SkillSets.HoldTogether(skill.data.id, used.id);

    /// <summary>Force of the skills that the main hero uses.</summary>
    [Promised] public static FeatureEnum GetMainHeroFeature() => Account.GetHeroFeature(ResHeroData.MainHero);

    /// <summary>Name of the set to which the skill belongs.</summary>
    [Promised] public static string SetOf(uint skillId) => SkillSets.NameOf(skillId);
}
