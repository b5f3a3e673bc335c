namespace Qelmarch.Game;

public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint CritFactor = 301, CritLogFactor = 302, CritBase = 303, CritScale = 304;
    [Ref(typeof(ResControlValInfo))] const uint ControlFactor = 401, ControlLogFactor = 402, ControlRadix = 403;
    /// <summary>Where the values for a second and for a third hit begin; both have the same three.</summary>
    const uint TwoHits = 600, ThreeHits = 700, ComboFactor = 1, ComboExponent = 2, ComboCap = 3;

    public static float CalCritRate(int crit, float skillCrit) =>
        Math.Max(skillCrit, 0) + C(CritScale) * (C(CritBase) + Over(crit * C(CritFactor), crit * C(CritLogFactor), 10));

    /// <summary>What the target resists only lowers the attacker's own part, not the skill's.</summary>
    public static bool JudgeAttackIsCrit(int crit, float skillCrit, float critResist)
    {
        float chance = Math.Max(skillCrit, 0) + Math.Max(CalCritRate(crit, 0) - critResist, 0);
        return chance >= 1 || Happens(chance);
    }

    /// <summary>The chance to resist a bad buff.</summary>
    /// <param name="bonus">What qualities and buffs add to it.</param>
    public static float CalControlRate(int control, float bonus)
    {
        float product = control * C(ControlLogFactor), log = MathF.Log(product) / MathF.Log(C(ControlRadix));
        return (product > 1 && float.IsFinite(log) ? C(ControlFactor) * log : 0) + Math.Max(bonus, 0);
    }

    public static bool JudgeAttackIsControl(int control, float bonus) => Happens(CalControlRate(control, bonus));

    [Promised] public static float CalTwoCombRate(int combo, float skillRate) => ComboRate(TwoHits, combo, skillRate);
    public static bool JudgeTwoCombo(int combo, float skillRate) => skillRate == 1 || Happens(ComboRate(TwoHits, combo, skillRate));
    public static bool JudgeThreeCombo(int combo, float skillRate) => skillRate == 1 || Happens(ComboRate(ThreeHits, combo, skillRate));

    static float ComboRate(uint hits, int combo, float skillRate) =>
        Math.Min(Math.Max(skillRate, 0) + C(hits + ComboFactor) * MathF.Pow(Math.Max(combo, 0), C(hits + ComboExponent)), C(hits + ComboCap));

    /// <summary>Whether a skill puts its target into a state; the rate is in percent.</summary>
    public static bool CalAttachState(uint skillRate) => Chance.Whole(0, 100) < skillRate;
}
