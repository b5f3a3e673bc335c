namespace Qelmarch.Game;

/// <summary>Who goes on where another has thrown somebody into the air, away or down.</summary>
public static class Teamwork
{
    public static readonly OneStateEnum[] Throws = [OneStateEnum.E_Floating, OneStateEnum.E_Back, OneStateEnum.E_Ground];

    /// <summary>What whoever begins does to an enemy, in a word.</summary>
    internal static readonly string[] Deeds = ["挑飞", "推开", "放倒"];

    public static bool Begins(HeroEntry hero, OneStateEnum state) => Moves(hero).Any(move => move.attach_flag == state);
    public static bool Follows(HeroEntry hero, OneStateEnum state) => Moves(hero).Any(move => move.chase_type == state);

    /// <summary>With whom of them he would work hand in hand.</summary>
    public static IEnumerable<HeroEntry> Partners(HeroEntry hero, IEnumerable<HeroEntry> team) => team.Where(other => other != hero && Throws.Any(state =>
        Begins(hero, state) && Follows(other, state) || Begins(other, state) && Follows(hero, state)));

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
        static string Deed(OneStateEnum state) => Deeds[Array.IndexOf(Throws, state)];
    }

    /// <summary>Those that he has learned by the player's level: whoever joins the team is fed.</summary>
    static IEnumerable<ResSkillData> Moves(HeroEntry hero) => hero.Skills.Where(static move =>
        move.data.lock_type != LockKind.Level || move.data.lock_limit <= AccountMag.Level);
}
