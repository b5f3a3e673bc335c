/*
 * Fills the panel that ShowHero shows for a hero without a record: chips through ShowChips, a
 * button readied by CanBeCalled, and a cell for each skill, whose tap opens that skill's details.
 */
namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    void ShowCollectPanel(HeroEntry hero)
    {
        ShowChips(hero, View.ColHeadIconImg, View.ColChipNameText, View.ColChipImg);
        View.ColGoBtn.SetReady(hero.CanBeCalled);
        View.StoryText.Text = $"{hero.HeroData.hero_desc}。";
        ResSkillData[] skills = [.. hero.Skills];
        View.ColSkillContent.BindDataSource(skills.Length, (cell, i) =>
        {
            SkillCellPresenter.FillSkillCell(cell.Get<SkillBreakCellView>(), skills[i]);
            View.AddListeners(cell.Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(hero, skills[i]));
        });
    }
}
