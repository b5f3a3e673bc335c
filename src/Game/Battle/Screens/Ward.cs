using System.Globalization;

namespace Qelmarch.Game;

/// <summary>
/// A skill that holds for its bearer's whole side and so decides the fight. He bears its sign for as long as it holds: as the
/// <see cref="BattleTeam.teamSkill"/>.
/// </summary>
/// <param name="Sign">How skills name it.</param>
/// <param name="Counsel">What to do about him, who is {0}.</param>
/// <param name="Knacks">Whoever can do a certain one of these ends it with his ultimate: <see cref="WardBearer"/>.</param>
/// <param name="IsLast">He is left alone until nobody else stands.</param>
public sealed record Ward(uint Sign, string Counsel, string[] Knacks, bool IsLast = false)
{
    static readonly Ward[] All =
    [
        new(11600001, "{0}给全队撑腰。先点撑腰的，大家一起上，别人就软一截。", []),
        new(11600013, "{0}嘴上不停，他们就一直回血。先点这张嘴。", ["堵嘴", "提神"]),
        new(11600011, "{0}睡得正沉，越打越凶。先打别人，留到最后再叫醒。", ["哄睡", "治伤"], IsLast: true),
        new(11600005, "{0}专扫前排。前头只留一个扛打的，再点过去。", ["挡刀", "撑盾", "放倒"]),
        new(11600014, "{0}踢的是一条线。别在它正对面排成一串，再点它。", ["挡刀", "还手", "推开"]),
        new(11600002, "{0}替他们抹零头，打几下都白打。先点他；苦的、咸的、辣的，他抹不掉。", ["撒盐", "下毒", "放辣", "破防"]),
        new(11600015, "{0}先抹自己的，打他等于给他们治伤。先打别人，人越少他越没得抹。", ["打懵", "拆招", "下毒", "破防"], IsLast: true),
        new(11600006, "{0}往大家碗里下料。先点他，谁中了料，治一治。", ["治伤"]),
        new(11600012, "{0}憋着一口气，几回合就放大的。先点他，趁早打瘪。", ["堵嘴", "打懵", "抢锅", "下毒", "哄睡"]),
        new(11600008, "{0}挨了内功当场还嘴。留到最后打，最好换外功的去。", ["还手", "撑盾", "放倒"], IsLast: true),
        new(11600016, "{0}要两边扯平：他们倒一个，你们全队掉一截。先点他，再放倒别人。", ["治伤", "吊命"]),
        new(11600009, "{0}教他们缩着，追打才打得疼。先点教的那个。", ["收尾", "撒盐", "挑飞"]),
        new(11600019, "{0}教它们贴着地。先点它，掀起来打。", ["放辣", "挑飞"]),
        new(11600003, "{0}一喊，躺下的又起来了。先点喊的那个。", ["堵嘴", "收尾", "放辣", "治伤"]),
        new(11600007, "{0}挨什么还什么。先打别的，它留到最后。", ["还手", "撑盾", "治伤"], IsLast: true),
        new(11600010, "{0}给他们糊上一层壳，隔夜不破，打人更疼。先点他，趁没干就敲。", ["放辣", "下毒", "破防"]),
        new(11600004, "{0}一喊，他们全队一起猛冲。别等喊第二声，先点喊的。", ["打懵", "挑飞"]),
        new(11600017, "{0}拿倒下的当柴，倒一个旺一分。别管柴，先点烧火的。", ["抢锅", "撒盐", "推开"]),
        new(11600018, "{0}专剪伤得最重的。先点他，别让谁的口子太大。", ["治伤", "吊命"]),
        new(11600020, "{0}放一天厚一天，利息人人有份。先点它，趁薄。", ["收尾", "拆招", "破防"]),
        new(11600021, "{0}不怕拳头。攒着精神，把奥义往它身上放。", ["提神", "抢锅"]),
        new(11600022, "外功打在{0}身上，像敲棉被。多带几个练内功的，先点他。", ["撒盐", "放辣", "下毒", "放倒"]),
        new(11600023, "内功说给{0}听，全当耳旁风。多带几个练外功的，先点他。", ["打懵", "堵嘴", "提神"]),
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
    public static Func<(WardBearer Bearer, string Words)?> Beyond { private get; set; } = static () => HeroIslandSys.Ahead;

    string ToldKey => IsLast ? "toldLast" : "toldFirst";

    /// <summary>
    /// Whom the main line has the player fight next, with what is good against him, or only what he says of it: whoever has been told once finds
    /// out by himself, unless he has just lost. Null: just blows.
    /// </summary>
    public static (WardBearer Bearer, string Words)? Ahead
    {
        get
        {
            if (CNetSys.Instance.IsMainLineOver || CGameRoot.SystemIsOn(SystemEnum.HeroIsland) || CGameRoot.SystemIsOn(SystemEnum.Boss)) return Beyond();
            if (OnTheLine is not var (bearer, fight)) return null;
            return (bearer, bearer.Ward.IsTold && !BattleResultSys.Instance.HasJustLost && ChiefTalk.Before(fight) is { } words ? words : bearer.Counsel);
        }
    }

    /// <summary>The same, with the fight's own number.</summary>
    public static (WardBearer Bearer, uint Fight)? OnTheLine =>
        TaskSys.GetTaskByType(TaskType.E_Main) is { task_type: TaskTgtType.E_NpcBattle } task && !TaskSys.CheckIsTaskEnd(TaskType.E_Main)
            && Behind(task.condition[0].id) is { } bearer ? (bearer, task.condition[0].id) : null;

    /// <summary>Among those who stand behind somebody.</summary>
    public static WardBearer? Behind(uint monster) =>
        Among(TableResMgr.GetRecordById<ResMonsterData>(monster)!.battle_list.Select(static foe => HeroAttrSheet.FindHero(foe.id)));

    /// <summary>The same, once they fight: as they were laid out, for the quickest changes from round to round.</summary>
    public static WardBearer? Against(BattleSys fight) => Among(fight.setup.red.team_hero.Select(static foe => HeroAttrSheet.FindHero(foe.id)));

    static WardBearer? Among(IEnumerable<ResHeroData> foes) => foes
        .SelectMany(static foe => foe.skillList, static (foe, skill) => (Foe: foe, Ward: Of(TableResMgr.GetRecordById<ResSkillData>(skill)?.data.ward ?? 0)))
        .Where(static one => one.Ward != null).Select(static one => new WardBearer(one.Foe, one.Ward!)).FirstOrDefault();

    public static Sprite? PictureOf(uint sign) =>
        TableResMgr.GetRecordById<TabGameResData>(sign) is { } row ? Assets.Sprite(row.res_path, row.res_name) : null;

    public static Ward? Of(uint sign) => Array.Find(All, ward => ward.Sign == sign);
}

/// <summary>Who bears a ward, and what he himself has no answer to.</summary>
public sealed record WardBearer(ResHeroData Who, Ward Ward)
{
    /// <summary>So many are remembered when the next one is looked at.</summary>
    const int Memory = 4;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>Some are called like half a sentence: their names stand out.</summary>
    public string Counsel => string.Format(CultureInfo.InvariantCulture, Ward.Counsel, GameUtil.ColorText(Who.hero_name, ETextColor.Quality_Orange));

