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

/// <summary>Where tips float. The newest stands on the line, older ones have made room.</summary>
sealed class TipColumn
{
    public const int Most = 10;
    /// <summary>In which one fades that makes room.</summary>
    public const float WayTime = .15f;
    const float HoldTime = 1.5f, LineSpacing = 45, LiftTime = .2f, RepeatTime = .09f;
    /// <summary>More lines take longer to read.</summary>
    const float HoldPerUnit = .045f;
    /// <summary>How far one floats up while it fades, and the height at which it would be gone at once.</summary>
    const float Rise = 200, FadedAt = 550, FadeSecondsPerUnit = .002f;
    /// <summary>Above that the errand is written, and what was done is stamped.</summary>
    const float Ceiling = 180;
    /// <summary>So many stand below it. When more come at once, the column begins lower.</summary>
    const int Below = 2;
    /// <summary>Where the newest stands above the middle of the screen, and where it does under the words of how a fight has ended.</summary>
    const float Usual = 95, UnderVerdict = 210;
    /// <summary>The ground is wider and higher than the text on it.</summary>
    static readonly Vector2 Margin = new(190, 22);
    /// <summary>Between writing and the edge of the window.</summary>
    const float Gap = 20;
    /// <summary>On the map people stand in the middle: there in the corner, so far above the lower edge. In a fight that is between their feet and what
    /// ours are told by.</summary>
    const float OverFeet = 164;
    /// <summary>So broad a text is there, which leaves room for a card beside it, and elsewhere.</summary>
    const float BesideCard = 840, Broad = 1200;

    sealed class Tip(UIMessageTipItemView view)
    {
        public readonly UIMessageTipItemView View = view;
        public double Shown;
        /// <summary>How much higher it is than one line.</summary>
        public float More;
        /// <summary>The same for the longest of those that came with it: they are read together.</summary>
        public float Longest;
        public bool Fades;
        /// <summary>When it will have faded.</summary>
        public double Gone;
        public Tween? Way;
        public RectPlace Place => View.Object.Rect!;
    }

    readonly Queue<Tip> free = new();
    readonly List<Tip> visible = [];
    UIMessageTipView? page;
    /// <summary>Where those stand that are seen now; null: where tips usually do.</summary>
    TipPlace? place;
    bool isAside;

    public static bool IsOnMap => TipPlace.Newest == null && Attention.IsMapBehind;

    bool IsElsewhere => place != TipPlace.Newest || isAside && !IsOnMap;

    public bool IsEmpty => visible.Count == 0;

    /// <summary>Where the newest one stands, in the world.</summary>
    public Vector2 Place => page.Exists() ? page.Table.ToWorld(Vector2.Zero) : Vector2.Zero;

    /// <summary>Whatever has been there for so long gives up its place.</summary>
    public void MakeWay(double seconds, float wayTime = WayTime)
    {
        foreach (Tip tip in visible.ToArray())
        {
            if (Clock.SinceStart - tip.Shown < seconds) continue;
            tip.View.Object.StopTweens();
            (tip.Fades, tip.Gone) = (true, Clock.SinceStart + wayTime);
            if (wayTime > 0) tip.View.Object.Tween.FadeTo(0, wayTime).Then(() => Free(tip));
            else Free(tip);
        }
    }

    /// <summary>All that has come in one frame.</summary>
    public void Add(IReadOnlyCollection<string> news)
    {
        if (news.Count == 0) return;
        if (IsOverFight || TipPlace.Newest != null) MakeWay(MessageTipSys.Read);
        foreach (string text in news) Show(text, news.Count);
        float longest = 0;
        foreach (Tip tip in visible) if (tip.Shown == Clock.SinceStart) longest = Math.Max(longest, tip.More);
        foreach (Tip tip in visible) if (tip.Shown == Clock.SinceStart) tip.Longest = longest;
        Lift();
    }

    /// <summary>Those that were there long enough fade.</summary>
    /// <param name="isHeld">Nobody reads them now: they stay.</param>
    public void Step(bool isHeld)
    {
        if (visible.Count > 0 && IsElsewhere)   // what isn't read yet goes along to the next page
        {
            Settle(1);
            StayInside();
        }
        for (int i = visible.Count - 1; i >= 0; i--)
        {
            Tip tip = visible[i];
            if (tip.Fades || !isHeld && Clock.SinceStart - tip.Shown < HoldTime + tip.Longest * HoldPerUnit) continue;
            tip.Fades = true;
            float from = tip.Place.AnchoredPosition.Y, seconds = (FadedAt - from) * FadeSecondsPerUnit;
            tip.Gone = Clock.SinceStart + seconds;
            tip.View.Object.Tween.FadeTo(0, seconds);
            // A longer one above it is still being read.
            Float(tip, visible.Take(i).Any(static older => !older.Fades) ? from : Math.Max(from, Math.Min(from + Ascent, Ceiling)), Ease.Linear);
        }
    }

