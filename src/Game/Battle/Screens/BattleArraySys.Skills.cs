/*
 * Shows one hero's moves in five fixed cells. ShowSkills sets the hero and his list, which the
 * taps attached by BindSkills read.
 */
namespace Qelmarch.Game;

// What somebody can do, while one decides about him.
public sealed partial class BattleArraySys
{
    HeroEntry? skillHero;
    /// <summary>Whose moves are shown.</summary>
    public HeroEntry? Regarded => skillHero;
    List<ResSkillData> shownSkills = [];

    SkillLittleItemView[] SkillItems => [View.SkillLittleItem1, View.SkillLittleItem2, View.SkillLittleItem3, View.SkillLittleItem4, View.SkillLittleItem5];

    void BindSkills()
    {
        // The fields are read at the tap, so one binding serves whoever is shown later; an index
        // past the list gives null.
        foreach ((int index, SkillLittleItemView item) in SkillItems.Index())
            View.AddListeners(item.Get<Button>()!, Sounds.Tap, () => HeroSkillInfoSys.Open(skillHero, shownSkills.ElementAtOrDefault(index)));
    }

    void ShowSkills(HeroEntry? hero)
    {
        skillHero = hero;
        shownSkills = hero == null ? [] : [.. hero.Skills];
        View.SkillPanel.Active = shownSkills.Count > 0;
        // Must come after skillHero is set: ShowHands reads it to choose whose relays to show.
        ShowHands();
        foreach ((int index, SkillLittleItemView item) in SkillItems.Index())
        {
            item.Object.Active = index < shownSkills.Count;
            if (index >= shownSkills.Count) continue;
            // His own entry for the skill goes first; without a record or a matching id the plain
            // skill data fills the cell.
            if (hero!.Record?.skill_lst.Find(one => one.id == shownSkills[index].data.id) is { } entry) SkillCellPresenter.FillSkillCell(item, entry);
            else SkillCellPresenter.FillSkillCell(item, shownSkills[index]);
        }
    }
}
