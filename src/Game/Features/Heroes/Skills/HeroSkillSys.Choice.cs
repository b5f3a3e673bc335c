namespace Qelmarch.Game;

// The main hero has two sets of five rows of skills, and uses one skill of each row. Skills of both sets can't be used together.
public sealed partial class HeroSkillSys
{
    /// <summary>Place of the skill that the guide points at.</summary>
    const int SecondChase = 7;

    ETabType set = ETabType.Skill_SetOne;
    ResSkillData? chosen;
    /// <summary>Skill in use in the row of the chosen one; 0 when there is none.</summary>
    uint replaced;

    void BindChoice()
    {
        (set == ETabType.Skill_SetOne ? View.SetOne_Toggle : View.SetTwo_Toggle).SetState(true);
        View.AddListeners(View.CloseBtn_Image, Sounds.Close, () => View.Close(View.UsePanel));
        View.AddListeners(View.SellBtn_Button, Sounds.Tap, Use);
        View.AddListeners(View.ChangeBtn, Sounds.Tap, AskForOutfit);
    }

    /// <summary>Asks before the main hero changes to the other set of equipment, and says how much of it there is.</summary>
    static void AskForOutfit()
    {
        if (Account.GetHero(ResHeroData.MainHero) is not { } hero) return;
        int pieces = (hero.index == 0 ? hero.arm_lst2 : hero.arm_lst).Count;
        string there = pieces > 0 ? GameUtil.GetText(HeroTexts.OutfitHas, pieces) : GameUtil.GetText(HeroTexts.OutfitIsEmpty);
        ConfirmWinSys.Ask(GameUtil.GetText(HeroTexts.AskForOutfit, there), static () => Account.MainPlayerChange(ResHeroData.MainHero),
            GameUtil.GetText(HeroTexts.OutfitTitle));
    }

    void ChooseSet(ETabType? tab)
    {
        if (tab == set || tab is not (ETabType.Skill_SetOne or ETabType.Skill_SetTwo)) return;
        if (!CanChooseOrTell())
        {
            View.SetOne_Toggle.SetState(true);
            return;
        }
        set = tab.Value;
        Refresh();
    }

    void ShowChoice(HeroOneCS record)
    {
        (ResSkillData Skill, List<ResSkillData> Row)[] all =
            [.. SkillSets.PlacesOf(set == ETabType.Skill_SetOne ? SkillSets.First : SkillSets.Second).SelectMany(row => row, (row, skill) => (skill, row))];
        View.Rows.BindDataSource(all.Length, (cell, i) =>
        {
            (ResSkillData skill, List<ResSkillData> row) = all[i];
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

    void Use()
    {
        if (chosen is not { } skill || Account.GetHero(ResHeroData.MainHero) is not { } hero) return;
        bool byStar = skill.data.lock_type == LockKind.Star;
        if (skill.data.lock_type != LockKind.None && (byStar ? hero.star : hero.level) < skill.data.lock_limit)
        {
            MessageTipSys.ShowMessage(byStar ? RefusalTexts.StarTooLowForSkill : RefusalTexts.LevelTooLowForSkill);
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
            Account.OpenCloseHeroYx(hero.id, false);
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
