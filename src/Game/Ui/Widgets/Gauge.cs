namespace Qelmarch.Game;

/// <summary>A bar that runs to what it shows when that has grown: <c>&lt;bar&gt;&lt;part is="Gauge"/&gt;&lt;/bar&gt;</c>.</summary>
public sealed class Gauge : Component
{
    const float Seconds = .35f;

    Image fill = null!;
    Label text = null!;
    Tween? run;
    float shown;

    /// <param name="rounds">Null: it stands there at once. Otherwise it runs, and is filled so often on its way.</param>
    public void Show(ulong have, ulong need, string? words = null, int? rounds = null)
    {
        float part = need == 0 ? 1 : Math.Min(1, (float)have / need);
        text.Text = words ?? $"{have}/{need}";
        run?.Pause();
        if (rounds is not { } full || !Object.IsActive)
        {
            fill.Fill = shown = part;
            return;
        }
        float from = shown, way = full + part - from;
        run = Object.Tween.Run(Seconds, done =>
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
