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

/// <summary>Tips: short texts that float over everything and fade. They say what was done or refused.</summary>
public sealed class MessageTipSys : CGameSys<MessageTipSys>
{
    const int MaxTips = 10;
    /// <summary>Seconds before a tip begins to fade.</summary>
    const float HoldSeconds = 1.5f;
    /// <summary>Seconds in which newer tips lift a tip to its slot.</summary>
    const float LiftSeconds = .2f;
    /// <summary>Seconds in which a tip fades, for each unit between its slot and TopHeight.</summary>
    const float FadeSecondsPerUnit = .002f;
    /// <summary>Units from one tip to the next.</summary>
    const float LineSpacing = 45;
    /// <summary>Units that a tip rises while it fades.</summary>
    const float FadeRise = 200;
    /// <summary>Greatest height over the base line, in units. The nearer a tip is to it, the faster the tip fades.</summary>
    const float TopHeight = 550;

    /// <summary>Units by which the ground is wider and higher than its text.</summary>
    static readonly Vector2 Margin = new(190, 22);

    sealed class Tip(UIMessageTipItemView view)
    {
        public readonly UIMessageTipItemView View = view;
        /// <summary>Seconds since the tip was added. A frame of several seconds counts as a short one, so that no tip fades unseen.</summary>
        public float Age;
        /// <summary>Height over the base line, in units.</summary>
        public float Height;
        /// <summary>Height to which newer tips lift the tip.</summary>
        public float Slot;
        /// <summary>Units a second by which the tip rises to its slot.</summary>
        public float LiftSpeed;
        /// <summary>Units by which the tip lifts older ones.</summary>
        public float Room;
    }

    readonly Queue<Tip> free = new();
    /// <summary>The oldest tip comes first.</summary>
    readonly List<Tip> visible = [];
    UIMessageTipView? page;

    public static void ShowMessage(int id, params object[] args) => Tips.Send(id, args);

    public static void ShowMessage(string text, params object[] args) => Tips.Send(text, args);

    public static void ShowGain(string name, ulong count, ETextColor colour = ETextColor.Normal_Yellow) => Tips.SendGain(name, count, colour);

    protected override void SysAwake()
    {
        base.SysAwake();
        Tips.Due += Add;
    }

    protected override void OnDestroyed()
    {
        Tips.Due -= Add;
        base.OnDestroyed();
    }

    void Add(string text)
    {
        if (!page.Exists() && !Prepare()) return;
        float roomLeft = 0;
        if (!free.TryDequeue(out Tip? tip))
        {
            tip = visible[^1];
            visible.Remove(tip);
            roomLeft = tip.Room;
        }
        tip.View.Text.Text = text;
        Vector2 size = tip.View.Text.Measure(tip.View.Text.Object.Rect!.Size.X) + Margin;
        tip.View.Ground.Object.Rect!.SizeDelta = size;
        tip.Room = Math.Max(LineSpacing, size.Y - Margin.Y);
        float lift = tip.Room - roomLeft;
        foreach (Tip older in visible)
        {
            older.Slot += lift;
            older.LiftSpeed = (older.Slot - older.Height) / LiftSeconds;
        }
        tip.Height = tip.Slot = (tip.Room - LineSpacing) / 2;   // further lines stand above the base line
        tip.Age = 0;
        tip.View.Object.Active = true;
        visible.Add(tip);
        Place(tip);
    }

    bool Prepare()
    {
        free.Clear();
        visible.Clear();
        page = UIManager.Instance.Exists() ? UIManager.Instance.GetUI<UIMessageTipView>("uimessagetip/uimessagetip") : null;
        if (page == null) return false;
        for (int i = 0; i < MaxTips; i++)
        {
            if (UIManager.Instance.GetItemUI<UIMessageTipItemView>("uimessagetip/uimessagetipitem", page.Table) is not { } item) return false;
            item.Object.Active = false;
            free.Enqueue(new(item));
        }
        return true;
    }

    protected override void OnUpdate()
    {
        for (int i = visible.Count - 1; i >= 0; i--)
        {
            visible[i].Age += Clock.RealStep;
            Place(visible[i]);
        }
    }

    void Place(Tip tip)
    {
        tip.Height = Math.Min(tip.Slot, tip.Height + tip.LiftSpeed * Clock.RealStep);
        float fadeSeconds = Math.Max(LiftSeconds, (TopHeight - tip.Slot) * FadeSecondsPerUnit);
        float faded = Math.Max(0, (tip.Age - HoldSeconds) / fadeSeconds);
        tip.View.Object.Rect!.AnchoredPosition = new(0, tip.Height + FadeRise * faded);
        tip.View.Object.GetOrAdd<Group>().Alpha = 1 - Math.Min(1, faded);
        if (faded < 1) return;
        tip.View.Object.Active = false;
        visible.Remove(tip);
        free.Enqueue(tip);
    }
}
