/*
 * Shows the used skills of a hero who has joined, and raises the chosen one. ShowHero calls
 * ShowSkillTab, which makes sure that skillId belongs to this hero, fills the cells and passes the
 * chosen skill to ShowSkillDetail. A tap on a cell only changes skillId and runs ShowHero again,
 * so the marks and the details are drawn from the same choice. RaiseSkill works on that skillId,
 * too.
 */
namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>Chosen skill; 0 until the page or the player chooses one.</summary>
    uint skillId;

    /// <summary>Raises the chosen skill. Levels above the usual highest one cost scraps of books, too.</summary>
    void RaiseSkill()
    {
        HeroEntry hero = Hero!;
        View.SkillGoBtn.IsRefused = !Account.ImproveSkill(hero.HeroId, skillId);
        // The level is looked up after the raise, so it is the new one. A skill that has just
        // reached the usual highest level would cost scraps next, and that ends the presses of a
        // held button.
        bool isAtUsualLimit = hero.Record!.skill_lst.Exists(skill => skill.id == skillId && skill.level == GameUtil.GetControlValInt(GainValues.SkillLevels));
        if (!View.SkillGoBtn.IsRefused && isAtUsualLimit) StopBeforeDearer(View.SkillGoBtn);
    }

    void ShowSkillTab(HeroEntry hero, HeroOneCS record)
    {
        List<SkillDataCS> used = SkillCellPresenter.KnownSkillsOf(record).FindAll(skill => skill.used);
        uint limit = hero.SkillLimit;
        if (!used.Exists(skill => skill.id == skillId))
        {
            // The old choice isn't among this hero's used skills, as after a change of hero. The
            // first that can be raised takes its place, else the first of all, or 0 if the list is
            // empty.
            SkillDataCS? first = used.Find(skill => HeroInfoSys.CanUpgrade(skill, limit)) ?? used.FirstOrDefault();
            skillId = first?.id ?? 0;
        }
        View.SkillAttrContent.BindDataSource(used.Count, (cell, i) =>
        {
            SkillBreakCellView view = cell.Get<SkillBreakCellView>()!;
            SkillCellPresenter.FillSkillCell(view, used[i], record.star);
            SkillCellPresenter.SetSelected(view, used[i].id == skillId);
            view.Red.Active = HeroInfoSys.CanUpgrade(used[i], limit);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () =>
            {
                skillId = used[i].id;
                ShowHero();
            });
        });
        if (used.Find(skill => skill.id == skillId) is { } chosen) ShowSkillDetail(hero, chosen);
    }

    void ShowSkillDetail(HeroEntry hero, SkillDataCS entry)
    {
        if (TableResMgr.GetRecordById<ResSkillData>(entry.id) is not { } skill) return;
        uint book = skill.data.book_id;
        // The limit itself is the last level: with a SkillLimit of 10, a skill at 9 can still
        // rise, one at 10 can't.
        bool hasNextLevel = skill.data.can_lvup && !entry.islock && entry.level < hero.SkillLimit;
        View.ContentText.Text = skill.skill_name;
        View.SkillBook.Object.Active = skill.data.can_lvup;
        ItemCellRenderer.FillItemCell(View.SkillBook, new BagItem(book, 1), clickable: true);
        View.TextOneText.Text = skill.data.can_lvup
            ? GameUtil.GetItemName(book) : GameUtil.ColorText(GameUtil.GetText(Words.CantLevelUp), ETextColor.Quality_Orange);
        View.TextTwoText.Text = PriceText(skill.data, entry, hasNextLevel);

        View.SkillGoBtn.Object.Active = hasNextLevel;
        uint scraps = hasNextLevel ? GrowthPrices.ScrapsForSkill(entry.level) : 0;
        View.UIBagItem_SkillUp10.Object.Active = scraps > 0;
        if (scraps > 0) ItemCellRenderer.FillCostCell(View.UIBagItem_SkillUp10, AppHelper.Rise_SkillBookChip, scraps);
        if (hasNextLevel)
        {
            View.SkillGoBtn.SetReady(Account.HasItems(GrowthPrices.ForSkill(skill.data, entry.level)));
            string title = GameUtil.ColorText(GameUtil.GetText(Words.AfterLevelUp, ""), ETextColor.Normal_Green);
            View.SkillDescText.Text = $"{title}:\n{SkillCellPresenter.BuildGrowth(skill, entry.level)}";
            return;
        }
        View.SkillDescText.Text = SkillCellPresenter.BuildSkillDesc(skill, entry.level);
        // Only a skill without a next level gets here, so one that is learnt and can be raised has
        // reached the hero's limit. A missing record compares as not false and gives no hint.
        bool risingHelps = skill.data.can_lvup && !entry.islock && hero.Record?.rise.is_rise == false;
        if (risingHelps) View.SkillDescText.Text += GameUtil.ColorText($"\n{GameUtil.GetText(HeroTexts.SkillNeedsRising)}", ETextColor.Normal_Green);
    }

    /// <summary>How many books the bag holds and the next level costs, or why there is no next level.</summary>
    static string PriceText(ResSkillInfo skill, SkillDataCS entry, bool hasNextLevel)
    {
        if (hasNextLevel) return GameUtil.GetText(Words.Holding, ItemCellRenderer.CostText(skill.book_id, GrowthPrices.BooksForSkill(skill, entry.level)));
        // No reason is needed here, as ShowSkillDetail writes it in place of the book's name.
        if (!skill.can_lvup) return "";
        return entry.islock
            ? GameUtil.ColorText(GameUtil.GetText(Words.NotLearnt), ETextColor.Normal_Red)
            : GameUtil.ColorText(GameUtil.GetText(Words.BestLevel), ETextColor.Quality_Blue);
    }
}
