namespace Qelmarch.Game;

/// <summary>Fight after fight without a tap between, until one is lost or the tick is taken away.</summary>
public sealed class Streak
{
    /// <summary>Time enough to see who comes next, and to stop.</summary>
    const float Breath = 1.6f;

    bool goesOn, isOut;

    /// <summary>The fight is one of many: what it brought needn't be waited for.</summary>
    public static bool IsUnderWay { get; private set; }

    /// <summary>He leaves for a fight.</summary>
    public void Leave() => (isOut, IsUnderWay) = (true, goesOn);

    /// <summary>The page is open again.</summary>
    /// <param name="next">Begins the next fight, if there is one.</param>
    public void Return(BaseUIView view, Toggle tick, bool hasWon, Action next)
    {
        bool isBack = isOut;
        isOut = IsUnderWay = false;
        goesOn &= !isBack || hasWon;
        tick.IsOn = goesOn;
        view.AddListeners(tick, on => goesOn = on);
        if (isBack && goesOn) view.Object.Tween.Later(Breath, () => { if (goesOn && view.IsLive) next(); });
    }
}
