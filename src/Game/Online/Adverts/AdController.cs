using System.Collections;

namespace Qelmarch.Game;

/// <summary>
/// The one way to an advert. A page says what it is watched for and what it brings; how many there are in a day, and how long the
/// next one has to wait, is settled here. Only who has watched to the end is given anything.
/// </summary>
public sealed class AdController : TUSingleton<AdController>
{
    /// <summary>Within this time a second tap on a button is still the same wish.</summary>
    const double TapSeconds = 1;

    (Button? Button, double Time) lastTap;

    public int TotalDayAd => CNetSys.Instance.GetTotalDayAd();
    public int adTotalNum => CNetSys.Instance.GetAdTotalNum();

    /// <param name="button">The one that was tapped.</param>
    /// <param name="watched">What the player gets. It runs when the page may long be closed.</param>
    public void ShowPosAds(AdType type, Button? button, Action watched)
    {
        CNetSys account = CNetSys.Instance;
        if (RemoteSetControl.Instance.CloseAd) MessageTipSys.ShowMessage(Because.NoAdvertsToday);
        else if (IsRepeated(button)) return;
        else if (account.GetAdPause() is > 0 and var seconds)
            MessageTipSys.ShowMessage(Because.AdvertHasToWait, GameUtil.ColorText($"{seconds}秒", ETextColor.Quality_Orange));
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

    /// <summary>Hosted runs can also be had for money.</summary>
    static void Refuse(AdType type)
    {
        ETrusteeshipType? hosted = type switch
        {
            AdType.OfflineTreasure => ETrusteeshipType.Treasure,
            AdType.OfflineEndlessTower => ETrusteeshipType.EndlessTower,
            AdType.OfflineSecretMap => ETrusteeshipType.SecretMap,
            _ => null,
        };
        if (hosted is not { } kind) MessageTipSys.ShowMessage(Because.AdvertsAreWatched);
        else ConfirmWinSys.Ask(GameUtil.GetText(Questions.BuyHostingTime), () => CNetSys.Instance.BuyHostOneHour(kind));
    }

    /// <summary>The mask stays until the reward is there, and goes whatever happens to it.</summary>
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
