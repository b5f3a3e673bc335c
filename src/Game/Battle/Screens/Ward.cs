using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// Something that somebody on the other side can do and that decides the whole fight, with what is good against it. He bears its sign for as
/// long as it holds.
/// </summary>
/// <param name="Sign">How skills name it.</param>
/// <param name="Counsel">What to do about him, who is {0}.</param>
/// <param name="Helps">Whoever is good to have along.</param>
/// <param name="IsLast">He is left alone until nobody else stands.</param>
public sealed record Ward(uint Sign, string Counsel, Func<HeroEntry, bool>? Helps = null, bool IsLast = false)
{
    static readonly uint[] Silences = [10001, 10002, BuffIds.Sweet];

    static readonly Ward[] All =
    [
        new(11600001, "{0}给全队撑腰，他一倒，别人就软一截。先点他，大家一起上。"),
        new(11600002, "{0}替他们抹零头，打几下都白打。先点他，大家一起上。"),
        new(11600003, "{0}一喊，躺下的又起来了。先点他，大家一起上。"),
        new(11600004, "{0}一喊预备，他们全队一起猛冲。先点他，再带个会撑盾的。", static hero => Does(hero, static skill => Knack.Lays(skill, Knack.Shields))),
        new(11600005, "{0}专扫前排。前头只留一个扛打的，再点他。", static hero => hero.HeroData.data.grow_type == GrowthKind.Sturdy),
        new(11600006, "{0}往大家碗里下料。先点他，再带个会治伤的。",
            static hero => Does(hero, static skill => skill.data is { effect: EffectEnum.E_Cure } or { is_remove_all: true } or { is_remove_one: true }
                || Knack.Lays(skill, Knack.Heals))),
        new(11600007, "{0}挨什么还什么。先打别的，它留到最后。", IsLast: true),
        new(11600008, "{0}挨了内功当场还嘴。留到最后打，最好换外功的去。", static hero => hero.HeroData.hero_feature == FeatureEnum.E_Power, IsLast: true),
        new(11600009, "{0}教他们缩着，追打才打得疼。先点他，大家一起上。",
            static hero => Does(hero, static skill => skill.data.type == SkillTypeEnum.E_Chase)),
        new(11600010, "{0}给他们扣盖子，隔夜不破，打人更疼。先点他，大家一起上。",
            static hero => Does(hero, static skill => skill.data.clean_buff || Knack.Lays(skill, BuffIds.OverTime))),
        new(11600012, "{0}憋着一口气，第3回合放大的。先点他，大家一起上。",
            static hero => Does(hero, static skill => skill.data.is_break || Knack.Lays(skill, Silences))),
        new(11600011, "{0}还睡着，越打越凶。先打醒着的，他留到最后。", IsLast: true),
    ];

    /// <summary>What is good against whom the main line has the player fight next. Null: just blows.</summary>
    public static (Ward Ward, string Counsel)? Ahead =>
        TaskSys.GetTaskByType(TaskType.E_Main) is { task_type: TaskTgtType.E_NpcBattle } task && !TaskSys.CheckIsTaskEnd(TaskType.E_Main)
            ? Among(TableResMgr.GetRecordById<ResMonsterData>(task.condition[0].id)!.battle_list.Select(static foe => HeroAttrSheet.FindHero(foe.id)))
            : null;

    public static (Ward Ward, string Counsel)? Among(IEnumerable<ResHeroData> foes) => foes
        .SelectMany(static foe => foe.skillList, static (foe, skill) => (Foe: foe, Ward: Of(TableResMgr.GetRecordById<ResSkillData>(skill)?.data.ward ?? 0)))
        .Where(static one => one.Ward != null).Select(static one => ((Ward, string)?)(one.Ward!, one.Ward!.About(one.Foe))).FirstOrDefault();

    public static Sprite? PictureOf(uint sign) =>
        TableResMgr.GetRecordById<TabGameResData>(sign) is { } row ? Assets.Sprite(row.res_path, row.res_name) : null;

    public static Ward? Of(uint sign) => Array.Find(All, ward => ward.Sign == sign);

    public string About(ResHeroData who) => string.Format(CultureInfo.InvariantCulture, Counsel, who.hero_name);

    static bool Does(HeroEntry hero, Func<ResSkillData, bool> what) => hero.Skills.Any(what);
}
