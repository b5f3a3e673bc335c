namespace Qelmarch.Game;

// Which heroes can be improved now: pages show it as red dots.
public sealed partial class HeroInfoSys
{
    public static bool LvUpRedDot => BagSys.Instance.JudgeHasMedicine();
    public static bool StarUpRedDot => MainPlayerSys.Instance.m_herosData.Exists(HasStarUpgrade);
    public static bool SkillUpRedDot => MainPlayerSys.Instance.m_herosData.Exists(static entry => HasSkillUpgrade(entry.HeroId));
    public static bool AnyRedDot => LvUpRedDot || StarUpRedDot || SkillUpRedDot;
    public override bool HasRedDot => AnyRedDot;

    /// <summary>True when the hero's chips pay the next star, or let a hero join who isn't here yet. The pills for high stars don't count.</summary>
    public static bool HasStarUpgrade(HeroEntry entry) =>
        entry.Record == null ? entry.CanBeCalled : entry.ChipsForStar is { Need: > 0 } chips && chips.Have >= chips.Need;

    /// <summary>True when the bag holds the books for the next level of a skill that the hero uses.</summary>
    public static bool HasSkillUpgrade(uint heroId)
    {
        if (Account.GetHero(heroId) is not { } hero) return false;
        uint limit = Account.GetSkillLimit(heroId);
        return hero.skill_lst.Exists(skill => CanUpgrade(skill, limit));
    }

    /// <summary>True when the bag holds the books for the next level. The scraps of books for high levels don't count.</summary>
    public static bool CanUpgrade(SkillDataCS skill, uint limit) =>
        skill is { used: true, islock: false } && skill.level < limit
        && TableResMgr.GetRecordById<ResSkillData>(skill.id)?.data is { can_lvup: true } row && CNetSys.GetItemData(row.book_id) != null
        && Account.GetItemCount(row.book_id) >= GrowthPrices.BooksForSkill(row, skill.level);
}
