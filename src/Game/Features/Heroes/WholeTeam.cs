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
        && HeroInfoSys.HasStarUpgrade(hero) && (record.is_battle || CNetSys.GetStarPills(record.star + 1) == 0));

    static List<HeroEntry> Members => MainPlayerSys.Instance.GetBattleHeroes();
    public static List<HeroOneCS> People => [.. Members.Select(static entry => entry.Record!)];

    public static bool CanEat => People.Exists(HeroInfoSys.HasLevelUpgrade);
    public static bool CanRise => Ready.Any();
    /// <summary>Those of the team who have all that their next star takes.</summary>
    public static IEnumerable<HeroEntry> Ready => Members.Where(HeroInfoSys.HasStarUpgrade);
    public static bool CanLearn => Members.Exists(HeroInfoSys.HasSkillUpgrade);
    public static bool CanDine => People.Exists(MainPlayerSys.HasDishFor);
    /// <summary>The team itself, whatever may be done for others.</summary>
    public static bool CanGrow => CanEat || CanRise || CanLearn || CanDine || CanStudy || CanDress;
    /// <summary>A tap for everybody wouldn't be in vain.</summary>
    public static bool IsWorthIt => CanGrow || Risers.Any();
    /// <summary>More waits than a task brings: it is worth a way of its own.</summary>
    public static bool IsDue => CanRise || CanDress || Members.Exists(static entry => entry.Record is { } hero
        && (hero.level + Behind <= AccountMag.Level && HeroInfoSys.HasLevelUpgrade(hero)
            || hero.skill_lst.Exists(skill => skill.level + Behind <= entry.SkillLimit && HeroInfoSys.CanUpgrade(skill, entry.SkillLimit))));
    public static bool CanDress => Members.Exists(Wardrobe.HasBetterFor);

    /// <summary>What there is money for, the best use of it first.</summary>
    public static string[] Purchases
    {
        get
        {
            (ResGoodsCompData? dish, double cooked) = MainPlayerSys.BestToCook(People);
            Hammer.Round round = Hammer.Next(People);
            (double Worth, string Words)[] all =
            [
                (cooked, dish == null ? "" : $"请{CookSys.WhoMakes(dish)}做几份{dish.itemData.item_name}，吃了长本事"),
                (round.WorthOfCoin, $"去“侠客”点“{round.Whose}{round.Deed}”"),
            ];
            return [.. all.Where(static one => one.Worth > 0).OrderByDescending(static one => one.Worth).Select(static one => one.Words)];
        }
    }

    /// <summary>So much in all, and whose it is.</summary>
    public readonly record struct Gain(int Sum, HeroOneCS[] Whose)
    {
        const int Named = 2;

        /// <param name="deed">With places for who it was, for "in all", and for the sum.</param>
        public string Told(string deed)
        {
            if (Sum == 0) return "";
            string names = string.Join('、', Whose.Take(Named).Select(static hero => CNetSys.GetItemData(hero.id)!.item_name));
            if (Whose.Length > Named) names = Whose.Length >= People.Count ? "大家" : $"{names}等{Whose.Length}人";
            return Utility.Fill(deed, names, Whose.Length > 1 ? "一共" : "", Sum);
        }
    }

    /// <summary>All that food, chips and books can do for them.</summary>
    public static (Gain Levels, Gain Stars, Gain Moves, Gain Dishes, Gain Arts) Grow() => (Eat(), Rise(), Learn(), Dine(), Study());

    /// <summary>Levels.</summary>
    public static Gain Eat() => Count(static hero => hero.level, static () =>
    {
        foreach (HeroOneCS hero in People.OrderBy(static hero => (hero.level, hero.exp))) Feed(hero);
    });

    public static void Feed(HeroOneCS hero)
    {
        foreach (ResGoodsMedicineData meal in HeroGrowSys.Food.Value)
            while (Account.IsFitFor(hero, meal) && Account.UseMoreExpMed(meal, hero.id)) { }
    }

    /// <summary>Stars.</summary>
    public static Gain Rise() => Count(static hero => hero.star, static () =>
    {
        foreach (HeroEntry hero in Risers.ToArray()) while (Risers.Contains(hero) && Account.ImproveHeroStar(hero.HeroId)) { }
    });

    /// <summary>Levels of their moves.</summary>
    public static Gain Learn() => Count(static hero => hero.skill_lst.Sum(static skill => skill.level), static () =>
    {
        while (NextMove() is var (hero, move) && Account.ImproveSkill(hero.HeroId, move.id)) { }
    });

    /// <summary>Dishes that do good for ever. All who fight by it share one, and whoever soon has enough leaves the rest to the others.</summary>
    public static Gain Dine() => Count(static hero => hero.medicine_lst.Sum(static dish => dish.num), static () =>
    {
        foreach (uint dish in MainPlayerSys.Medicines)
        {
            HeroOneCS[] eaters = [.. People.Where(hero => MainPlayerSys.IsDishFor(hero, dish)).OrderBy(hero => MainPlayerSys.GetRoomFor(hero, dish))];
            for (int left = eaters.Length; left > 0; left--)
                if (Account.GetItemCount(dish) / (uint)left is > 0 and var share)
                    Account.UseMedicine(TableResMgr.GetRecordById<ResGoodsMedicineData>(dish), share, eaters[^left].id);
        }
    });

    /// <summary>Several use the same books: the least practised move has them first.</summary>
    static (HeroEntry Hero, SkillDataCS Move)? NextMove() => Members
        .SelectMany(static hero => hero.Record!.skill_lst, static (hero, move) => ((HeroEntry Hero, SkillDataCS Move)?)(hero, move))
        .Where(static one => HeroInfoSys.CanUpgrade(one!.Value.Move, one.Value.Hero.SkillLimit)).MinBy(static one => one!.Value.Move.level);

    /// <summary>How many of them wear something better now. What one takes off may be what another has waited for.</summary>
    public static int Dress() => Dress(Members);

    public static int Dress(List<HeroEntry> people)
    {
        HashSet<HeroEntry> dressed = [];
        MessageTipSys.Quietly(() =>
        {
            dressed.UnionWith(BagSys.Instance.Gifts.Select(gift => Give(gift, people)).OfType<HeroEntry>());
            for (int round = 0; round < BattleArraySys.TeamLimit && people.Exists(Wardrobe.HasBetterFor); round++)
                dressed.UnionWith(people.Where(Wardrobe.Dress));
        });
        return dressed.Count;
    }

    /// <summary>To whom its card names, not to whoever comes first.</summary>
    static HeroEntry? Give(BagItem gift, List<HeroEntry> people) =>
        people.Find(hero => hero.Record == Wardrobe.WhoNeeds(gift)) is { Record: { } owner } entry
        && Wardrobe.BestFor(owner).Exists(best => best.Guid == gift.Guid) && Wardrobe.Wear(owner, gift, isBetter: true) ? entry : null;

    static Gain Count(Func<HeroOneCS, long> what, Action act)
    {
        Dictionary<HeroOneCS, long> before = Account.heroDataCS.heros.ToDictionary(static hero => hero, what);
        MessageTipSys.Quietly(act);
        return new((int)before.Sum(one => what(one.Key) - one.Value), [.. before.Where(one => what(one.Key) != one.Value).Select(static one => one.Key)]);
    }
}
