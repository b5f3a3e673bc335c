namespace Qelmarch.Game;

/// <summary>One money of a <see cref="Wallet"/>. Its number runs to the new amount.</summary>
public sealed class Purse : Component
{
    const float CountSeconds = .4f;

    /// <summary>Amounts from this one on are cut to their unit, such as 1.0万.</summary>
    public ulong ShortFrom = Wallet.UsualShortFrom;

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
        text.Text = GameUtil.FormatBigNumber((ulong)amount, ShortFrom, true);
    }
}
