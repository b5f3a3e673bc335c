namespace Qelmarch.Game;

/// <summary>Who goes on where another has thrown somebody into the air, away or down.</summary>
public static class Teamwork
{
    public static readonly OneStateEnum[] Throws = [OneStateEnum.E_Floating, OneStateEnum.E_Back, OneStateEnum.E_Ground];

    public static bool Begins(HeroEntry hero, OneStateEnum state) => Moves(hero).Any(move => move.attach_flag == state);
    public static bool Follows(HeroEntry hero, OneStateEnum state) => Moves(hero).Any(move => move.chase_type == state);

    /// <summary>With whom of them he would work hand in hand.</summary>
    public static IEnumerable<HeroEntry> Partners(HeroEntry hero, IEnumerable<HeroEntry> team) => team.Where(other => other != hero && Throws.Any(state =>
        Begins(hero, state) && Follows(other, state) || Begins(other, state) && Follows(hero, state)));

    /// <summary>Those that he has learned by the player's level: whoever joins the team is fed.</summary>
    static IEnumerable<ResSkillData> Moves(HeroEntry hero) => hero.Skills.Where(static move =>
        move.data.lock_type != LockKind.Level || move.data.lock_limit <= AccountMag.Level);
}
