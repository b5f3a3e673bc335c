namespace Qelmarch.Game;

/// <summary>Somebody who strikes, and by what.</summary>
readonly record struct Hand(HeroEntry Who, ResSkillData Move)
{
    public bool Follows => Move.data.type == SkillTypeEnum.E_Chase;
    /// <summary>What becomes of whom he hits.</summary>
    public OneStateEnum Into => Move.attach_flag;
}

/// <summary>Who goes on where another has thrown somebody into the air, away or down.</summary>
public static class Teamwork
{
    internal static readonly OneStateEnum[] Throws = [OneStateEnum.E_Floating, OneStateEnum.E_Back, OneStateEnum.E_Ground];

    /// <summary>What whoever begins does to an enemy, in a word.</summary>
    internal static readonly string[] Deeds = ["挑飞", "推开", "放倒"];

    internal static string Deed(OneStateEnum state) => Deeds[Array.IndexOf(Throws, state)];

    internal static bool Begins(HeroEntry hero, OneStateEnum state) => Moves(hero).Any(move => move.attach_flag == state);
    internal static bool Follows(HeroEntry hero, OneStateEnum state) => Moves(hero).Any(move => move.chase_type == state);

    /// <summary>With whom of them he would work hand in hand.</summary>
    public static IEnumerable<HeroEntry> Partners(HeroEntry hero, IEnumerable<HeroEntry> team) => team.Where(other => other != hero && Throws.Any(state =>
        Begins(hero, state) && Follows(other, state) || Begins(other, state) && Follows(hero, state)));

    /// <summary>
    /// A round in which all goes well: each of them throws an enemy about, and whoever can goes on from there, once, as long as somebody does. The longest
    /// way from hand to hand comes first.
    /// </summary>
    internal static List<Hand[]> Relays(IEnumerable<HeroEntry> team)
    {
        List<Hand> moves = [.. team.SelectMany(static hero => Moves(hero).Select(move => new Hand(hero, move))).OrderBy(static hand => hand.Move.data.type)];
        List<Hand> begin = moves.FindAll(static hand => !hand.Follows && Throws.Contains(hand.Into)), follow = moves.FindAll(static hand => hand.Follows),
            now = [];
        List<Hand[]> relays = [];
        while (Longest() is { Length: > 1 } relay)
        {
            relays.Add(relay);
            begin.RemoveAll(hand => hand.Who == relay[0].Who);
            follow.RemoveAll(relay.Contains);
        }
        return relays;

        Hand[] Longest()
        {
            Hand[] longest = [];
            foreach (Hand first in begin) Pass(first);
            return longest;

            void Pass(Hand hand)
            {
                now.Add(hand);
                if (now.Count > longest.Length) longest = [.. now];
                foreach (Hand next in follow) if (next.Who != hand.Who && next.Move.chase_type == hand.Into && !now.Contains(next)) Pass(next);
                now.RemoveAt(now.Count - 1);
            }
        }
    }

    /// <summary>How often one of them goes on where another has struck.</summary>
    internal static int Count(List<Hand[]> relays) => relays.Sum(static relay => relay.Length - 1);

    /// <summary>Who goes on where, on all these ways.</summary>
    internal static IEnumerable<(Hand First, Hand Second)> Links(IEnumerable<HeroEntry> team) =>
        Relays(team).SelectMany(static relay => relay.Zip(relay.Skip(1)));

    /// <summary>The same with somebody who sits at home, instead of whoever matters least to it. Null: he would have no hand in it.</summary>
    internal static List<Hand[]>? RelaysWith(HeroEntry guest, IReadOnlyList<HeroEntry> team, int limit)
    {
        IEnumerable<IEnumerable<HeroEntry>> teams =
            team.Count < limit ? [team] : team.Where(static host => !host.IsMainHero).Select(host => team.Where(one => one != host));
        return teams.Select(others => Relays(others.Append(guest))).Where(relays => relays.Exists(relay => Array.Exists(relay, hand => hand.Who == guest)))
            .MaxBy(Count);
    }

    /// <summary>Whose blows he would go on with, or else who goes on with his. Empty: nobody's.</summary>
    public static string Told(HeroEntry hero, IEnumerable<HeroEntry> team)
    {
        HeroEntry[] others = [.. team.Where(other => other != hero)];
        string pronoun = hero.HeroData.pronoun;
        foreach (OneStateEnum state in Throws)
            if (Follows(hero, state) && Names(one => Begins(one, state)) is { Length: > 0 } first) return $"{first}{Deed(state)}谁，{pronoun}就接着打谁";
        foreach (OneStateEnum state in Throws)
            if (Begins(hero, state) && Names(one => Follows(one, state)) is { Length: > 0 } next) return $"{pronoun}{Deed(state)}谁，{next}就接着打谁";
        return "";

        string Names(Predicate<HeroEntry> does) => string.Join('、', others.Where(one => does(one)).Select(static one => one.HeroData.hero_name).Take(2));
    }

    /// <summary>Those that he has learned by the player's level: whoever joins the team is fed.</summary>
    static IEnumerable<ResSkillData> Moves(HeroEntry hero) => hero.Skills.Where(static move =>
        move.data.lock_type != LockKind.Level || move.data.lock_limit <= AccountMag.Level);
}
