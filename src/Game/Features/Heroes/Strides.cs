namespace Qelmarch.Game;

/// <summary>What has become of somebody since it was made: what he has learnt, and what one will see of the rest in the next fight.</summary>
public sealed class Strides(HeroOneCS hero)
{
    /// <summary>Nobody notices less.</summary>
    const double Least = .075;
    /// <summary>Two parts in ten, as one says it.</summary>
    const double Great = .15;
    /// <summary>So many levels of a move, or of a talking blade, show in a fight.</summary>
    public const int Steps = 3;
    /// <summary>So many plain clothes have names.</summary>
    const int Named = 2;

    readonly (uint Level, uint Star, string Lesson, HeroAttrSheet Sheet) had = (hero.level, hero.star, LessonOf(hero), HeroAttrSheet.Compute(hero));
    readonly Practice[] moves = [.. hero.skill_lst.Select(static move => new Practice(move, move.islock, move.level))];
    readonly (ItemOneCs Piece, uint Level)[] worn = [.. CNetSys.Getarmlist(hero).Select(static piece => (piece, piece.enhance_lv))];
    readonly int steeped = hero.rise.level;
    readonly long eaten = hero.medicine_lst.Sum(static dish => (long)dish.num);
    readonly Dictionary<uint, long> practised = CNetSys.GetHeroGonglist(hero).ToDictionary(static art => art.book_id, PractisedIn);

    public HeroOneCS Hero => hero;

    /// <summary>How hard one plain blow of his is, against somebody who shields himself as well as he strikes: it changes only when he does.</summary>
    public (int Had, int Has) Blow { get; private set; }
    public (int Had, int Has) Life { get; private set; }
    /// <summary>What he can do that he couldn't, the greatest first.</summary>
    public string[] News { get; private set; } = [];
    /// <summary>What was done for it, in a few words.</summary>
    public string Deeds { get; private set; } = "";

    /// <summary>The one thing to say of him, where there is no room for more.</summary>
    public string InShort => $"{NameOf(hero.id)}{(News is [var news, ..] ? $"：{news}" : Deeds != "" ? $"：{Deeds}" : "长进了一点")}";

    public bool HasGrown => News.Length > 0 || Deeds != "" || IsCounted;
    /// <summary>Worth a window: he has a new star, has learnt something, or come as far as one sees in the next fight.</summary>
    public bool IsWorthTelling => hasLearnt || hero.star > had.Star || Math.Abs(Math.Sqrt(Share) - 1) >= Least
        || Array.Exists(moves, static one => one.IsBetter && one.Move.level >= one.Level + Steps)
        || Array.Exists(worn, static one => IsFang(one.Piece) && one.Piece.enhance_lv >= one.Level + Steps);
    bool hasLearnt;
    bool IsCounted => Blow.Had != Blow.Has || Life.Had != Life.Has;
    public double Share => (double)Blow.Has / Math.Max(Blow.Had, 1) * Life.Has / Math.Max(Life.Had, 1);

    /// <summary>Looks at him again, as he is or as he would be in these clothes.</summary>
    public Strides Measure(List<ItemOneCs>? clothes = null)
    {
        HeroAttrSheet has = HeroAttrSheet.Compute(hero, clothes ?? CNetSys.Getarmlist(hero));
        Blow = (BlowAt(had.Sheet, static move => move.Level), BlowAt(has, static move => move.Move.level));
        Life = (had.Sheet.hp, has.hp);
        string[] learnt = [.. Learnt(has)];
        (hasLearnt, News) = (learnt.Length > 0, [.. learnt, .. Practised(has)]);
        // What shows in neither number is told by the one that has grown most; what shows in none is no news.
        string[] others = IsCounted ? [] : [.. HeroAttrTexts.Losses(has, had.Sheet).OrderByDescending(static gain => gain.Points).Take(1)
            .Select(static gain => $"{GameUtil.GetAttrName(gain.Attr)}+{gain.Points}")];
        Deeds = IsCounted || News.Length > 0 || others.Length > 0 ? string.Join('　', Done().Concat(others)) : "";
        return this;
    }

    public static int BlowOf(HeroOneCS hero)
    {
        var now = new Strides(hero);
        return now.BlowAt(now.had.Sheet, static move => move.Level);
    }

