using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIMessageTipView : BaseUIView
{
    [Bind] public readonly SceneObject Table = null!;
}

public sealed class UIMessageTipItemView : BaseUIView
{
    [Bind] public readonly Label Text = null!;
    [Bind] public readonly Image Ground = null!;
}

/// <summary>
/// Short texts that float over everything and fade: how the player hears that something was done, or refused. A new tip stands on
/// the base line and lifts the older ones.
/// </summary>
public sealed class MessageTipSys : CGameSys<MessageTipSys>
{
    /// <summary>Tips that can be seen at once; one more takes the place of the newest.</summary>
    const int MostTips = 10;
    /// <summary>Seconds before a tip fades.</summary>
    const float HoldSeconds = 1.5f;
    /// <summary>Distance between the middles of two tips.</summary>
    const float LineSpacing = 45;
    /// <summary>Seconds in which older tips make room.</summary>
    const float LiftSeconds = .2f;
    /// <summary>How far a tip rises while it fades.</summary>
    const float Rise = 200;
    /// <summary>Height at which a tip would fade at once.</summary>
    const float FadedAt = 550;
    /// <summary>Seconds that fading takes for each unit below that height.</summary>
    const float FadeSecondsPerUnit = .002f;
    /// <summary>How much wider and higher the ground of a tip is than its text.</summary>
    static readonly Vector2 Margin = new(190, 22);

    sealed class Tip(UIMessageTipItemView view)
    {
        public readonly UIMessageTipItemView View = view;
        public double ShownAt;
        public bool Fades;
    }

    readonly Queue<Tip> free = new();
    /// <summary>The oldest comes first.</summary>
    readonly List<Tip> visible = [];
    UIMessageTipView? page;
    /// <summary>Texts of what is done quietly. Null when tips are shown at once.</summary>
    static List<string>? held;

    /// <summary>Hears every tip.</summary>
    public static event Action<string>? Shown;

    /// <summary>True while a page shows by itself what the player gets.</summary>
    public static bool IsQuiet => held != null;

    /// <summary>Where new tips stand, in the world.</summary>
    public static Vector2 Place => Instance.Exists() && Instance.page.Exists() ? Instance.page.Table.ToWorld(Vector2.Zero) : Vector2.Zero;

    /// <summary>Shows a text of the page-value table, with its places filled. An unknown id shows nothing.</summary>
    public static void ShowMessage(int id, params object[] args)
    {
        if (GameUtil.FindText(id) is { } text) ShowMessage(text, args);
    }

    public static void ShowMessage(string text, params object[] args)
    {
        string filled = Utility.Fill(text, args);
        Shown?.Invoke(filled);
        if (held != null) held.Add(filled);
        else if (Instance.Exists()) Instance.Show(filled);
    }

    /// <summary>Tells that the player has got something.</summary>
    public static void ShowGain(string name, ulong count, ETextColor colour = ETextColor.Normal_Yellow) =>
        ShowMessage(News.Gained, GameUtil.ColorText($"{name}x{count}", colour));

    /// <summary>Does something whose result the page shows better than tips do. They are shown only when it fails.</summary>
    public static void Quietly(Func<bool> act)
    {
        List<string>? before = held;
        List<string> said = held = [];
        bool isDone;
        try { isDone = act(); }
        finally { held = before; }
        if (isDone) return;
        if (before != null) before.AddRange(said);
        else if (Instance.Exists()) said.ForEach(Instance.Show);
    }

    /// <summary>Does something that always succeeds, without tips.</summary>
    public static void Quietly(Action act) => Quietly(() =>
    {
        act();
        return true;
    });

    void Show(string text)
    {
        if (!page.Exists() && !Prepare()) return;
        for (int i = 0; i < visible.Count; i++)
            if (!visible[i].Fades) visible[i].View.Object.Tween.SlideTo(new(0, LineSpacing * (visible.Count - i)), LiftSeconds);
        if (!free.TryDequeue(out Tip? tip))
        {
            tip = visible[^1];
            visible.RemoveAt(visible.Count - 1);
        }
        SceneObject shown = tip.View.Object;
        shown.StopTweens();
        (tip.ShownAt, tip.Fades) = (Clock.SinceStart, false);
        tip.View.Text.Text = text;
        tip.View.Ground.Object.Rect!.SizeDelta = tip.View.Text.Measure(tip.View.Text.Object.Rect!.Size.X) + Margin;
        shown.Rect!.AnchoredPosition = Vector2.Zero;
        shown.Get<Group>()!.Alpha = 1;
        shown.Active = true;
        visible.Add(tip);
    }

    protected override void OnUpdate()
    {
        foreach (Tip tip in visible)
            if (!tip.Fades && Clock.SinceStart - tip.ShownAt >= HoldSeconds) Fade(tip);
    }

    void Fade(Tip tip)
    {
        tip.Fades = true;
        SceneObject shown = tip.View.Object;
        float from = shown.Rect!.AnchoredPosition.Y, seconds = (FadedAt - from) * FadeSecondsPerUnit;
        shown.Tween.FadeTo(0, seconds);
        shown.Tween.SlideTo(new(0, from + Rise), seconds).With(Ease.Linear).Then(() =>
        {
            shown.Active = false;
            visible.Remove(tip);
            free.Enqueue(tip);
        });
    }

    bool Prepare()
    {
        free.Clear();
        visible.Clear();
        page = UIManager.Instance.Exists() ? UIManager.Instance.GetUI<UIMessageTipView>("uimessagetip/uimessagetip") : null;
        if (page == null) return false;
        for (int i = 0; i < MostTips; i++)
        {
            if (UIManager.Instance.GetItemUI<UIMessageTipItemView>("uimessagetip/uimessagetipitem", page.Table) is not { } item) return false;
            item.Object.Active = false;
            free.Enqueue(new(item));
        }
        return true;
    }
}
