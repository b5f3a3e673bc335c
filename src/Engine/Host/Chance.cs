namespace Qelmarch.Engine;

/// <summary>Random numbers. With the same seed, a game runs in the same way again.</summary>
public static class Chance
{
    static ulong state = 0x9E3779B97F4A7C15;

    public static void Seed(ulong seed) => state = seed;

    /// <summary>Seed with which everything from here on would happen again.</summary>
    public static ulong State => state;

    /// <summary>Runs an action with random numbers of its own. Those of the rest of the game go on as if nothing had been drawn.</summary>
    public static T WithSeed<T>(ulong seed, Func<T> act)
    {
        ulong outside = state;
        state = seed;
        try { return act(); }
        finally { state = outside; }
    }

    /// <summary>A number from a to b, both included.</summary>
    public static float Fraction(float a, float b)
    {
        const ulong Most = (1UL << 53) - 1;   // as exact as a double can be
        double share = (Next() >> 11) / (double)Most;
        return (float)(a + ((double)b - a) * share);
    }

    /// <summary>A whole number from a to b, without b; a itself when b isn't larger.</summary>
    public static int Whole(int a, int b)
    {
        if (b <= a) return a;
        ulong count = (ulong)((long)b - a);
        return (int)(a + (long)Math.BigMul(Next(), count, out _));
    }

    public static T Of<T>(IReadOnlyList<T> choices) => choices[Whole(0, choices.Count)];

    /// <summary>SplitMix64, which is fast and works with any seed.</summary>
    static ulong Next()
    {
        ulong z = state += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
