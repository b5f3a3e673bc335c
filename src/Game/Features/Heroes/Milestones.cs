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

    /// <summary>The best of what has waited for the player is held out to whoever should wear it.</summary>
    public static void Greet(HeroOneCS hero, uint had)
    {
        if (Clothes(hero, had).MaxBy(piece => Wardrobe.Gain(hero, piece)) is { } piece) GameStationSys.Instance.ShowInTime(piece.TableId, isAsked: false);
    }

    /// <summary>What somebody has given them grows with the player, now and then by a long step: whoever wears it strikes harder for nothing.</summary>
    public static void TellOfGifts(uint had)
    {
        const int Named = 2;
        string[] wearers = [.. Wardrobe.People.Where(hero => CNetSys.Getarmlist(hero).Exists(worn => Keepsakes.HasGrown(worn.itemId, had)))
            .OrderByDescending(Strides.BlowOf).Select(static hero => GameUtil.GetItemName(hero.id))];
        if (wearers.Length == 0) return;
        string all = string.Join('、', wearers.Take(Named)) + (wearers.Length > Named ? "几位" : "");
        MessageTipSys.Mention(Remark.Gifts, $"东西跟人久了，也长个儿：{all}身上的老物件，一下硬了一大截。");
    }

    static IEnumerable<BagItem> Clothes(HeroOneCS hero, uint had) => !hero.is_battle ? [] :
        CNetSys.Instance.bagCS.array.Select(static piece => new BagItem(piece)).Where(piece => piece.Quality > (int)ItemQuality.E_Blue
            && piece.EquipData?.data.need_level is { } level && level > had && level <= hero.level && Strides.IsFelt(Wardrobe.Gain(hero, piece)));
}
