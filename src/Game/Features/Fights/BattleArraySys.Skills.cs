/*
 * Fills the page's five skill items for one hero at a time. BindSkills attaches the taps when the
 * page opens, and ShowSkills then swaps the hero and the list that those taps read.
 */
namespace Qelmarch.Game;

// Skills of the hero who was tapped last.
public sealed partial class BattleArraySys
{
    HeroEntry? skillHero;
    List<ResSkillData> shownSkills = [];

    SkillLittleItemView[] SkillItems => [View.SkillLittleItem1, View.SkillLittleItem2, View.SkillLittleItem3, View.SkillLittleItem4, View.SkillLittleItem5];

    void BindSkills()
    {
        // The lambda reads both fields at the time of the tap, so the listeners needn't be bound
        // again for another hero.
        foreach ((int index, SkillLittleItemView item) in SkillItems.Index())
            View.AddListeners(item.Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(skillHero, shownSkills.ElementAtOrDefault(index)));
    }

    /// <param name="hero">Null hides the skills.</param>
    void ShowSkills(HeroEntry? hero)
    {
        skillHero = hero;
        shownSkills = hero == null ? [] : [.. hero.Skills];
        View.SkillPanel.Active = shownSkills.Count > 0;
        foreach ((int index, SkillLittleItemView item) in SkillItems.Index())
        {
            item.Object.Active = index < shownSkills.Count;
            if (index >= shownSkills.Count) continue;
            // The hero's own entry for the skill goes first; without one, the table's row fills
            // the cell.
            if (hero!.Record?.skill_lst.Find(skill => skill.id == shownSkills[index].data.id) is { } entry) SkillCellPresenter.FillSkillCell(item, entry);
            else SkillCellPresenter.FillSkillCell(item, shownSkills[index]);
        }
    }
}
