using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Has everybody of the team put on what is better, strengthens what they wear as far as the purse reaches, and sees to their martial arts.</summary>
sealed class Outfit(Touch touch)
{
    /// <summary>Martial arts have a place there too, and a page of their own.</summary>
    const int OfArts = 3;
    /// <summary>After so much for them he goes on.</summary>
    const int MostWishes = 8;

    readonly Arts arts = new(touch);

    public void Improve()
    {
        if (!touch.Tap("PlayerModuleBtn")) return;
        if (!Touch.Sees("Team_Button")) touch.Tap("DressBtn_Button");   // nobody is with him yet
        for (int i = 0; i < MostWishes && Touch.Read("TeamWords_Text") is not ("" or Boost.Unpack) && touch.Tap("Team_Button"); i++) touch.FollowUp();
        foreach (UIHeroCellView row in Target.All<UIHeroCellView>().Where(static row => row.IsInTeam).ToArray())
        {
            if (!touch.Tap(row.Object)) continue;
            EquipCellView? art = Target.All<EquipCellView>().ElementAtOrDefault(OfArts);
            if (art != null && !Touch.IsLit(art.Desc_Text?.Object) && touch.Tap(art.Object)) arts.Practise();
        }
        touch.BackToMap();
    }
}
