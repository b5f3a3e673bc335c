/*
 * Defines the buffs that change how hits land and how much they do. Most entries add an amount to
 * a `Modifier` in the bearer's `RoleData`, under the buff itself as the key, and the end takes it
 * back by that key. The few that concern only the next hit set a flag in `roleOne` instead, and
 * count as used up as soon as that flag is false again. Nothing here computes a hit; the entries
 * only set the numbers and flags for it.
 */
namespace Qelmarch.Game;

// Buffs that change hits.
static partial class BuffKinds
{
    /// <summary>
    /// `ByValue` adds the buff's value, `ByWhole` drops its fraction (2.9 more targets become 2),
    /// and `ByShare` leaves the skill's level out. `Reflection` changes a plain number on `attrEx`,
    /// so it needs its own pair of add and take back. `NextHitIsCrit` sets and checks the flag of
    /// the caster, whereas the dodges use the bearer's. Ignored defence is measured by the bearer's
    /// own defence before the fight: with 400 and a share of 0.25 it adds 100. `Aim` also fires a
    /// trigger on the caster when it begins.
    /// </summary>
    static Dictionary<uint, BuffKind> Hits => new()
    {
        // Damage dealt and taken, by force.
        [DamageDealt] = Changes(ByValue(static data => data.atkDamageEx), ByValue(static data => data.matkDamageEx)),
        [OuterDamageDealt] = Changes(ByValue(static data => data.atkDamageEx)),
        [InnerDamageDealt] = Changes(ByValue(static data => data.matkDamageEx)),
        [OuterDamageTaken] = Changes(ByValue(static data => data.atkDamageExBe)),
        [InnerDamageTaken] = Changes(ByValue(static data => data.matkDamageExBe)),
        [DamageTaken] = Changes(ByValue(static data => data.DamageResist)),
        [HitsTakeShareOfHealth] = Changes(ByValue(static data => data.DamMax)),
        [HitsTakeFixedDamage] = Changes(ByValue(static data => data.DamFixMax)),
        [Reflection] = Changes(new Change(
            static (buff, amount) => buff.bearer.data.attrEx.reflectRate += amount, static (buff, amount) => buff.bearer.data.attrEx.reflectRate -= amount,
            static buff => buff.Value)),

        // Chances to hit and to dodge.
        [NeverMisses] = Changes(new Change(static data => data.mustAim, static buff => buff.group.IsAdd() ? buff.Whole : (int)buff.Share)),
        [Aim] = new()
        {
            Changes = [new(static data => data.Aim, static buff => buff.AmountOf(buff.bearer.data.Aim))],
            Start = static buff => buff.caster.trigger.OnRoleTrigger(EBuffTriggerEnum.E_LossMissTgt),
        },
        [Dodging] = Changes(ByValue(static data => data.MissRate)),
        [DodgesNextHit] = new()
        {
            Start = static buff => buff.bearer.hurt.roleOne.mustmiss = true,
            IsUsedUp = static buff => !buff.bearer.hurt.roleOne.mustmiss,
        },
        [DodgesNextNormalAttack] = new()
        {
            Start = static buff => buff.bearer.hurt.roleOne.mustmiss_attack = true,
            IsUsedUp = static buff => !buff.bearer.hurt.roleOne.mustmiss_attack,
        },
        [NextHitIsCrit] = new()
        {
            Start = static buff => buff.caster.hurt.roleOne.mustcrit = true,
            IsUsedUp = static buff => !buff.caster.hurt.roleOne.mustcrit,
        },
        [IgnoredOuterDefence] = Changes(new Change(static data => data.defPenetration,
            static buff => buff.group.IsAdd() ? buff.Whole : buff.Share * buff.bearer.data.attr.defence)),
        [IgnoredInnerDefence] = Changes(new Change(static data => data.mdefPenetration,
            static buff => buff.group.IsAdd() ? buff.Whole : buff.Share * buff.bearer.data.attr.magDefence)),

        // More damage to targets with debuffs.
        [DamageToSufferers] = Changes(ByValue(static data => data.DotDamEx)),
        [DamageTakenByWounds] = Changes(ByValue(static data => data.SubHpExBe)),
        [InnerDamageByTastes] = Changes(ByValue(static data => data.NegDamEx)),
        [DamageToBurning] = Changes(ByValue(static data => data.BurningDamEx)),

        // Normal attacks, ultimates, chases.
        [NormalAttackDamage] = Changes(ByValue(static data => data.NormalAtkDamEx)),
        [NormalAttackTargets] = Changes(ByWhole(static data => data.NormalAtkCountEx)),
        [NormalAttackHitsAll] = Changes(new Change(static data => data.NormalAtkTargetAll, static _ => 1)),
        [NormalAttackRatio] = Changes(ByShare(static data => data.NormalAtkRatioPercent)),
        [UltimateRatio] = Changes(ByShare(static data => data.EsoAtkRatioPercent)),
        [ChaseRatio] = Changes(ByShare(static data => data.ChaseAtkRatioPercent)),

        // Healing by damage.
        [StolenHealth] = Changes(ByValue(static data => data.attack2hp)),
        [StolenHealthFactor] = Changes(ByValue(static data => data.atk2HpRate)),
    };
}
