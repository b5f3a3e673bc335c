namespace Qelmarch.Game;

/// <summary>
/// What a page does for one, done with one tap for everybody who fights, until nothing is left to do. Where it doesn't reach for all, the weakest come first.
/// </summary>
public static partial class WholeTeam
{
    /// <summary>So many levels below what he could have, somebody is seen to lag.</summary>
    const int Behind = 3;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>Nobody else has a use for one's own chips: whoever sits on the bench gets his star too, unless it takes what the team needs.</summary>
    static IEnumerable<HeroEntry> Risers => MainPlayerSys.Instance.m_herosData.Where(static hero => hero.Record is { } record
        && HeroInfoSys.HasStarUpgrade(hero) && (record.is_battle ? LessonOfStar(hero) == "" : CNetSys.GetStarPills(record.star + 1) == 0));

    /// <summary>Who of the team could have a star that teaches him something: the player gives it himself.</summary>
    public static HeroEntry? Pupil => Ready.FirstOrDefault(static hero => LessonOfStar(hero) != "");

    /// <summary>What his next star teaches him. Empty: it only makes him stronger.</summary>
    public static string LessonOfStar(HeroEntry hero)
    {
        uint star = hero.Record!.star + 1;
        if (StarArts.Between(star - 1, star).Select(Strides.ArtOf).FirstOrDefault() is { } art) return $"学会{art}";
        return hero.Record.skill_lst.Where(static move => move.islock).Select(static move => TableResMgr.GetRecordById<ResSkillData>(move.id))
            .FirstOrDefault(move => move?.data.lock_type == LockKind.Star && move.data.lock_limit <= star) is { } learnt ? $"学会“{learnt.skill_name}”" : "";
    }

    /// <summary>What one tap for everybody would do, beside the stars that the player gives himself.</summary>
    public static IEnumerable<string> Chores
    {
        get
        {
            if (CanEat) yield return "吃几碗";
            if (Risers.Any()) yield return "添颗星";
            if (CanLearn) yield return "练几招";
            if (CanDine) yield return "补补身子";
            if (CanTemper) yield return "泡泡缸";
            if (CanStudy) yield return "练练功法";
        }
    }

    static string NameOf(HeroOneCS hero) => CNetSys.GetItemData(hero.id)!.item_name;

    static List<HeroEntry> Members => MainPlayerSys.Instance.GetBattleHeroes();
    public static List<HeroOneCS> People => [.. Members.Select(static entry => entry.Record!)];

    public static bool CanEat => People.Exists(HeroInfoSys.HasLevelUpgrade);
    public static bool CanRise => Ready.Any();
    /// <summary>Those of the team who have all that their next star takes.</summary>
    public static IEnumerable<HeroEntry> Ready => Members.Where(HeroInfoSys.HasStarUpgrade);
    public static bool CanLearn => Members.Exists(HeroInfoSys.HasSkillUpgrade);
    public static bool CanDine => People.Exists(MainPlayerSys.HasDishFor);
    /// <summary>A tap for everybody wouldn't be in vain.</summary>
    public static bool IsWorthIt => Pupil != null || Chores.Any();
    /// <summary>More waits than a task brings: it is worth a way of its own.</summary>
    public static bool IsDue => CanRise || Members.Exists(static entry => entry.Record is { } hero
        && (hero.level + Behind <= AccountMag.Level && HeroInfoSys.HasLevelUpgrade(hero)
            || hero.skill_lst.Exists(skill => skill.level + Behind <= entry.SkillLimit && HeroInfoSys.CanUpgrade(skill, entry.SkillLimit))));

    /// <summary>What there is money for, the best use of it first.</summary>
    public static string[] Purchases
    {
        get
        {
            (ResGoodsCompData? dish, double cooked) = MainPlayerSys.BestToCook(People);
            (double Worth, string Words)[] all =
            [
                (cooked, dish == null ? "" : $"请{CookSys.WhoMakes(dish)}做几份{dish.itemData.item_name}，吃了长本事"),
            ];
            return [.. all.Where(static one => one.Worth > 0).OrderByDescending(static one => one.Worth).Select(static one => one.Words)];
        }
    }

    /// <summary>All that food, chips and books can do for them.</summary>
    public static void Grow() => MessageTipSys.Quietly(static () =>
    {
        Eat();
        Rise();
        Learn();
        Dine();
        Temper();
        Study();
    });

    static void Eat()
    {
        foreach (HeroOneCS hero in People.OrderBy(static hero => (hero.level, hero.exp))) Feed(hero);
    }

    public static void Feed(HeroOneCS hero)
    {
        foreach (ResGoodsMedicineData meal in HeroGrowSys.Food.Value)
            while (Account.IsFitFor(hero, meal) && Account.UseMoreExpMed(meal, hero.id)) { }
    }

    static void Rise()
    {
        foreach (HeroEntry hero in Risers.ToArray()) while (Risers.Contains(hero) && Account.ImproveHeroStar(hero.HeroId)) { }
    }

    static void Learn()
    {
        while (NextMove() is var (hero, move) && Account.ImproveSkill(hero.HeroId, move.id)) { }
    }

    /// <summary>All share the books.</summary>
    internal static bool Practise()
    {
        Learn();
        return true;
    }

    /// <summary>Dishes that do good for ever. All who fight by it share one, and whoever soon has enough leaves the rest to the others.</summary>
    static void Dine()
    {
        foreach (uint dish in MainPlayerSys.Medicines)
        {
            HeroOneCS[] eaters = [.. People.Where(hero => MainPlayerSys.IsDishFor(hero, dish)).OrderBy(hero => MainPlayerSys.GetRoomFor(hero, dish))];
            for (int left = eaters.Length; left > 0; left--)
                if (Account.GetItemCount(dish) / (uint)left is > 0 and var share)
                    Account.UseMedicine(TableResMgr.GetRecordById<ResGoodsMedicineData>(dish), share, eaters[^left].id);
        }
    }

    /// <summary>Several use the same books: the least practised move has them first.</summary>
    static (HeroEntry Hero, SkillDataCS Move)? NextMove() => Members
        .SelectMany(static hero => hero.Record!.skill_lst, static (hero, move) => ((HeroEntry Hero, SkillDataCS Move)?)(hero, move))
        .Where(static one => HeroInfoSys.CanUpgrade(one!.Value.Move, one.Value.Hero.SkillLimit)).MinBy(static one => one!.Value.Move.level);
}
