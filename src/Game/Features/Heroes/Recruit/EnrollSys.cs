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
            else ShowOffers(true);
        });
        ShowOffers(true);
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
        ShowOffers(false);
        Reveal(drawn, known);
    }

    /// <summary>Shows the page with all draws, or the one with the result of a draw.</summary>
    void ShowOffers(bool on)
    {
        View.MainPanel_fm.Active = on;
        View.ResultPanel_fm.Active = !on;
        if (!on) return;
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
        Show(View.GoldFreeText_fm, View.CoinOneBtn_fm, ECoinType.Gold);
        Show(View.DiamFreeText_fm, View.GoldOneBtn_fm, ECoinType.Diamond);
        // The free single draw remains after ten draws.
        if (View.ResultPanel_fm.Active) ShowPrice(View.OneBtn_fm, currency, LeftFor(currency));

        static int LeftFor(ECoinType money) => (int)Math.Ceiling(GameTimeGlobal.Instance.GetEnrollRefreshLeftTime((uint)money));
        static void ShowPrice(DrawButtonView button, ECoinType money, int left) =>
            PriceTag.Show(button.Price, money, left <= 0 ? 0 : GameUtil.GetControlVal(RecruitOffers.PriceIdOf(money, 1)));

        static void Show(Label label, DrawButtonView button, ECoinType money)
        {
            int left = LeftFor(money);
            label.Text = left <= 0
                ? GameUtil.ColorText(GameUtil.GetText(Words.FreeOnce), ETextColor.Normal_Blue)
                : GameUtil.GetText(Words.FreeLater, Utility.FormatTime(left));
            ShowPrice(button, money, left);
        }
    }
}
