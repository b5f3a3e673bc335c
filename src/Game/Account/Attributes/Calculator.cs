namespace Qelmarch.Game;

/// <summary>Formulas of fights and rewards. Their constants are control values.</summary>
public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint GainOfLevel = 1001;

    /// <summary>Factor by which the level of a skill raises its values.</summary>
    public static float LevelFactor(int level) => 1 + C(GainOfLevel) * (level - 1);

    /// <summary>Cuts off the decimals of a product. 10 percent of 100 come out just below 10, and still count as 10.</summary>
    internal static int WholePart(float amount) => (int)MathF.Round(amount, 2);

    /// <summary>
    /// Divides a value by the logarithm of a number. Gives 0 where a low attribute or a missing constant would lead to an infinite chance.
    /// </summary>
    static float DivideByLog(float value, float number, float radix)
    {
        float log = MathF.Log(number) / MathF.Log(radix);
        return number > 1 && radix > 1 && float.IsFinite(value / log) ? value / log : 0;
    }

    /// <summary>A control value.</summary>
    static float C(uint id) => GameUtil.GetControlVal(id);
    static bool Happens(Luck luck, float chance) => chance > luck.Fraction(0, 1);
}
