namespace Qelmarch.Game;

/// <summary>One money of a <see cref="Wallet"/>. Its number runs to the new amount.</summary>
public sealed class Purse : Component
{
    /// <summary>Smallest amount that is cut to its unit, like 1.2万.</summary>
    const ulong LongNumber = 10000;
    const float CountSeconds = .4f;

    Label text = null!;
    Tween? count;
    ulong owned;
    double shown;

    public void Show(ulong amount, bool atOnce)
    {
        if (!atOnce && amount == owned) return;
        owned = amount;
        count?.Pause();
        if (atOnce)
        {
            Write(amount);
            return;
        }
        double from = shown;
        count = Object.Tween.Run(CountSeconds, done => Write(done >= 1 ? owned : from + (owned - from) * done)).With(Ease.OutQuad);
    }

    protected override void OnCreated() => text = Object.Find("Text")!.Get<Label>()!;

    void Write(double amount)
    {
        shown = amount;
        text.Text = GameUtil.FormatBigNumber((ulong)amount, LongNumber, true);
    }
}
