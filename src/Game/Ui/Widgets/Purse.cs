using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One money of a <see cref="Wallet"/>: what is gained flies there from where it is told, and the number runs to what is owned now.</summary>
public sealed class Purse : Component
{
    const ulong WholeNumbersBelow = 10000;
    const float CountSeconds = .4f, SpreadSeconds = .25f, FlySeconds = .4f, Apart = .05f, HopSeconds = .1f;
    /// <summary>The coins jump out of what tells of them, and gather above it.</summary>
    static readonly Vector2 Above = new(0, 74), Spread = new(120, 30);

    Label text = null!;
    SceneObject sign = null!;
    SceneObject[] coins = [];
    Tween? count;
    ulong owned;
    double shown;

    public void Show(ulong amount, bool atOnce)
    {
        bool more = amount > owned;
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
        if (more && !coins.Any(static coin => coin.Active)) Gather();
    }

    protected override void OnCreated()
    {
        text = Object.Find("Text")!.Get<Label>()!;
        sign = Object.Find("Sign")!;
        coins = [.. Object.Children.Where(static child => child.Name == "Coin")];
    }

    protected override void OnDisabled()
    {
        foreach (SceneObject coin in coins) coin.Active = false;
    }

    void Write(double amount)
    {
        shown = amount;
        text.Text = GameUtil.FormatBigNumber((ulong)amount, WholeNumbersBelow, true);
    }

    void Gather()
    {
        Vector2 start = Object.ToLocal(MessageTipSys.Place), end = Object.ToLocal(sign.ToWorld(Vector2.Zero));
        for (int i = 0; i < coins.Length; i++)
        {
            SceneObject coin = coins[i];
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / coins.Length);
            coin.Active = true;
            coin.Rect!.AnchoredPosition = start;
            coin.LocalScale = new(.5f);
            coin.Tween.ScaleTo(1, SpreadSeconds).With(Ease.OutBack);
            float wait = i * Apart;
            coin.Tween.SlideTo(start + Above + Spread * new Vector2(cos, sin), SpreadSeconds).With(Ease.OutCubic).Then(() =>
                coin.Tween.SlideTo(end, FlySeconds).After(wait).With(Ease.InQuad).Then(() => Land(coin)));
        }
    }

    void Land(SceneObject coin)
    {
        coin.Active = false;
        sign.LocalScale = new(1.25f);
        sign.Tween.ScaleTo(1, HopSeconds);
    }
}
