namespace Qelmarch.Game;

/// <summary>Words that players shouldn't write, one a line. Case doesn't matter.</summary>
public sealed class SensitiveWordHelper(string list)
{
    readonly string[] words = list.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

    [Promised] public bool SensitiveWordsCheck(string text) => Array.Exists(words, word => text.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>The text with an asterisk in the place of each letter of a banned word.</summary>
    [Promised] public string SensitiveWordsPross(string text)
    {
        foreach (string word in words) text = text.Replace(word, new string('*', word.Length), StringComparison.OrdinalIgnoreCase);
        return text;
    }
}
