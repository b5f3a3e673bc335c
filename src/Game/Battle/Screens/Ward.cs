namespace Qelmarch.Game;

/// <summary>
/// A skill that holds for its bearer's whole side and so decides the fight. He bears its sign for as long as it holds: as the
/// <see cref="BattleTeam.teamSkill"/>.
/// </summary>
/// <param name="Sign">How skills name it.</param>
/// <param name="Counsel">What to do about him, who is {0}.</param>
/// <param name="Answer">What ends it while he stands, or at least keeps it small.</param>
/// <param name="Knacks">Where an ultimate does: that of whoever can do a certain one of these, <see cref="WardBearer"/>.</param>
public sealed record Ward(uint Sign, string Counsel, WardAnswer Answer, params string[] Knacks)
{
    /// <summary>Its blows go along a row; those of the other one fall on whoever stands in front.</summary>
    internal const uint AlongARow = 11600014;
    const int Practice = 3;

    static readonly Ward[] Known =
    [
        new(11600001, "{0}给全队撑腰。先点撑腰的，大家一起上，别人就软一截。", WardAnswer.None),
        new(11600030, "{0}的书垒得跟墙似的，打不透。推一把，或者哄他打个盹，书就倒了。", WardAnswer.Ultimate, "推开", "哄睡") { TakesAny = true },
        new(11600013, "{0}嘴上不停，他们就一直回血。先点这张嘴。", WardAnswer.Ultimate, "堵嘴", "提神"),
        new(11600011, "{0}睡得正沉，谁碰谁倒霉。点别人打：一整回合没人碰他，他就睡死了。", WardAnswer.LeftAlone),
        new(11600005, "{0}专扫前排。前头只留一个扛打的，让他扫个空。", WardAnswer.Spread),
        new(AlongARow, "{0}踢的是一条线。它正对面只留一个扛打的，让它踢个空。", WardAnswer.Spread),
        new(11600002, "{0}替他们抹零头，零打碎敲都白打。忍一回合不放奥义，下回合来个整的，他抹不动。", WardAnswer.HeldBack),
        new(11600015, "{0}先抹自己的。点别人打：一整回合没人碰他，他就没得抹了。", WardAnswer.LeftAlone),
        new(11600006, "{0}往大家碗里下料。先点他，谁中了料，治一治。", WardAnswer.Ultimate, "治伤"),
        new(11600012, "{0}憋着一口气。咱们也憋：忍一回合不放奥义，下回合一放，他就瘪了。", WardAnswer.HeldBack),
        new(11600008, "{0}挨了内功当场还嘴。留到最后打，最好换外功的去。", WardAnswer.Ultimate, "还手", "撑盾", "放倒") { IsLast = true },
        new(11600016, "{0}要两边扯平：他们倒一个，你们也掉一截。先点他；有人放奥义治伤、吊命，账就对不上了。", WardAnswer.Ultimate, "治伤", "吊命") { TakesAny = true },
        new(11600009, "{0}教他们缩着。点住一个，一回合里搭上两次手，就掀开了。", WardAnswer.HandInHand),
        new(11600019, "{0}教它们贴着地，打不实。纸怕火：带个会放辣的，他一放奥义，就全掀起来了。", WardAnswer.Ultimate, "放辣"),
        new(11600003, "{0}一喊，躺下的又起来了。先点喊的那个。", WardAnswer.Ultimate, "堵嘴", "收尾", "放辣", "治伤"),
        new(11600007, "{0}挨什么还什么。先打别的，它留到最后；有人撑盾、治伤、还手，它就还不疼。", WardAnswer.Ultimate, "还手", "撑盾", "治伤")
            { IsLast = true, TakesAny = true },
        new(11600010, "{0}给他们糊了层壳。点住一个，一回合里搭上两次手，壳就裂了。", WardAnswer.HandInHand),
        new(11600004, "{0}一喊，他们全队一起猛冲。先点喊的；有人放奥义把他打懵、挑飞，就没人领了。", WardAnswer.Ultimate, "打懵", "挑飞") { TakesAny = true },
        new(11600017, "{0}拿倒下的当柴，倒一个旺一分。别管柴：抢他的锅，或者一把推开，火就小了。", WardAnswer.Ultimate, "抢锅", "推开") { TakesAny = true },
        new(11600018, "{0}专剪伤得最重的，越剪越顺手。有人放奥义把命吊住，或者喊“冲我来”，就剪不断了。", WardAnswer.Ultimate, "吊命", "挡刀") { TakesAny = true },
        new(11600020, "{0}搁一天厚一天，利息人人有份。外功翻，内功念：各去两个，点住它打一回合。", WardAnswer.BothForces),
        new(11600021, "{0}不怕拳头。忍一回合不放奥义，下回合一放，夜就亮了。", WardAnswer.HeldBack),
        new(11600022, "外功打在{0}身上，像敲棉被。带三个练内功的，点住他，一回合都打他。", WardAnswer.Magic),
        new(11600023, "内功说给{0}听，全当耳旁风。带三个练外功的，点住他，一回合都打他。", WardAnswer.Power),
        new(11600024, "{0}一碰就疼，一疼就咬人。点别人打：一整回合没人碰他，他就不疼了。", WardAnswer.LeftAlone),
        new(11600025, "{0}念到谁，谁就爬起来。带个渡口的老街坊：他用奥义应一声，账就合上了。", WardAnswer.Ultimate, "应声"),
        new(11600050, "{0}瞪一眼记一笔，惊吓费全队分摊。先点他。", WardAnswer.Ultimate, "撑盾", "哄睡", "治伤"),
        new(11600031, "{0}专剪伤得最重的。手可不长，支远点就剪不着。", WardAnswer.Ultimate, "支开"),
        new(11600032, "{0}剪一下灯花，满眼就都是影子。得有人不眨眼，或者站出来挨一下：疼的那个才是真的。", WardAnswer.Ultimate, "眼尖", "挡刀", "还手") { TakesAny = true },
        new(11600033, "{0}添的汤，凉了才苦。把缸烧热，或者搁块糖，就不苦了。", WardAnswer.Ultimate, "点火", "堵嘴") { TakesAny = true },
        new(11600034, "{0}打完就忘，骂完也忘。外功、内功各去两个，点住他打一回合：又打又骂，他就想起来了。", WardAnswer.BothForces),
        new(11600035, "你怎么打{0}，它怎么打你。别碰它：点住别的，一回合里搭上两次手，它就学岔了。", WardAnswer.HandInHand) { IsLast = true },
        new(11600037, "{0}见血就涂，涂一笔少一截。先点他；有人喊“点我”，就点谁。", WardAnswer.Ultimate, "治伤"),
        new(11600038, "{0}一开口，谁也插不上嘴。翻一页旧账，他就哑了。", WardAnswer.Ultimate, "破防"),
        new(11600039, "{0}一打呼噜，地都在晃。往脚底下垫一块，或者把他吵醒。", WardAnswer.Ultimate, "垫稳", "提神") { TakesAny = true },
        new(11600040, "{0}念一句划一句，奥义越放越贵。拳头上没字，他划不掉：三个练外功的，点住他，一回合都打他。", WardAnswer.Power),
        new(11600041, "{0}那杆秤有鬼，越称越重。带个眼尖的看准星，或者会破防的翻翻他的旧账，秤就歪了。", WardAnswer.Ultimate, "眼尖", "破防") { TakesAny = true },
        new(11600042, "{0}给他们裹盐壳，敲不动。皮腌透了，心还软：带三个练内功的，点住他，一回合都念他。", WardAnswer.Magic),
        new(11600043, "{0}拿倒下的当柴，倒一个旺一分。别管柴：抢了他的锅，或者撒把盐压一压，火就小了。", WardAnswer.Ultimate, "抢锅", "撒盐") { TakesAny = true },
        new(11600036, "{0}的浆糊是现熬的，糊一层厚一层。往里头撒把盐，或者搁点辣的，就糊不上了。", WardAnswer.Ultimate, "撒盐", "放辣") { TakesAny = true },
    ];

