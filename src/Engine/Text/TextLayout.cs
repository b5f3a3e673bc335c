using System.Numerics;
using System.Text;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>Everything that decides how a text is laid out.</summary>
internal readonly record struct TextStyle(
    string Font, float Size, float LetterSpacing = 0, float LineHeight = TextLayout.UsualLine, float TabWidth = 0, bool Tags = true);

/// <param name="Index">Index of the character in the source text.</param>
internal record struct Letter(int Code, int Index, Glyph Glyph, SKColor? Colour, float Width)
{
    public Sprite? Picture;
    public Vector2 At;
}

/// <summary>The letters from Start to End, without End.</summary>
internal readonly record struct TextLine(int Start, int End, float Width);

/// <summary>
/// Reads a text with its tags, breaks it into lines and places its letters. A single one is used again for each text; only the drawn result is kept.
/// </summary>
internal sealed class TextLayout
{
    public const float UsualLine = 1.35f;
    /// <summary>
    /// Distance of the baseline below the middle of the line, as a share of the size. Chinese characters reach from 0.1 below the baseline to 0.74
    /// above it.
    /// </summary>
    const float Middle = .36f;

    public static readonly TextLayout Shared = new();

    readonly List<Letter> letters = [];
    readonly List<TextLine> lines = [];
    readonly Stack<SKColor> colours = new();
    TextStyle style;
    /// <summary>Table of Best, row by row. It is used again for each text.</summary>
    (float Cost, int Start)[] best = [];
    int bestColumns;

    public IReadOnlyList<Letter> Letters => letters;
    public IReadOnlyList<TextLine> Lines => lines;
    public float LineHeight => style.Size * style.LineHeight;

    /// <param name="pictures">Returns the picture for a name in square brackets; null when it isn't one.</param>
    public TextLayout Read(string text, in TextStyle how, Func<string, Sprite?>? pictures = null)
    {
        style = how;
        letters.Clear();
        colours.Clear();
        FontFace face = Fonts.Get(style.Font);
        for (int i = 0; i < text.Length;)
        {
            int special = text[i] switch
            {
                '<' when style.Tags => ReadTag(text.AsSpan(i)),
                '[' when pictures != null => ReadPicture(text, i, pictures),
                _ => 0,
            };
            if (special > 0)
            {
                i += special;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out Rune rune, out int length);
            if (rune.Value != '\r')
            {
                Glyph glyph = rune.Value < ' ' ? default : face[rune.Value];
                SKColor? colour = colours.TryPeek(out SKColor tagged) ? tagged : null;
                letters.Add(new(rune.Value, i, glyph, colour, glyph.Width * style.Size + style.LetterSpacing));
            }
            i += length;
        }
        return this;
    }

    /// <summary>Number of characters of the tag; 0 when it isn't one and is shown as text.</summary>
    int ReadTag(ReadOnlySpan<char> text)
    {
        const string Open = "<color=", Close = "</color>";
        if (text.StartsWith(Close, StringComparison.OrdinalIgnoreCase))
        {
            colours.TryPop(out _);
            return Close.Length;
        }
        if (!text.StartsWith(Open, StringComparison.OrdinalIgnoreCase)) return 0;
        int end = text.IndexOf('>');
        if (end < 0 || !Colours.TryParse(text[Open.Length..end], out SKColor colour)) return 0;
        colours.Push(colour);
        return end + 1;
    }

    int ReadPicture(string text, int at, Func<string, Sprite?> pictures)
    {
        int end = at + 1;
        while (end < text.Length && char.IsAsciiLetterOrDigit(text[end])) end++;
        if (end == at + 1 || end == text.Length || text[end] != ']' || pictures(text[at..(end + 1)]) is not { } picture) return 0;
        letters.Add(new('图', at, default, null, style.Size + style.LetterSpacing) { Picture = picture });
        return end + 1 - at;
    }

    /// <summary>Breaks the text into lines of at most this width, and returns the size that it takes.</summary>
    /// <param name="even">Makes all lines about equally long. For centred texts.</param>
    public Vector2 Break(float width, bool even = false)
    {
        lines.Clear();
        width += .01f;   // a rectangle fitted to the text must hold it
        float x = 0;
        int paragraph = 0;   // first line of the paragraph
        int start = 0;       // first letter of the line
        int canEnd = 0;      // last letter before which the line may end
        for (int i = 0; i < letters.Count; i++)
        {
            Letter letter = letters[i];
            if (letter.Code == '\n')
            {
                lines.Add(Line(start, i));
                Smooth(paragraph, width, even);
                paragraph = lines.Count;
                start = canEnd = i + 1;
                x = 0;
                continue;
            }
            if (letter.Code == '\t') letters[i] = letter = letter with { Width = ToNextColumn(x) };
            if (i > start && LineBreaks.Allowed(letters[i - 1].Code, letter.Code)) canEnd = i;
            // A blank at the end of a line may reach beyond the width, as it can't be seen.
            if (i > start && letter.Code is not (' ' or '\t') && x + letter.Width - style.LetterSpacing > width)
            {
                int next = canEnd > start ? canEnd : i;
                lines.Add(Line(start, next));
                start = canEnd = next;
                x = 0;
                for (int k = start; k < i; k++) x += letters[k].Width;
            }
            x += letter.Width;
        }
        lines.Add(Line(start, letters.Count));
        Smooth(paragraph, width, even);
        float widest = 0;
        foreach (TextLine line in lines) widest = Math.Max(widest, line.Width);
        return new(widest, lines.Count * LineHeight);
    }

