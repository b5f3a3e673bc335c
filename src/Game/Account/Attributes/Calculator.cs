namespace Qelmarch.Game;

/// <summary>Formulas of fights and rewards. Their constants are control values.</summary>
public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint GainOfLevel = 1001;

    /// <summary>Factor by which the level of a skill raises its values.</summary>
    public static float LevelFactor(int level) => 1 + C(GainOfLevel) * (level - 1);

    /// <summary>Divides by a logarithm. Gives 0 where a low attribute or a missing constant would lead to an infinite chance.</summary>
    static float Over(float value, float product, float radix)
    {
        float log = MathF.Log(product) / MathF.Log(radix);
        return product > 1 && radix > 1 && float.IsFinite(value / log) ? value / log : 0;
    }

    static float C(uint id) => GameUtil.GetControlVal(id);
    static bool Happens(float chance) => chance > Chance.Fraction(0, 1);
}
