namespace Qelmarch.Game;

// What whoever has lost may do about it.
public sealed partial class BattleResultSys
{
    /// <summary>What was said last, and after which fight.</summary>
    (string Text, BattleSys? Fight)? advised;

    /// <summary>What would help soonest. Whoever was told so and has lost again hears the next thing.</summary>
    string Advice()
    {
        string[] all = [.. Advices()];
        int said = Array.IndexOf(all, advised?.Text);
        string text = said >= 0 && advised?.Fight == fight ? all[said] : all[(said + 1) % all.Length];
        advised = (text, fight);
        return text;
    }

    IEnumerable<string> Advices()
    {
        int friends = Account.heroDataCS.heros.Count;
        // Who has just come can't stand up to what has beaten the others.
        int fit = Account.heroDataCS.heros.Count(static hero => hero.level * 2 > AccountMag.Level && !Account.GetHeroDefeatState(hero.id));
        if (friends < 2) yield return "一个人打不过。先去办任务，路上有人肯帮忙。";
        if (WholeTeam.People.Count < Math.Min(fit, BattleArraySys.TeamLimit)) yield return "有人还在边上坐着，去“布阵”请他上场。";
        if (fight is { IsAuto: false } && fight.GetTeam(CampType.E_BLUE).IsBrimming) yield return "精神攒满了没人用。点头像放奥义，或者点“自动”。";
        if (Ward.Among(fight?.GetTeam(CampType.E_RED).roles.Select(static role => role.row) ?? []) is var (_, counsel)) yield return counsel;
        if (WholeTeam.CanDress) yield return "行囊里有更合身的，去“侠客”点“全队穿好的”。";
        if (BagSys.Instance.HasGongBook() && WholeTeam.People.Exists(static hero => CNetSys.GetHeroGonglist(hero).Count == 0))
            yield return "有人还没学功法，书就在行囊里。去“侠客”点“功法”那一格。";
        if (WholeTeam.CanGrow) yield return "大伙儿还能长进，去“布阵”点“全队培养”。";
        if (Hammer.Price(WholeTeam.People) is > 0 and var price && price <= AccountMag.Coin) yield return "钱袋还鼓着，去“侠客”点“全队强化”。";
        if (MapExpSys.CanTrain) yield return "去“挑战”的“陪练馆”练几回，长几级再来。";
        yield return "喝碗热姜汤，换个阵再来。";
    }
}