    TextLine Line(int start, int end)
    {
        int seen = end;
        while (seen > start && letters[seen - 1].Code is ' ' or '\t') seen--;
        float length = seen > start ? -style.LetterSpacing : 0;
        for (int k = start; k < seen; k++) length += letters[k].Width;
        return new(start, end, length);
    }

    /// <summary>A last line of at most this many letters looks lonely.</summary>
    const float LonelyLetters = 3.5f;
    /// <summary>Texts in columns narrower than this many letters are left as they are.</summary>
    const float NarrowestLetters = 6;

    /// <summary>Moves the ends of lines without adding any: after punctuation if possible, and so that the last line doesn't hold a single word.</summary>
    void Smooth(int first, float width, bool even)
    {
        int count = lines.Count - first;
        if (count < 2 || width < NarrowestLetters * style.Size) return;
        if (!even && count > 2)
        {
            if (lines[^1].Width > LonelyLetters * style.Size) return;
            first = lines.Count - 2;
            count = 2;
        }
        int from = lines[first].Start, length = lines[^1].End - from;
        float? ideal = even ? lines[first..].Sum(static line => line.Width) / count : null;
        if (!FindEnds(from, length, count, width, ideal)) return;
        for (int line = count, end = length; line > 0; line--)
        {
            int start = Best(line, end).Start;
            lines[first + line - 1] = Line(from + start, from + end);
            end = start;
        }
    }

    /// <summary>
    /// Finds for each number of lines and each letter the cheapest way to end a line there. False when the text doesn't fit into so many lines, or
    /// has tabs.
    /// </summary>
    /// <param name="ideal">Length that all lines should have. Null: all but the last should be full.</param>
    bool FindEnds(int from, int length, int count, float width, float? ideal)
    {
        // A line that ends without punctuation costs as much as one that misses its length by this.
        float noPauseCost = width * (ideal != null ? .25f : .5f);
        bestColumns = length + 1;
        if (best.Length < (count + 1) * bestColumns) best = new (float, int)[(count + 1) * bestColumns];
        best.AsSpan().Fill((float.PositiveInfinity, 0));
        Best(0, 0).Cost = 0;
        for (int end = 1; end <= length; end++)
        {
            bool isLast = end == length;
            if (!isLast && !LineBreaks.Allowed(letters[from + end - 1].Code, letters[from + end].Code)) continue;
            float used = -style.LetterSpacing;
            bool isPause = isLast || LineBreaks.IsPause(letters[from + end - 1].Code);
            for (int start = end - 1; start >= 0; start--)
            {
                Letter letter = letters[from + start];
                if (letter.Code == '\t') return false;
                if (letter.Code != ' ' || used > 0) used += letter.Width;
                if (used > width) break;
                float lacks = Lacks(used, isLast);
                float cost = lacks * lacks + (isPause ? 0 : noPauseCost * noPauseCost);
                // The text's end belongs to the last line, all other ends to the lines before it.
                (int firstLine, int lastLine) = isLast ? (count, count) : (1, count - 1);
                for (int line = firstLine; line <= lastLine; line++)
                {
                    float sum = Best(line - 1, start).Cost + cost;
                    if (sum < Best(line, end).Cost) Best(line, end) = (sum, start);
                }
            }
        }
        return !float.IsInfinity(Best(count, length).Cost);

        float Lacks(float used, bool isLast)
        {
            if (ideal is { } wanted) return used - wanted;
            if (!isLast) return width - used;
            return used > LonelyLetters * style.Size ? 0 : width;
        }
    }

    /// <summary>The cheapest way to have `lines` lines before the letter `end`: what they cost, and where the last of them begins.</summary>
    ref (float Cost, int Start) Best(int lines, int end) => ref best[lines * bestColumns + end];

    /// <summary>Width of a tab at this place.</summary>
    float ToNextColumn(float x)
    {
        float column = style.TabWidth > 0 ? style.TabWidth : style.Size * 6;
        return (MathF.Floor(x / column + .01f) + 1) * column - x;
    }

    /// <summary>Gives each letter its place on the baseline, from the upper left corner of the rectangle, y down.</summary>
    public void Place(Vector2 room, Align align)
    {
        float y = (room.Y - lines.Count * LineHeight) * align.Down() + LineHeight / 2 + style.Size * Middle;
        foreach (TextLine line in lines)
        {
            float x = (room.X - line.Width) * align.Across();
            // Half of a Chinese punctuation mark is empty. Centred lines are moved by that, so that their words stand in the middle.
            if (align.Across() == .5f && line.End > line.Start && letters[line.End - 1].Code is '，' or '。' or '、' or '；' or '：') x += style.Size / 4;
            for (int i = line.Start; i < line.End; i++)
            {
                Letter letter = letters[i];
                letter.At = new(x, y);
                letters[i] = letter;
                x += letter.Width;
            }
            y += LineHeight;
        }
    }

    /// <summary>Where a character of the source text begins in its line.</summary>
    public float EdgeOf(int index)
    {
        foreach (Letter letter in letters) if (letter.Index >= index) return letter.At.X;
        return letters.Count == 0 ? 0 : letters[^1].At.X + letters[^1].Width;
    }

    /// <summary>Index of the character in the source text whose beginning is nearest, or `end`.</summary>
    public int IndexAt(float x, int end)
    {
        foreach (Letter letter in letters) if (x < letter.At.X + letter.Width / 2) return letter.Index;
        return end;
    }
}
