namespace Qelmarch.Game;

public sealed class UIAdGiftPageView : BaseUIView
{
    [Bind] public readonly Button Beside = null!, Close_Button = null!, WatchAdBtn_Button = null!, OpenBattle = null!, CloseBattle = null!;
    [Bind] public readonly Label Content_Text = null!, TextContent1 = null!, TextContent2 = null!, TextContent3 = null!, Total_Text = null!;
    [Bind] public readonly UIBagItemView Rewards = null!;
    [Bind] public readonly AdvertClock CDTimel_Text = null!;
}

public enum AdGiftKind { coin, diamond, offline }

/// <summary>Gives coins, diamonds or an hour of automatic walking for an advert.</summary>
public sealed class AdGiftSys() : PageSys<AdGiftSys, UIAdGiftPageView>("uirecharge/uiadgiftpage")
{
    /// <summary>Seconds of automatic walking for an advert.</summary>
    const uint WalkingSeconds = 3600;
    /// <summary>Item that stands for the automatic walking.</summary>
    const uint WalkingItem = 2160016;

    /// <summary>A gift for an advert, with the texts about gift and rule, and the motto.</summary>
    sealed record Offer(AdType Advert, BagItem Gift, int First, int Second, int Motto);

    static readonly Offer[] Offers =
    [
        new(AdType.Gold, new(AppHelper.CoinID, 500_000), GiftTexts.GoldOffer, GiftTexts.GoldRule, GiftTexts.GoldMotto),
        new(AdType.Diamond, new(AppHelper.DiamondID, 100), GiftTexts.DiamondOffer, GiftTexts.DiamondRule, GiftTexts.DiamondMotto),
        new(AdType.OnLine, new(WalkingItem, 1), GiftTexts.LegsOffer, GiftTexts.LegsRule, GiftTexts.LegsMotto),
    ];

    AdGiftKind kind;

    public static void Open(AdGiftKind kind)
    {
        Instance.Close();
        Instance.kind = kind;
        CGameRoot.OverlapState(SystemEnum.AdGift);
    }

    protected override void AddFunction()
    {
        foreach (Button button in (Button[])[View.Beside, View.Close_Button]) View.AddListeners(button, Sounds.Close, Close);
        View.AddListeners(View.WatchAdBtn_Button, Sounds.Tap, Watch);
        View.AddListeners(View.OpenBattle, Sounds.Tap, BeginWalking);
        View.AddListeners(View.CloseBattle, Sounds.Tap, static () => MainGamePageSys.Instance.SetAutoMove(false));
        Refresh();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, Refresh);

    protected override void SysUpdate()
    {
        if (kind == AdGiftKind.offline) ShowWalking();
    }

    void ShowWalking()
    {
        bool isWalking = MainGamePageSys.Instance.autoMove;
        (View.OpenBattle.Object.Active, View.CloseBattle.Object.Active) = (!isWalking, isWalking);
        TimeSpan left = Account.CheckOffline() ? Account.GetLastOfflineTime() : TimeSpan.Zero;
        View.OpenBattle.SetReady(left > TimeSpan.Zero);
        View.TextContent3.Text = GameUtil.GetText(GiftTexts.TimeLeft, $"{(int)left.TotalHours:00}:{left:mm\\:ss}");
    }

    void Refresh()
    {
        Offer offer = Offers[(int)kind];
        int left = Account.GetLastAdNum(offer.Advert);
        View.CDTimel_Text.Kind = offer.Advert;
        ItemCellRenderer.FillItemCell(View.Rewards, offer.Gift);
        (View.TextContent1.Text, View.TextContent2.Text) = (GameUtil.GetText(offer.First), GameUtil.GetText(offer.Second));
        View.TextContent3.Text = GameUtil.GetText(GiftTexts.AdvertsLeft, left);
        View.Content_Text.Text = GameUtil.GetText(offer.Motto);
        View.Total_Text.Text = $"{left}";
        View.WatchAdBtn_Button.SetReady(left > 0);
        if (kind == AdGiftKind.offline) ShowWalking();
        else View.OpenBattle.Object.Active = View.CloseBattle.Object.Active = false;
    }

    void Watch()
    {
        AdGiftKind watched = kind;
        AdController.Instance.ShowPosAds(Offers[(int)kind].Advert, View.WatchAdBtn_Button, () =>
        {
            Give(watched);
            if (!IsSysEnter) return;
            Refresh();
        });
    }

    static void Give(AdGiftKind kind)
    {
        if (kind == AdGiftKind.offline)
        {
            Account.SetOfflineTime(WalkingSeconds);
            return;
        }
        BagItem gift = Offers[(int)kind].Gift;
        Account.Give(gift.TableId, gift.Count, ItemLogIds.ReadNotice);
    }

    void BeginWalking()
    {
        if (!Account.CheckOffline())
        {
            MessageTipSys.ShowMessage(GiftTexts.LegsNeedAdvert);
            return;
        }
        MainGamePageSys.Instance.SetAutoMove(true);
        Close();
    }
}
