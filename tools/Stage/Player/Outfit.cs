using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Has all heroes of the team put on what stands first in each list, and practises their martial arts.</summary>
sealed class Outfit(Touch touch)
{
    /// <summary>Martial arts have a place there too, and a page of their own.</summary>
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
