using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>Shows a part of something larger, which is moved by dragging and by the wheel. Let go, it runs on; pulled beyond its end, it comes back.</summary>
public sealed class ScrollView : Component, IDragHandler, IWheelHandler
{
    /// <summary>How fast the content loses speed after it was let go: in a second, its speed falls by e to this power.</summary>
    const float Friction = 2;
    /// <summary>How fast content comes back from beyond its end: in a second, the distance falls by e to this power.</summary>
    const float Return = 12;
    /// <summary>Share of its speed that the content keeps on the way back.</summary>
    const float SpeedOnReturn = .3f;
    /// <summary>Units a second below which the content stops.</summary>
    const float Slowest = 4;
    /// <summary>Units by which one line of the wheel scrolls.</summary>
    const float UnitsPerLine = 70;
    /// <summary>Speed with which the content follows the wheel, as a multiple of the way that is left.</summary>
    const float WheelPace = 18;
    /// <summary>Share of the way that the content follows when it is pulled beyond its end.</summary>
    const float Give = .55f;

    SceneObject? viewport, content;
    Vector2 speed;
    /// <summary>Way that the wheel has asked for and that is still to go.</summary>
    Vector2 ahead;
    /// <summary>Place that the content would have if it followed the pointer beyond its end.</summary>
    Vector2 held;
    /// <summary>Way that the content was dragged since the last frame.</summary>
    Vector2 moved;
    bool isDragged;

    /// <summary>Rectangle in which the content is seen: the child "Viewport", else the object itself.</summary>
    [Setting]
    public SceneObject Viewport
    {
        get => viewport ??= Object.Find("Viewport") ?? Object;
        set => viewport = value;
    }

    /// <summary>What is moved: the first child of the viewport.</summary>
    [Setting]
    public SceneObject? Content
    {
        get => content ??= Viewport.Children.FirstOrDefault(child => child.Rect != null);
        set => content = value;
    }

    [Setting] public bool Horizontal, Vertical = true;
    /// <summary>True when the content can be pulled beyond its ends.</summary>
    [Setting] public bool Elastic = true;

    /// <summary>Which part of the content is in the window, as shares of its length.</summary>
    public (float Start, float Length) Seen
    {
        get
        {
            if (Content == null) return (0, 1);
            (Vector2 low, Vector2 high) = Bounds(Content);
            RectPlace view = Viewport.Rect!;
            return Vertical
                ? ((high.Y - view.High.Y) / Math.Max(1, high.Y - low.Y), view.Size.Y / Math.Max(1, high.Y - low.Y))
                : ((view.Low.X - low.X) / Math.Max(1, high.X - low.X), view.Size.X / Math.Max(1, high.X - low.X));
        }
    }

    /// <summary>Stops the content where it is.</summary>
    public void Halt() => speed = ahead = default;

    /// <summary>Moves the content by so many units, as far as its ends.</summary>
    public void ScrollBy(Vector2 way)
    {
        Halt();
        Move(way);
        Move(Missing());
    }

    public void OnBeginDrag(in PointerEvent pointer)
    {
        Halt();
        isDragged = true;
        if (Content != null) held = Content.Rect!.AnchoredPosition;
    }

    public void OnDrag(in PointerEvent pointer)
    {
        if (!isDragged || Content == null || Object.CameraOf() is not { } camera) return;
        Vector2 now = Content.Rect!.AnchoredPosition;
        held += Allowed(camera.ToRect(pointer.At, Viewport) - camera.ToRect(pointer.At - pointer.Step, Viewport));
        Vector2 missing = Missing(held - now), room = Viewport.Rect!.Size;
        Vector2 way = held + missing - now;
        if (Elastic) way -= new Vector2(Stretched(missing.X, room.X), Stretched(missing.Y, room.Y));
        Move(way);
        moved += way;

        // The further it is pulled out, the less it follows.
        static float Stretched(float pull, float room) => pull * Give / (1 + MathF.Abs(pull) * Give / Math.Max(1, room));
    }

