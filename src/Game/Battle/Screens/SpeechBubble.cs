using System.Numerics;

namespace Qelmarch.Game;

/// <summary>What a fighter says in the middle of a fight: with his face, and up where he hides nobody. It can be read at every speed.</summary>
public sealed class SpeechBubble : BaseUIView
{
    const float SpokenSeconds = 1.6f, LetterSeconds = .09f, TailRoom = 30;
    const int LineLetters = 11;

    [Bind] public readonly Label Words = null!;
    [Bind] public readonly Image Face = null!, Tail = null!;

    float left;

    /// <param name="from">Where he stands, as a point of the screen.</param>
    public void Say(Sprite? face, string words, Vector2 from)
    {
        const float Letter = 24, Line = 30, Margin = 84, Least = 76, Edge = 16;
        (Face.Sprite, Words.Text, Object.Active, left) = (face, words, true, SpokenSeconds + LetterSeconds * words.Length);
        int lines = (words.Length + LineLetters - 1) / LineLetters, letters = (words.Length + lines - 1) / lines;
        while (letters < LineLetters && Words.Measure(letters * Letter).Y > lines * Line) letters++;
        RectPlace rect = Object.Rect!, tail = Tail.Object.Rect!;
        rect.SizeDelta = new(letters * Letter + Margin, Math.Max(Least, lines * Line + Edge));
        float x = Camera.Interface!.ToRect(from, Object).X - rect.Low.X;
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(x, TailRoom, rect.Size.X - TailRoom) };
    }

    /// <summary>Once a frame in which it can be read.</summary>
    public void GoOn()
    {
        if (Object.Active) Object.Active = (left -= Clock.RealStep) > 0;
    }
}
