using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// Shows adverts. A page says what the advert is for and what it gives; this class keeps the limits of a day and the pauses. Only players who watch
/// to the end get the reward.
/// </summary>
public sealed class AdController : TUSingleton<AdController>
{
    /// <summary>Seconds in which a second tap on the same button is ignored.</summary>
    const double TapSeconds = 1;
    /// <summary>Shortest time from the request to a reward, in seconds.</summary>
    const double MinSeconds = 10;
    // Names by which the advert service knows the places of adverts
    const string UnitOne = "AdArea-1";
    const string UnitTwo = "AdArea-2";
    /// <summary>Place of the adverts for players to whom the service has refused others.</summary>
    const string UnitForRefused = "异常位用户";

    (Button? Button, double Time) lastTap;
    /// <summary>Place of the present advert.</summary>
    string currentUnit = "Default";
    /// <summary>Time at which the present advert was requested, by <see cref="Clock.SinceStart"/>.</summary>
    double requestTime;

    public int TotalDayAd => CNetSys.Instance.GetTotalDayAd();
    public int adTotalNum => CNetSys.Instance.GetAdTotalNum();

    /// <summary>How many of the next adverts come from the third unit, because the service has refused one of the others.</summary>
    public int AbnormalAd { get => Preferences.Player.Get("AbnormalAd", 0); private set => Preferences.Player.Set("AbnormalAd", Math.Max(0, value)); }

    /// <summary>Seconds that taps on adverts have added to the pauses of today.</summary>
    public int adCdOffsetNum { get => Preferences.Player.Get("adCdOffsetNum", 0); private set => Preferences.Player.Set("adCdOffsetNum", value); }

    protected override void OnCreated()
    {
        base.OnCreated();
        Notify.Event.Register(GameMsgID.E_OnlineNewDay, this, NewDayCome);
    }

    /// <param name="button">The button that was tapped; null for none.</param>
    /// <param name="watched">Gives the reward. The page may be closed by then.</param>
    public void ShowPosAds(AdType type, Button? button, Action watched)
    {
        if (RemoteSetControl.Instance.CloseAd)
        {
            MessageTipSys.ShowMessage(RefusalTexts.NoAdvertsToday);
            return;
        }
        if (IsRepeated(button)) return;
        int pause = CNetSys.Instance.GetAdPause();
        if (pause > 0)
            MessageTipSys.ShowMessage(RefusalTexts.AdvertHasToWait, GameUtil.ColorText(GameUtil.GetText(Words.Seconds, pause), ETextColor.Quality_Orange));
        else if (CNetSys.Instance.GetLastAdNum(type) < 1) Refuse(type);
        else if (AdvertService.IsConfigured && !Device.Host.HasNetwork) MessageTipSys.ShowMessage(RefusalTexts.AdvertNeedsNetwork);
        else LoadAndShowRewardAd(type, watched);
    }

    /// <summary>True when the same button was tapped a moment ago. Remembers the tap.</summary>
    bool IsRepeated(Button? button)
    {
        bool repeated = button != null && button == lastTap.Button && Clock.SinceStart - lastTap.Time < TapSeconds;
        lastTap = (button, Clock.SinceStart);
        return repeated;
    }

    /// <summary>Says that there are no adverts left. For hosted runs it offers to buy the time instead.</summary>
    static void Refuse(AdType type)
    {
        ETrusteeshipType? hosted = type switch
        {
            AdType.OfflineTreasure => ETrusteeshipType.Treasure,
            AdType.OfflineEndlessTower => ETrusteeshipType.EndlessTower,
            AdType.OfflineSecretMap => ETrusteeshipType.SecretMap,
            _ => null,
        };
        if (hosted is not { } kind) MessageTipSys.ShowMessage(RefusalTexts.AdvertsAreWatched);
        else TrusteeshipSys.AskToBuyTime(kind);
    }

