namespace Qelmarch.Game;

/// <summary>Fight after fight without a tap between, until one is lost or the tick is taken away.</summary>
public sealed class Streak
{
    /// <summary>Time enough to see who comes next, and to stop.</summary>
    const float Breath = 1.6f;

    bool isOut;

    /// <summary>He has ticked it.</summary>
    public bool GoesOn { get; private set; }

    /// <summary>The fight is one of many: what it brought needn't be waited for.</summary>
    public static bool IsUnderWay { get; private set; }

    /// <summary>He leaves for a fight.</summary>
    public void Leave() => (isOut, IsUnderWay) = (true, GoesOn);

    /// <summary>The page is open again.</summary>
    /// <param name="next">Begins the next fight, if there is one.</param>
    public void Return(BaseUIView view, Toggle tick, bool hasWon, Action next)
    {
        bool isBack = isOut;
        isOut = IsUnderWay = false;
        GoesOn &= !isBack || hasWon;
        tick.IsOn = GoesOn;
        view.AddListeners(tick, on => GoesOn = on);
        if (isBack && GoesOn) view.Object.Tween.Later(Breath, () => { if (GoesOn && view.IsLive) next(); });
    }
}
