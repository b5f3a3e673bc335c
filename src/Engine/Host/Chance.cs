namespace Qelmarch.Engine;

/// <summary>Random numbers of the whole game, for its main thread. With the same seed, a game runs in the same way again.</summary>
public static class Chance
{
    static readonly Luck Common = new(0x9E3779B97F4A7C15);

    public static void Seed(ulong seed) => Common.State = seed;

    /// <summary>Seed with which everything from here on would happen again.</summary>
    public static ulong State => Common.State;

    /// <summary>Runs an action with random numbers of its own. Those of the rest of the game go on as if nothing had been drawn.</summary>
    public static void WithSeed(ulong seed, Action act)
    {
        ulong outside = State;
        Seed(seed);
        try { act(); }
        finally { Seed(outside); }
    }

    /// <summary>A number from a to b, both included.</summary>
    public static float Fraction(float a, float b) => Common.Fraction(a, b);

    /// <summary>A whole number from a to b, without b; a itself when b isn't larger.</summary>
    public static int Whole(int a, int b) => Common.Whole(a, b);

    public static T Of<T>(IReadOnlyList<T> choices) => choices[Whole(0, choices.Count)];
}
