/*
 * Names the buff ids that serve as keys of the tables in `BuffKinds`. The same numbers identify
 * the rows of buff data, so changing one here cuts the row off from its behaviour, and `Of` then
 * returns `BuffKind.Plain` for it. An id must be unique: a repeat within one table silently
 * replaces the earlier entry, and a repeat across tables makes the constructor of `All` throw. The
 * numbers don't follow the groups below, so a group can't be told from an id's range.
 */
namespace Qelmarch.Game;

// Ids of the buffs that only BuffKinds knows; BuffIds has the others. "Outer" and "Inner" are the two forces.
static partial class BuffKinds
{
    // Attributes.
    internal const uint MaxHealth = 10022;
    internal const uint CritChance = 10023;
    internal const uint ComboChance = 10024;
    internal const uint DebuffResistance = 10025;
    internal const uint CritDamage = 10026;
    internal const uint OuterAttack = 10027;
    internal const uint OuterDefence = 10028;
    internal const uint InnerAttack = 10029;
    internal const uint InnerDefence = 10030;
    internal const uint Speed = 10035;
    internal const uint DamageReduction = 10062;
    /// <summary>
    /// Changes `E_DamReduceMax`, an attribute apart from the `E_DamReduce` that `DamageReduction`
    /// changes.
    /// </summary>
    internal const uint DamageReductionLimit = 10085;
    internal const uint BothDefences = 20001;
    internal const uint BothAttacks = 20002;
    internal const uint CritAndCritDamage = 20003;
    /// <summary>
    /// Lowers speed and both attacks, and changing speed also sorts the turn order again.
    /// </summary>
    internal const uint Exhaustion = 10076;
    internal const uint OuterAttackByWomen = 10053;
    internal const uint InnerAttackByWomen = 10054;
    internal const uint OuterDefenceByMen = 10055;
    internal const uint InnerDefenceByMen = 10056;
    internal const uint OuterDefenceByWounds = 10000;
    internal const uint InnerDefenceByWounds = 10075;
    internal const uint CritChanceByWounds = 10087;
    internal const uint DamageReductionByWounds = 20033;

    // Hits.
    internal const uint DamageDealt = 10031;
    internal const uint OuterDamageDealt = 10064;
    internal const uint InnerDamageDealt = 10065;
    internal const uint OuterDamageTaken = 10044;
    internal const uint InnerDamageTaken = 10045;
    internal const uint DamageTaken = 20004;
    internal const uint HitsTakeShareOfHealth = 20005;
    internal const uint HitsTakeFixedDamage = 20034;
    internal const uint Reflection = 10063;
    internal const uint NeverMisses = 10059;
    internal const uint Aim = 10078;
    internal const uint Dodging = 20029;
    internal const uint DodgesNextHit = 10034;
    internal const uint DodgesNextNormalAttack = 10061;
    /// <summary>
    /// Acts on the caster's next hit, not on the bearer's.
    /// </summary>
    internal const uint NextHitIsCrit = 10058;
    internal const uint IgnoredOuterDefence = 10095;
    internal const uint IgnoredInnerDefence = 10096;
    internal const uint DamageToSufferers = 10080;
    internal const uint DamageTakenByWounds = 10081;
    internal const uint InnerDamageByTastes = 20007;
    internal const uint DamageToBurning = 20017;
    internal const uint NormalAttackDamage = 10083;
    internal const uint NormalAttackTargets = 10088;
    internal const uint NormalAttackHitsAll = 20023;
    internal const uint NormalAttackRatio = 20026;
    internal const uint UltimateRatio = 20030;
    internal const uint ChaseRatio = 20031;
    internal const uint StolenHealth = 10032;
    internal const uint StolenHealthFactor = 10086;

    // Shields, healing and damage without a hit.
    internal const uint ShieldByInnerDefence = 10014;
    internal const uint ShieldByInnerAttack = 10015;
    internal const uint ShieldByOuterAttack = 10016;
    internal const uint ShieldByHealth = 10092;
    internal const uint ThickerShields = 10093;
    /// <summary>
    /// Its share applies to the amount that the moment passes to `AddBuff`.
    /// </summary>
    internal const uint ThickerShieldsByMoment = 10094;
    internal const uint HealingByStrength = 10038;
    internal const uint HealingReceived = 10040;
    /// <summary>
    /// Clears the revivals present when it begins; it changes no lasting value.
    /// </summary>
    internal const uint NoRevival = 20012;
    internal const uint OuterCounter = 10067;
    internal const uint InnerCounter = 10068;
    internal const uint LossOfPresentHealth = 20006;
    internal const uint LossOfFullHealth = 20022;

    // Energy, cool-downs and casts.
    internal const uint ExtraNormalAttack = 10047;
    internal const uint ForgetsTarget = 10089;
    internal const uint AnotherUltimate = 20010;
    internal const uint AnotherNormalAttack = 20011;
    /// <summary>
    /// Used up once the ultimate has a cool-down above 0 again.
    /// </summary>
    internal const uint UltimateIsReady = 10079;
    internal const uint UltimateCoolDown = 20013;
    internal const uint DebuffsCannotBeResisted = 10090;
    internal const uint LongerFires = 20016;
    internal const uint EndsControl = 20021;
    /// <summary>
    /// Tries control buffs first, and takes ordinary debuffs only when no control buff was removed.
    /// </summary>
    internal const uint EndsOneDebuff = 20024;

    // Damage over time.
    internal const uint PoisonExplodes = 10072;
    internal const uint FireExplodes = 10073;
    /// <summary>
    /// Heals again in each round while at least one enemy burns.
    /// </summary>
    internal const uint HealingByFires = 20015;
    internal const uint InnerAttackByFires = 20018;
    internal const uint CritChanceByFires = 20019;
}
