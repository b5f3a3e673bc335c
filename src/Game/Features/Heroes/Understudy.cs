namespace Qelmarch.Game;

/// <summary>Somebody who sits at home, as he would be in the place of one who fights.</summary>
sealed record Understudy(HeroEntry Guest, HeroEntry Host)
{
    /// <summary>So much more or less can be felt; and so much is worth a question.</summary>
    const double Felt = .03, Clearly = .1;

    static List<HeroEntry> Team => MainPlayerSys.Instance.GetBattleHeroes();

    /// <summary>He learns from the others before he comes, and whoever stays at home lends him his clothes. Nobody's record changes.</summary>
    public HeroOneCS Record { get; } = Dressed(Guest.Record!, Host.Record!);

    /// <summary>How much stronger the team would be by him, as a share.</summary>
    public double Gain { get; }

    /// <summary>What the next chief fears, or keeps the others on their feet, and nobody in the team can do.</summary>
    public string? News => ((Knack?[])[Ward.Ahead is { IsOpen: true } known ? known.Bearer.FindWeakSpot() : null, .. Knack.ForOthers(Guest)])
        .FirstOrDefault(knack => knack?.Has(Guest) == true && !Team.Exists(knack.Has))?.Word;

    /// <summary>What he does, and nobody in the team. Null: there is somebody for each of his tricks.</summary>
    public static string? NewsOf(HeroEntry guest) => Knack.Of(guest).FirstOrDefault(static word => !Team.Exists(Knack.Named(word)!.Has));

    /// <summary>There is a reason to ask the player.</summary>
    public bool IsWorthIt => Gain >= Clearly || Gain > -Clearly && (News != null || Teamwork.Partners(Guest, Team.Where(one => one != Host)).Any());

    /// <summary>For whom he could come best. Null: nobody can be spared.</summary>
    public static Understudy? Find(HeroEntry guest) => All(guest).FirstOrDefault();

    /// <summary>
    /// For whom he could come, first for whoever would be missed least. The own hero stays, and so does whoever alone heals the others, or knows what to do
    /// about the next chief.
    /// </summary>
    public static IEnumerable<Understudy> All(HeroEntry guest)
    {
        WardBearer? ahead = Ward.OnTheLine?.Bearer;   // also while nobody tells the player: he may have found out
        return Team.Where(host => !host.IsMainHero && !IsMissed(host, guest, one => ahead?.UseOf(one) != null)
            && !Knack.ForOthers(host).Any(knack => IsMissed(host, guest, knack.Has)))
            .Select(host => new Understudy(guest, host)).OrderByDescending(static one => one.Gain - Clearly / 2 * one.Missed);
    }

    /// <summary>Each trick that nobody else knows, each hand that would be gone, and whether somebody of another kind takes the place.</summary>
    int Missed => Knack.Of(Host).Count(word => IsMissed(Host, Guest, Knack.Named(word)!.Has))
        + Math.Max(0, Teamwork.Partners(Host, Team).Count() - Teamwork.Partners(Guest, Team.Where(one => one != Host)).Count())
        + (Host.HeroData.data.grow_type == Guest.HeroData.data.grow_type ? 0 : 1);

    /// <summary>Nobody would be left who can do that.</summary>
    static bool IsMissed(HeroEntry host, HeroEntry guest, Predicate<HeroEntry> can) =>
        can(host) && !can(guest) && !Team.Exists(one => one != host && can(one));

    /// <summary>What becomes possible by somebody. Empty: nothing that the others can't do.</summary>
    public static string PromiseOf(HeroEntry guest)
    {
        string hand = Teamwork.Told(guest, Team);
        return (NewsOf(guest) is { } news ? $"会{GameUtil.ColorText(news, ETextColor.Normal_Yellow)}，队里没人会。" : "") + (hand.Length > 0 ? $"{hand}。" : "");
    }

    /// <summary>Where a hand would be missing, or else what nobody could do. Empty: there is somebody for everything.</summary>
    public static string LossBy(HeroEntry guest, HeroEntry host)
    {
        HashSet<OneStateEnum> kept = [.. Teamwork.Links(Team.Where(one => one != host).Append(guest)).Select(static link => link.First.Into)];
        foreach ((Hand first, Hand next) in Teamwork.Links(Team))
            if (!kept.Contains(first.Into)) return next.Who == host ? $"{Teamwork.Deed(first.Into)}没人接了" : $"{next.Who.HeroData.hero_name}没得接了";
        return Knack.Of(host).FirstOrDefault(word => IsMissed(host, guest, Knack.Named(word)!.Has)) is { } missed ? $"没人{missed}了" : "";
    }

    /// <summary>One would feel it in every fight.</summary>
    public bool IsWeighty => Math.Abs(Gain) >= Clearly;

    /// <summary>How much the team would feel it. Empty: not at all.</summary>
    public string Much => Math.Abs(Gain) < Felt ? "" : (Gain > 0 ? "强" : "弱") + (IsWeighty ? "不少" : "一点");

    /// <summary>The same, beside whom. Empty: nobody would feel it.</summary>
    public string Difference => Much == "" ? "" : $"比{Host.HeroData.hero_name}{(Gain > 0 ? GameUtil.ColorText(Much, ETextColor.Normal_Green) : Much)}";

    static HeroOneCS Dressed(HeroOneCS guest, HeroOneCS host)
    {
        HeroOneCS copy = Copy(guest);
        HeroOneCS[] others = [.. Team.Select(static one => one.Record!).Where(one => one != host)];
        copy.level = Math.Max(copy.level, others.Min(static one => one.level));
        var practice = (uint)others.Min(static one => one.skill_lst.Where(static skill => skill.used).Select(static skill => (double)skill.level)
            .DefaultIfEmpty(1).Average());
        copy.skill_lst = [.. copy.skill_lst.Select(skill => new SkillDataCS
            { id = skill.id, islock = skill.islock, used = skill.used, level = Math.Max(skill.level, practice) })];
        copy.arm_lst = CNetSys.Getarmlist(host);
        return copy;
    }

    /// <summary>Whatever he does is only thought of.</summary>
    public static HeroOneCS Copy(HeroOneCS hero) => new()
    {
        id = hero.id, level = hero.level, star = hero.star, is_player = hero.is_player, station = hero.station, is_battle = true,
        arm_lst = CNetSys.Getarmlist(hero), gong_list = CNetSys.GetHeroGonglist(hero),
        skill_lst = hero.skill_lst, medicine_lst = hero.medicine_lst, medicineCount_lst = hero.medicineCount_lst, rise = hero.rise,
    };
}
