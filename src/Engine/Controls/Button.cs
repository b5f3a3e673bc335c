namespace Qelmarch.Engine;

public sealed class Button : Control, IClickHandler
{
    /// <summary>Seconds until it repeats, between the first repeats, and between the last.</summary>
    const double Wait = .45, Pace = .16, Fastest = .05, Hurry = .92;

    double next = double.PositiveInfinity;
    int repeats;

    /// <summary>Add listeners with +=, take all off with null.</summary>
    public Action? Clicked;

    /// <summary>Presses it from the keyboard, as long as a tap could reach it.</summary>
    [Setting] public Key Key;

    /// <summary>Held, it is pressed again and again, faster and faster.</summary>
    [Setting] public bool Repeats;

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button != 0 || !Interactable) return;
        bool letGo = repeats > 0;   // after a while of holding, that isn't once more
        repeats = 0;
        if (!letGo) Clicked?.Invoke();
    }

    public override void OnPress(in PointerEvent pointer)
    {
        base.OnPress(pointer);
        (repeats, next) = (0, Repeats ? Clock.SinceStart + Wait : double.PositiveInfinity);
    }

    public override void OnRelease(in PointerEvent pointer)
    {
        base.OnRelease(pointer);
        next = double.PositiveInfinity;
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        if (Clock.SinceStart < next || !Interactable) return;
        next = Clock.SinceStart + Math.Max(Fastest, Pace * Math.Pow(Hurry, repeats++));
        Clicked?.Invoke();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        (next, repeats) = (double.PositiveInfinity, 0);
    }
}
