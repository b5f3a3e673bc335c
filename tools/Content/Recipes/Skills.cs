using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>When skills open, which books they eat, and when in a movement the blow lands.</summary>
static class Skills
{
    const uint AtLevel = 1, AtStar = 2;

    /// <summary>What a hero can't do from the start: his chases come first, then the rest.</summary>
    static readonly (uint Kind, uint Limit)[] Opens = [(AtLevel, 8), (AtLevel, 15), (AtStar, 4)];

    /// <summary>By quality: for how many plain ones a book counts.</summary>
    static readonly Dictionary<uint, int> BookWorth = new() { [2] = 1, [3] = 1, [4] = 2, [5] = 3 };

    public static void Write(TableSet tables)
    {
        foreach (ResSkillInfo skill in tables.Rows<ResSkillInfo>())
        {
            skill.hit_time = skill.animation switch { "attack1" => .5f, "attack2" or "attack3" => .55f, "skill1" => .62f, "skill2" => .52f, _ => 0 };
            if (skill.book_id > 0) skill.book_id = Book(skill);
        }

        IEnumerable<ResSkillInfo> later = tables.Rows<ResSkillInfo>()
            .Where(skill => IsOf(skill, SkillTypeEnum.E_Chase) || IsOf(skill, SkillTypeEnum.E_Passive));
        foreach (IGrouping<uint, ResSkillInfo> hero in later.GroupBy(skill => skill.id / 100).Where(hero => hero.Key is > 20000 and < 21000))
            foreach ((ResSkillInfo skill, (uint kind, uint limit)) in hero.OrderByDescending(skill => IsOf(skill, SkillTypeEnum.E_Chase)).Zip(Opens))
                (skill.lock_type, skill.lock_limit) = (kind, limit);

        foreach (ResSkillGrowInfo book in tables.Rows<ResSkillGrowInfo>())
            foreach ((int i, GrowCostAttr cost) in book.attr.Index()) cost.count = (uint)Math.Ceiling((i + 1) / (double)BookWorth[book.id]);
    }

    static bool IsOf(ResSkillInfo skill, SkillTypeEnum kind) => (SkillTypeEnum)skill.type == kind;

    static uint Book(ResSkillInfo skill) => (SkillTypeEnum)skill.type switch
    {
        SkillTypeEnum.E_Normal => 60001,
        SkillTypeEnum.E_Chase => 60002,
        SkillTypeEnum.E_Passive => 60003,
        _ => 60004,
    };
}
