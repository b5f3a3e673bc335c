using System.Globalization;
using System.Text.RegularExpressions;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Goes through what everybody of the team wears, puts on what has the better arrows, and has it strengthened while that is cheap.</summary>
sealed partial class Outfit(Touch touch)
{
    /// <summary>He compares with so many of the best that would fit.</summary>
    const int Compared = 3;
    /// <summary>Martial arts have a place there too, and a page of their own.</summary>
    const int OfArts = 3;
    const int LeastChance = 50;
    /// <summary>One blow of the hammer may cost this part of the purse.</summary>
    const ulong Part = 40;

    readonly Arts arts = new(touch);

    public void Improve()
    {
        if (!touch.Tap("PlayerModuleBtn")) return;
        foreach (UIHeroCellView row in Target.All<UIHeroCellView>().Where(static row => row.IsInTeam).ToArray())
        {
            if (!touch.Tap(row.Object)) continue;
            foreach ((int slot, EquipCellView cell) in Target.All<EquipCellView>().ToArray().Index())
            {
                if (Touch.IsLit(cell.Desc_Text?.Object) || !touch.Tap(cell.Object)) continue;   // nothing there, and nothing that would fit
                if (slot == OfArts) arts.Practise();
                else Choose();
            }
        }
        touch.BackToMap();
    }

    void Choose()
    {
        UIWearItemView[] pieces = [.. Target.All<UIWearItemView>().Where(static piece => piece.Item.ItemIcon_Image is { Object.IsActive: true })];
        if (pieces.Length == 0) return;
        bool isWorn = Touch.IsLit(pieces[0].flagObj);
        (double gain, UIWearItemView? best) = (0, isWorn ? null : pieces[0]);
        foreach (UIWearItemView piece in pieces.Skip(1).Take(Compared))
            if (touch.Tap(piece.Object) && Gain() is var seen && seen > gain) (gain, best) = (seen, piece);
        if (best != null && touch.Tap(best.Object)) touch.Tap("Right_Button");
        else touch.Tap(pieces[0].Object);
        if (touch.Tap("Left_Button")) Strengthen();
        touch.Back();
    }

    /// <summary>By the arrows: how much of each value it would bring or cost, against the value itself.</summary>
    static double Gain() => Target.All<UIItemSectionView>().SelectMany(static section => Arrow().Matches(Target.Plain(section.Body_Text.Text)))
        .Sum(static line => Of(line, "change") / Math.Max(1, Of(line, "value")));

    static double Of(Match line, string part) => double.Parse(line.Groups[part].Value, CultureInfo.InvariantCulture);

    void Strengthen()
    {
        touch.TapWhile("GoBtn_Button", static () => IsWorthIt() ? $"{CNetSys.Instance.accountCS.coin}" : "");
        touch.Back();
    }

    static bool IsWorthIt() => Number(Touch.Read("GaiLv_Text")) >= LeastChance
        && Number(Touch.Read("MoneyCost_Text")) is > 0 and var price && price * Part <= CNetSys.Instance.accountCS.coin;

    static ulong Number(string text) => ulong.TryParse(text.TrimEnd('%'), NumberStyles.None, CultureInfo.InvariantCulture, out ulong number) ? number : 0;

    [GeneratedRegex(@":(?<value>\d+)[^\n\t]*?[↑↓](?<change>[+-]\d+)")]
    private static partial Regex Arrow();
}
