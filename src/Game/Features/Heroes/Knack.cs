namespace Qelmarch.Game;

/// <summary>What somebody is good for, in a word: whoever chooses among twenty people can't read the skills of all.</summary>
/// <param name="Shows">One of his skills is of that kind.</param>
/// <param name="Triumph">What he says when that was all it took.</param>
public sealed record Knack(string Word, Func<ResSkillData, bool> Shows, string Triumph = "看明白了。拆！")
{
    /// <summary>Rice gives life, a mouthful of water washes something off.</summary>
    static readonly uint[] Heals = [10038, BuffIds.Breath, 20024];

    /// <summary>Has all enemies strike him.</summary>
    public static readonly Knack Bait = new("挡刀", static skill => Lays(skill, BuffIds.Taunt), "都冲我来。……就这？");

    /// <summary>Who keeps the others on their feet is wanted for that, whatever else he does.</summary>
    static readonly Knack[] ForFriends =
    [
        new("治伤", static skill => skill.data.effect == EffectEnum.E_Cure || IsForFriends(skill) && Lays(skill, Heals), "都给治好了。这招，作废。"),
        new("吊命", static skill => IsForFriends(skill) && Lays(skill, BuffIds.Revival), "有我吊着，谁也倒不了。"),
        new("垫稳", static skill => skill.data.tgt_type == TargetRule.WeakestFriends && Lays(skill, BuffIds.Shields), "别晃。……垫着呢。"),
        new("撑盾", static skill => IsForFriends(skill) && Lays(skill, BuffIds.Shields), "挡严实了。这招，进不来。"),
        Bait,
    ];

    static readonly Knack[] Others =
    [
        new("哄睡", static skill => Lays(skill, BuffIds.Doze), "睡吧。招也一块儿睡。"),
        new("打懵", static skill => Lays(skill, BuffIds.Daze, BuffIds.Muddle), "晃两下，他自己就忘了。"),
        new("堵嘴", static skill => Lays(skill, BuffIds.Sweet), "先吃块糖，甭喊了。"),
        new("下毒", static skill => Lays(skill, BuffIds.Poison), "加了点料。这招馊了。"),
        new("撒盐", static skill => Lays(skill, BuffIds.Bleeding), "撒一把，这招就化了。"),
        new("点火", static skill => skill.data.type == SkillTypeEnum.E_Esoteric && Lays(skill, BuffIds.Burning), "当心，烫！……说的是缸。"),
        new("放辣", static skill => Lays(skill, BuffIds.Burning), "辣一辣，什么招都松口。"),
        new("提神", static skill => Lays(skill, BuffIds.Energy, BuffIds.EnergyRate), "都醒着呢，唬不住。"),
        new("抢锅", static skill => Lays(skill, BuffIds.EnergyDrain, BuffIds.NextEnergy), "锅在我这儿，他拿什么煮？"),
        new("眼尖", static skill => Lays(skill, BuffIds.SureHand), "六个影子，一个人。我没眨眼。"),
        new("拆招", static skill => skill.data.clean_buff),
        new("还手", static skill => Lays(skill, BuffIds.Thorns, BuffIds.StrikesBack, BuffIds.TalksBack), "他记他的，我还我的。"),
        new("收尾", static skill => skill.data.slay_value > 0, "到这儿吧。我来收尾。"),
        new("破防", static skill => Lays(skill, BuffIds.OpenToFists, BuffIds.OpenToForce, BuffIds.Draught), "翻到了。上回你可不是这么说的。"),
        new("打气", static skill => IsForFriends(skill) && skill.buffgroup.Count > 0),
        new(Teamwork.Deeds[0], static skill => skill.data.attach_state == OneStateEnum.E_Floating, "掀开看看……底下没东西。"),
        new(Teamwork.Deeds[1], static skill => skill.data.attach_state == OneStateEnum.E_Back, "让一让，挡着亮了。"),
        new(Teamwork.Deeds[2], static skill => skill.data.attach_state == OneStateEnum.E_Ground, "躺下歇会儿，招也歇会儿。"),
    ];

    /// <summary>Who has been there since the porridge shed: no skill, but there is a name to which only they answer.</summary>
    static readonly uint[] Neighbours = [20001, 20002, 20007, 20016, 20017, 20021, 20039, 20056];
    static readonly Knack OfOld = new("应声", static skill => Neighbours.Contains(skill.data.id / 100), "哎，在呢！账，合上吧。");

    /// <summary>Many push somebody now and then. Who can be asked to?</summary>
    static readonly Knack SendsAway = new("支开", static skill => skill.data is { type: SkillTypeEnum.E_Esoteric, attach_state: OneStateEnum.E_Back },
        "劳驾，往后站站。……再剪一个？");

    /// <summary>What he is wanted for comes first, then what he does most.</summary>
    public static IEnumerable<string> Of(HeroEntry hero) =>
        ForFriends.Concat(Others.OrderByDescending(knack => hero.Skills.Count(knack.Shows))).Where(knack => knack.Has(hero))
            .Select(static knack => knack.Word);

    /// <summary>For whoever sees him for the first time.</summary>
    public static string InShort(HeroEntry hero) => string.Join('、', Of(hero).Take(2));

    /// <summary>What keeps the others on their feet.</summary>
    internal static IEnumerable<Knack> ForOthers(HeroEntry hero) => ForFriends.Where(knack => knack.Has(hero));

    public static Knack? Named(string? word) => ForFriends.Concat(Others).Append(OfOld).Append(SendsAway).FirstOrDefault(knack => knack.Word == word);

    public bool Has(HeroEntry hero) => hero.Skills.Any(Shows);

    /// <summary>The own hero could choose it.</summary>
    public bool IsLearntBy(HeroEntry hero) =>
        hero.Record!.skill_lst.Exists(one => !one.islock && TableResMgr.GetRecordById<ResSkillData>(one.id) is { } skill && Shows(skill));

    static bool Lays(ResSkillData skill, params ReadOnlySpan<uint> buffs)
    {
        foreach (SkillBuffGroup group in skill.buffgroup) if (buffs.Contains(group.id)) return true;
        return false;
    }

    static bool IsForFriends(ResSkillData skill) => skill.data.tgt_type is TargetRule.RandomFriends or TargetRule.WeakestFriends or TargetRule.Friends;
}
