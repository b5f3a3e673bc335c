namespace Qelmarch.Game;

public static partial class Calculator
{
    [Ref(typeof(ResControlValInfo))] const uint CritFactor = 301, CritLogFactor = 302, CritBase = 303, CritScale = 304;
    [Ref(typeof(ResControlValInfo))] const uint ControlFactor = 401, ControlLogFactor = 402, ControlRadix = 403;
    /// <summary>First control value for a second and for a third hit. The three values of each have the offsets below.</summary>
    [Ref(typeof(ResControlValInfo), First = ComboFactor, Last = ComboCap)] const uint TwoHits = 600, ThreeHits = 700;
    const uint ComboFactor = 1, ComboExponent = 2, ComboCap = 3;

    /// <summary>Chance of a critical hit, where 1 is certain.</summary>
    /// <param name="skillCrit">Share that the skill adds.</param>
    public static float CalCritRate(int crit, float skillCrit) =>
        Math.Max(skillCrit, 0) + C(CritScale) * (C(CritBase) + DivideByLog(crit * C(CritFactor), crit * C(CritLogFactor), 10));

    /// <summary>Crit resistance lowers the chance of the attacker's crit attribute, not that of the skill.</summary>
    public static bool JudgeAttackIsCrit(Luck luck, int crit, float skillCrit, float critResist)
    {
        float chance = Math.Max(skillCrit, 0) + Math.Max(CalCritRate(crit, 0) - critResist, 0);
        return chance >= 1 || Happens(luck, chance);
    }

    /// <summary>Chance to resist a debuff.</summary>
    /// <param name="bonus">Share that equipment and buffs add.</param>
    public static float CalControlRate(int control, float bonus)
    {
        float product = control * C(ControlLogFactor), log = MathF.Log(product) / MathF.Log(C(ControlRadix));
        return (product > 1 && float.IsFinite(log) ? C(ControlFactor) * log : 0) + Math.Max(bonus, 0);
    }

    public static bool JudgeAttackIsControl(Luck luck, int control, float bonus) => Happens(luck, CalControlRate(control, bonus));

    [Promised] public static float CalTwoCombRate(int combo, float skillRate) => ComboRate(TwoHits, combo, skillRate);
    public static bool JudgeTwoCombo(Luck luck, int combo, float skillRate) => skillRate == 1 || Happens(luck, ComboRate(TwoHits, combo, skillRate));
    public static bool JudgeThreeCombo(Luck luck, int combo, float skillRate) => skillRate == 1 || Happens(luck, ComboRate(ThreeHits, combo, skillRate));

    /// <summary>Chance of a further hit, where 1 is certain.</summary>
    static float ComboRate(uint hits, int combo, float skillRate) =>
        Math.Min(Math.Max(skillRate, 0) + C(hits + ComboFactor) * MathF.Pow(Math.Max(combo, 0), C(hits + ComboExponent)), C(hits + ComboCap));

    /// <summary>True when a skill throws its target. The rate is a percentage.</summary>
    public static bool CalAttachState(Luck luck, uint skillRate) => luck.Whole(0, 100) < skillRate;
}
