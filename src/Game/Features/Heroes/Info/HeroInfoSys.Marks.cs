namespace Qelmarch.Game;

// Which heroes can be improved now: pages show it as red dots. Levels and skills only count for the line-up, or the dots would never go out.
public sealed partial class HeroInfoSys
{
    public static bool LvUpRedDot => Account.heroDataCS.heros.Exists(HasLevelUpgrade);
    public static bool StarUpRedDot => MainPlayerSys.Instance.m_herosData.Exists(HasStarUpgrade);
    public static bool SkillUpRedDot =>
        MainPlayerSys.Instance.m_herosData.Exists(static entry => entry.Record is { is_battle: true } && HasSkillUpgrade(entry));
    public static bool AnyRedDot => LvUpRedDot || StarUpRedDot || SkillUpRedDot;
    public override bool HasRedDot => AnyRedDot;

    /// <summary>True when the bag holds food that suits a hero of the line-up.</summary>
    public static bool HasLevelUpgrade(HeroOneCS hero) => hero.is_battle && HeroGrowSys.HasFoodFor(hero);

    /// <summary>True when the hero's chips pay the next star, or let a hero join who isn't here yet.</summary>
    public static bool HasStarUpgrade(HeroEntry entry) =>
        entry.Record == null ? entry.CanBeCalled : entry.ChipsForStar is { Need: > 0 } chips && chips.Have >= chips.Need;

    /// <summary>True when the bag pays the next level of a skill that the hero uses.</summary>
    public static bool HasSkillUpgrade(HeroEntry entry)
    {
        uint limit = entry.SkillLimit;
        return entry.Record?.skill_lst.Exists(skill => CanUpgrade(skill, limit)) == true;
    }

    public static bool CanUpgrade(SkillDataCS skill, uint limit) =>
        skill is { used: true, islock: false } && skill.level < limit
        && TableResMgr.GetRecordById<ResSkillData>(skill.id)?.data is { can_lvup: true } row && CNetSys.GetItemData(row.book_id) != null
        && Account.HasItems(GrowthPrices.ForSkill(row, skill.level));
}