    int BlowAt(HeroAttrSheet sheet, Func<Practice, uint> level) =>
        (int)(Calculator.UsualBlow(MainPlayerSys.GetHeroFeature(hero.id), sheet, PlainMove is { } move ? move.RatioAt(level(move)) : 1)
            * (1 + sheet.damBonus * .01f));

    Practice? PlainMove => Array.Find(moves, static one => one is { Move.used: true, Row.data: { type: SkillTypeEnum.E_Normal, ratio: > 0 } });

    /// <summary>The next fight calls it out, once.</summary>
    public void Announce()
    {
        if (Blow.Has > Blow.Had && PlainMove is { } blow) FirstUse.Await(hero.id, blow.Row.skill_name, FirstUse.Stronger);
        if (Array.Find(moves, static one => one is { IsBetter: true, IsSeen: true }) is { } better)
            FirstUse.Await(hero.id, better.Row.skill_name, $"{better.Row.skill_name}，长进了！");
    }

    IEnumerable<string> Learnt(HeroAttrSheet has)
    {
        foreach (Practice one in moves.Where(static one => one.IsNew)) yield return $"学会“{one.Row.skill_name}”：{one.Does(one.Move.level)}";
        foreach (uint art in StarArts.Between(had.Star, hero.star)) yield return $"学会{ArtOf(art)}";
        if (LessonOf(hero) is var lesson && lesson != had.Lesson) yield return $"练{lesson}";
        if (hero.rise.level > steeped && HeroRiseSys.RowOf(hero.rise.level) is { } bath) yield return $"缸里泡得“{bath.name}”了：{HeroAttrTexts.Tempered(has)}";
        foreach (ItemOneCs piece in NewClothes)
            if (EffectOf(piece) is { Length: > 0 } effect) yield return $"换上{NameOf(piece.itemId)}：{effect}";
    }

    IEnumerable<string> Practised(HeroAttrSheet has)
    {
        foreach ((ItemOneCs piece, _) in worn.Where(static one => IsFang(one.Piece) && one.Piece.enhance_lv > one.Level))
            yield return $"{NameOf(piece.itemId)}长到{piece.enhance_lv}级";
        foreach (Practice one in moves.Where(one => one.IsBetter && (one.IsSeen || !IsCounted)))
            if (ChangeOf(one, has) is { Length: > 0 } change) yield return $"“{one.Row.skill_name}”：{change}";
    }

    /// <summary>What strikes or heals says how much; of anything else one reads what has changed.</summary>
    string ChangeOf(Practice one, HeroAttrSheet has)
    {
        return one.Row.data switch
        {
            { type: SkillTypeEnum.E_Passive } or { ratio: <= 0 } => one.Change,
            { effect: EffectEnum.E_Hurt } => $"一下打{Grown(Hit)}",
            { effect: EffectEnum.E_Cure } => $"一口回{Grown(static (sheet, ratio) => sheet.magAttack * ratio)}",
            _ => one.Change,
        };

        string Grown(Func<HeroAttrSheet, float, float> amount) =>
            $"{(int)amount(had.Sheet, one.RatioAt(one.Level))}→{GameUtil.ColorText($"{(int)amount(has, one.RatioAt(one.Move.level))}", true)}";

        float Hit(HeroAttrSheet sheet, float ratio) => Calculator.UsualBlow(one.Row.feature_flag, sheet, ratio);
    }

    IEnumerable<string> Done()
    {
        if (hero.level > had.Level) yield return $"升到{hero.level}级";
        if (hero.star > had.Star) yield return $"添{hero.star - had.Star}颗星";
        Practice[] better = Array.FindAll(moves, one => one.Move.used && one.Move.level > one.Level && (IsCounted || one.IsBetter));
        if (better.Length > 0) yield return better is [{ IsBetter: false } only] ? $"“{only.Row.skill_name}”长进" : $"{better.Length}招长进";
        foreach (string art in CNetSys.GetHeroGonglist(hero).Where(art => PractisedIn(art) > practised.GetValueOrDefault(art.book_id))
            .Select(static art => NameOf(art.book_id))) yield return $"练了{art}";
        string[] plain = [.. NewClothes.Where(static piece => EffectOf(piece) == "").Select(static piece => NameOf(piece.itemId))];
        if (plain.Length > 0) yield return plain.Length <= Named ? $"穿上{string.Join('、', plain)}" : $"换了{plain.Length}件";
        List<ItemOneCs> now = CNetSys.Getarmlist(hero);
        foreach ((ItemOneCs piece, _) in worn) if (!now.Contains(piece) && EffectOf(piece) != "") yield return $"换下{NameOf(piece.itemId)}";
        if (hero.medicine_lst.Sum(static dish => (long)dish.num) - eaten is > 0 and var dishes) yield return $"补了{dishes}回身子";
        int hammered = worn.Count(one => one.Piece.enhance_lv > one.Level && now.Contains(one.Piece) && !IsFang(one.Piece));
        if (hammered > 0) yield return $"{hammered}件敲硬了";
    }

