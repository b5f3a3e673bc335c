namespace Qelmarch.Game;

// Buffs that change hits.
static partial class BuffKinds
{
    static Dictionary<uint, BuffKind> Hits => new()
    {
        // Damage dealt and taken, by force.
        [10031] = Changes(ByValue(static data => data.atkDamageEx), ByValue(static data => data.matkDamageEx)),
        [10064] = Changes(ByValue(static data => data.atkDamageEx)),
        [10065] = Changes(ByValue(static data => data.matkDamageEx)),
        [10044] = Changes(ByValue(static data => data.atkDamageExBe)),
        [10045] = Changes(ByValue(static data => data.matkDamageExBe)),
        [20004] = Changes(ByValue(static data => data.DamageResist)),
        [20005] = Changes(ByValue(static data => data.DamMax)),
        [20034] = Changes(ByValue(static data => data.DamFixMax)),
        [10063] = Changes(new Change(
            static (buff, amount) => buff.bearer.data.attrEx.reflectRate += amount, static (buff, amount) => buff.bearer.data.attrEx.reflectRate -= amount,
            static buff => buff.Value)),

        // Chances to hit and to dodge.
        [10059] = Changes(new Change(static data => data.mustAim, static buff => buff.group.IsAdd() ? buff.Whole : (int)buff.Share)),
        [10078] = new()
        {
            Changes = [new(static data => data.Aim, static buff => buff.AmountOf(buff.bearer.data.Aim))],
            Start = static buff => buff.caster.trigger.OnRoleTrigger(EBuffTriggerEnum.E_LossMissTgt),
        },
        [20029] = Changes(ByValue(static data => data.MissRate)),
        [10034] = Does(static buff => buff.bearer.hurt.roleOne.mustmiss = true),
        [10061] = Does(static buff => buff.bearer.hurt.roleOne.mustmiss_attack = true),
        [10058] = Does(static buff => buff.caster.hurt.roleOne.mustcrit = true),
        [10095] = Changes(new Change(static data => data.defPenetration,
            static buff => buff.group.IsAdd() ? buff.Whole : buff.Share * buff.bearer.data.attr.defence)),
        [10096] = Changes(new Change(static data => data.mdefPenetration,
            static buff => buff.group.IsAdd() ? buff.Whole : buff.Share * buff.bearer.data.attr.magDefence)),

        // More damage to targets with debuffs.
        [10080] = Changes(ByValue(static data => data.DotDamEx)),
        [10081] = Changes(ByValue(static data => data.SubHpExBe)),
        [20007] = Changes(ByValue(static data => data.NegDamEx)),
        [20017] = Changes(ByValue(static data => data.BurningDamEx)),

        // Normal attacks, ultimates, chases.
        [10083] = Changes(ByValue(static data => data.NormalAtkDamEx)),
        [10088] = Changes(ByWhole(static data => data.NormalAtkCountEx)),
        [20023] = Changes(new Change(static data => data.NormalAtkTargetAll, static _ => 1)),
        [20026] = Changes(ByShare(static data => data.NormalAtkRatioPercent)),
        [20030] = Changes(ByShare(static data => data.EsoAtkRatioPercent)),
        [20031] = Changes(ByShare(static data => data.ChaseAtkRatioPercent)),

        // Healing by damage.
        [10032] = Changes(ByValue(static data => data.attack2hp)),
        [10086] = Changes(ByValue(static data => data.atk2HpRate)),
    };
}
