namespace Qelmarch.Game;

// Which heroes can be improved now: pages show it as red dots. Levels and skills only count for the line-up, or the dots would never go out.
public sealed partial class HeroInfoSys
{
    public static bool LvUpRedDot => Account.heroDataCS.heros.Exists(static hero => hero.is_battle && HeroGrowSys.HasFoodFor(hero));
    public static bool StarUpRedDot => MainPlayerSys.Instance.m_herosData.Exists(HasStarUpgrade);
    public static bool SkillUpRedDot => Account.heroDataCS.heros.Exists(static hero => hero.is_battle && HasSkillUpgrade(hero.id));
    public static bool AnyRedDot => LvUpRedDot || StarUpRedDot || SkillUpRedDot;
    public override bool HasRedDot => AnyRedDot;

    /// <summary>True when the bag holds the chips for the hero's next star, or for a new hero to join. Pills for high stars don't count.</summary>
    public static bool HasStarUpgrade(HeroEntry entry)
    {
        if (entry.Record == null) return entry.CanBeCalled;
        (uint have, uint need) = entry.ChipsForStar;
        return need > 0 && have >= need;
    }

    /// <summary>True when the bag holds the books for the next level of a skill that the hero uses.</summary>
    public static bool HasSkillUpgrade(uint heroId)
    {
        if (Account.GetHero(heroId) is not { } hero) return false;
        uint limit = Account.GetSkillLimit(heroId);
        return hero.skill_lst.Exists(skill => CanUpgrade(skill, limit));
    }

    /// <summary>True when the hero uses the skill and the bag holds the books for its next level. Scraps for high levels don't count.</summary>
    /// <param name="limit">Highest level of the hero's skills.</param>
    public static bool CanUpgrade(SkillDataCS skill, uint limit)
    {
        if (!skill.used || skill.islock || skill.level >= limit) return false;
        if (TableResMgr.GetRecordById<ResSkillData>(skill.id)?.data is not { can_lvup: true } row) return false;
        return CNetSys.GetItemData(row.book_id) != null && Account.GetItemCount(row.book_id) >= GrowthPrices.BooksForSkill(row, skill.level);
    }
}
