namespace Qelmarch.Game;

/// <summary>Short texts for the player. Pages and the account store send them, <see cref="MessageTipSys"/> shows them.</summary>
public static class Tips
{
    /// <summary>Texts that <see cref="Quietly(Func{bool})"/> holds back; null when tips are shown.</summary>
    static List<string>? heldBack;

    /// <summary>Fired for texts that should be shown.</summary>
    public static event Action<string>? Due;

    /// <summary>Fired for every text, also for those that are held back.</summary>
    public static event Action<string>? Sent;

    /// <summary>True while the page shows by itself what the player gets.</summary>
    public static bool IsQuiet => heldBack != null;

    /// <summary>Sends a text of the page-value table; an unknown id sends nothing.</summary>
    public static void Send(int id, params object[] args)
    {
        if (GameUtil.FindText(id) is { } text) Send(text, args);
    }

    public static void Send(string text, params object[] args)
    {
        string filled = Utility.Fill(text, args);
        Sent?.Invoke(filled);
        Show(filled);
    }

    /// <summary>Sends a text that no page shows by itself, also while <see cref="Quietly(Func{bool})"/> holds others back.</summary>
    internal static void SendAlways(int id, params object[] args)
    {
        List<string>? outer = heldBack;
        heldBack = null;
        try { Send(id, args); }
        finally { heldBack = outer; }
    }

    public static void SendGain(string name, ulong count, ETextColor colour = ETextColor.Normal_Yellow) =>
        Send(NoticeTexts.Gained, GameUtil.ColorText($"{name}x{count}", colour));

    /// <summary>Runs an action whose gains the page shows itself. Its tips only appear when it fails.</summary>
    public static void Quietly(Func<bool> act)
    {
        List<string>? outer = heldBack;
        List<string> texts = [];
        heldBack = texts;
        bool isDone;
        try { isDone = act(); }
        finally { heldBack = outer; }
        if (!isDone) texts.ForEach(Show);
    }

    /// <summary>Does something that can't fail, without tips.</summary>
    public static void Quietly(Action act) => Quietly(() =>
    {
        act();
        return true;
    });

    static void Show(string text)
    {
        if (heldBack != null) heldBack.Add(text);
        else Due?.Invoke(text);
    }
}
