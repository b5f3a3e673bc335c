namespace Qelmarch.Game;

/// <summary>
/// What a new level brings somebody beside strength: a move, or fine clothes that he had to grow into. Most bring neither, and pass without a word.
/// </summary>
static class Milestones
{
    public static bool Passed(HeroOneCS hero, uint had) =>
        hero.level > had && (hero.skill_lst.Exists(move => IsLearntBetween(move.id, had, hero.level)) || Clothes(hero, had).Any());

    static bool IsLearntBetween(uint move, uint had, uint has) =>
        TableResMgr.GetRecordById<ResSkillData>(move)?.data is { lock_type: LockKind.Level, lock_limit: var level } && level > had && level <= has;

    static IEnumerable<BagItem> Clothes(HeroOneCS hero, uint had) => !hero.is_battle ? [] :
        CNetSys.Instance.bagCS.array.Select(static piece => new BagItem(piece)).Where(piece => piece.Quality > (int)ItemQuality.E_Blue
            && piece.EquipData?.data.need_level is { } level && level > had && level <= hero.level && Strides.IsFelt(Wardrobe.Gain(hero, piece)));
}
