namespace Qelmarch.Engine;

public sealed class Button : Control, IClickHandler
{
    /// <summary>Seconds that a button with Repeats is held before it is pressed again.</summary>
    const double WaitSeconds = .45;
    /// <summary>Seconds between the first repeats.</summary>
    const double FirstPauseSeconds = .16;
    /// <summary>Shortest time between two repeats, in seconds.</summary>
    const double ShortestPauseSeconds = .05;
    /// <summary>Factor by which each pause is shorter than the one before.</summary>
    const double PauseFactor = .92;

    /// <summary>Real time of the next repeat.</summary>
    double next = double.PositiveInfinity;
    /// <summary>Repeats since the button was pressed.</summary>
    int repeats;

    /// <summary>Add listeners with +=, take all off with null.</summary>
    public Action? Clicked;

    /// <summary>Key that presses the button, as long as a tap could reach it.</summary>
    [Setting] public Key Key;

    /// <summary>True when the button is pressed again and again while it is held, faster and faster.</summary>
    [Setting] public bool Repeats;

    /// <summary>True when the last press was refused. A held button then repeats nothing until it is pressed anew.</summary>
    public bool IsRefused { get; set; }

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button != 0 || !Interactable) return;
        bool letGo = repeats > 0;   // the release after repeats isn't another click
        repeats = 0;
        if (!letGo) Clicked?.Invoke();
    }

    public override void OnPress(in PointerEvent pointer)
    {
        base.OnPress(pointer);
        repeats = 0;
        IsRefused = false;
        next = Repeats ? Clock.SinceStart + WaitSeconds : double.PositiveInfinity;
    }

    public override void OnRelease(in PointerEvent pointer)
    {
        base.OnRelease(pointer);
        next = double.PositiveInfinity;
    }

    protected internal override void OnUpdate()
    {
        base.OnUpdate();
        if (double.IsPositiveInfinity(next)) repeats = 0;   // released elsewhere: there was no click that does it
        if (Clock.SinceStart < next || !Interactable || IsRefused) return;
        next = Clock.SinceStart + Math.Max(ShortestPauseSeconds, FirstPauseSeconds * Math.Pow(PauseFactor, repeats));
        repeats++;
        Clicked?.Invoke();
    }

    protected internal override void OnDisabled()
    {
        base.OnDisabled();
        next = double.PositiveInfinity;
        repeats = 0;
    }
}
