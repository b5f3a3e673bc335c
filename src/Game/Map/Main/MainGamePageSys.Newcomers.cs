namespace Qelmarch.Game;

// Whoever has joined can fight at once: the player is asked as soon as he has time for it, and needn't look for the line-up.
public sealed partial class MainGamePageSys
{
    /// <summary>What the player wants to do about a defeat, as soon as he stands on the map.</summary>
    public Action? Remedy { get; set; }

    /// <summary>Before that one everybody finds out by himself: a defeat costs a minute, and says what would have helped.</summary>
    [Ref(typeof(ResTaskInfo))] const uint FirstWarned = 1036;

    /// <summary>There are many chiefs.</summary>
    static readonly (string Comes, string Says)[] Offers =
    [
        ("放下碗，凑了过来", "那一手，我会拆。"),
        ("蹲在门口，头也没抬", "？那招我拆过。带上我。"),
        ("把凳子往前挪了挪", "就那一招，我看过两回了。"),
        ("咽下最后一口", "那套，到我这儿不灵。"),
        ("鞋都穿好了", "？走，我去拆。"),
    ];

    /// <summary>By the kinds of growth, from 1 on: attack, balance, defence.</summary>
    static readonly string[] Growths = ["出手重", "能攻能守", "经打"];

    /// <summary>So many can be asked to make room for a newcomer.</summary>
    const int MostHosts = 3;

    /// <summary>So long he does nothing: then he has time for the next question.</summary>
    const double Stillness = 8;

    /// <summary>The task of the main line whose chief he has been warned of.</summary>
    uint warnedFor;
    double stirred;

    /// <summary>After the last task he has been asked something, or has gone on: whoever wants something, too, only has a dot.</summary>
    public bool HasAnswered { get; set; } = true;

    /// <summary>In every frame: whoever sets off doesn't wait a second.</summary>
    void WatchNewcomers()
    {
        if (Remedy is { } remedy && Attention.HasTimeForTalks)
        {
            Remedy = null;
            remedy();
        }
        if (autoMove || !Attention.StandsStill) stirred = Clock.SinceStart;
        else if (Clock.SinceStart - stirred > Stillness) HasAnswered = false;
        if (autoMove || Preferences.Player.Get(GuideLeft, 0) != 0) return;
        if (Account.newcomers.Count > 0 && (Attention.MayAsk(Matter.Newcomer) || HasRoom && Attention.HasTimeForNewcomers)) AskNewcomers();
        else return;
        if (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) ConfirmWinSys.Instance.WaitForEyes();
        HasAnswered |= CGameRoot.SystemIsOn(SystemEnum.ConfirmWin);
    }

    static bool HasRoom => MainPlayerSys.Instance.GetBattleHeroes().Count < BattleArraySys.TeamLimit;

    /// <summary>
    /// The last word before the first try at a chief, and later on before the second: whoever has sat at home knows what to do about him, or it matters who
    /// stands where. Who wants to see to that comes back to him by himself.
    /// </summary>
    public void WarnOfChief(Action fight)
    {
        uint task = Account.GetTaskId(TaskType.E_Main);
        if (task == warnedFor || autoMove || !Account.IsMainTaskUnLock(FirstWarned) || Ward.IsRiddle || Ward.OnTheLine is not var (bearer, _))
        {
            fight();
            return;
        }
        warnedFor = task;
        HeroEntry[] able = bearer.FindVolunteers();
        string chief = GameUtil.ColorText(bearer.Who.hero_name, ETextColor.Quality_Orange);
        if (able.Length > 1)
        {
            string tricks = string.Join('或', able.Select(hero => bearer.TrickOf(hero)!.Word).Distinct()
                .Select(static word => GameUtil.ColorText(word, ETextColor.Normal_Yellow)));
            ConfirmWinSys.Choose("带谁去", $"{chief}最怕会{tricks}的。", able, hero => (MeritOf(hero, able), $"精神{hero.Price}"), hero =>
            {
                if (WardBearer.Fights(hero)) fight();
                else Prepare(() => BattleArraySys.Offer(hero));
            }, no: "就这样打", otherwise: fight);
        }
        else if (able is [var hero])
        {
            (string comes, string says) = Offers[bearer.Who.data.id % Offers.Length];
            string who = GameUtil.ColorText(hero.ItemData.item_name, ETextColor.Normal_Yellow);
            ConfirmWinSys.Ask($"{who}（会{bearer.TrickOf(hero)!.Word}，精神{hero.Price}）{comes}：\n“{chief}{says}”",
                () => Prepare(() => BattleArraySys.Offer(hero)), no: "就这样打", yes: "带上", otherwise: fight);
        }
        else if (!bearer.IsExpected)
            ConfirmWinSys.Ask(bearer.Counsel, () => Prepare(static () => CGameRoot.OverlapState(SystemEnum.BattleArray)), no: "就这样打", yes: "去布阵",
                otherwise: fight);
        else
        {
            fight();   // it tells by itself
            return;
        }
        BattleUISys.Instance.Remember(bearer);

        static void Prepare(Action lineUp)
        {
            lineUp();
            if (TaskSigns.Goal is { } chief) Map.Approach(Map.mapid, _ => chief);
        }
    }

