using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// A skill that holds for its bearer's whole side and so decides the fight, with what is good against it. He bears its sign for as long as it
/// holds: as the <see cref="BattleTeam.teamSkill"/>.
/// </summary>
/// <param name="Sign">How skills name it.</param>
/// <param name="Counsel">What to do about him, who is {0}.</param>
/// <param name="Helps">Of whom and what he can do: that is good to have along.</param>
/// <param name="IsLast">He is left alone until nobody else stands.</param>
/// <param name="IsFoiled">One of those who are good against it is enough: his ultimate ends it.</param>
public sealed record Ward(
    uint Sign, string Counsel, Func<HeroEntry, IEnumerable<ResSkillData>, bool>? Helps = null, bool IsLast = false, bool IsFoiled = true)
{
    static readonly Ward[] All =
    [
        new(11600001, "{0}给全队撑腰，他一倒，别人就软一截。先点他，大家一起上。"),
        new(11600013, "{0}骂个不停，他们就一直回血。先点他，大家一起上。", Knack.Any("提神")),
        new(11600011, "{0}睡得正沉，越打越凶。先打别人，留到最后再叫醒。", Knack.Any("哄睡", "治伤"), IsLast: true),
        new(11600005, "{0}专扫前排。前头只留一个扛打的，再点过去。", Either(IsSturdy, "挡刀", "吊命", "还手")),
        new(11600014, "{0}踢的是一条线。别在它正对面排成一串，再点它。", Either(IsSturdy, "挡刀", "还手")),
        new(11600002, "{0}替他们抹零头，打几下都白打。先点他；苦的、咸的、辣的，他抹不掉。", Knack.Any("下毒", "撒盐", "放辣", "破防")),
        new(11600015, "{0}先抹自己的，打他等于给他们治伤。先打别人，人越少他越没得抹。", Knack.Any("破防", "打懵"), IsLast: true),
        new(11600006, "{0}往大家碗里下料。先点他，再带个会治伤的。",
            Either(static (_, moves) => moves.Any(static move => move.data.is_remove_all || move.data.is_remove_one), "治伤")),
        new(11600012, "{0}憋着一口气，几回合就放大的。趁早打瘪，或者带个会堵嘴的。", Knack.Any("哄睡", "打懵", "堵嘴", "抢锅")),
        new(11600008, "{0}挨了内功当场还嘴。留到最后打，最好换外功的去。", Fights(FeatureEnum.E_Power), IsLast: true, IsFoiled: false),
        new(11600016, "{0}要两边扯平：他们倒一个，你们全队掉一截。先点他，再放倒别人。", Knack.Any("治伤", "吊命")),
        new(11600009, "{0}教他们缩着，追打才打得疼。先点他，大家一起上。", Knack.Any("挑飞", "打懵", "破防")),
        new(11600019, "{0}教它们贴着地。先掀它；纸的怕辣，也怕掀。", Knack.Any("放辣", "挑飞")),
        new(11600003, "{0}一喊，躺下的又起来了。先打喊的那个，大家一起上。", Knack.Any("提神", "治伤")),
        new(11600007, "{0}挨什么还什么。先打别的，它留到最后。", Knack.Any("治伤", "吊命"), IsLast: true),
        new(11600010, "{0}给他们扣盖子，隔夜不破，打人更疼。先打扣盖子的，再带个会破防的。", Knack.Any("破防", "放辣")),
        new(11600004, "{0}一喊预备，他们全队一起猛冲。先点它，谁冲过来就把谁挑飞。", Knack.Any("挑飞", "哄睡", "打懵")),
        new(11600017, "{0}拿倒下的当柴，倒一个旺一分。别管柴，大家先打他。", Knack.Any("提神", "破防")),
        new(11600018, "{0}专剪伤得最重的。先点他，再带个会治伤的。", Knack.Any("治伤", "吊命")),
        new(11600020, "{0}放一天厚一天，利息人人有份。趁薄，先翻开它。", Knack.Any("提神", "挑飞")),
        new(11600021, "{0}不怕拳头。攒着精神，把奥义往它身上放。", Knack.Any("提神", "抢锅")),
        new(11600022, "外功打在{0}身上，像敲棉被。多带几个练内功的，先点他。", Fights(FeatureEnum.E_Magic), IsFoiled: false),
        new(11600023, "内功说给{0}听，全当耳旁风。多带几个练外功的，先点他。", Fights(FeatureEnum.E_Power), IsFoiled: false),
    ];

    /// <summary>
    /// The player has once been told in so many words that somebody is to be struck first, or left for last. From then on he finds out by himself
    /// which of the two it is.
    /// </summary>
    public bool IsTold
    {
        get => Preferences.Player.Get(ToldKey, false);
        set => Preferences.Player.Set(ToldKey, value);
    }

    /// <summary>Whoever waits on the page of a mode that the player has looked at last.</summary>
    public static Func<(Ward Ward, string Words)?> Beyond { private get; set; } = static () => HeroIslandSys.Ahead;

    string ToldKey => IsLast ? "toldLast" : "toldFirst";

    /// <summary>
    /// Whom the main line has the player fight next, with what is good against him, or only what he says of it: whoever has been told once finds
    /// out by himself, unless he has just lost. Null: just blows.
    /// </summary>
    public static (Ward Ward, string Words)? Ahead
    {
        get
        {
            if (CNetSys.Instance.IsMainLineOver || CGameRoot.SystemIsOn(SystemEnum.HeroIsland) || CGameRoot.SystemIsOn(SystemEnum.Boss)) return Beyond();
            if (TaskSys.GetTaskByType(TaskType.E_Main) is not { task_type: TaskTgtType.E_NpcBattle } task || TaskSys.CheckIsTaskEnd(TaskType.E_Main))
                return null;
            uint fight = task.condition[0].id;
            if (Behind(fight) is not var (ward, counsel)) return null;
            return (ward, ward.IsTold && !BattleResultSys.Instance.HasJustLost && ChiefTalk.Before(fight) is { } words ? words : counsel);
        }
    }

    /// <summary>Among those who stand behind somebody.</summary>
    public static (Ward Ward, string Counsel)? Behind(uint monster) =>
        Among(TableResMgr.GetRecordById<ResMonsterData>(monster)!.battle_list.Select(static foe => HeroAttrSheet.FindHero(foe.id)));

    public static (Ward Ward, string Counsel)? Among(IEnumerable<ResHeroData> foes) => foes
        .SelectMany(static foe => foe.skillList, static (foe, skill) => (Foe: foe, Ward: Of(TableResMgr.GetRecordById<ResSkillData>(skill)?.data.ward ?? 0)))
        .Where(static one => one.Ward != null).Select(static one => ((Ward, string)?)(one.Ward!, one.Ward!.About(one.Foe))).FirstOrDefault();

    public static Sprite? PictureOf(uint sign) =>
        TableResMgr.GetRecordById<TabGameResData>(sign) is { } row ? Assets.Sprite(row.res_path, row.res_name) : null;

    public static Ward? Of(uint sign) => Array.Find(All, ward => ward.Sign == sign);

    /// <summary>Some are called like half a sentence: their names stand out.</summary>
    public string About(ResHeroData who) =>
        string.Format(CultureInfo.InvariantCulture, Counsel, GameUtil.ColorText(who.hero_name, ETextColor.Quality_Orange));

    public static bool IsFoiledBy(uint hero, uint sign) =>
        Of(sign) is { IsFoiled: true } ward && MainPlayerSys.Instance.GetHeroEntry(hero) is { } entry && ward.IsHelpedBy(entry);

    /// <summary>Only companions are chosen for it: the own hero always comes along.</summary>
    public bool IsHelpedBy(HeroEntry hero) => !hero.IsMainHero && Helps?.Invoke(hero, hero.Skills) == true;

    /// <summary>One of several that he could use.</summary>
    public bool IsHelpedBy(HeroEntry hero, ResSkillData move) => Helps?.Invoke(hero, [move]) == true;

    static bool IsSturdy(HeroEntry hero, IEnumerable<ResSkillData> moves) => hero.HeroData.data.grow_type == GrowthKind.Sturdy;

    static Func<HeroEntry, IEnumerable<ResSkillData>, bool> Fights(FeatureEnum force) => (_, moves) => moves.All(move => move.feature_flag == force);

    static Func<HeroEntry, IEnumerable<ResSkillData>, bool> Either(Func<HeroEntry, IEnumerable<ResSkillData>, bool> does, params string[] knacks)
    {
        Func<HeroEntry, IEnumerable<ResSkillData>, bool> can = Knack.Any(knacks);
        return (hero, moves) => does(hero, moves) || can(hero, moves);
    }
}
