namespace Qelmarch.Game;

/// <summary>Writes into its label how long the next advert has to wait.</summary>
public sealed class AdvertClock : Component
{
    const int NoneLeft = -1;

    /// <summary>The purpose whose daily limit counts.</summary>
    [Setting] public AdType Kind;

    int? shown;

    protected override void OnUpdate()
    {
        int seconds = CNetSys.Instance.GetLastAdNum(Kind) < 1 ? NoneLeft : CNetSys.Instance.GetAdPause();
        if (seconds == shown) return;
        shown = seconds;
        Get<Label>()!.Text = seconds == NoneLeft ? GameUtil.GetText(RefusalTexts.AdvertsAreWatched)
            : seconds == 0 ? GameUtil.GetText(GiftTexts.AdvertIsReady)
            : GameUtil.GetText(Words.NextAdvert, $"{seconds / 60:00}", $"{seconds % 60:00}");
    }
}
