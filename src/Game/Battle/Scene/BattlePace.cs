namespace Qelmarch.Game;

/// <summary>
/// Sets how fast a fight runs: at the speed that the player has chosen, slower behind a portrait and after the last hit, and not at
/// all while a question is open.
/// </summary>
public sealed class BattlePace
{
    /// <summary>Speed that a fight has until the player changes it.</summary>
    public const float UsualSpeed = 2;
    const float PortraitSeconds = .7f, LastHitSeconds = .4f;
    /// <summary>Share of the chosen speed behind a portrait.</summary>
    const float PortraitShare = .3f;
    const float LastHitScale = .3f;

    double portraitEnds, overSince;

    /// <summary>Ids of the heroes and skills whose portraits were shown since the last boss or chief.</summary>
    public HashSet<uint> Known { get; } = [];

    public float Speed { get; set; } = UsualSpeed;
    public bool IsHalted { get; set; }

    public bool IsPresenting => Clock.SinceStart < portraitEnds;

    /// <summary>Begins to show a portrait.</summary>
    /// <returns>Real seconds for which it is shown.</returns>
    public float Present()
    {
        float seconds = PortraitSeconds * UsualSpeed / Speed;
        portraitEnds = Clock.SinceStart + seconds;
        return seconds;
    }

    public void EndPortrait() => portraitEnds = 0;

    /// <summary>Called once a frame.</summary>
    /// <param name="isOver">True when the fight is decided and the winners cheer.</param>
    public void Apply(bool isOver)
    {
        if (!isOver) overSince = Clock.SinceStart;
        if (IsHalted) Clock.Scale = 0;
        else if (isOver) Clock.Scale = Clock.SinceStart - overSince < LastHitSeconds ? LastHitScale : 1;
        else Clock.Scale = IsPresenting ? Speed * PortraitShare : Speed;
    }
}
