namespace Qelmarch.Game;

/// <summary>
/// Sets how fast a fight runs: at the speed that the player has chosen, slower behind a portrait and after the last hit, and not at
/// all while a question is open.
/// </summary>
public sealed class BattlePace
{
    /// <summary>Speed that a fight has until the player changes it.</summary>
    public const float UsualSpeed = 2;
    /// <summary>Real seconds for which a portrait is shown at the usual speed.</summary>
    const float PortraitSeconds = .7f;
    /// <summary>Share of the chosen speed behind a portrait.</summary>
    const float PortraitShare = .3f;
    /// <summary>Real seconds for which the fight is slow after the last hit.</summary>
    const float LastHitSeconds = .4f;
    /// <summary>Speed of the fight meanwhile.</summary>
    const float LastHitSpeed = .3f;

    double portraitEnds;
    /// <summary>Time at which the fight was decided.</summary>
    double overSince;

    /// <summary>Ids of the heroes and skills whose portraits were shown since the last boss or chief.</summary>
    public HashSet<uint> Known { get; } = [];

    /// <summary>Speed that the player has chosen.</summary>
    public float Speed { get; set; } = UsualSpeed;
    /// <summary>True while a question, a panel or a guide stops the fight.</summary>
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
        else if (isOver) Clock.Scale = Clock.SinceStart - overSince < LastHitSeconds ? LastHitSpeed : 1;
        else Clock.Scale = IsPresenting ? Speed * PortraitShare : Speed;
    }
}
