namespace Qelmarch.Game;

/// <summary>What somebody is good for, in a word: whoever chooses among twenty people can't read the skills of all.</summary>
/// <param name="Shows">One of his skills is of that kind.</param>
public sealed record Knack(string Word, Func<ResSkillData, bool> Shows)
{
    /// <summary>Rice gives life, a mouthful of water washes something off.</summary>
    static readonly uint[] Heals = [10038, BuffIds.Breath, 20024];

    /// <summary>Who keeps the others on their feet is wanted for that, whatever else he does.</summary>
    static readonly Knack[] ForFriends =
    [
        new("治伤", static skill => skill.data.effect == EffectEnum.E_Cure || IsForFriends(skill) && Lays(skill, Heals)),
        new("吊命", static skill => IsForFriends(skill) && Lays(skill, BuffIds.Revival)),
        new("撑盾", static skill => IsForFriends(skill) && Lays(skill, BuffIds.Shields)),
        new("挡刀", static skill => Lays(skill, BuffIds.Taunt)),
    ];

    static readonly Knack[] Others =
    [
        new("哄睡", static skill => Lays(skill, BuffIds.Doze)),
        new("打懵", static skill => Lays(skill, BuffIds.Daze, BuffIds.Muddle)),
        new("堵嘴", static skill => Lays(skill, BuffIds.Sweet)),
        new("下毒", static skill => Lays(skill, BuffIds.Poison)),
        new("撒盐", static skill => Lays(skill, BuffIds.Bleeding)),
        new("放辣", static skill => Lays(skill, BuffIds.Burning)),
        new("提神", static skill => Lays(skill, BuffIds.Energy, BuffIds.EnergyRate)),
        new("抢锅", static skill => Lays(skill, BuffIds.EnergyDrain, BuffIds.NextEnergy)),
        new("拆招", static skill => skill.data.clean_buff),
        new("还手", static skill => Lays(skill, BuffIds.Thorns, BuffIds.StrikesBack, BuffIds.TalksBack)),
        new("收尾", static skill => skill.data.slay_value > 0),
        new("破防", static skill => Lays(skill, BuffIds.OpenToFists, BuffIds.OpenToForce, BuffIds.Draught)),
        new("打气", static skill => IsForFriends(skill) && skill.buffgroup.Count > 0),
        new("挑飞", static skill => skill.data.attach_state == OneStateEnum.E_Floating),
        new("推开", static skill => skill.data.attach_state == OneStateEnum.E_Back),
        new("放倒", static skill => skill.data.attach_state == OneStateEnum.E_Ground),
    ];

    /// <summary>What he is wanted for comes first, then what he does most.</summary>
    public static IEnumerable<string> Of(HeroEntry hero) =>
        ForFriends.Concat(Others.OrderByDescending(knack => hero.Skills.Count(knack.Shows))).Where(knack => knack.Has(hero))
            .Select(static knack => knack.Word);

    /// <summary>For whoever sees him for the first time.</summary>
    public static string InShort(HeroEntry hero) => string.Join('、', Of(hero).Take(2));

    /// <summary>Whoever can do any of these.</summary>
    public static Func<HeroEntry, IEnumerable<ResSkillData>, bool> Any(params string[] words)
    {
        Knack[] wanted = [.. words.Select(static word => ForFriends.Concat(Others).First(knack => knack.Word == word))];
        return (_, moves) => moves.Any(move => wanted.Any(knack => knack.Shows(move)));
    }

    bool Has(HeroEntry hero) => hero.Skills.Any(Shows);

    static bool Lays(ResSkillData skill, params ReadOnlySpan<uint> buffs)
    {
        foreach (SkillBuffGroup group in skill.buffgroup) if (buffs.Contains(group.id)) return true;
        return false;
    }

    static bool IsForFriends(ResSkillData skill) => skill.data.tgt_type is TargetRule.RandomFriends or TargetRule.WeakestFriends or TargetRule.Friends;
}