    /// <summary>The first who sits at home is the strongest.</summary>
    static string MeritOf(HeroEntry hero, HeroEntry[] able) =>
        WardBearer.Fights(hero) ? "在队里"
        : hero == Array.Find(able, static one => !WardBearer.Fights(one)) ? "最能打"
        : Teamwork.Partners(hero, MainPlayerSys.Instance.GetBattleHeroes()).FirstOrDefault() is { } partner ? $"跟{partner.HeroData.hero_name}搭手"
        : Growths[(int)hero.HeroData.data.grow_type - 1];

    /// <summary>They are as good as the others. Who finds a place free takes it; where there is none, the best of them may have somebody's.</summary>
    void AskNewcomers()
    {
        List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
        int room = BattleArraySys.TeamLimit - team.Count;
        HeroEntry[] all = [.. Account.newcomers.Where(static hero => !hero.is_battle)
            .OrderByDescending(static hero => hero.level).Select(static hero => MainPlayerSys.Instance.GetHeroEntry(hero.id)!)];
        Account.newcomers.Clear();   // after a no nobody asks for the others
        if (all.Length == 0) return;
        if (room > 0)
        {
            foreach (HeroEntry hero in all.Take(room))
            {
                Account.ChangeHeroStation(hero.HeroId, FreeStation(hero.Record!), true);
                BattleArraySys.Prepare(hero, "坐进了空位");
            }
            AudioManager.Instance.PlaySound(Sounds.PutDown);
            Account.newcomers.AddRange(all.Skip(room).Select(static hero => hero.Record!));
            SetArrayRedFlag(all.Length > room);
            return;
        }
        SetArrayRedFlag(true);
        Understudy? best = all.Select(Understudy.Find).OfType<Understudy>().Where(static one => one.IsWorthIt)
            .MaxBy(static one => (one.News != null, one.Gain));
        if (best == null)
        {
            Seat(all);
            return;
        }
        HeroEntry guest = best.Guest;
        string pronoun = guest.HeroData.pronoun;
        Understudy[] hosts = [.. Understudy.All(guest).Take(MostHosts)];
        ConfirmWinSys.Choose("来人了", $"{GameUtil.ColorText(guest.ItemData.item_name, ETextColor.Normal_Yellow)}来了。{Understudy.PromiseOf(guest)}\n谁给{pronoun}让座？",
            [.. hosts.Select(static one => one.Host)], host => Parting(Array.Find(hosts, one => one.Host == host)!),
            host => BattleArraySys.Replace(host, guest), no: $"{pronoun}先歇着", otherwise: () => Seat(guest));

        // How the team would be without him, and what it would lose.
        static (string, string) Parting(Understudy one) =>
            (one.Much == "" ? "差不多" : GameUtil.ColorText($"全队{one.Much}", one.Gain > 0), Understudy.LossBy(one.Guest, one.Host));

        static void Seat(params HeroEntry[] idle)
        {
            const int Named = 3;
            string names = string.Join('、', idle.Take(Named).Select(static hero => hero.HeroData.hero_name));
            MessageTipSys.Mention(Remark.Newcomer, $"{names}{(idle.Length > Named ? $"等{idle.Length}位" : "")}在棚子里坐下了。要用人，去“布阵”叫。");
        }
    }

    /// <summary>Where he likes to stand, or as near to it as there is room. Who doesn't like it in front stands behind somebody.</summary>
    static int FreeStation(HeroOneCS hero)
    {
        int[] taken = [.. Account.heroDataCS.heros.Where(static one => one.is_battle).Select(static one => one.station)];
        int column = BattleField.Column(hero.station);
        return Enumerable.Range(0, BattleField.Stations).Except(taken)
            .MinBy(station => (station != hero.station, column > 0 && !IsCovered(station), Math.Abs(BattleField.Column(station) - column)));

        bool IsCovered(int station) => Array.Exists(taken, other => other < station && BattleField.Row(other) == BattleField.Row(station));
    }
}
