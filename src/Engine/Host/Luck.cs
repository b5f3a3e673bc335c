namespace Qelmarch.Engine;

/// <summary>Random numbers of one owner, such as a fight. The same seed gives the same numbers.</summary>
public sealed class Luck(ulong seed)
{
    /// <summary>Seed with which everything from here on would happen again.</summary>
    public ulong State { get; set; } = seed;

    /// <summary>A number from a to b, both included.</summary>
    public float Fraction(float a, float b)
    {
        const ulong Most = (1UL << 53) - 1;   // as exact as a double can be
        double share = (Next() >> 11) / (double)Most;
        return (float)(a + ((double)b - a) * share);
    }

    /// <summary>A whole number from a to b, without b; a itself when b isn't larger.</summary>
    public int Whole(int a, int b)
    {
        if (b <= a) return a;
        ulong count = (ulong)((long)b - a);
        return (int)(a + (long)Math.BigMul(Next(), count, out _));
    }

    /// <summary>SplitMix64, which is fast and works with any seed.</summary>
    ulong Next()
    {
        ulong z = State += 0x9E3779B97F4A7C15;
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
        return z ^ (z >> 31);
    }
}
