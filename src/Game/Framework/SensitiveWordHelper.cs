using System.Text;

namespace Qelmarch.Game;

/// <summary>Finds words that players mustn't use, for scripts. Case doesn't matter.</summary>
[OpenToScripts]
public static class SensitiveWordHelper
{
    static string[] words = [];

    /// <summary>Reads the words from content/datas/SensitiveWord.txt. Before this, none is banned.</summary>
    [Promised]
    public static void SensitiveWordsLoad()
    {
        if (Assets.Bytes("datas", "SensitiveWord") is { } list) Ban(Encoding.UTF8.GetString(list));
    }

    /// <param name="list">The banned words, one on each line.</param>
    internal static void Ban(string list) => words = list.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

    [Promised]
    public static bool SensitiveWordsCheck(string? text) =>
        text != null && Array.Exists(words, word => text.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Replaces each letter of a banned word by an asterisk.</summary>
    [Promised]
    public static string? SensitiveWordsPross(string? text)
    {
        foreach (string word in words) text = text?.Replace(word, ConvertStarWords(word.Length), StringComparison.OrdinalIgnoreCase);
        return text;
    }

    public static string ConvertStarWords(int count) => new('*', count);
}
