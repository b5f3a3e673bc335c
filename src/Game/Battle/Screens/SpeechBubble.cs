using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Words of a fighter during the fight, with the face. They stay for the same real time at every speed of the fight.</summary>
public sealed class SpeechBubble : BaseUIView
{
    /// <summary>Real seconds for which a bubble is shown, whatever its length.</summary>
    const float SpokenSeconds = 1.6f;
    /// <summary>Real seconds that are added for each letter.</summary>
    const float LetterSeconds = .09f;
    /// <summary>Smallest distance of the tail from the sides of the bubble, in interface units.</summary>
    const float TailRoom = 30;
    /// <summary>Most letters in a line.</summary>
    const int LineLetters = 11;

    [Bind] public readonly Label Words = null!;
    [Bind] public readonly Image Face = null!, Tail = null!;

    float secondsLeft;

    /// <param name="from">Screen position of the speaker. The tail of the bubble points there.</param>
    public void Say(Sprite? face, string words, Vector2 from)
    {
        const float Letter = 24, Line = 30, Margin = 84, Least = 76, Edge = 16;
        (Face.Sprite, Words.Text, Object.Active) = (face, words, true);
        secondsLeft = SpokenSeconds + LetterSeconds * words.Length;
        // Lines of equal length, a little longer when a word would otherwise need another line.
        int lines = (words.Length + LineLetters - 1) / LineLetters, letters = (words.Length + lines - 1) / lines;
        while (letters < LineLetters && Words.Measure(letters * Letter).Y > lines * Line) letters++;
        RectPlace rect = Object.Rect!, tail = Tail.Object.Rect!;
        rect.SizeDelta = new(letters * Letter + Margin, Math.Max(Least, lines * Line + Edge));
        float x = Camera.Interface!.ToRect(from, Object).X - rect.Low.X;
        tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(x, TailRoom, rect.Size.X - TailRoom) };
    }

    /// <summary>Counts down the time of the bubble. Called in each frame in which no portrait hides it.</summary>
    public void GoOn()
    {
        if (!Object.Active) return;
        secondsLeft -= Clock.RealStep;
        Object.Active = secondsLeft > 0;
    }
}