    [Ref(typeof(ResTaskInfo))] const uint FirstRiddle = 1036, SecondHalf = 1067;

    /// <summary>Each of these does, not only the one that turns out to be his weak spot.</summary>
    public bool TakesAny { get; private init; }

    /// <summary>With so little left of his life nobody comes to his trick any more.</summary>
    public const double LastBreath = .08;

    /// <summary>He is left alone until nobody else stands.</summary>
    public bool IsLast { get; private init; } = Answer == WardAnswer.LeftAlone;

    /// <summary>What is said by whoever has ended it, where that isn't his own trick.</summary>
    public string Triumph => Answer switch
    {
        WardAnswer.Spread => "就我一个。还扫吗？",
        WardAnswer.LeftAlone => "不理他，他就没辙。",
        WardAnswer.HeldBack => "憋了半天，就等这一下。",
        WardAnswer.HandInHand => "你一下，我一下，掀了！",
        WardAnswer.Power => "还是拳头管用。",
        WardAnswer.BothForces => "你翻，我念。翻开了！",
        _ => "说三遍，他总得听。",
    };

    /// <summary>
    /// The player has once been told in so many words what to do about such a one. From then on he finds out by himself who is to be struck first,
    /// and who left for last.
    /// </summary>
    public bool IsTold
    {
        get => Preferences.Player.Get(ToldKey, false);
        set => Preferences.Player.Set(ToldKey, value);
    }

    /// <summary>Nothing ends it, or keeps it small, before the player says whom all shall hit.</summary>
    bool TakesAim => IsLast || Answer is WardAnswer.None or WardAnswer.HandInHand or WardAnswer.Power or WardAnswer.Magic or WardAnswer.BothForces;