    IEnumerable<ItemOneCs> NewClothes => CNetSys.Getarmlist(hero).Where(piece => !Array.Exists(worn, one => one.Piece == piece));

    static bool IsFang(ItemOneCs piece) => CNetSys.GetItemData(piece.itemId)?.sub_type == ItemType.E_Duskfang;

    static string EffectOf(ItemOneCs piece) => ItemSections.EffectOf(new(piece));

    static long PractisedIn(HeroGongCS art) => art.level + art.open_list.Sum(static point => (long)point.level);

    /// <summary>What the art that he uses teaches him.</summary>
    static string LessonOf(HeroOneCS hero) => CNetSys.Instance.GetHeroUseGong(hero.id) is { } art
        ? $"{NameOf(art.book_id)}：{ItemSections.LessonOf(art.book_id, CNetSys.LessonSteps(art.book_id, art.level))}" : "";

    /// <summary>What a star teaches.</summary>
    public static string ArtOf(uint art) =>
        TableResMgr.GetRecordById<TabSuitParamData>(art) is { } row ? $"“{row.suit_name}”：{ItemSections.Told(row)}" : "";

    static string NameOf(uint id) => CNetSys.GetItemData(id)!.item_name;

    public static bool IsFelt(double gain) => Math.Exp(gain / 2) - 1 >= Least;

    /// <summary>One would save for it.</summary>
    public static bool IsGreat(double gain) => Math.Exp(gain / 2) - 1 >= Great;

    /// <summary>How another piece would do: the sum of what it changes counts blows and life, and each by itself is about half of it.</summary>
    public static string Compared(double gain) =>
        More(Math.Exp(gain / 2), "强") is { Length: > 0 } more ? GameUtil.ColorText(more, ETextColor.Normal_Green) : gain / 2 > -Least ? "差不多" : "不如旧的";

    /// <summary>As people say it, who have no scales.</summary>
    static string More(double ratio, string words) => (ratio - 1) switch
    {
        < Least => "",
        < .95 and var more => $"{words}{"一两三四五六七八九"[(int)Math.Round(more * 10) - 1]}成",
        < 1.5 => $"{words}一倍",
        _ => $"{words}好几倍",
    };

    /// <summary>A move, and how he had it before.</summary>
    sealed record Practice(SkillDataCS Move, bool WasLocked, uint Level)
    {
        public ResSkillData Row => TableResMgr.GetRecordById<ResSkillData>(Move.id)!;
        public float RatioAt(uint level) => Row.data.ratio * (Row.data.can_lvup ? Calculator.LevelFactor((int)level) : 1);
        public bool IsNew => WasLocked && !Move.islock;
        public bool IsBetter => !IsNew && Move.used && (Change != "" || Move.level > Level && Row.data is { type: not SkillTypeEnum.E_Normal, ratio: > 0 });
        /// <summary>In a fight, and not only in what he brings along.</summary>
        public bool IsSeen => Row.data is { is_condition: true } or { is_pre_battle: false };
        /// <summary>Empty: one reads the same of it.</summary>
        public string Change => Does(Level) is var had && Does(Move.level) is var has && had != has ? SkillCellPresenter.Compared(had, has) : "";

        /// <summary>In one line, without what only a table wants to know.</summary>
        public string Does(uint level)
        {
            const int Line = 26;
            string all = SkillCellPresenter.BuildSkillDesc(Row, level).Trim('　').Split('\n')[0];
            return all.Length <= Line ? all : all.Split('。')[0];
        }
    }
}
