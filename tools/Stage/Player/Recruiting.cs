using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Draws heroes: all free draws, then many at once as long as there is enough gold or diamonds.</summary>
sealed class Recruiting(Touch touch)
{
    /// <summary>How many times the price the player must own before he spends gold on a draw.</summary>
    const ulong CoinsKept = 3;
    const string Free = "免费";
    /// <summary>Most looks at turning cards before the page can be closed.</summary>
    const int MostLooks = 12;

    public void Draw()
    {
        if (!touch.Tap("RecruitModuleBtn") || CGameRoot.mCurState != SystemEnum.Enroll) return;   // a question may cover the page
        if (IsFree("GoldFreeText_fm")) Draw("CoinOneBtn_fm");
        if (IsFree("DiamFreeText_fm")) Draw("GoldOneBtn_fm");
        while (CNetSys.Instance.accountCS.diamond >= Price("GoldTenBtn_fm") && Draw("GoldTenBtn_fm")) { }
        string many = CanSpend("CoinHungBtn_fm") ? "CoinHungBtn_fm" : "CoinTenBtn_fm";
        while (CanSpend(many) && Draw(many)) { }
        touch.BackToMap();
    }

    /// <summary>True when the note at a button offers a free draw now. With digits in it, it tells how long that will take.</summary>
    static bool IsFree(string note)
    {
        string text = Touch.Read(note);
        return text.Contains(Free) && !text.Any(char.IsDigit);
    }

    static bool CanSpend(string button) => CNetSys.Instance.accountCS.coin >= CoinsKept * Price(button);

    static ulong Price(string button) => Touch.Amount(Target.Plain(Target.Read(button).Find().Get<DrawButtonView>()!.Price.Text));

    bool Draw(string button)
    {
        if (!touch.Tap(button)) return false;
        for (int i = 0; i < MostLooks && !Touch.Sees("CloseBtn_fm"); i++)
            if (!touch.Tap("Skip")) touch.Wait();
        return touch.Tap("CloseBtn_fm");
    }
}
