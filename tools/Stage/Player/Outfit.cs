using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Has everybody of the team put on what is better, strengthens what they wear while that is cheap, and sees to their martial arts.</summary>
sealed class Outfit(Touch touch)
{
    /// <summary>Martial arts have a place there too, and a page of their own.</summary>
    const int OfArts = 3;
    /// <summary>One round of the hammer, over all that he wears, may cost this part of the purse.</summary>
    const ulong Part = 8;

    readonly Arts arts = new(touch);

    public void Improve()
    {
        if (!touch.Tap("PlayerModuleBtn")) return;
        foreach (UIHeroCellView row in Target.All<UIHeroCellView>().Where(static row => row.IsInTeam).ToArray())
        {
            if (!touch.Tap(row.Object)) continue;
            touch.Tap("DressBtn_Button");
            if (IsCheap()) touch.TapWhile("HammerBtn", static () => IsCheap() ? $"{CNetSys.Instance.accountCS.coin}" : "");
            EquipCellView? art = Target.All<EquipCellView>().ElementAtOrDefault(OfArts);
            if (art != null && !Touch.IsLit(art.Desc_Text?.Object) && touch.Tap(art.Object)) arts.Practise();
        }
        touch.BackToMap();
    }

    static bool IsCheap() => Touch.Amount(Touch.Read("Hammer_Text")) is > 0 and var price && price * Part <= CNetSys.Instance.accountCS.coin;
}
