using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Goes through what everybody of the team wears, puts on what is better, and has it strengthened while that is cheap.</summary>
sealed class Outfit(Touch touch)
{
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
            touch.Tap("DressBtn_Button");
            foreach ((int slot, EquipCellView cell) in Target.All<EquipCellView>().ToArray().Index())
            {
                if (Touch.IsLit(cell.Desc_Text?.Object) || !touch.Tap(cell.Object)) continue;   // nothing there, and nothing that would fit
                if (slot == OfArts) arts.Practise();
                else Strengthen();
            }
        }
        touch.BackToMap();
    }

    /// <summary>What is worn lies open already.</summary>
    void Strengthen()
    {
        if (touch.Tap("Left_Button"))
        {
            touch.TapWhile("GoBtn_Button", static () => IsWorthIt() ? $"{CNetSys.Instance.accountCS.coin}" : "");
            touch.Back();
        }
        touch.Back();
    }

    static bool IsWorthIt() => Touch.Amount(Touch.Read("GaiLv_Text").TrimEnd('%')) >= LeastChance
        && Touch.Amount(Touch.Read("MoneyCost_Text")) is > 0 and var price && price * Part <= CNetSys.Instance.accountCS.coin;
}
