using System.Collections;

namespace Qelmarch.Game;

// Whoever comes back after a night hears what happened meanwhile, and one tap leads to the first of it.
public sealed partial class MainGamePageSys
{
    const int MostNews = 3;
    static readonly TimeSpan Night = TimeSpan.FromHours(6);

    IEnumerator Greet()
    {
        while (!Attention.HasTimeForTalks || autoMove) yield return null;
        (string Words, Action See)[] news = [.. NewsOfTheNight().Take(MostNews)];
        if (news.Length > 0) ConfirmWinSys.Ask(string.Join('\n', news.Select(static one => one.Words)), news[0].See, "鹅守着门呢", "先歇口气", "去看看");
    }

    static IEnumerable<(string Words, Action See)> NewsOfTheNight()
    {
        string[] rested =
        [
            .. from seat in Account.practiceCS.list
               where CNetSys.IsPracticeDone(seat)
               select GameUtil.ColorText(GameUtil.GetHeroName(seat.heroId), ETextColor.Normal_Yellow),
        ];
        if (rested.Length > 0) yield return ($"{string.Join('、', rested)}练完了。", static () => CGameRoot.OverlapState(SystemEnum.Practice));
        if (TrusteeshipSys.CountBack() > 0) yield return ("代跑的回来了，口袋鼓着。", static () => CGameRoot.OverlapState(SystemEnum.Trusteeship));
        if (TaskSys.GetTaskByType(TaskType.E_Main) is { } task)
            yield return ($"“{GameUtil.ColorText(task.tab_data.name, ETextColor.Normal_Yellow)}”那一笔，还没办完。", TaskSys.GoOn);
        else if (StorySys.HasAnyNews) yield return ("粥棚里攒了新鲜事，都等你坐下才肯讲。", TaskSys.GoOn);
        if (CNetSys.IsFreeDraw(ECoinType.Gold)) yield return ("酒坛又满了，今天头一位客人不收钱。", static () => Leave(SystemEnum.Enroll));
        if (WelfareSys.IsWeekSignPending()) yield return ("签到簿翻了新的一页，留着你那格。", static () => Open(SystemEnum.Welfare));
    }
}
