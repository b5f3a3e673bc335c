namespace Qelmarch.Game;

/// <summary>What has become of people since it was made, as one will see it in the next fight.</summary>
sealed class Strides(IReadOnlyCollection<HeroOneCS> people)
{
    /// <summary>Nobody notices less.</summary>
    const double Least = .075;

    readonly (HeroOneCS Hero, uint Stars, string Lesson, Might Had)[] all =
        [.. people.Select(static hero => (hero, hero.star, LessonOf(hero), Might.Of(hero)))];
    readonly HashSet<uint> worn = [.. people.SelectMany(CNetSys.Getarmlist).Select(static piece => piece.itemId)];

    /// <summary>What they can do that they couldn't: by their stars, each art once, by what they have read, and by their clothes.</summary>
    public IEnumerable<string> Arts =>
        (from one in all
         from art in StarArts.Between(one.Stars, one.Hero.star)
         group one.Hero by art into learnt
         select new WholeTeam.Gain(1, [.. learnt]).Told($"{{0}}学会{ArtOf(learnt.Key)}"))
        .Concat(from one in all
                let lesson = LessonOf(one.Hero)
                where lesson != one.Lesson
                select $"{NameOf(one.Hero)}练{lesson}")
        .Concat(from one in all
                from piece in CNetSys.Getarmlist(one.Hero)
                where !worn.Contains(piece.itemId)
                let effect = ItemSections.EffectOf(new(piece))
                where effect != ""
                select $"{NameOf(one.Hero)}换上{CNetSys.GetItemData(piece.itemId)!.item_name}：{effect}");

    /// <summary>Who has become so much stronger that he is noticed, and by what. Null: nobody.</summary>
    public (HeroOneCS Hero, string Words)? Longest
    {
        get
        {
            if (all.Length == 0) return null;
            var (hero, had, has) = all.Select(static one => (one.Hero, one.Had, Has: Might.Of(one.Hero))).MaxBy(static one => one.Has.Beside(one.Had));
            string[] words = [.. new[] { More(has.Blows / had.Blows, "出手重了"), More(has.Life / had.Life, "经打了") }.Where(static word => word != "")];
            return words.Length == 0 ? null : (hero, $"{NameOf(hero)}{string.Join('，', words)}");
        }
    }

    /// <summary>What the art that he uses teaches him.</summary>
    static string LessonOf(HeroOneCS hero) => CNetSys.Instance.GetHeroUseGong(hero.id) is { } art
        ? $"{CNetSys.GetItemData(art.book_id)!.item_name}：{ItemSections.LessonOf(art.book_id, CNetSys.LessonSteps(art.book_id, art.level))}" : "";

    /// <summary>What a star teaches.</summary>
    public static string ArtOf(uint art) =>
        TableResMgr.GetRecordById<TabSuitParamData>(art) is { } row ? $"“{row.suit_name}”：{ItemSections.Told(row)}" : "";

    static string NameOf(HeroOneCS hero) => CNetSys.GetItemData(hero.id)!.item_name;

    public static bool IsFelt(double gain) => Math.Exp(gain / 2) - 1 >= Least;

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
}