    /// <summary>
    /// Settled and written down as somebody first asks for it, and then it stays: where there is a choice, something that was wanted of nobody of late, and
    /// that only somebody who sits at home can do. Null: nobody whom the player knows can do anything about him yet.
    /// </summary>
    public Knack? FindWeakSpot()
    {
        if (Knack.Named(Account.WeakSpotOf(Who.data.id)) is { } known) return known;
        string[] lately = [.. Account.heroDataCS.weak_spots.TakeLast(Memory).Select(static one => one.knack)];
        Knack[] knacks = [.. Ward.Knacks.Select(static word => Knack.Named(word)!)];
        List<HeroEntry> people = MainPlayerSys.Instance.m_herosData, team = people.FindAll(Fights);
        uint stars = team.Select(static hero => hero.Record!.star).DefaultIfEmpty().Min();
        Knack? found = Array.Find(knacks, knack =>
                !lately.Contains(knack.Word) && !team.Exists(knack.IsLearntBy) && people.Exists(hero => KeepsUp(hero) && knack.Has(hero)))
            ?? knacks.OrderBy(knack => lately.Contains(knack.Word)).FirstOrDefault(knack => people.Exists(knack.Has));
        if (found != null) Account.SetWeakSpot(Who.data.id, found.Word);
        return found;

        bool KeepsUp(HeroEntry hero) => hero.Record!.star * 2 >= stars;
    }

    public bool IsHelpedBy(HeroEntry hero) => FindWeakSpot()?.Has(hero) == true;

    /// <summary>By the fighter's id: his ultimate ends a skill that holds over there. Where several have one, he who knows the first knows all.</summary>
    public static bool IsFoiledBy(uint hero, SkillInstance skill) =>
        MainPlayerSys.Instance.GetHeroEntry(hero) is { } entry && Ward.Against(skill.role.battle)?.IsHelpedBy(entry) == true;

    /// <summary>Who should come along for him, and sits at home. Null: somebody who can do it fights already, or nobody can.</summary>
    public HeroEntry? FindVolunteer()
    {
        List<HeroEntry> able = MainPlayerSys.Instance.m_herosData.FindAll(IsHelpedBy);
        return able.Exists(Fights) ? null
            : able.Where(static hero => !Account.GetHeroDefeatState(hero.HeroId)).MaxBy(static hero => Wardrobe.Strength(hero.Record!));
    }

    static bool Fights(HeroEntry hero) => Account.GetHeroBattleState(hero.HeroId);
}
