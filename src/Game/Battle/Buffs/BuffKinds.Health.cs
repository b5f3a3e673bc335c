/*
 * Defines shields, healing, revival and damage that comes from a buff instead of a hit. Entries
 * compute an amount, and `Shield`, `Heal`, `StrikeBack` or `Hurt` applies it through the bearer's
 * `hurt` and, except for shields, credits someone in the battle's record. Kinds are shared by all
 * buffs of an id, so what one buff has to remember, such as the size of its shield, is kept in
 * `buff.Given`.
 */
namespace Qelmarch.Game;

// Shields, healing and damage without a hit.
static partial class BuffKinds
{
    /// <summary>
    /// `ThickerShieldsByMoment` multiplies its share by the amount handed to `BuffManager.AddBuff`
    /// as `passed`, so it adds 0 when the caller leaves that out, unless the group is adding.
    /// </summary>
    static Dictionary<uint, BuffKind> Health => new()
    {
        [ShieldByInnerDefence] = Shield(static buff => ShieldOf(buff, HeroAttrEnum.E_MagDefence)),
        [ShieldByInnerAttack] = Shield(static buff => ShieldOf(buff, HeroAttrEnum.E_MagAttack)),
        [ShieldByOuterAttack] = Shield(static buff => ShieldOf(buff, HeroAttrEnum.E_Attack)),
        [ShieldByHealth] = Shield(static buff => buff.group.IsAdd() ? buff.Whole : buff.Value * buff.caster.data.maxHP),
        [ThickerShields] = Changes(ByValue(static data => data.ShieldAdd)),
        [ThickerShieldsByMoment] = Changes(new Change(static data => data.ShieldAdd,
            static buff => buff.group.IsAdd() ? buff.Whole : buff.Share * buff.Passed)),

        [HealingByStrength] = Does(static buff => Heal(buff, buff.caster, OfStrength(buff) * buff.bearer.battle.DamageRate(buff.caster))),
        [BuffIds.Breath] = Does(static buff => Heal(buff, buff.bearer, buff.AmountOf(buff.bearer.data.maxHP))),
        [HealingReceived] = Changes(ByValue(static data => data.cureExBe)),
        [BuffIds.Revival] = new()
        {
            Start = static buff => buff.bearer.hurt.AddRoleRevive(buff, buff.Value),
            End = static buff => buff.bearer.hurt.RemoveRoleRevive(buff),
        },
        [NoRevival] = Does(static buff => buff.bearer.hurt.ClearRoleRevive()),

        [OuterCounter] = Does(static buff => StrikeBack(buff, buff.caster.data.attrBattle.attack)),
        [InnerCounter] = Does(static buff => StrikeBack(buff, buff.caster.data.attrBattle.magAttack)),
        [LossOfPresentHealth] = Does(static buff => Hurt(buff, buff.AmountOf(buff.bearer.data.mHp))),
        [LossOfFullHealth] = Does(static buff =>
        {
            // A buff can come without a skill; the flag is null then.
            if (!buff.bearer.hurt.IsImmuneTo(buff.skill?.row.feature_flag)) Hurt(buff, buff.AmountOf(buff.bearer.data.maxHP));
        }),
    };

    /// <summary>
    /// `Start` stores what `ShieldAdd` returns, and `End` takes off that number instead of
    /// computing the strength again, as the caster's attributes may have changed since. `mWall`
    /// belongs to the fighter, not to one buff, so at 0 each shield buff on the fighter counts as
    /// used up.
    /// </summary>
    static BuffKind Shield(Func<BuffBase, float> strength) => new()
    {
        Start = buff => buff.Given = buff.bearer.hurt.ShieldAdd(strength(buff)),
        End = static buff => buff.bearer.hurt.ShieldDamage(buff.Given, showText: false),
        IsUsedUp = static buff => buff.bearer.data.mWall == 0,
    };

    /// <summary>
    /// The battle's damage rate scales both the fixed and the computed strength. `ShieldByHealth`
    /// doesn't pass through here and isn't scaled.
    /// </summary>
    static float ShieldOf(BuffBase buff, HeroAttrEnum attr) => buff.bearer.battle.DamageRate(buff.caster)
        * (buff.group.IsAdd() ? buff.Whole : Calculator.CalShieldWall(buff.caster.data.attrBattle[attr], buff.Share, buff.Level));

    /// <summary>Share of the caster's attack of its own force.</summary>
    static float OfStrength(BuffBase buff) =>
        buff.group.IsAdd() ? buff.Whole : Calculator.CalBuffDeBuffDamg(buff.caster.feature, buff.caster.data.attrBattle, buff.Share, buff.Level);

    static void Heal(BuffBase buff, RoleBase credited, float life)
    {
        // `HurtAdd` does the healing, so it must run even if nothing is recorded. Only a result
        // above 0 is credited.
        if (buff.bearer.hurt.HurtAdd(life) > 0) buff.bearer.battle.Record(credited).healing += (long)life;
    }

    /// <summary>
    /// The caster is the one who strikes back and the bearer takes the damage, so `attack` comes
    /// from the caster's sheet.
    /// </summary>
    static void StrikeBack(BuffBase buff, float attack)
    {
        float damage = buff.AmountOf(attack) * buff.bearer.battle.DamageRate(buff.caster);
        buff.bearer.battle.Record(buff.caster).stateDamage += (long)damage;
        buff.bearer.hurt.HurtDamage(damage, null);
    }

    static void Hurt(BuffBase buff, float damage)
    {
        // Unlike `StrikeBack`, this counts as `damage` and not as `stateDamage`, and the damage
        // rate isn't applied.
        buff.bearer.battle.Record(buff.caster).damage += (long)damage;
        buff.bearer.hurt.HurtDamage(damage, null, isDebuff: true);
    }
}
