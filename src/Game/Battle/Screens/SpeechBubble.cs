using System.Numerics;

namespace Qelmarch.Game;

/// <summary>What a fighter says in the middle of a fight, over his head. It can be read at every speed.</summary>
public sealed class SpeechBubble : BaseUIView
{
    const float SpokenSeconds = 1.6f, LetterSeconds = .09f, TailRoom = 12, Edge = 6;
    const int LineLetters = 11;
    static readonly Vector2 Usual = new(66, 34);

    [Bind] public readonly Label Words = null!;
    [Bind] public readonly Image Tail = null!;

    float left;

    public void Say(string words)
    {
        const float Letter = 25, Line = 33, Margin = 38;
        (Words.Text, Object.Active, left) = (words, true, SpokenSeconds + LetterSeconds * words.Length);
        // No broader than it has to be: there are faces beside him.
        int lines = (words.Length + LineLetters - 1) / LineLetters, letters = (words.Length + lines - 1) / lines;
        while (letters < LineLetters && Words.Measure(letters * Letter).Y > lines * Line) letters++;
        Object.Rect!.SizeDelta = new(letters * Letter + Margin, lines * Line + Margin / 2);
    }

    /// <summary>It stays over his own place, however he runs about, or nobody could read it.</summary>
    /// <param name="own">From him to his place.</param>
    /// <param name="low">To the lower left corner of all that is seen.</param>
    /// <param name="high">To the upper right one.</param>
    public void Stay(Vector2 own, Vector2 low, Vector2 high)
    {
        if (!Object.Active) return;
        Vector2 size = Object.Rect!.SizeDelta, at = Vector2.Max(Vector2.Min(own + Usual, high - new Vector2(0, size.Y)), low + new Vector2(size.X + Edge, 0));
        Object.Rect.AnchoredPosition = at;
        RectPlace tail = Tail.Object.Rect!;
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Max(own.X - at.X, TailRoom - size.X) };
        Object.Active = (left -= Clock.RealStep) > 0;
    }
}
