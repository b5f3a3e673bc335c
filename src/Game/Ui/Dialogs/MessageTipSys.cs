using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Short texts that float over everything and fade: how the player hears that something was done, or refused.
/// </summary>
public sealed class MessageTipSys : CGameSys<MessageTipSys>
{
    /// <summary>What there is to be seen begins a moment after the last word of a talk.</summary>
    const double Breath = .1;
    /// <summary>Whoever sees another page has had so long to read it.</summary>
    public const double Read = .6;
    /// <summary>Whoever opens a page himself wants to see that, and nothing across it; in a talk it would lie on the name of whoever speaks.</summary>
    const double Glimpsed = .25;

    readonly List<string> news = [];
    readonly TipColumn column = new();
    /// <summary>Things that one of the news names, and which one: what comes at once is told together.</summary>
    readonly List<(string Name, ETextColor Colour, ulong Count)> gains = [];
    int told;
    /// <summary>So many had to wait for a talk or a question: they belong to the map, and not to the page to which that has led.</summary>
    int kept;
    double waited = double.MinValue;

    /// <summary>Hears every tip.</summary>
    public static event Action<string>? Shown;

    /// <summary>A text of the page-value table, with its places filled. One that isn't there shows nothing.</summary>
    public static void ShowMessage(int id, params object[] args)
    {
        if (GameUtil.FindText(id) is { } text) ShowMessage(text, args);
    }

    /// <summary>Something is his now. Coins from two tasks are one heap.</summary>
    public static void ShowGain(string name, ulong count, ETextColor colour = ETextColor.Normal_Yellow)
    {
        string text = Gained([(name, colour, count)]);
        if (!Instance.Exists() || Instance.gains is not { Count: > 0 } gains)
        {
            ShowMessage(text);
            if (!Instance.Exists()) return;
            Instance.told = Instance.news.Count - 1;
            Instance.gains.Add((name, colour, count));
            return;
        }
        Shown?.Invoke(text);
        int same = gains.FindIndex(gain => gain.Name == name && gain.Colour == colour);
        if (same < 0) gains.Add((name, colour, count));
        else gains[same] = (name, colour, gains[same].Count + count);
    }

    /// <summary>
    /// A few to a line, and of a great heap the first ones: the bag shows them all. On the map there is one line, where coins can be seen to come in.
    /// </summary>
    static string Gained(IReadOnlyCollection<(string Name, ETextColor Colour, ulong Count)> gains)
    {
        const int InLine = 3, Most = 24;
        int named = Most;
        if (TipColumn.IsOnMap && gains.Count > InLine)
        {
            named = InLine;
            if (gains.Where(static gain => gain.Colour != ETextColor.Normal_Yellow).ToArray() is { Length: > 0 } things) gains = things;
        }
        IEnumerable<string> lines = gains.Take(named).Select(static gain => GameUtil.ColorText($"{gain.Name}x{gain.Count}", gain.Colour))
            .Chunk(InLine).Select(static line => string.Join('　', line));
        return GameUtil.GetText(News.Gained, string.Join('\n', lines)) + (gains.Count > named ? "……" : "");
    }

    /// <summary>What comes after this is told by itself.</summary>
    void EndGains()
    {
        if (gains.Count > 0) news[told] = Gained(gains);
        gains.Clear();
    }

    public static void ShowMessage(string text, params object[] args)
    {
        string filled = Utility.Fill(text, args);
        Shown?.Invoke(filled);
        if (!Instance.Exists()) return;
        // A hundred rewards at once would push each other away unseen: the first ones stay, and the last.
        if (Instance.news.Count == TipColumn.Most)
        {
            Instance.news.RemoveAt(TipColumn.Most - 1);
            if (Instance.told == TipColumn.Most - 1) Instance.gains.Clear();
        }
        Instance.news.Add(filled);
    }

    /// <summary>Where the newest one stands, in the world.</summary>
    public static Vector2 Place => Instance.Exists() ? Instance.column.Place : Vector2.Zero;

    /// <summary>Something still floats there.</summary>
    public static bool IsTelling => Instance.Exists() && (Instance.news.Count > Instance.Later || !Instance.column.IsEmpty);

    /// <summary>So many of the news still wait until no page lies over the map.</summary>
    int Later => Attention.HasTimeForTips && CGameRoot.HasSystemOn2() ? Math.Min(kept, news.Count) : 0;

    /// <summary>Whoever turns to another page has read what floats there.</summary>
    protected override void SysInit()
    {
        base.SysInit();
        CGameRoot.stateEnterCallback += static _ => MakeWay(Read, wayTime: 0);
        CGameRoot.overStateEnterCallback += static page => MakeWay(page == SystemEnum.Story ? 0 : Glimpsed, wayTime: 0);
    }

    /// <summary>What has floated there for so long has been read: it makes room for a question.</summary>
    public static void MakeWay(double seconds = 0, float wayTime = TipColumn.WayTime)
    {
        if (Instance.Exists()) Instance.column.MakeWay(seconds, wayTime);
    }

    /// <summary>Does something that the page shows better than words: they are only kept where it didn't happen.</summary>
    public static void Quietly(Func<bool> act)
    {
        int before = Instance.Exists() ? Instance.news.Count : 0;
        if (Instance.Exists()) Instance.EndGains();
        bool done;
        IsQuiet = true;
        try { done = act(); }
        finally { IsQuiet = false; }
        if (!done || !Instance.Exists()) return;
        Instance.gains.Clear();
        Instance.news.RemoveRange(before, Instance.news.Count - before);
    }

    /// <summary>The same for what always happens.</summary>
    public static void Quietly(Action act) => Quietly(() =>
    {
        act();
        return true;
    });

    /// <summary>The page shows by itself what the player gets.</summary>
    public static bool IsQuiet { get; private set; }

    void Tell()
    {
        EndGains();
        int later = Later;
        if (news.Count > later) column.Add(news[later..]);   // in every frame there is nothing new, and nothing to throw away
        news.RemoveRange(later, news.Count - later);
        kept = later;
    }

    protected override void OnUpdate()
    {
        if (!Attention.HasTimeForTips)
        {
            waited = Clock.SinceStart;
            if (Attention.IsMapBehind) kept = news.Count;
        }
        else if (Clock.SinceStart - waited > Breath) Tell();
        column.Step(isHeld: Attention.IsTaken);
    }
}
