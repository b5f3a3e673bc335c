using System.Collections;

namespace Qelmarch.Game;

// Whoever comes back after a night hears what happened meanwhile, and one tap leads to the first of it.
public sealed partial class MainGamePageSys
{
    const int MostNews = 4;
    static readonly TimeSpan Night = TimeSpan.FromHours(6);
    static readonly string[] Greetings = ["鹅守着门呢", "灶上温着粥", "灯给你留着", "鹅占了你的凳子", "门没闩"];

    IEnumerator Greet()
    {
        while (!Attention.HasTimeForTalks || autoMove) yield return null;
        (DateTime now, TimeSpan away) = (PlatformTime.Now, GameTimeGlobal.Instance.Away);
        // What he left with comes last, and is never left out: where the story was to go on, whom he wanted to ask in, and what he saves for.
        Promise kept = TaskSys.Promise;
        (string Words, Action See)[] left = [Longing.Now is { } wish ? ($"{wish.Words}。", wish.Look) : ($"{kept.Words}。", kept.Go)];
        if ((TaskSys.Invited is { } guest ? ($"{guest.Words}。", guest.Go) : TaskSys.NearlyDone(now - away)) is { } goal && goal.Words != left[0].Words)
            left = [goal, .. left];
        if (TaskSys.WhereItGoesOn is { } story) left = [(story, TaskSys.GoOn), .. left];
        (string Words, Action See)[] news = [.. NewsOfTheNight().Take(MostNews - left.Length), .. left];
        string title = away.TotalDays >= 2 ? "鹅还认得你" : Greetings[now.DayOfYear % Greetings.Length];
        if (news.Length > 0) ConfirmWinSys.Ask(string.Join('\n', news.Select(static one => one.Words)), news[0].See, title, "先歇口气", "去看看");
    }

    static IEnumerable<(string Words, Action See)> NewsOfTheNight()
    {
        if (TaskSys.DuePrize is { } prize) yield return prize;
        string[] rested =
        [
            .. from seat in Account.practiceCS.list
               where CNetSys.IsPracticeDone(seat)
               select GameUtil.ColorText(GameUtil.GetHeroName(seat.heroId), ETextColor.Normal_Yellow),
        ];
        if (rested.Length > 0) yield return ($"{string.Join('、', rested)}练完了。", static () => CGameRoot.OverlapState(SystemEnum.Practice));
        if (TrusteeshipSys.CountBack() > 0) yield return ("代跑的回来了，口袋鼓着。", static () => CGameRoot.OverlapState(SystemEnum.Trusteeship));
        if (CNetSys.IsFreeDraw(ECoinType.Gold)) yield return ("酒坛又满了，今天头一位客人不收钱。", static () => Leave(SystemEnum.Enroll));
    }
}
