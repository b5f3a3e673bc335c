using System.Numerics;

namespace Qelmarch.Game;

/// <summary>What a fighter says in the middle of a fight, over his head. It can be read at every speed.</summary>
public sealed class SpeechBubble : BaseUIView
{
    const float SpokenSeconds = 1.6f, LetterSeconds = .09f, TailRoom = 12;
    const int LineLetters = 11;
    static readonly Vector2 Usual = new(66, 34);

    [Bind] public readonly Label Words = null!;
    [Bind] public readonly Image Tail = null!;

    float left;

    public void Say(string words)
    {
        const float Letter = 25, Line = 33, Margin = 38;
        (Words.Text, Object.Active, left) = (words, true, SpokenSeconds + LetterSeconds * words.Length);
        Object.Rect!.SizeDelta = new(Math.Min(words.Length, LineLetters) * Letter + Margin, (words.Length + LineLetters - 1) / LineLetters * Line + Margin / 2);
    }

    /// <param name="low">From him to the lower left corner of all that is seen.</param>
    /// <param name="high">To the upper right one.</param>
    public void KeepWithin(Vector2 low, Vector2 high)
    {
        if (!Object.Active) return;
        Vector2 size = Object.Rect!.SizeDelta, at = Vector2.Max(Vector2.Min(Usual, high - new Vector2(0, size.Y)), low + new Vector2(size.X, 0));
        Object.Rect.AnchoredPosition = at;
        // It still hangs over his head.
        Tail.Object.Rect!.AnchoredPosition = new(Math.Max(-at.X, TailRoom - size.X), Tail.Object.Rect.AnchoredPosition.Y);
        Object.Active = (left -= Clock.RealStep) > 0;
    }
}