    public void OnEndDrag(in PointerEvent pointer) => isDragged = false;

    public bool OnWheel(float lines)
    {
        if (Content == null) return false;
        Vector2 way = Vertical ? new(0, -lines * UnitsPerLine) : new(lines * UnitsPerLine, 0);
        Vector2 beyond = Missing(ahead + way);
        if (beyond != default && Vector2.Dot(beyond, way) < 0) way += beyond;
        if (way.LengthSquared() < .01f) return false;
        speed = default;
        ahead += way;
        return true;
    }

    protected internal override void OnCreated()
    {
        Object.UseRect();
        if (Viewport.Mask == null) Viewport.Add<Mask>();
        // The gaps between the parts of the content can be dragged, too.
        if (Object.Graphic == null) Object.Add<TapArea>();
    }

    protected internal override void OnDisabled()
    {
        Halt();
        isDragged = false;
    }

    protected internal override void OnUpdate()
    {
        if (Content == null) return;
        float step = Clock.RealStep;
        if (isDragged)
        {
            if (step > 0) speed = Vector2.Lerp(speed, moved / step, Math.Min(1, step * 20));
            moved = default;
            return;
        }
        if (ahead != default)
        {
            Vector2 now = ahead.LengthSquared() < 1 ? ahead : ahead * Math.Min(1, step * WheelPace);
            ahead -= now;
            Move(now);
            return;
        }

        Vector2 missing = Missing();
        if (speed == default && missing == default) return;
        (float x, speed.X) = Run(speed.X, missing.X, step);
        (float y, speed.Y) = Run(speed.Y, missing.Y, step);
        Move(new(x, y));
        if (!Elastic) Move(Missing());
    }

    /// <summary>One axis, let go: back to the end when beyond it, else on with less and less speed.</summary>
    static (float Way, float Speed) Run(float speed, float missing, float step)
    {
        if (missing != 0)
        {
            float kept = MathF.Exp(-Return * step);
            float way = MathF.Abs(missing) < .5f ? missing : missing * (1 - kept) + speed * step * SpeedOnReturn;
            return (way, speed * kept);
        }
        speed *= MathF.Exp(-Friction * step);
        return MathF.Abs(speed) < Slowest ? (0, 0) : (speed * step, speed);
    }

    Vector2 Allowed(Vector2 way) => new(Horizontal ? way.X : 0, Vertical ? way.Y : 0);

    void Move(Vector2 way)
    {
        way = Allowed(way);
        if (way != default) Content!.Rect!.AnchoredPosition += way;
    }

    /// <summary>Way that the content has to move to fill the viewport. Smaller content stands at the start.</summary>
    Vector2 Missing(Vector2 after = default)
    {
        (Vector2 low, Vector2 high) = Bounds(Content!);
        (low, high) = (low + after, high + after);
        RectPlace view = Viewport.Rect!;
        float left = view.Low.X - low.X, right = view.High.X - high.X;
        float top = view.High.Y - high.Y, bottom = view.Low.Y - low.Y;
        float x = left < 0 || high.X - low.X <= view.Size.X ? left : Math.Max(0, right);
        float y = top > 0 || high.Y - low.Y <= view.Size.Y ? top : Math.Min(0, bottom);
        return Allowed(new(MathF.Abs(x) < .01f ? 0 : x, MathF.Abs(y) < .01f ? 0 : y));
    }

    /// <summary>Corners of an object's rectangle, in the measures of the viewport.</summary>
    (Vector2 Low, Vector2 High) Bounds(SceneObject thing)
    {
        Vector2 a = Viewport.ToLocal(thing.ToWorld(thing.Rect!.Low)), b = Viewport.ToLocal(thing.ToWorld(thing.Rect.High));
        return (Vector2.Min(a, b), Vector2.Max(a, b));
    }
}
