namespace Qelmarch.Game;

/// <summary>Writes into its label how long the next advert has to wait.</summary>
public sealed class AdvertClock : Component
{
    /// <summary>In place of seconds: no advert can be watched any more today.</summary>
    const int NoneLeft = -1;

    /// <summary>The purpose whose daily limit counts.</summary>
    [Setting] public AdType Kind;

    /// <summary>Seconds that the label shows; null at first.</summary>
    int? shown;

    protected override void OnUpdate()
    {
        int seconds = CNetSys.Instance.GetLastAdNum(Kind) < 1 ? NoneLeft : CNetSys.Instance.GetAdPause();
        if (seconds == shown) return;
        shown = seconds;
        Get<Label>()!.Text = TextFor(seconds);
    }

    static string TextFor(int seconds) => seconds == NoneLeft
        ? GameUtil.GetText(RefusalTexts.AdvertsAreWatched)
        : GameUtil.GetText(Words.NextAdvert, $"{seconds / 60:00}", $"{seconds % 60:00}");
}
