namespace Qelmarch.Game;

// What whoever has lost may do about it.
public sealed partial class BattleResultSys
{
    /// <summary>Nothing has been won since.</summary>
    public bool HasJustLost { get; private set; }

    const string LostOnTheWay = "lostTask";

    /// <summary>The task of the main line in which he was last beaten: he may come back to it after a night.</summary>
    public static uint LostTask => (uint)Preferences.Player.Get(LostOnTheWay, 0);

    /// <summary>Who fell first and why, and what they did that nobody has answered.</summary>
    void ShowCauses()
    {
        HasJustLost = true;
        if (fight?.setup.type == BattleType.E_TaskNpc) Preferences.Player.Set(LostOnTheWay, (int)CNetSys.Instance.GetTaskId(TaskType.E_Main));
        View.Advice.Text = Causes().FirstOrDefault() ?? "";
    }

    /// <summary>Of ours. Empty: all still stood, or nobody can say.</summary>
    string FirstLoss
    {
        get
        {
            if (fight?.GetTeam(CampType.E_BLUE) is not { FirstLoss: var (who, round, blow) } team) return "";
            string by = blow == null ? "" : GameUtil.ColorText(blow.role.row.hero_name, ETextColor.Quality_Orange);
            bool isAhead = !team.roles.Exists(one => one.station < who.station && BattleField.Row(one.station) == BattleField.Row(who.station));
            string why = blow?.row.data.tgt_type switch
            {
                TargetRule.WeakestEnemies => $"，{by}专挑伤得重的打",
                TargetRule.Enemies => $"，{by}一出手，谁都躲不开",
                TargetRule.EnemyColumn => $"，{by}一扫就是一排",
                TargetRule.EnemiesAhead or TargetRule.EnemyRow when isAhead => "，站在最前头，先挨打",
                _ => "",
            };
            return $"{GameUtil.ColorText(who.row.hero_name, ETextColor.Normal_Yellow)}第{round}回合先倒的{why}。";
        }
    }

    static List<HeroEntry> Idle => MainPlayerSys.Instance.m_herosData.FindAll(static hero => hero.Record is { is_battle: false } && IsFit(hero));

    /// <summary>What they came with.</summary>
    WardBearer? Danger => fight == null ? null : Ward.Against(fight.setup.red);

    /// <summary>He was there, and nobody has asked him.</summary>
    HeroEntry? Unasked => Danger is { } bearer && fight!.GetTeam(CampType.E_RED).teamSkill != null
        ? MainPlayerSys.Instance.GetBattleHeroes().Where(bearer.IsHelpedBy).MinBy(static hero => hero.Price) : null;

    /// <summary>Why his ultimate never came, and who would have needed less for his.</summary>
    string MissedBy(HeroEntry silent)
    {
        int peak = fight!.GetTeam(CampType.E_BLUE).Peak;
        if (silent.Price <= peak) return $"{GameUtil.GetItemName(silent.HeroId)}会拆他们那一手。{silent.HeroData.pronoun}喊“点我”，就点一下。";
        HeroEntry? other = MainPlayerSys.Instance.m_herosData.Where(Danger!.IsHelpedBy).MinBy(static hero => hero.Price);
        return $"{GameUtil.GetItemName(silent.HeroId)}放奥义要{silent.Price}精神，你们最多攒到{peak}"
            + (other?.Price < silent.Price ? $"；{GameUtil.GetItemName(other.HeroId)}只要{other.Price}。" : "，省着点花。");
    }

    IEnumerable<string> Causes()
    {
        if (Account.heroDataCS.heros.Count < 2) yield return "一个人打不过。先去办任务，路上有人肯帮忙。";
        if (MainPlayerSys.Instance.GetBattleHeroes().Count < BattleArraySys.TeamLimit && Idle.Count > 0) yield return "有人还在边上坐着，去“布阵”请他上场。";
        if (Unasked is { } silent) yield return MissedBy(silent);
        if (fight?.GetTeam(CampType.E_RED).teamSkill is { } stood)
            yield return $"{GameUtil.ColorText(stood.role.row.hero_name, ETextColor.Quality_Orange)}那招“{stood.row.skill_name}”，撑到最后也没人拆。";
        if (Danger is { } bearer) yield return bearer.Counsel;
        if (fight is { IsAuto: false } && fight.GetTeam(CampType.E_BLUE).IsBrimming) yield return "精神攒满了没人用。点头像放奥义，或者点“自动”。";
    }

    /// <summary>What makes them stronger, the quickest first.</summary>
    static IEnumerable<string> Growth()
    {
        if (Account.BountiesLeft > 0) yield return "去“任务”接几桩悬赏，长几级再来。";
        else if (MapExpSys.CanTrain) yield return "去“挑战”的“陪练馆”练几回，长几级再来。";
        yield return "喝碗热姜汤，歇一歇再来。";
    }

    /// <summary>Whoever sits at home and could come along, first those who are good against them.</summary>
    internal static IEnumerable<HeroEntry> Volunteers(BattleSys fight)
    {
        WardBearer? danger = Ward.Against(fight.setup.red);
        return Idle.OrderByDescending(hero => danger?.UseOf(hero) != null).ThenByDescending(static hero => hero.Record!.level);
    }

    static bool IsFit(HeroEntry hero) => !Account.GetHeroDefeatState(hero.HeroId) && (!hero.IsFarBehind || HeroGrowSys.HasFoodFor(hero.Record!));
}
