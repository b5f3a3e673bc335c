/*
 * Counts the letters of a text and cuts it with the same walk, so both agree on what a letter is.
 */
using System.Text;

namespace Qelmarch.Engine;

/// <summary>Takes the beginning of a text with tags. Only letters count; all tags stay, so that each one is closed.</summary>
internal static class TypedText
{
    public static int Letters(string text) => Walk(text, int.MaxValue, null);

    public static string Begin(string text, int letters)
    {
        var begin = new StringBuilder(text.Length);
        Walk(text, letters, begin);
        return begin.ToString();
    }

    static int Walk(string text, int most, StringBuilder? begin)
    {
        int letters = 0;
        for (int at = 0, length; at < text.Length; at += length)
        {
            length = TagLength(text, at);
            bool isTag = length > 0;
            // A surrogate pair is one letter, so no cut splits it.
            if (!isTag) length = char.IsHighSurrogate(text[at]) && at + 1 < text.Length ? 2 : 1;
            // Past the limit only tags are copied: "ab" between two tags, cut to 1, gives "a"
            // between both.
            if (isTag || letters < most) begin?.Append(text, at, length);
            if (!isTag) letters++;
        }
        return letters;
    }

    static int TagLength(string text, int at)
    {
        ReadOnlySpan<char> rest = text.AsSpan(at);
        // Without a '>' IndexOf gives -1, so the result is 0 and the '<' counts as a letter.
        return rest.StartsWith("<color=") || rest.StartsWith("</color") ? rest.IndexOf('>') + 1 : 0;
    }
}
