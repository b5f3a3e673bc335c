namespace Qelmarch.Game;

/// <summary>A bar that runs to a new value: <c>&lt;bar&gt;&lt;part is="Gauge"/&gt;&lt;/bar&gt;</c>.</summary>
public sealed class Gauge : Component
{
    /// <summary>Seconds in which the bar runs to a new value.</summary>
    const float RunSeconds = .35f;

    Image fill = null!;
    Label text = null!;
    Tween? run;
    /// <summary>Share of the bar that is filled now.</summary>
    float shown;

    /// <param name="rounds">How often the bar is filled while it runs to the value; null shows the value at once.</param>
    public void Show(ulong have, ulong need, string? words = null, int? rounds = null)
    {
        float part = need == 0 ? 1 : Math.Min(1, (float)have / need);
        text.Text = words ?? $"{have}/{need}";
        run?.Pause();
        if (rounds is not { } fullRounds || !Object.IsActive)
        {
            fill.Fill = shown = part;
            return;
        }
        float from = shown, way = fullRounds + part - from;
        run = Object.Tween.Run(RunSeconds, done =>
        {
            float now = from + way * done;
            fill.Fill = shown = done >= 1 ? part : now % 1;
        }).With(Ease.OutQuad);
    }

    protected override void OnCreated()
    {
        fill = Object.Find("Fill")!.Get<Image>()!;
        text = Object.Find("Text")!.Get<Label>()!;
    }
}
