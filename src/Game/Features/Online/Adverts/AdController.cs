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

    (Button? Button, double Time) lastTap;

    public int TotalDayAd => CNetSys.Instance.GetTotalDayAd();
    public int adTotalNum => CNetSys.Instance.GetAdTotalNum();

    /// <param name="button">The button that was tapped; null for none.</param>
    /// <param name="watched">Gives the reward. The page may be closed by then.</param>
    public void ShowPosAds(AdType type, Button? button, Action watched)
    {
        CNetSys account = CNetSys.Instance;
        if (RemoteSetControl.Instance.CloseAd) MessageTipSys.ShowMessage(RefusalTexts.NoAdvertsToday);
        else if (IsRepeated(button)) return;
        else if (account.GetAdPause() is > 0 and var seconds)
            MessageTipSys.ShowMessage(RefusalTexts.AdvertHasToWait, GameUtil.ColorText(GameUtil.GetText(Words.Seconds, seconds), ETextColor.Quality_Orange));
        else if (account.GetLastAdNum(type) < 1) Refuse(type);
        else
        {
            StatisticsMgr.OnAdReqEvent(type);
            AdMaskSys.Open(() => Run(Reward(type, watched)));
            StatisticsMgr.OnAdPlaySuccessEvent(type, "OnAdShow");
        }
    }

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

    /// <summary>Gives the reward below the mask, and closes the mask even when that fails.</summary>
    static IEnumerator Reward(AdType type, Action watched)
    {
        CNetSys.Instance.CountAdvert(type);
        StatisticsMgr.OnAdPlaySuccessEvent(type, "OnVideoComplete");
        StatisticsMgr.OnAdTakeRewardEvent(type);
        yield return null;
        try { watched(); }
        catch (Exception fault) { Log.Fault(fault, $"What an advert for {type} brings"); }
        yield return null;
        AdMaskSys.Instance.Close();
        CNetSys.Instance.SetAdCDAndCount();
    }
}