    void LoadAndShowRewardAd(AdType type, Action watched)
    {
        requestTime = Clock.SinceStart;
        if (AbnormalAd > 0) currentUnit = UnitForRefused;
        else currentUnit = Chance.Whole(0, 10) > 4 ? UnitTwo : UnitOne;
        StatisticsMgr.OnAdReqEvent(type);

        Routine? loading = null;
        AdMaskSys.Open(left: () =>
        {
            loading?.Stop();
            StatisticsMgr.OnAdPlaySuccessEvent(type, "OnAdClose");
        });
        loading = Run(Load(type, watched));
    }

    IEnumerator Load(AdType type, Action watched)
    {
        Advert? sent = null;
        if (AdvertService.IsConfigured)
        {
            Task<Advert> answer = AdvertService.Load(currentUnit);
            while (!answer.IsCompleted) yield return null;
            sent = answer.Result;
        }
        if (sent != null && sent.code != 0)
        {
            // The service has no advert for this player, or suspects too many of them.
            if (sent.code is 20005 or 10086) AbnormalAd = RemoteSetControl.Instance.AbnormalAd;
            AdPlayError(RefusalTexts.AdvertNotLoaded, sent.code);
            StatisticsMgr.OnAdLoadFailEvent(type, sent.code);
            yield break;
        }
        StatisticsMgr.OnAdLoadSuccessEvent(type);
        if (sent is { title: "", text: "" })
        {
            AdPlayError(RefusalTexts.AdvertIsBroken, "S1897");
            yield break;
        }
        AdMaskSys.Instance.Show(sent, watched: () => Run(AdComplete(type, watched)), tapped: () => AdVideoBarClick(type));
        StatisticsMgr.OnAdPlaySuccessEvent(type, "OnAdShow");
    }

    /// <summary>Gives the reward below the mask, and closes the mask even when that fails.</summary>
    IEnumerator AdComplete(AdType type, Action watched)
    {
        StatisticsMgr.OnAdPlaySuccessEvent(type, "OnVideoComplete");
        if (AdvertService.IsConfigured)
        {
            Task<Advert> answer = AdvertService.Confirm(currentUnit);
            while (!answer.IsCompleted) yield return null;
            int code = answer.Result.code;
            if (code != 0)
            {
                AdPlayError(RefusalTexts.AdvertNotConfirmed, code, "");
                StatisticsMgr.OnAdPlayFailEvent(type, "OnRewardVerify(false)", code);
                yield break;
            }
        }
        AbnormalAd--;
        if (Clock.SinceStart - requestTime < MinSeconds)
        {
            AdPlayError(RefusalTexts.AdvertWasTooShort);
            yield break;
        }
        CNetSys.Instance.CountAdvert(type);
        StatisticsMgr.OnAdTakeRewardEvent(type, currentUnit);
        StatisticsMgr.CompletePlayAd(type);
        yield return null;
        try { watched(); }
        catch (Exception fault) { Log.Fault(fault, $"What an advert for {type} brings"); }
        yield return null;
        AdMaskSys.Instance.Close();
        CNetSys.Instance.SetAdCDAndCount(adCdOffsetNum);
    }

    /// <summary>Says why there is no reward, and closes the mask.</summary>
    static void AdPlayError(int text, params object[] values)
    {
        MessageTipSys.ShowMessage(text, values);
        AdMaskSys.Instance.Close();
    }

    /// <summary>Counts a tap on an advert. After some of them, the pauses of today get longer.</summary>
    void AdVideoBarClick(AdType type)
    {
        StatisticsMgr.OnAdClickEvent(type);
        CNetSys.Instance.SetDayAdclickNum();
        RemoteSetControl set = RemoteSetControl.Instance;
        bool isStep = set.DayAdConfirmClickLimit != 0 && CNetSys.Instance.GetDayAdclickNum() % set.DayAdConfirmClickLimit == 0;
        if (isStep) adCdOffsetNum += set.DayAdClickInterval;
    }

    void NewDayCome()
    {
        AbnormalAd = 0;
        adCdOffsetNum = 0;
    }
}
