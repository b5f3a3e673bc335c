namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>Chosen skill; 0 until the page or the player chooses one.</summary>
    uint skillId;

    void ShowSkillTab(HeroEntry hero, HeroOneCS record)
    {
        List<SkillDataCS> used = record.skill_lst.FindAll(skill => skill.used);
        uint limit = hero.SkillLimit;
        if (!used.Exists(skill => skill.id == skillId)) skillId = (used.Find(skill => HeroInfoSys.CanUpgrade(skill, limit)) ?? used.FirstOrDefault())?.id ?? 0;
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
        bool grows = skill.data.can_lvup && !entry.islock && entry.level < hero.SkillLimit;
        View.ContentText.Text = skill.skill_name;
        View.SkillBook.Object.Active = skill.data.can_lvup;
        ItemCellRenderer.FillItemCell(View.SkillBook, new BagItem(book, 1), clickable: true);
        View.TextOneText.Text = skill.data.can_lvup
            ? GameUtil.GetItemName(book) : GameUtil.ColorText(GameUtil.GetText(Words.CantLevelUp), ETextColor.Quality_Orange);
        View.TextTwoText.Text =
            grows ? GameUtil.GetText(Words.Holding, ItemCellRenderer.CostText(book, GrowthPrices.BooksForSkill(skill.data, entry.level))) :
            !skill.data.can_lvup ? "" :
            entry.islock ? GameUtil.ColorText(GameUtil.GetText(Words.NotLearnt), ETextColor.Normal_Red) :
            GameUtil.ColorText(GameUtil.GetText(Words.BestLevel), ETextColor.Quality_Blue);

        View.SkillGoBtn.Object.Active = grows;
        uint scraps = grows ? GrowthPrices.ScrapsForSkill(entry.level) : 0;
        View.UIBagItem_SkillUp10.Object.Active = scraps > 0;
        if (scraps > 0) ItemCellRenderer.FillCostCell(View.UIBagItem_SkillUp10, AppHelper.Rise_SkillBookChip, scraps);
        if (grows) View.SkillGoBtn.SetReady(Account.HasItems(GrowthPrices.ForSkill(skill.data, entry.level)));

        string title = grows ? GameUtil.ColorText(GameUtil.GetText(Words.AfterLevelUp, ""), ETextColor.Normal_Green) + ":\n" : "";
        string does = grows ? SkillCellPresenter.BuildGrowth(skill, entry.level) : SkillCellPresenter.BuildSkillDesc(skill, entry.level);
        string more = skill.data.can_lvup && !entry.islock && !grows && hero.Record?.rise.is_rise == false
            ? GameUtil.ColorText($"\n{GameUtil.GetText(HeroTexts.SkillNeedsRising)}", ETextColor.Normal_Green) : "";
        View.SkillDescText.Text = title + does + more;
    }
}
