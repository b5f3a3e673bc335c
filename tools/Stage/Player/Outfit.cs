using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Dresses all heroes of the team in the best equipment, enhances it, and trains their martial arts.</summary>
sealed class Outfit(Touch touch)
{
    /// <summary>Index of the cell for the martial art among those for equipment.</summary>
    const int OfArts = 3;
    /// <summary>Lowest chance in percent at which the player still enhances a piece.</summary>
    const int FairChance = 60;

    readonly Arts arts = new(touch);

    /// <param name="enhances">True when the team needs more strength.</param>
    public void Improve(bool enhances)
    {
        if (!touch.Tap("PlayerModuleBtn")) return;
        foreach (UIHeroCellView row in Target.All<UIHeroCellView>().Where(static row => row.IsInTeam).ToArray())
        {
            if (!touch.Tap(row.Object)) continue;
            touch.Tap("DressBtn_Button");
            foreach ((int place, EquipCellView cell) in Target.All<EquipCellView>().ToArray().Index())
            {
                if (place != OfArts && !enhances || Touch.IsLit(cell.Desc_Text?.Object) || !touch.Tap(cell.Object)) continue;
                if (place == OfArts) arts.Practise();
                else Enhance();
            }
        }
        touch.BackToMap();
    }

    /// <summary>Enhances the chosen piece as long as there is money and a fair chance.</summary>
    void Enhance()
    {
        if (touch.Tap("Left_Button"))
        {
            while (Touch.Amount(Touch.Read("GaiLv_Text").TrimEnd('%')) >= FairChance
                && CNetSys.Instance.accountCS.coin >= Touch.Amount(Touch.Read("MoneyCost_Text")) && touch.Tap("GoBtn_Button")) { }
            touch.Back();
        }
        touch.Back();
    }
}
