using System.Globalization;

namespace Qelmarch.Game;

/// <summary>Who bears a ward, and what he himself has no answer to.</summary>
public sealed record WardBearer(ResHeroData Who, Ward Ward, int Station = 0)
{
    /// <summary>So many are remembered when the next one is looked at.</summary>
    const int Memory = 4, MostVolunteers = 3;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>Some are called like half a sentence: their names stand out.</summary>
    public string Counsel => string.Format(CultureInfo.InvariantCulture, Ward.Counsel, GameUtil.ColorText(Who.hero_name, ETextColor.Quality_Orange));

    /// <summary>
    /// Settled and written down as somebody first asks for it, and then it stays for all who have the same trick: where there is a choice, something that
    /// was not wanted of late, and that only somebody who sits at home can do. Null: nobody whom the player knows can do anything about him yet.
    /// </summary>
    public Knack? FindWeakSpot()
    {
        if (Ward.Answer != WardAnswer.Ultimate) return null;
        if (Knack.Named(Account.WeakSpotOf(Ward.Sign)) is { } known) return known;
        string[] lately = [.. Account.heroDataCS.weak_spots.TakeLast(Memory).Select(static one => one.knack)];
        List<HeroEntry> people = MainPlayerSys.Instance.m_herosData, team = people.FindAll(Fights);
        uint stars = team.Select(static hero => hero.Record!.star).DefaultIfEmpty().Min();
        Knack? found = Ward.Knacks.Select(static word => Knack.Named(word)!).Where(knack => people.Exists(knack.Has))
            .OrderBy(knack => lately.Contains(knack.Word)).ThenByDescending(Choices).FirstOrDefault();
        if (found != null) Account.SetWeakSpot(Ward.Sign, found.Word);
        return found;

        // Somebody who sits at home, keeps up with the others, and needs less energy for it than who is there already; better two of them.
        int Choices(Knack knack)
        {
            uint known = team.Where(knack.IsLearntBy).Select(static hero => hero.Price).DefaultIfEmpty(uint.MaxValue).Min();
            return Math.Min(2, people.Count(hero => !Fights(hero) && hero.Record!.star * 2 >= stars && hero.Price < known && knack.Has(hero)));
        }
    }

    public bool IsHelpedBy(HeroEntry hero) => TrickOf(hero) != null;

    /// <summary>What of his ends it.</summary>
    public Knack? TrickOf(HeroEntry hero) => Tricks.FirstOrDefault(knack => knack.Has(hero));

    /// <summary>What does, among all that the player's people can do.</summary>
    public IEnumerable<Knack> Tricks =>
        FindWeakSpot() is not { } spot ? []
        : !Ward.TakesAny ? [spot]
        : Ward.Knacks.Select(static word => Knack.Named(word)!).Where(static knack => MainPlayerSys.Instance.m_herosData.Exists(knack.Has));

    /// <summary>By the fighter's id: his ultimate ends a skill that holds over there.</summary>
    public static bool IsFoiledBy(uint hero, SkillInstance skill) =>
        MainPlayerSys.Instance.GetHeroEntry(hero) is { } entry && Ward.FirstToFoil(skill.role.battle.setup.red)?.IsHelpedBy(entry) == true;

    /// <summary>The force that too few of them have.</summary>
    static FeatureEnum? Scarce => Enum.GetValues<FeatureEnum>().Select(static force => (FeatureEnum?)force).FirstOrDefault(static force =>
        MainPlayerSys.Instance.GetBattleHeroes().Count(hero => MainPlayerSys.GetHeroFeature(hero.HeroId) == force) < BattleSys.StrikersOfEach);

    /// <summary>In a word, why he is good against him. Null: he isn't more than anybody else.</summary>
    public string? UseOf(HeroEntry hero)
    {
        return Ward.Answer switch
        {
            WardAnswer.Ultimate => TrickOf(hero)?.Word,
            WardAnswer.Power => Has(FeatureEnum.E_Power),
            WardAnswer.Magic => Has(FeatureEnum.E_Magic),
            WardAnswer.BothForces => Scarce is { } force ? Has(force) : null,
            _ => null,
        };

        string? Has(FeatureEnum force) =>
            MainPlayerSys.GetHeroFeature(hero.HeroId) != force ? null : force == FeatureEnum.E_Power ? "外功" : "内功";
    }

