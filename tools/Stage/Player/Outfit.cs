using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Dresses all heroes of the team in the best equipment, and trains their martial arts.</summary>
sealed class Outfit(Touch touch)
{
    /// <summary>Index of the cell for the martial art among those for equipment.</summary>
    const int OfArts = 3;

    readonly Arts arts = new(touch);

    public void Improve()
    {
        if (!touch.Tap("PlayerModuleBtn")) return;
        foreach (UIHeroCellView row in Target.All<UIHeroCellView>().Where(static row => row.IsInTeam).ToArray())
        {
            if (!touch.Tap(row.Object)) continue;
            touch.Tap("DressBtn_Button");
            EquipCellView? art = Target.All<EquipCellView>().ElementAtOrDefault(OfArts);
            if (art != null && !Touch.IsLit(art.Desc_Text?.Object) && touch.Tap(art.Object)) arts.Practise();
        }
        touch.BackToMap();
    }
}
