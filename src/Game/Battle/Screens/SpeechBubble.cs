using System.Numerics;

namespace Qelmarch.Game;

/// <summary>What a fighter says in the middle of a fight, over his head. It can be read at every speed.</summary>
public sealed class SpeechBubble : BaseUIView
{
    const float SpokenSeconds = 1.6f, LetterSeconds = .09f;
    const int LineLetters = 11;
    static readonly Vector2 Usual = new(66, 34);

    [Bind] public readonly Label Words = null!;

    float left;

    public void Say(string words)
    {
        const float Letter = 25, Line = 33, Margin = 38;
        (Words.Text, Object.Active, left) = (words, true, SpokenSeconds + LetterSeconds * words.Length);
        Object.Rect!.SizeDelta = new(Math.Min(words.Length, LineLetters) * Letter + Margin, (words.Length + LineLetters - 1) / LineLetters * Line + Margin / 2);
    }

    /// <param name="edge">From him to the upper right corner of all that is seen.</param>
    public void KeepWithin(Vector2 edge)
    {
        if (!Object.Active) return;
        Object.Rect!.AnchoredPosition = Vector2.Min(Usual, edge - new Vector2(0, Object.Rect.SizeDelta.Y));
        Object.Active = (left -= Clock.RealStep) > 0;
    }
}