    /// <summary>Nobody shall touch him, and this may fall on him whomever else one sends everybody to.</summary>
    public bool IsTouchedBy(ResSkillData skill) => Ward.Answer == WardAnswer.LeftAlone
        && skill.data is { effect: EffectEnum.E_Hurt, type: SkillTypeEnum.E_Normal or SkillTypeEnum.E_Esoteric }
        && skill.data is not { tgt_type: TargetRule.EnemiesAhead, hurt_count: 1 };

    /// <summary>What of his would. Null: nothing that he does every day, or when he is told to.</summary>
    public string? TroubleWith(HeroEntry hero) => hero.Skills.Where(IsTouchedBy).MinBy(static skill => skill.data.type) is not { } skill ? null
        : skill.data.type == SkillTypeEnum.E_Normal ? "普攻会碰着" : "奥义会碰着";

    /// <summary>
    /// Who could come along for him: the strongest, whose ultimate costs least, and who works hand in hand with most. Where somebody who can do it fights
    /// already, he comes first, and the others only if they need less energy. None: there is nothing to choose.
    /// </summary>
    public HeroEntry[] FindVolunteers()
    {
        List<HeroEntry> able = MainPlayerSys.Instance.m_herosData.FindAll(IsHelpedBy), team = MainPlayerSys.Instance.GetBattleHeroes();
        HeroEntry? present = able.Where(Fights).MinBy(static hero => hero.Price);
        able.RemoveAll(hero => Fights(hero) || Account.GetHeroDefeatState(hero.HeroId) || hero.Price >= present?.Price);
        if (able.Count == 0) return [];
        HeroEntry? strongest = able.MaxBy(static hero => (double)hero.Record!.level), cheapest = able.Where(hero => hero != strongest).MinBy(Cost);
        HeroEntry? closest = able.Where(hero => hero != strongest && hero != cheapest).MaxBy(hero => Teamwork.Partners(hero, team).Count());
        return [.. new[] { present, strongest, cheapest, closest }.OfType<HeroEntry>().Take(MostVolunteers)];

        static (uint, double) Cost(HeroEntry hero) => (hero.Price, -(double)hero.Record!.level);
    }

    /// <summary>The first of them who sits at home.</summary>
    internal HeroEntry? FindVolunteer() => Array.Find(FindVolunteers(), static hero => !Fights(hero));

    /// <summary>The team as it stands is right for him, or can't be, or it is only in the fight that one does something about him.</summary>
    public bool IsExpected
    {
        get
        {
            List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
            if (Ward.Answer is WardAnswer.BothForces) return team.Count < 2 * BattleSys.StrikersOfEach || Scarce == null;
            if (Ward.Answer is not WardAnswer.Spread)
                return team.Count(IsOfUse) >= BattleSys.Strikers || MainPlayerSys.Instance.m_herosData.Count(IsOfUse) < BattleSys.Strikers;
            int[] places = [.. team.Select(static hero => Account.GetHeroStation(hero.HeroId))];
            return Threatened(places).Count(places.Contains) == 1;
        }
    }

    /// <summary>What those train who get the better of him together. Null: it takes something else, or one more of them.</summary>
    public string? Forces => Ward.Answer switch
    {
        WardAnswer.Power or WardAnswer.Magic when MainPlayerSys.Instance.GetBattleHeroes().FindAll(IsOfUse) is { Count: >= BattleSys.Strikers } able =>
            UseOf(able[0]),
        WardAnswer.BothForces when Scarce == null => "外功、内功",
        _ => null,
    };

    bool IsOfUse(HeroEntry hero) => Ward.Answer is WardAnswer.Power or WardAnswer.Magic && UseOf(hero) != null;

    /// <summary>Where his blows fall, if ours stand at these places: on the foremost column, or the row before him.</summary>
    public IEnumerable<int> Threatened(IReadOnlyCollection<int> taken)
    {
        if (Ward.Answer != WardAnswer.Spread || taken.Count == 0) return [];
        Func<int, int> line = Ward.Sign == Ward.AlongARow ? BattleField.Row : BattleField.Column;
        int struck = line == BattleField.Row && taken.Any(place => line(place) == line(Station)) ? line(Station) : line(taken.Min());
        return Enumerable.Range(0, BattleField.Stations).Where(place => line(place) == struck);
    }

    public static bool Fights(HeroEntry hero) => Account.GetHeroBattleState(hero.HeroId);
}
