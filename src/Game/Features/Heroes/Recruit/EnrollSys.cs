namespace Qelmarch.Game;

/// <summary>Recruitment. What is drawn lies in the bag before the first card turns.</summary>
public sealed partial class EnrollSys() : PageSys<EnrollSys, UIEnrollView>("uienroll/uienroll")
{
    /// <summary>What the last draw was paid with.</summary>
    ECoinType currency;
    /// <summary>Second of the game at which the waits for free draws were shown last; -1 shows them at once.</summary>
    int second;

    protected override void AddFunction()
    {
        View.AddListeners(View.Skip, TurnAll);
        View.AddListeners(View.CloseBtn_fm, Sounds.Close, () =>
        {
            if (View.MainPanel_fm.Active) CGameRoot.SwitchState(SystemEnum.Main);
            else ShowOffers();
        });
        ShowOffers();
        second = -1;
    }

    protected override void SysUpdate()
    {
        if (second == (int)Clock.SinceStart) return;
        second = (int)Clock.SinceStart;
        ShowFree();
    }

    protected override void SysLeave()
    {
        if (View.Exists()) View.ResultPanel_fm.StopTweens();
        base.SysLeave();
    }

    /// <summary>Lets a button draw a number of cards, and shows the price on it.</summary>
    void Offer(DrawButtonView button, ECoinType money, int count)
    {
        PriceTag.Show(button.Price, money, GameUtil.GetControlVal(RecruitOffers.PriceIdOf(money, count)));
        button.Coin.Sprite = Assets.Sprite(GameUtil.GetCoinIcon(money));
        View.AddListeners(button.Get<Button>()!, Sounds.Tap, () => Draw(money, count));
    }

    void Draw(ECoinType money, int count)
    {
        HashSet<uint> known = [.. Account.heroDataCS.heros.Select(hero => hero.id)];
        List<BagItem> drawn = [];
        // Tips would tell what the cards still hide.
        Tips.Quietly(() =>
        {
            drawn = Account.Draw(money, count);
            return drawn.Count > 0;
        });
        if (drawn.Count == 0) return;
        currency = money;
        View.MainPanel_fm.Active = false;
        View.ResultPanel_fm.Active = true;
        Reveal(drawn, known);
    }

    /// <summary>Shows all draws that the player can buy, in place of the result of the last one.</summary>
    void ShowOffers()
    {
        View.MainPanel_fm.Active = true;
        View.ResultPanel_fm.Active = false;
        View.CloseBtn_fm.Object.Active = true;
        Offer(View.CoinOneBtn_fm, ECoinType.Gold, 1);
        Offer(View.CoinTenBtn_fm, ECoinType.Gold, 10);
        Offer(View.CoinHungBtn_fm, ECoinType.Gold, 100);
        Offer(View.GoldOneBtn_fm, ECoinType.Diamond, 1);
        Offer(View.GoldTenBtn_fm, ECoinType.Diamond, 10);
        ShowFree();
    }

    /// <summary>Shows how long the player waits for the free single draws, and the price of these draws until then.</summary>
    void ShowFree()
    {
        ShowWait(View.GoldFreeText_fm, ECoinType.Gold);
        ShowWait(View.DiamFreeText_fm, ECoinType.Diamond);
        ShowSinglePrice(View.CoinOneBtn_fm, ECoinType.Gold);
        ShowSinglePrice(View.GoldOneBtn_fm, ECoinType.Diamond);
        if (View.ResultPanel_fm.Active) ShowSinglePrice(View.OneBtn_fm, currency);   // still free after a draw of ten
    }

    static void ShowWait(Label label, ECoinType money)
    {
        int seconds = SecondsUntilFree(money);
        label.Text = seconds > 0
            ? GameUtil.GetText(Words.FreeLater, Utility.FormatTime(seconds))
            : GameUtil.ColorText(GameUtil.GetText(Words.FreeOnce), ETextColor.Normal_Blue);
    }

    static void ShowSinglePrice(DrawButtonView button, ECoinType money)
    {
        bool isFree = SecondsUntilFree(money) <= 0;
        PriceTag.Show(button.Price, money, isFree ? 0 : GameUtil.GetControlVal(RecruitOffers.PriceIdOf(money, 1)));
    }

    static int SecondsUntilFree(ECoinType money) => (int)Math.Ceiling(GameTimeGlobal.Instance.GetEnrollRefreshLeftTime((uint)money));
}
