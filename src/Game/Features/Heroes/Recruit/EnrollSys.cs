namespace Qelmarch.Game;

/// <summary>Recruitment: what is drawn has already been granted when the first card turns.</summary>
public sealed partial class EnrollSys() : PageSys<EnrollSys, UIEnrollView>("uienroll/uienroll")
{
    ECoinType currency;
    /// <summary>Of the waits, as they are shown.</summary>
    int second;

    protected override void AddFunction()
    {
        View.AddListeners(View.Skip, Hurry);
        View.AddListeners(View.CloseBtn_fm, Sounds.Close, () =>
        {
            if (View.MainPanel_fm.Active) CGameRoot.SwitchState(SystemEnum.Main);
            else ShowOffers(true);
        });
        View.AddListeners(View.Keep_Button, Sounds.Close, () =>
        {
            if (!IsStartled) ShowOffers(true);
        });
        ShowOffers(true);
        second = -1;
    }

    // The waits for the free draws run while one looks.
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

    void Offer(DrawButtonView button, ECoinType money, int count)
    {
        PriceTag.Show(button.Price, money, GameUtil.GetControlVal(CNetSys.GetDrawPriceId(money, count)));
        button.Coin.Sprite = Assets.Sprite(GameUtil.GetCoinIcon(money));
        View.AddListeners(button.Get<Button>()!, Sounds.Tap, () =>
        {
            if (!IsStartled) Draw(money, count);
        });
    }

    void Draw(ECoinType money, int count)
    {
        HashSet<uint> known = [.. Account.heroDataCS.heros.Select(hero => hero.id)];
        List<BagItem> drawn = [];
        // The cards tell what has come; words would tell it before them.
        MessageTipSys.Quietly(() => (drawn = Account.Draw(money, count)).Count > 0);
        if (drawn.Count == 0) return;
        currency = money;
        ShowOffers(false);
        Reveal(drawn, known);
    }

    void ShowOffers(bool on)
    {
        View.MainPanel_fm.Active = on;
        View.ResultPanel_fm.Active = !on;
        if (!on) return;
        // The last draw has made the purse lighter.
        Offer(View.CoinOneBtn_fm, ECoinType.Gold, 1);
        Offer(View.CoinTenBtn_fm, ECoinType.Gold, 10);
        Offer(View.CoinHungBtn_fm, ECoinType.Gold, 100);
        Offer(View.GoldOneBtn_fm, ECoinType.Diamond, 1);
        Offer(View.GoldTenBtn_fm, ECoinType.Diamond, 10);
        View.Promise_Text.Text = SureOfRare;
        int strangers = NewRegulars;
        View.Friends_Text.Text = strangers > 0 ? "准来一位新客" : "没有新客，只有欠条";
        float saved = 10 * GameUtil.GetControlVal(Prices.GoldForTenDraws) - GameUtil.GetControlVal(Prices.GoldForHundredDraws);
        View.Crowd_Text.Text = strangers > 1 ? $"准来{Math.Min(strangers, 10)}位新客" : $"比十回省{Wallet.Price(ECoinType.Gold, (ulong)saved)}";
        ShowFree();
    }

    static string SureOfRare =>
        Account.GreatGuestsDue > 0 ? $"这回准来一位{GameUtil.ColorText("橙色侠客", (int)ItemQuality.E_Orange)}" : "至少来一位紫色侠客";

    /// <summary>What the next draw surely brings, said before it is paid.</summary>
    static string SureOf(ECoinType money) => money == ECoinType.Diamond ? $"再招{Account.PaidToRareGuest}次，{SureOfRare}" : NewRegulars switch
    {
        0 => HasMoreToMeet ? "这一带的常客都来了。再往前走走，还有人要来。" : "常客都来齐了：再招没有新客，只有欠条和东西。",
        1 => "还有一位没来过：再招十次，准来。",
        var strangers => $"再招十次，准来一位新客；招一百次，来{Math.Min(strangers, 10)}位。",
    };

    void ShowFree()
    {
        Show(View.GoldFreeText_fm, View.CoinOneBtn_fm, ECoinType.Gold);
        Show(View.DiamFreeText_fm, View.GoldOneBtn_fm, ECoinType.Diamond);
        // Whoever has drawn ten at once still has his free one.
        if (View.ResultPanel_fm.Active) ShowPrice(View.OneBtn_fm, currency, LeftFor(currency));

        static int LeftFor(ECoinType money) => (int)Math.Ceiling(GameTimeGlobal.Instance.GetEnrollRefreshLeftTime((uint)money));
        static void ShowPrice(DrawButtonView button, ECoinType money, int left) =>
            PriceTag.Show(button.Price, money, left <= 0 ? 0 : GameUtil.GetControlVal(CNetSys.GetDrawPriceId(money, 1)));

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