    void Show(string text, int together)
    {
        if (!page.Exists() && !Prepare()) return;
        // Said again, it stands there a little longer.
        if (visible is [.., { Fades: false } last] && last.Shown < Clock.SinceStart && last.View.Text.Text == text)
        {
            last.Shown = Clock.SinceStart;
            last.View.Object.Tween.ScaleTo(1.12f, RepeatTime).Repeat(2, andBack: true);
            return;
        }
        if (!free.TryDequeue(out Tip? tip))
        {
            tip = visible[^1];
            visible.RemoveAt(visible.Count - 1);
        }
        if (visible.Count == 0 || IsOverFight) Settle(together);
        SceneObject shown = tip.View.Object;
        shown.StopTweens();
        shown.LocalScale = new(1);
        (tip.Shown, tip.Fades) = (Clock.SinceStart, false);
        tip.View.Text.Object.Rect!.SizeDelta = tip.View.Text.Object.Rect.SizeDelta with { X = isAside ? BesideCard : Broad };
        tip.View.Text.Text = text.Split('\n')[0];
        float line = tip.View.Text.Measure().Y;
        tip.View.Text.Text = text;
        tip.View.Text.Colour = new(0xFF, 0xED, 0x00);
        Vector2 taken = tip.View.Text.Measure(tip.View.Text.Object.Rect!.Size.X);
        tip.More = taken.Y - line;
        tip.View.Ground.Object.Rect!.SizeDelta = taken + Margin;
        tip.Place.AnchoredPosition = new(0, IsOverFight && !IsAmidFight ? -tip.More / 2 : place != null || isAside || IsAmidFight ? tip.More / 2 : 0);
        shown.Get<Group>()!.Alpha = 1;
        shown.Active = true;
        visible.Add(tip);
        StayInside();
    }

    void Settle(int together)
    {
        place = TipPlace.Newest;
        isAside = IsOnMap;
        page!.Table.Rect!.AnchoredPosition = IsAmidFight ? new(0, OverFeet - Screen.Size.Y / 2)
            : IsOverFight ? new(0, UnderVerdict)
            : isAside ? new Vector2(-Screen.Size.X, OverFeet - Screen.Size.Y / 2)
            : place != null ? page.Object.ToLocal(place.At)
            : new(0, Usual - LineSpacing * Math.Clamp(together - Below, 0, Below));
    }

    /// <summary>Where a page wants them may be too near its edge for a long one.</summary>
    void StayInside()
    {
        RectPlace table = page!.Table.Rect!;
        float room = Math.Max(0, (Screen.Size.X - visible.Max(static tip => tip.View.Ground.Object.Rect!.SizeDelta.X) + Margin.X) / 2 - Gap);
        (float x, float y) = (Math.Clamp(table.AnchoredPosition.X, -room, room), table.AnchoredPosition.Y);
        if (place != null && !IsOverFight) y = Math.Min(y, Screen.Size.Y / 2 - visible.Sum(static tip => tip.Fades ? 0 : LineSpacing + tip.More));
        table.AnchoredPosition = new(x, y);
    }

    /// <summary>The older ones make room for all that have come in this frame.</summary>
    void Lift()
    {
        float slot = IsOverFight ? 0 : visible[^1].Place.AnchoredPosition.Y;
        for (int i = visible.Count - 2; i >= 0; i--)
        {
            Tip tip = visible[i];
            slot += LineSpacing + (tip.More + visible[i + 1].More) / 2;
            if (tip.Shown < Clock.SinceStart) tip.View.Text.Colour = SkiaSharp.SKColors.White;   // what has come together stays alike
            if (!tip.Fades) tip.View.Object.Tween.SlideTo(new(0, slot), LiftTime);
            // One that fades is on its way up already, but may not be out of the way.
            else if (tip.Place.AnchoredPosition.Y < slot) Float(tip, slot + Ascent, Ease.OutCubic);
        }
    }

    bool Prepare()
    {
        free.Clear();
        visible.Clear();
        page = UIManager.Instance.Exists() ? UIManager.Instance.GetUI<UIMessageTipView>("uimessagetip/uimessagetip") : null;
        if (page == null) return false;
        for (int i = 0; i < Most; i++)
        {
            if (UIManager.Instance.GetItemUI<UIMessageTipItemView>("uimessagetip/uimessagetipitem", page.Table) is not { } item) return false;
            item.Object.Active = false;
            free.Enqueue(new(item));
        }
        return true;
    }

    /// <summary>There they fade where they are, and make room for the next.</summary>
    static bool IsOverFight => CGameRoot.mCurState == SystemEnum.Battle;
    /// <summary>And it goes on.</summary>
    static bool IsAmidFight => IsOverFight && !CGameRoot.SystemIsOn(SystemEnum.BattleResult);
    float Ascent => IsOverFight || place != null ? 0 : Rise;

    /// <summary>Upwards for as long as it can be seen.</summary>
    void Float(Tip tip, float to, Ease ease)
    {
        tip.Way?.Pause();
        tip.Way = tip.View.Object.Tween.SlideTo(new(0, to), (float)(tip.Gone - Clock.SinceStart)).With(ease).Then(() => Free(tip));
    }

    void Free(Tip tip)
    {
        if (!visible.Remove(tip)) return;
        tip.View.Object.Active = false;
        free.Enqueue(tip);
    }
}
