using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>
/// Improves the team on the page of heroes, and feeds other heroes who have more stars than the weakest of the team. Recruits those whose chips are
/// complete.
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

    /// <summary>Feeds the open hero with all food in the bag until the level doesn't rise any more.</summary>
    void Feed()
    {
        foreach (UILevelUpItemView food in Target.All<UILevelUpItemView>().Where(static food => food.UIBagItem.Num_Txt?.Text is not (null or "" or "0"))
            .ToArray())
        {
            string before = Touch.Read("NowText");
            if (touch.Tap(food.Object) && touch.Tap("EatMoreBtn") && Touch.Read("NowText") == before) return;
        }
    }

    /// <summary>Reads skill books. The button goes on to the next skill by itself when a skill has no books left.</summary>
    void Read() => touch.TapWhile("SkillGoBtn", static () => Touch.Read("ContentText") + Touch.Read("TextTwoText"));

    /// <summary>Recruits all heroes whose chips are complete. They stand at the end of the list.</summary>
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
