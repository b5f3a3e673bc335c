namespace Qelmarch.Game;

public static partial class Calculator
{
    /// <summary>First control value of each force. The seven values of a force have the offsets below.</summary>
    [Ref(typeof(ResControlValInfo), First = MinLuck, Last = MaxGap)] const uint OuterForce = 100, InnerForce = 200;
    const uint MinLuck = 1, MaxLuck = 2, AttackFactor = 3, DefenceFactor = 4, GapFactor = 5, MinGap = 6, MaxGap = 7;
    [Ref(typeof(ResControlValInfo))] const uint MinHealingLuck = 210, MaxHealingLuck = 211;
    [Ref(typeof(ResControlValInfo))]
    const uint CritDamageFactor = 501, CritDamageLogFactor = 502, CritDamageBase = 503, CritDamageScale = 504,
        CritDamageRadix = 505;
    [Ref(typeof(ResControlValInfo))] const uint ComboDamageBase = 711, ComboDamageFactor = 712, ComboDamageExponent = 713;

    /// <summary>Damage of a hit before the target's damage reduction.</summary>
    /// <param name="penetration">Percentage of the target's defence that is ignored.</param>
    public static float CalSkillDamg(Luck luck, FeatureEnum feature, HeroAttrSheet caster, HeroAttrSheet target, int casterLevel, int targetLevel,
        float ratio, float penetration = 0)
    {
        bool power = feature == FeatureEnum.E_Power;
        (int attack, int defence) = power ? (caster.attack, target.defence) : (caster.magAttack, target.magDefence);
        defence = (int)((1 - penetration * .01f) * defence);
        uint force = power ? OuterForce : InnerForce;
        float spread = luck.Fraction(C(force + MinLuck), C(force + MaxLuck));
        return CalSkillDamg(force, spread, Math.Max(attack, 0), Math.Max(defence, 0), casterLevel - targetLevel, Math.Max(ratio, 0));
    }

    /// <param name="spread">Factor that chance has decided.</param>
    /// <param name="gap">Levels that the attacker is above the target. The force limits how much they count.</param>
    static float CalSkillDamg(uint force, float spread, float attack, float defence, float gap, float ratio)
    {
        if (attack == 0) return 0;
        gap = Math.Max(Math.Min(gap, C(force + MaxGap)), C(force + MinGap));
        float damage = attack * attack * C(force + AttackFactor) * spread / (attack + defence * C(force + DefenceFactor));
        return ratio * damage * (C(force + GapFactor) * gap + 1);
    }

    /// <summary>Damage of a hit after the target's damage reduction, which is capped for heroes.</summary>
    public static float CalFinalDamg(uint targetId, float casterTotal, float casterTrueDam, float targetSubDamRate, float extraRdamg)
    {
        float left = 1 - targetSubDamRate;
        if (TableResMgr.GetRecordById<ResHeroData>(targetId) != null) left = Math.Max(left, 1 - GameUtil.GetHeroGrowRate(targetId) - extraRdamg);
        return Math.Max(left, 0) * casterTotal + casterTrueDam;
    }

    /// <summary>Factor of a critical hit.</summary>
    public static float CalCritDamg(int crit) =>
        C(CritDamageScale) * (C(CritDamageBase) + DivideByLog(crit * C(CritDamageFactor), crit * C(CritDamageLogFactor), C(CritDamageRadix)));

    /// <summary>Part of the dealt damage that heals the attacker. With a higher rate it comes closer to the whole damage.</summary>
    public static float CalDamToHp(float subDam, float rate) => (1 - 1 / (rate + 1)) * subDam;

    /// <summary>Health that a healing skill gives.</summary>
    public static float CalAddBlood(Luck luck, int matk, float ratio) => luck.Fraction(C(MinHealingLuck), C(MaxHealingLuck)) * matk * ratio;

    /// <summary>Damage that a shield takes.</summary>
    public static float CalShieldWall(int mdef, float rate, int skillLevel) => Math.Max(mdef, 0) * CalBuffValue(rate, skillLevel);

    /// <summary>Value of a buff at the level of its skill.</summary>
    public static float CalBuffValue(float baseValue, int skillLevel) => baseValue * LevelFactor(Math.Max(skillLevel, 1));

    /// <summary>Value of a buff at a level that may be below 1, as skills of enemies have.</summary>
    public static float CalSkillLvValue(float buffValue, int skillLevel) => buffValue * LevelFactor(skillLevel);

    public static float CalBuffDamg(float baseValue, float rate, int skillLevel) => baseValue * CalBuffValue(rate, skillLevel);

    /// <summary>Damage over time, by the caster's attack of its own force.</summary>
    public static float CalBuffDeBuffDamg(FeatureEnum feature, HeroAttrSheet caster, float buffValue, int skillLevel) =>
        CalBuffAndDeBuffDamg(feature == FeatureEnum.E_Magic ? caster.magAttack : caster.attack, buffValue, skillLevel);

    public static float CalBuffAndDeBuffDamg(float attack, float buffValue, int skillLevel) => attack * CalSkillLvValue(buffValue, skillLevel);

    // Influence of stars on the damage that a hero deals and takes.
    [Promised]
    public static float CalStarDamg(int star, uint heroId) =>
        TableResMgr.GetRecordById<ResHeroData>(heroId) is { } hero && TableResMgr.GetRecordById<TabHeroAttrStarGrowData>(hero.grow_id) is { } grow
            ? grow.attack_Value.GetValueOrDefault(star) : 0;
    [Promised] public static float CalStarDef(int star, uint heroId) => HeroAttrSheet.StarBonus(heroId, HeroAttrEnum.E_DamReduce, (uint)star);

    /// <summary>Damage factor of a combo by the combo attribute.</summary>
    public static float CalComboDagExRate(int combo) =>
        C(ComboDamageBase) + C(ComboDamageFactor) * MathF.Pow(Math.Max(combo, 0), C(ComboDamageExponent));
}
