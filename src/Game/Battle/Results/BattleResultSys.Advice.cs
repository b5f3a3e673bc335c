namespace Qelmarch.Game;

// What whoever has lost may do about it.
public sealed partial class BattleResultSys
{
    const int MostAdvice = 5;

    /// <summary>Since the last win, the last of them and how many.</summary>
    (BattleSys? Last, int Count) defeats;

    /// <summary>Nothing has been won since.</summary>
    public bool HasJustLost => defeats.Count > 0;

    /// <summary>What would help soonest. Whoever was told so and has lost again hears of everything that he hasn't used yet.</summary>
    void ShowAdvice()
    {
        const int Line = 22;
        if (defeats.Last != fight) defeats = (fight, defeats.Count + 1);
        string[] advice = [.. Advices().Take(defeats.Count > 1 ? MostAdvice : 1)];
        View.Advice.Text = string.Join('\n', advice);
        View.Words.Rect!.AnchoredPosition = new(0, (advice.Length - 1) * Line);
        ShowRemedy();
    }

    /// <summary>One tap leads to the line-up, with whoever knows them in the hand.</summary>
    void ShowRemedy()
    {
        (string Text, Action Do)? remedy = fight is not { setup.type: not BattleType.E_BattleGround } ? null
            : Expert is { } expert ? ($"请{expert.HeroData.hero_name}来", () => BattleArraySys.Offer(expert))
            : Danger is { IsExpected: false } ? ("去布阵", static () => CGameRoot.OverlapState(SystemEnum.BattleArray))
            : null;
        View.Invite.Object.Active = remedy != null;
        if (remedy is not var (text, action)) return;
        View.Invite.Object.Find<Label>("Text")!.Text = text;
        View.Invite.Clicked = () =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            MainGamePageSys.Instance.Remedy = action;
            Close();
        };
    }

    static List<HeroEntry> Idle => MainPlayerSys.Instance.m_herosData.FindAll(static hero => hero.Record is { is_battle: false } && IsFit(hero));

    /// <summary>What they came with.</summary>
    WardBearer? Danger => fight == null ? null : Ward.Against(fight.setup.red);

    /// <summary>Who is good against them, and sat at home like everybody who is.</summary>
    HeroEntry? Expert => Danger?.FindVolunteer();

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

    IEnumerable<string> Advices()
    {
        List<HeroEntry> team = MainPlayerSys.Instance.GetBattleHeroes();
        if (Account.heroDataCS.heros.Count < 2) yield return "一个人打不过。先去办任务，路上有人肯帮忙。";
        if (team.Count < BattleArraySys.TeamLimit && Idle.Count > 0) yield return "有人还在边上坐着，去“布阵”请他上场。";
        if (Unasked is { } silent) yield return MissedBy(silent);
        if (Danger is { } bearer) yield return bearer.Counsel;
        if (fight is { IsAuto: false } && fight.GetTeam(CampType.E_BLUE).IsBrimming) yield return "精神攒满了没人用。点头像放奥义，或者点“自动”。";
        if (Expert is { } expert) yield return $"{GameUtil.GetItemName(expert.HeroId)}对付这个在行，还闲着。";
        if (WholeTeam.Pupil is { } pupil) yield return $"{pupil.HeroData.hero_name}能升一颗星，去“侠客”点一下：{WholeTeam.LessonOfStar(pupil)}。";
        if (WholeTeam.Chores.Any()) yield return $"大伙儿还能{string.Join('、', WholeTeam.Chores)}，去“布阵”点“全队培养”。";
        if (WholeTeam.Purchases is { Length: > 0 } purchases) yield return $"钱袋还鼓着：{string.Join("，再", purchases)}。";
        if (Account.BountiesLeft > 0) yield return "去“任务”接几桩悬赏，长几级再来。";
        else if (MapExpSys.CanTrain) yield return "去“挑战”的“陪练馆”练几回，长几级再来。";
        yield return "喝碗热姜汤，换个阵再来。";
    }

    static bool IsFit(HeroEntry hero) => !Account.GetHeroDefeatState(hero.HeroId) && (!hero.IsFarBehind || HeroGrowSys.HasFoodFor(hero.Record!));
}
