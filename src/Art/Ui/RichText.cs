/*
 * Sets tagged text in lines and measures it. Pieces cuts the text into the smallest parts that
 * must stay together, each with one colour; Rich fills lines with them and draws, while RichWidth
 * only adds them up and breaks at newlines alone. Tags do not nest: a closing brace goes back to
 * the plain colour.
 */
using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Paragraphs of several colours. {5:…} has the colour of quality 5; {g:…} gain, {r:…} lack, {y:…} notice, {p:…} level, {b:…} better than worn, {q:…} quiet, {l:…} label, {h:…} heading.
/// </summary>
static class RichText
{
    /// <summary>
    /// Stays are glued to the character before them, Leads to the one after.
    /// </summary>
    const string Stays = "，。、！？；：”）》】…%", Leads = "《（“【";

    static SKColor Tag(char c) => c switch
    {
        >= '1' and <= '6' => Ink.Quality[c - '0'].Light(.16f), 'g' => Ink.Hex("#8FE06A"), 'r' => Ink.Hex("#FF7A65"), 'y' => Ink.Hex("#FFED00"), 'p' => Ink.Hex("#FFD700"),
        'b' => Ink.Hex("#6CC4FF"), 'q' => Ink.Mist, 'l' => Ink.PaperShade, 'h' => Ink.GoldHigh, _ => throw new FormatException($"no colour '{c}'"),
    };

    /// <summary>Breaks between Han characters, never inside a number or before a closing mark. Returns the last baseline.</summary>
    public static float Rich(this SKCanvas g, string text, float x, float y, float width, float size, SKColor? plain = null, Align align = Align.Left, SKTypeface? face = null, float lineHeight = 1.42f, float outline = 0)
    {
        var line = new List<(string Text, SKColor Color)>(); float filled = 0;
        // Draws a line only when it is complete, because centre and right alignment need its whole
        // width from filled.
        void End()
        {
            float at = align == Align.Left ? x : align == Align.Centre ? x + (width - filled) / 2 : x + width - filled;
            foreach (var run in line) at += g.Text(run.Text, at, y, size, run.Color, Align.Left, face, outline);
            line.Clear(); filled = 0;
        }
        foreach (var (piece, c) in Pieces(text, plain ?? Ink.White))
        {
            if (piece == "\n") { End(); y += size * lineHeight; continue; }
            float w = Lettering.Width(piece, size, face);
            // A line may run over by half a unit. A piece wider than the whole width is still
            // placed when filled is 0, so it causes no empty line before it.
            if (filled + w > width + .5f && filled > 0) { End(); y += size * lineHeight; }
            if (line.Count > 0 && line[^1].Color == c) line[^1] = (line[^1].Text + piece, c); else line.Add((piece, c));
            filled += w;
        }
        // Text that fits on one line gives back y unchanged; Overlays.Ask relies on this when it
        // takes a depth of 0 as the sign to centre.
        End(); return y;
    }

    /// <summary>The width of the widest line.</summary>
    public static float RichWidth(string text, float size, SKTypeface? face = null)
    {
        float widest = 0, now = 0;
        foreach (var (piece, _) in Pieces(text, default)) { now = piece == "\n" ? 0 : now + Lettering.Width(piece, size, face); widest = MathF.Max(widest, now); }
        return widest;
    }

    static IEnumerable<(string, SKColor)> Pieces(string text, SKColor plain)
    {
        var c = plain; int i = 0;
        while (i < text.Length)
        {
            // Skips brace, letter and colon together, so a tag's letter is exactly one character.
            if (text[i] == '{') { c = Tag(text[i + 1]); i += 3; continue; }
            if (text[i] == '}') { c = plain; i++; continue; }
            int from = i++;
            // True when no break may come before this character. In "攻击+12%，" the two Han
            // characters are pieces of their own, and "+12%，" is one: its signs and digits lie
            // below U+2000, and the comma is in Stays.
            bool Joined(int at) => Leads.Contains(text[at - 1]) || Stays.Contains(text[at]) || text[at - 1] is > ' ' and < '\u2000' && text[at] is > ' ' and < '\u2000';
            if (text[from] != '\n') while (i < text.Length && text[i] is not ('{' or '}' or '\n') && Joined(i)) i++;
            yield return (text[from..i], c);
        }
    }
}
