using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>When skills open, which books they eat, and when in a movement the blow lands.</summary>
static class Skills
{
    /// <summary>What a hero can't do from the start: his chases come first, then the rest.</summary>
    static readonly (LockKind Kind, uint Limit)[] Opens = [(LockKind.Level, 8), (LockKind.Level, 15), (LockKind.Star, 4)];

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
            .Where(skill => skill.type is SkillTypeEnum.E_Chase or SkillTypeEnum.E_Passive);
        foreach (IGrouping<uint, ResSkillInfo> hero in later.GroupBy(skill => skill.id / 100).Where(hero => hero.Key is > 20000 and < 21000))
            foreach ((ResSkillInfo skill, (LockKind kind, uint limit)) in hero.OrderByDescending(skill => skill.type == SkillTypeEnum.E_Chase).Zip(Opens))
                (skill.lock_type, skill.lock_limit) = (kind, limit);

        foreach (ResSkillGrowInfo book in tables.Rows<ResSkillGrowInfo>())
            foreach ((int i, GrowCostAttr cost) in book.attr.Index()) cost.count = (uint)Math.Ceiling((i + 1) / (double)BookWorth[book.id]);
    }

    static uint Book(ResSkillInfo skill) => skill.type switch
    {
        SkillTypeEnum.E_Normal => 60001,
        SkillTypeEnum.E_Chase => 60002,
        SkillTypeEnum.E_Passive => 60003,
        _ => 60004,
    };
}
