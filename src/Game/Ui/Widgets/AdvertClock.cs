namespace Qelmarch.Game;

/// <summary>The text beside it says how long the next advert has to wait.</summary>
public sealed class AdvertClock : Component
{
    const int NextAdvert = 100321;

    int shown = -1;

    protected override void OnUpdate()
    {
        int seconds = CNetSys.Instance.GetAdPause();
        if (seconds == shown) return;
        shown = seconds;
        Get<Label>()!.Text = seconds == 0 ? "告示随时能看" : GameUtil.GetText(NextAdvert, $"{seconds / 60:00}", $"{seconds % 60:00}");
    }
}
