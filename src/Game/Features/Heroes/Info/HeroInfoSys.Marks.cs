namespace Qelmarch.Game;

// Who could be made better right now. Pages show it as red dots: for whoever fights, or they would never go out.
public sealed partial class HeroInfoSys
{
    /// <summary>There is food, and somebody who still grows from it.</summary>
    public static bool LvUpRedDot => Account.heroDataCS.heros.Exists(HasLevelUpgrade);
    public static bool StarUpRedDot => MainPlayerSys.Instance.m_herosData.Exists(HasStarUpgrade);
    public static bool SkillUpRedDot =>
        MainPlayerSys.Instance.m_herosData.Exists(static entry => entry.Record is { is_battle: true } && HasSkillUpgrade(entry));
    public static bool AnyRedDot => LvUpRedDot || StarUpRedDot || SkillUpRedDot;

    public static bool HasLevelUpgrade(HeroOneCS hero) => hero.is_battle && HeroGrowSys.HasFoodFor(hero);

    /// <summary>His chips are enough for another star, or for him to come.</summary>
    public static bool HasStarUpgrade(HeroEntry entry) =>
        entry.Record == null ? entry.CanBeCalled : entry.ChipsForStar is { Need: > 0 } chips && chips.Have >= chips.Need;

    /// <summary>There is all that one of the skills that he uses takes for its next level.</summary>
    public static bool HasSkillUpgrade(HeroEntry entry)
    {
        uint limit = entry.SkillLimit;
        return entry.Record?.skill_lst.Exists(skill => CanUpgrade(skill, limit)) == true;
    }

    public static bool CanUpgrade(SkillDataCS skill, uint limit) =>
        skill is { used: true, islock: false } && skill.level < limit
        && TableResMgr.GetRecordById<ResSkillData>(skill.id)?.data is { can_lvup: true } row && CNetSys.GetItemData(row.book_id) != null
        && Account.HasItems(CNetSys.GetSkillPrice(row, skill.level));
}
