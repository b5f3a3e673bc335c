namespace Qelmarch.Game.Account;

// Books when every move is learned, and what somebody owes who has all his stars: more of it would only lie about.
public sealed partial class CNetSys
{
    /// <summary>What the account can still use of a thing that was won: itself, or else as many notes of whoever lacks the most stars.</summary>
    public KeyPairVal Useful(KeyPairVal won)
    {
        if (!HasEnoughOf(won.id)) return won;
        HeroOneCS? laggard = heroDataCS.heros.Where(hero => hero.star < GetStarLimit(hero.id) && GetItemData(hero.id) is { data.chip_id: not 0 and var notes }
            && !HasEnoughOf(notes)).OrderByDescending(static hero => hero.is_battle).ThenBy(static hero => (hero.star, hero.id)).FirstOrDefault();
        return laggard == null ? won : new(GetItemData(laggard.id)!.data.chip_id, won.itemNum);
    }

    public bool HasEnoughOf(uint itemId) => GetItemData(itemId) switch
    {
        { sub_type: ItemType.E_HeroChip } notes => GetHero(notes.data.chip_id) is { } writer && Holding(itemId) >= NotesToTheTop(writer),
        { sub_type: ItemType.E_Book } => Holding(itemId) >= BooksToTheTop(itemId),
        _ => false,
    };

    /// <summary>Whoever has all that he can have today may have another one when he has risen.</summary>
    uint NotesToTheTop(HeroOneCS hero)
    {
        uint sum = 0;
        for (uint star = hero.star + 1; star <= Math.Max(GetStarLimit(hero.id), hero.star + 1); star++) sum += (uint)GameUtil.GetLevelLimitByKind((int)star);
        return sum;
    }

    /// <summary>For everybody's moves, and for those of the next newcomer.</summary>
    ulong BooksToTheTop(uint book)
    {
        ulong sum = 0;
        foreach (HeroOneCS hero in heroDataCS.heros)
        {
            uint limit = GetSkillLimit(hero.id);
            foreach (SkillDataCS move in hero.skill_lst)
                if (TableResMgr.GetRecordById<ResSkillData>(move.id)?.data is { can_lvup: true } row && row.book_id == book)
                    sum += Between(row, move.level, limit);
        }
        return sum + Between(TableResMgr.All<ResSkillData>().First(move => move.data.can_lvup && move.data.book_id == book).data, 1, Value(Gains.SkillLevels));

        static ulong Between(ResSkillInfo move, uint from, uint to)
        {
            ulong cost = 0;
            for (uint level = from; level < to; level++) cost += GetSkillCost(move, level);
            return cost;
        }
    }
}
