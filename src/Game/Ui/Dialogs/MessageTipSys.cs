namespace Qelmarch.Game;

/// <summary>Short texts that float over everything and fade: how the player hears that something was done, or refused.</summary>
public sealed class MessageTipSys : CGameOverlapSys<MessageTipSys>
{
    /// <summary>Hears every tip.</summary>
    public static event Action<string>? Shown;

    /// <summary>A text of the page-value table, with its places filled. One that isn't there shows nothing.</summary>
    public static void ShowMessage(int id, params object[] args)
    {
        if (GameUtil.FindText(id) is { } text) ShowMessage(text, args);
    }

    public static void ShowMessage(string text, params object[] args) => Shown?.Invoke(Fill(text, args));

    /// <summary>A text with more places than there is to fill in is still better than none.</summary>
    static string Fill(string text, object[] args)
    {
        if (args.Length == 0) return text;
        try { return string.Format(text, args); }
        catch (FormatException) { return text; }
    }
}
