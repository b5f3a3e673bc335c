/*
 * Defines the buffs that raise or lower a fighter's attributes, each as an entry from buff id to
 * `BuffKind`. `BuffKinds.All` merges `Attributes` with the other tables, and the helpers below it
 * build a `Change` from an attribute and a way to compute the amount. Maximum health is added once
 * at the start; the other entries are changes that the end takes back. Whole-number attributes
 * drop the fraction both ways, so 20.7 adds 20 and takes back 20.
 */
using static Qelmarch.Game.HeroAttrEnum;

namespace Qelmarch.Game;

// Buffs that change attributes.
static partial class BuffKinds
{
    /// <summary>
    /// A property rather than a field, because `All` reads it during static initialisation and C#
    /// doesn't define the order of static fields across partial declarations.
    /// </summary>
    static Dictionary<uint, BuffKind> Attributes => new()
    {
        [MaxHealth] = Does(static buff => buff.bearer.data.attrEx.maxHp += (int)buff.AmountOf(buff.bearer.data.attr.maxHp)),
        [CritChance] = Changes(Rate(E_Crit)),
        [ComboChance] = Changes(Rate(E_Combo)),
        [DebuffResistance] = Changes(Rate(E_Control)),
        [CritDamage] = Changes(Part(E_CritDam)),
        [OuterAttack] = Changes(Part(E_Attack)),
        [OuterDefence] = Changes(Part(E_Defence)),
        [InnerAttack] = Changes(Part(E_MagAttack)),
        [InnerDefence] = Changes(Part(E_MagDefence)),
        [Speed] = Changes(Part(E_Speed)),
        [DamageReduction] = Changes(Rate(E_DamReduce)),
        [DamageReductionLimit] = Changes(Rate(E_DamReduceMax)),
        [BothDefences] = Changes(Part(E_MagDefence), Part(E_Defence)),
        [BothAttacks] = Changes(Part(E_Attack), Part(E_MagAttack)),
        [CritAndCritDamage] = Changes(Part(E_Crit), Part(E_CritDam)),
        // Exhaustion lowers the attributes before the fight and those added during it.
        [Exhaustion] = Changes(
            Loss(Own, E_Speed), Loss(Own, E_Attack), Loss(Own, E_MagAttack),
            Loss(Added, E_Speed), Loss(Added, E_Attack), Loss(Added, E_MagAttack)),

        // Attributes that grow with the number of women or men of the side who are on their feet.
        [OuterAttackByWomen] = Changes(ForEach(SexEnum.E_Female, E_Attack)),
        [InnerAttackByWomen] = Changes(ForEach(SexEnum.E_Female, E_MagAttack)),
        [OuterDefenceByMen] = Changes(ForEach(SexEnum.E_Male, E_Defence)),
        [InnerDefenceByMen] = Changes(ForEach(SexEnum.E_Male, E_MagDefence)),

        // Attributes that grow with the health that the fighter has lost.
        [OuterDefenceByWounds] = Changes(ForWounds(E_Defence)),
        [InnerDefenceByWounds] = Changes(ForWounds(E_MagDefence)),
        [CritChanceByWounds] = Changes(Change.Rate(E_Crit, static buff => buff.group.IsAdd() ? Wounds(buff) + buff.Whole : buff.AmountOf(Wounds(buff)))),
        [DamageReductionByWounds] = Changes(Change.Rate(E_DamReduce, static buff =>
            buff.group.IsAdd() ? Wounds(buff) + buff.Whole : Wounds(buff) * 100 * buff.Share * buff.Level)),
    };

    static HeroAttrSheet Own(RoleData data) => data.attr;
    static HeroAttrSheet Added(RoleData data) => data.attrEx;
    static float Wounds(BuffBase buff) => buff.bearer.data.subHpRate;

    /// <summary>Share of the attribute before the fight.</summary>
    static Change Part(HeroAttrEnum attr) => Change.Attr(attr, buff => buff.AmountOf(buff.bearer.data.attr[attr]));
    /// <summary>
    /// Multiplies before the fraction is dropped: 12.6 for each of 3 fighters gives 37, not 36.
    /// With none on their feet it adds 0.
    /// </summary>
    static Change ForEach(SexEnum sex, HeroAttrEnum attr) =>
        Change.Attr(attr, buff => buff.AmountOf(buff.bearer.data.attr[attr]) * buff.bearer.Team.CountLive(sex));
    /// <summary>
    /// Reads the same sheet that it lowers. With a share of 0.25, 200 before the fight and 40 added
    /// lose 50 and 10.
    /// </summary>
    static Change Loss(Func<RoleData, HeroAttrSheet> sheet, HeroAttrEnum attr) => Change.Attr(sheet, attr, buff => -sheet(buff.bearer.data)[attr] * buff.Share);
    /// <summary>
    /// An adding group gives the lost health itself plus the buff's whole amount; other groups go
    /// through `AmountOf`.
    /// </summary>
    static Change ForWounds(HeroAttrEnum attr) =>
        Change.Attr(attr, static buff => buff.group.IsAdd() ? buff.bearer.data.subHp + buff.Whole : buff.AmountOf(buff.bearer.data.subHp));
}
