/*
 * Defines damage that repeats in each round, and the buffs that count or set off such damage.
 * Poison, bleeding and burning all behave as `OverTime` says, while `Explode` turns the poison or
 * fire on a target into extra damage. `BuffManager.OnBurningChanged` recomputes the buffs marked
 * `DependsOnFire`, since their amounts follow the number of fires.
 */
namespace Qelmarch.Game;

// Damage over time, and buffs that depend on it.
static partial class BuffKinds
{
    /// <summary>
    /// `HealingByFires` needs one burning enemy and doesn't grow with more. `InnerAttackByFires`
    /// multiplies by the fires, except in an adding group, which gives its whole amount even
    /// without any.
    /// </summary>
    static Dictionary<uint, BuffKind> Fires => new()
    {
        [BuffIds.Poison] = OverTime,
        [BuffIds.Bleeding] = OverTime,
        [BuffIds.Burning] = OverTime,
        [PoisonExplodes] = Does(static buff => Explode(buff, BuffIds.Poison, FightTexts.PoisonExplodes)),
        [FireExplodes] = Does(static buff => Explode(buff, BuffIds.Burning, FightTexts.FireExplodes)),
        [HealingByFires] = new()
        {
            EachRound = true,
            Start = static buff => { if (CountEnemyFires(buff) > 0) Heal(buff, buff.caster, buff.AmountOf(buff.bearer.data.maxHP)); },
        },
        [InnerAttackByFires] = new()
        {
            DependsOnFire = true,
            Changes = [Change.Attr(HeroAttrEnum.E_MagAttack, static buff =>
                buff.group.IsAdd() ? buff.Whole : buff.AmountOf(buff.bearer.data.attr.magAttack) * CountEnemyFires(buff))],
        },
        [CritChanceByFires] = new() { DependsOnFire = true, Changes = [Change.Rate(HeroAttrEnum.E_Crit, static buff => buff.Value * CountEnemyFires(buff))] },
    };

    static BuffKind OverTime => new()
    {
        EachRound = true,
        Start = static buff =>
        {
            float damage = OfStrength(buff) * buff.bearer.battle.DamageRate(buff.caster);
            // Credited to the caster, not the bearer, as the computed damage without its fraction.
            buff.bearer.battle.Record(buff.caster).stateDamage += (long)damage;
            buff.bearer.hurt.HurtDamageDeBuff(damage);
        },
    };

    /// <summary>Number of burning buffs on the other side.</summary>
    static int CountEnemyFires(BuffBase buff) => buff.bearer.battle.GetTeam(buff.bearer.OtherCamp).SumBuffCount(BuffIds.Burning);

    /// <summary>Raises the next damage by each poison or burning buff on the target. Poison is removed, fire stays.</summary>
    static void Explode(BuffBase buff, uint id, int text)
    {
        BuffManager carried = buff.bearer.buffs;
        // Counted before the poison is removed, because the amount below needs the number that was
        // there.
        int count = carried.Getnum(id);
        // Without this, an adding group would raise the damage and show the text with nothing to
        // explode.
        if (count == 0) return;
        if (id == BuffIds.Poison) carried.RemoveAll(other => other.id == id);
        buff.bearer.hurt.ShowState(text, E_RolePos.E_Head);
        // An adding group gives one fixed amount; otherwise a value of 0.5 with 3 buffs adds 1.5.
        buff.bearer.hurt.roleOne.damEx += buff.group.IsAdd() ? buff.Whole : buff.Value * count;
    }
}
