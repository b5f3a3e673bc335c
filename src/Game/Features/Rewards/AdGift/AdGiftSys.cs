/*
 * Shows one of three gifts, plays an advert for it and then hands the gift over. Open stores the
 * kind on the shared Instance, and Refresh and Watch use it to pick the offer. Coins and diamonds
 * are given as items, while the offline kind adds walking time to the account, which ShowWalking
 * displays and BeginWalking puts to use. The page is redrawn when it opens, when a new day begins
 * and after a reward.
 */
namespace Qelmarch.Game;

public sealed class UIAdGiftPageView : BaseUIView
{
    [Bind] public readonly Button Beside = null!, Close_Button = null!, WatchAdBtn_Button = null!, OpenBattle = null!, CloseBattle = null!;
    [Bind] public readonly Label Content_Text = null!, TextContent1 = null!, TextContent2 = null!, TextContent3 = null!, Total_Text = null!;
    [Bind] public readonly UIBagItemView Rewards = null!;
    [Bind] public readonly AdvertClock CDTimel_Text = null!;
}

/// <summary>
/// The values are used as indexes into Offers: coin is 0, diamond 1 and offline 2. A new kind needs
/// its offer at the same place, or the page shows the wrong gift or throws.
/// </summary>
public enum AdGiftKind { coin, diamond, offline }

/// <summary>Gives coins, diamonds or an hour of automatic walking for an advert.</summary>
public sealed class AdGiftSys() : PageSys<AdGiftSys, UIAdGiftPageView>("uirecharge/uiadgiftpage")
{
    /// <summary>Seconds of automatic walking for an advert.</summary>
    const uint WalkingSeconds = 3600;
    /// <summary>Item whose picture shows the gift of automatic walking.</summary>
    [Ref(typeof(ResItemInfo))] const uint WalkingItem = 2160016;

    /// <summary>A gift for an advert, with the texts that describe it.</summary>
    sealed record Offer(AdType Advert, BagItem Gift, int About, int Rule, int Motto);

    /// <summary>One offer for each <see cref="AdGiftKind"/>, in its order.</summary>
    static readonly Offer[] Offers =
    [
        new(AdType.Gold, new(AppHelper.CoinID, 500_000), GiftTexts.GoldOffer, GiftTexts.GoldRule, GiftTexts.GoldMotto),
        new(AdType.Diamond, new(AppHelper.DiamondID, 100), GiftTexts.DiamondOffer, GiftTexts.DiamondRule, GiftTexts.DiamondMotto),
        new(AdType.OnLine, new(WalkingItem, 1), GiftTexts.LegsOffer, GiftTexts.LegsRule, GiftTexts.LegsMotto),
    ];

    /// <summary>
    /// Belongs to the shared Instance and outlives a closed page. Until Open is first called it is
    /// coin, the value 0.
    /// </summary>
    AdGiftKind kind;

    public static void Open(AdGiftKind kind)
    {
        // A page that still shows another gift is closed first. The kind must be set before
        // OverlapState, because AddFunction draws the page from it.
        Instance.Close();
        Instance.kind = kind;
        CGameRoot.OverlapState(SystemEnum.AdGift);
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Beside, Sounds.Close, Close);
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.WatchAdBtn_Button, Sounds.Tap, Watch);
        View.AddListeners(View.OpenBattle, Sounds.Tap, BeginWalking);
        View.AddListeners(View.CloseBattle, Sounds.Tap, static () => MainGamePageSys.Instance.SetAutoMove(false));
        Refresh();
    }

    /// <summary>
    /// The number of adverts left is read from the account again when the day changes.
    /// </summary>
    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, Refresh);

    protected override void SysUpdate()
    {
        // Only this kind is redrawn on each update, as the time left and autoMove can change while
        // the page is open.
        if (kind == AdGiftKind.offline) ShowWalking();
    }

    void ShowWalking()
    {
        bool isWalking = MainGamePageSys.Instance.autoMove;
        View.OpenBattle.Object.Active = !isWalking;
        View.CloseBattle.Object.Active = isWalking;
        // Without valid offline time this counts as zero, which also makes the start button
        // unready.
        TimeSpan left = Account.CheckOffline() ? Account.GetLastOfflineTime() : TimeSpan.Zero;
        View.OpenBattle.SetReady(left > TimeSpan.Zero);
        // The hours come from TotalHours, so they may pass 24: 26 hours show as "26:00:00", where
        // the hours part of the TimeSpan alone would give 02. Minutes and seconds are the
        // remainder, so 90 minutes show as "01:30:00".
        View.TextContent3.Text = GameUtil.GetText(GiftTexts.TimeLeft, $"{(int)left.TotalHours:00}:{left:mm\\:ss}");
    }

    void Refresh()
    {
        Offer offer = Offers[(int)kind];
        int left = Account.GetLastAdNum(offer.Advert);
        View.CDTimel_Text.Kind = offer.Advert;
        ItemCellRenderer.FillItemCell(View.Rewards, offer.Gift);
        View.TextContent1.Text = GameUtil.GetText(offer.About);
        View.TextContent2.Text = GameUtil.GetText(offer.Rule);
        View.TextContent3.Text = GameUtil.GetText(GiftTexts.AdvertsLeft, left);
        View.Content_Text.Text = GameUtil.GetText(offer.Motto);
        View.Total_Text.Text = $"{left}";
        View.WatchAdBtn_Button.SetReady(left > 0);
        View.OpenBattle.Object.Active = false;
        View.CloseBattle.Object.Active = false;
        // Has to come last for the offline kind: it replaces the adverts left in TextContent3 with
        // the time, and shows one of the two buttons that were just hidden.
        if (kind == AdGiftKind.offline) ShowWalking();
    }

    void Watch()
    {
        AdGiftKind watched = kind;   // the player may open another gift during the advert
        AdController.Instance.ShowPosAds(Offers[(int)kind].Advert, View.WatchAdBtn_Button, () =>
        {
            Give(watched);
            // The gift is given even if the page was closed during the advert; only the redraw
            // needs an open page. It draws the present kind, which may differ from the one
            // watched.
            if (IsSysEnter) Refresh();
        });
    }

    static void Give(AdGiftKind kind)
    {
        // Leaves before Account.Give, so the item of this offer serves the page only and doesn't
        // reach the bag.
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
        // Asks the account again, because the state of the button dates from the last time
        // ShowWalking ran and the time may have run out since.
        if (!Account.CheckOffline())
        {
            MessageTipSys.ShowMessage(GiftTexts.LegsNeedAdvert);
            return;
        }
        MainGamePageSys.Instance.SetAutoMove(true);
        Close();
    }
}
