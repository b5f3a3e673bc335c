namespace Qelmarch.Game;

/// <summary>Finds words that players mustn't use. The list has one on each line; case doesn't matter.</summary>
public sealed class SensitiveWordHelper(string list)
{
    readonly string[] words = list.Split(['\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

    [Promised] public bool SensitiveWordsCheck(string text) => Array.Exists(words, word => text.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <summary>Replaces each letter of a banned word by an asterisk.</summary>
    [Promised] public string SensitiveWordsPross(string text)
    {
        foreach (string word in words) text = text.Replace(word, new string('*', word.Length), StringComparison.OrdinalIgnoreCase);
        return text;
    }
}
