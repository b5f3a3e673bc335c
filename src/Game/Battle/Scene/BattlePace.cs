namespace Qelmarch.Game;

/// <summary>
/// How fast the fight runs: as the player wishes, but slower while somebody does something that is worth looking at, and faster while
/// everybody only waits for somebody to get up. What waiting saves is given to the blows: one sees them coming.
/// </summary>
public sealed class BattlePace
{
    const float PortraitSeconds = .7f, KnownSeconds = .25f, Usual = 2;
    /// <summary>What had decided the fight is over.</summary>
    const float StillSeconds = 1.1f;
    const float Slowed = .62f, Savoured = .35f, Familiar = 1.8f, Striking = 1.2f, Preparing = 2.2f, Hurried = 3.4f, Cheering = .8f, Dark = .5f;
    /// <summary>So much of an ultimate is its blow, in seconds of the fight: it has its full weight, also where one knows what comes of it.</summary>
    const float Impact = .25f;
    /// <summary>A new one is looked at for so long after its blow: until whoever did it has come to rest, and the next may cover it.</summary>
    const float Savouring = .4f;
    /// <summary>The blow that decides it is seen slowly, for so many real seconds.</summary>
    const float LastBlow = .3f, LastSeconds = .4f;

    /// <summary>By the fourth round everybody knows what everybody does: from then on each round goes a little faster.</summary>
    const float Quicker = .2f, Quickest = 2;
    const int Seen = 3;

    bool isDecided;
    double portraitEnds, stillEnds, impactEnds, savourEnds, presentEnds, decided;

    /// <summary>Who has appeared in person, and which ultimates were seen, since the last fight that mattered.</summary>
    public HashSet<uint> Known { get; } = [];

    bool IsPresenting => Clock.SinceStart < portraitEnds;

    /// <summary>What the player has chosen.</summary>
    public float Speed { get; set; } = Usual;
    /// <summary>A question is open: nothing moves.</summary>
    public bool IsHalted { get; set; }

    /// <summary>
    /// How fast blows and ultimates are painted, in the fight's time. Sounds don't hurry: a blow is seen for as long as it is heard, unless the player has
    /// chosen to be quicker. Only the last of all slows down with everything else.
    /// </summary>
    public float OfBlows => Math.Min(isDecided ? 1 : float.MaxValue, Speed / Usual / Math.Max(Clock.Scale, .01f));

    /// <summary>How dark it is around whoever is being looked at. What the one before him does is still to be seen.</summary>
    public float Darkness => IsPresenting && Clock.Now >= presentEnds ? Dark : 0;

    /// <summary>Somebody appears in person.</summary>
    /// <param name="isKnown">For the second time: a short look will do.</param>
    /// <returns>For how many real seconds.</returns>
    public float Present(bool isKnown = false)
    {
        float seconds = (isKnown ? KnownSeconds : PortraitSeconds) * Usual / Speed;
        portraitEnds = Clock.SinceStart + seconds;
        return seconds;
    }

    /// <summary>Nobody moves.</summary>
    /// <returns>For how many real seconds.</returns>
    public float Stop(float seconds = StillSeconds)
    {
        seconds *= Usual / Speed;
        stillEnds = Clock.SinceStart + seconds;
        return seconds;
    }

    public bool IsStill => Clock.SinceStart < stillEnds;

    /// <summary>Seen enough of him.</summary>
    public void Skip() => portraitEnds = stillEnds = 0;

    /// <summary>An effect of so many seconds begins that nobody should miss, the first time at least.</summary>
    public void Linger(float seconds, bool isKnown)
    {
        (impactEnds, presentEnds) = (Clock.Now + Impact, Clock.Now + seconds);
        savourEnds = isKnown ? impactEnds : impactEnds + Savouring;
    }

    /// <summary>Once a frame.</summary>
    /// <param name="isQuiet">Nobody does anything.</param>
    /// <param name="isPreparing">Whoever does something strikes nobody with it.</param>
    /// <param name="isDecided">The last one falls, and the others cheer.</param>
    /// <param name="isRoutine">One has won many like it: nobody looks twice, nor waits for the cheers.</param>
    public void Apply(bool isQuiet, bool isPreparing = false, bool isDecided = false, int round = 1, bool isRoutine = false)
    {
        this.isDecided = isDecided;
        if (!isDecided || IsStill) decided = Clock.SinceStart;
        Clock.Scale = IsHalted || IsStill ? 0
            : isDecided ? isRoutine ? Quickest : Clock.SinceStart - decided < LastSeconds ? LastBlow : Cheering
            : IsPresenting ? Speed * Slowed * .5f
            : Clock.Now < presentEnds ? Speed * (Clock.Now < impactEnds ? Slowed : Clock.Now < savourEnds ? Savoured : Familiar)
            : Speed * (isQuiet ? Hurried : isPreparing ? Preparing : Striking)
                * (isRoutine ? Quickest : Math.Clamp(1 + (round - Seen) * Quicker, 1, Quickest));
    }
}
