namespace Qelmarch.Game;

/// <summary>The formulas of fights and rewards. Their constants are control values.</summary>
public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint GainOfLevel = 1001;

    /// <summary>What a skill or an effect gains with its levels.</summary>
    public static float LevelFactor(int level) => 1 + C(GainOfLevel) * (level - 1);

    /// <summary>A logarithm that weak attributes and missing constants turn into nothing, not into an infinite chance.</summary>
    static float Over(float value, float product, float radix)
    {
        float log = MathF.Log(product) / MathF.Log(radix);
        return product > 1 && radix > 1 && float.IsFinite(value / log) ? value / log : 0;
    }

    static float C(uint id) => GameUtil.GetControlVal(id);
    static bool Happens(float chance) => chance > Chance.Fraction(0, 1);
}
