namespace Qelmarch.Game;

public static partial class Calculator
{
    public static float CalCritRate(int crit, float skillCrit) => Math.Max(skillCrit, 0) + C(304) * (C(303) + Over(crit * C(301), crit * C(302), 10));

    /// <summary>What the target resists only lowers the attacker's own part, not the skill's.</summary>
    public static bool JudgeAttackIsCrit(int crit, float skillCrit, float critResist)
    {
        float chance = Math.Max(skillCrit, 0) + Math.Max(CalCritRate(crit, 0) - critResist, 0);
        return chance >= 1 || Happens(chance);
    }

    public static float CalControlRate(int control)
    {
        float product = control * C(402), log = MathF.Log(product) / MathF.Log(C(403));
        return product > 1 && float.IsFinite(log) ? C(401) * log : 0;
    }

    public static bool JudgeAttackIsControl(int control) => Happens(CalControlRate(control));

    public static float CalTwoCombRate(int combo, float skillRate) => ComboRate(600, combo, skillRate);
    public static bool JudgeTwoCombo(int combo, float skillRate) => skillRate == 1 || Happens(ComboRate(600, combo, skillRate));
    public static bool JudgeThreeCombo(int combo, float skillRate) => skillRate == 1 || Happens(ComboRate(700, combo, skillRate));

    static float ComboRate(uint set, int combo, float skillRate) =>
        Math.Min(Math.Max(skillRate, 0) + C(set + 1) * MathF.Pow(Math.Max(combo, 0), C(set + 2)), C(set + 3));

    /// <summary>Whether a skill puts its target into a state; the rate is in percent.</summary>
    public static bool CalAttachState(uint skillRate) => Chance.Whole(0, 100) < skillRate;
}
