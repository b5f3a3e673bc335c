namespace Qelmarch.Game;

/// <summary>What the stars and skill levels of heroes cost.</summary>
static class GrowthPrices
{
    /// <summary>Most stars before the breakthrough.</summary>
    public const uint UsualStars = 10;

    /// <summary>Pills for a star; 0 up to <see cref="UsualStars"/>.</summary>
    public static uint PillsForStar(uint star) => star <= UsualStars ? 0 : (uint)AppHelper.Rise_DanChip_StarNum * (star - UsualStars);

    /// <summary>Books and scraps of books for the next level of a skill. The number of scraps can be 0.</summary>
    public static KeyPairVal[] ForSkill(ResSkillInfo skill, uint level) =>
        [new(skill.book_id, BooksForSkill(skill, level)), new(AppHelper.Rise_SkillBookChip, ScrapsForSkill(level))];

    /// <summary>Books for the next level of a skill.</summary>
    public static uint BooksForSkill(ResSkillInfo skill, uint level) =>
        CNetSys.GetItemData(skill.book_id) is { } book
        && TableResMgr.GetRecordById<TabSkillGrowData>(book.quality)?.data.attr.ElementAtOrDefault((int)level - 1) is { } cost ? cost.count : level;

    /// <summary>Scraps of books for the next level of a skill; 0 up to the usual highest level.</summary>
    public static uint ScrapsForSkill(uint level)
    {
        var usual = (uint)GameUtil.GetControlValInt(GainValues.SkillLevels);
        return level < usual ? 0 : AppHelper.Rise_SkillBookChip_SkillNum * (level + 1 - usual);
    }
}