    /// <summary>Whoever has done so in a few fights needs no hand that shows him.</summary>
    public bool IsPractised => !TakesAim || Preferences.Player.Get(AimedKey, 0) >= Practice;

    public void Practise() => Preferences.Player.Set(AimedKey, Math.Min(Preferences.Player.Get(AimedKey, 0) + 1, Practice));

    /// <summary>Whom everybody goes for is the right one, while its bearer stands.</summary>
    public bool IsMetBy(RoleBase bearer, RoleBase? aimed) => aimed != null && aimed == bearer != IsLast;

    string AimedKey => $"{ToldKey}Aimed";

    /// <summary>Whom one goes for, and with whom, is all there is to it.</summary>
    bool IsPlain => Answer is WardAnswer.None or WardAnswer.Ultimate;

    string ToldKey => IsLast ? "toldLast" : IsPlain ? "toldFirst" : $"told{Answer}";

    /// <summary>On the first roads he was told what to do about each of them. Now he finds out by himself, until one of them beats him.</summary>
    public static bool IsRiddle => CNetSys.Instance.IsMainTaskUnLock(FirstRiddle) && !BattleResultSys.Instance.HasJustLost;

    /// <summary>By the second half of the story nobody calls the answer before he has had time to find it.</summary>
    public static bool IsLeftToThePlayer => IsRiddle && CNetSys.Instance.IsMainTaskUnLock(SecondHalf);

    /// <summary>
    /// Whom the main line has the player fight next, with what is good against him, or only what he says of it: whoever has been told once finds
    /// out by himself, unless he has just lost. While it is no secret, one may see who has an answer. Null: just blows.
    /// </summary>
    public static (WardBearer Bearer, string Words, bool IsOpen)? Ahead
    {
        get
        {
            if (CGameRoot.SystemIsOn(SystemEnum.Boss)) return Open(BossSys.Instance.Ahead);
            if (CGameRoot.SystemIsOn(SystemEnum.HeroIsland)) return Open(HeroIslandSys.Ahead);
            if (MapSceneSys.Instance.IsEndlessRoom()) return Open(TowerGate.Ahead);
            if (MapSceneSys.Instance.IsBattleGroundMap()) return Open(FogGate.Ahead);
            if (CNetSys.Instance.IsMainLineOver) return Open(HeroIslandSys.Ahead);
            if (OnTheLine is not var (bearer, fight)) return null;
            bool findsOut = IsRiddle || bearer.Ward is { IsTold: true, IsPlain: true } && !BattleResultSys.Instance.HasJustLost;
            return (bearer, findsOut && ChiefTalk.Before(fight) is { } words ? words : bearer.Counsel, !IsRiddle);

            static (WardBearer, string, bool)? Open((WardBearer, string)? ahead) => ahead is var (who, counsel) ? (who, counsel, true) : null;
        }
    }

    /// <summary>The same, with the fight's own number.</summary>
    public static (WardBearer Bearer, uint Fight)? OnTheLine =>
        TaskSys.GetTaskByType(TaskType.E_Main) is { task_type: TaskTgtType.E_NpcBattle } task && !TaskSys.CheckIsTaskEnd(TaskType.E_Main)
            && Behind(task.condition[0].id) is { } bearer ? (bearer, task.condition[0].id) : null;

    /// <summary>Among those who stand behind somebody.</summary>
    public static WardBearer? Behind(uint monster) =>
        Among(TableResMgr.GetRecordById<ResMonsterData>(monster)!.battle_list.Select(static foe => (foe.id, foe.pos))).FirstOrDefault();

    /// <summary>The same, once they fight: as they were laid out, for the quickest changes from round to round.</summary>
    public static WardBearer? Against(CSTeam team) => All(team).FirstOrDefault();

    /// <summary>The first whom an ultimate gets the better of: whoever knows him knows the others, too.</summary>
    public static WardBearer? FirstToFoil(CSTeam team) => All(team).FirstOrDefault(static bearer => bearer.Ward.Answer == WardAnswer.Ultimate);

    static IEnumerable<WardBearer> All(CSTeam team) => Among(team.team_hero.Select(static foe => (foe.id, foe.station)));

    static IEnumerable<WardBearer> Among(IEnumerable<(uint Id, int Station)> foes) =>
        from foe in foes
        let row = HeroAttrSheet.FindHero(foe.Id)
        from skill in row.skillList
        let ward = Of(TableResMgr.GetRecordById<ResSkillData>(skill)?.data.ward ?? 0)
        where ward != null
        select new WardBearer(row, ward, foe.Station);

    public static Sprite? PictureOf(uint sign) =>
        TableResMgr.GetRecordById<TabGameResData>(sign) is { } row ? Assets.Sprite(row.res_path, row.res_name) : null;

    public static WardAnswer AnswerTo(SkillInstance skill) => Of(skill.ward)?.Answer ?? WardAnswer.None;

    public static Ward? Of(uint sign) => Array.Find(Known, ward => ward.Sign == sign);
}
