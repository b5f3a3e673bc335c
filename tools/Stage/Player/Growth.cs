using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>
/// The page of heroes: asks in who can come, helps the whole team at once, reads books, and feeds whoever has more stars than one of the team.
/// </summary>
sealed class Growth(Touch touch)
{
    public void Help()
    {
        if (!touch.Tap("TeamModuleBtn")) return;
        touch.Tap("ImproveModuleToggle");
        int few = Target.All<UIHeroInfoCellView>().Where(static row => row.IsInTeam).Select(static row => row.Stars).DefaultIfEmpty().Min();
        if (touch.Tap("ImproveLevel")) touch.Tap("Team_Button");
        Each(row => !row.IsInTeam && row.Level > 0 && row.Stars > few, Feed);
        if (touch.Tap("ImproveSkill")) Each(static row => row.IsInTeam, Read);
        Invite();
        touch.BackToMap();
    }

    void Each(Func<UIHeroInfoCellView, bool> isMeant, Action help)
    {
        foreach (UIHeroInfoCellView row in Target.All<UIHeroInfoCellView>().Where(isMeant).ToArray())
            if (touch.Tap(row.Object)) help();
    }

    /// <summary>Everything that he is given at once tells by itself when it has been enough.</summary>
    void Feed()
    {
        foreach (UILevelUpItemView food in Target.All<UILevelUpItemView>().Where(static food => food.UIBagItem.Num_Txt?.Text is not (null or "" or "0"))
            .ToArray())
        {
            string before = Touch.Read("NowText");
            if (touch.Tap(food.Object) && touch.Tap("EatMoreBtn") && Touch.Read("NowText") == before) return;
        }
    }

    /// <summary>The button goes on with the next skill when the books for one are used up.</summary>
    void Read() => touch.TapWhile("SkillGoBtn", static () => Touch.Read("ContentText") + Touch.Read("TextTwoText"));

    /// <summary>Whoever could come stands at the end of the list, behind everybody who is here.</summary>
    void Invite()
    {
        for (string last = ""; Target.All<UIHeroInfoCellView>().LastOrDefault() is { } row && row.Name_Text.Text != last;)
        {
            last = row.Name_Text.Text;
            Each(static row => Touch.IsLit(row.Zhao_Image), () => touch.Tap("ColGoBtn"));
            touch.Turn(row.Object);
        }
    }
}
