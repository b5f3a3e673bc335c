using static Qelmarch.Game.Tables.HeroAttrEnum;

namespace Qelmarch.Game;

// Buffs that change attributes.
static partial class BuffKinds
{
    static Dictionary<uint, BuffKind> Attributes => new()
    {
        [10022] = Does(static buff => buff.bearer.data.attrEx.maxHp += (int)buff.AmountOf(buff.bearer.data.attr.maxHp)),
        [10023] = Changes(Rate(E_Crit)),
        [10024] = Changes(Rate(E_Combo)),
        [10025] = Changes(Rate(E_Control)),
        [10026] = Changes(Part(E_CritDam)),
        [10027] = Changes(Part(E_Attack)),
        [10028] = Changes(Part(E_Defence)),
        [10029] = Changes(Part(E_MagAttack)),
        [10030] = Changes(Part(E_MagDefence)),
        [10035] = Changes(Part(E_Speed)),
        [10062] = Changes(Rate(E_DamReduce)),
        [10085] = Changes(Rate(E_DamReduceMax)),
        [20001] = Changes(Part(E_MagDefence), Part(E_Defence)),
        [20002] = Changes(Part(E_Attack), Part(E_MagAttack)),
        [20003] = Changes(Part(E_Crit), Part(E_CritDam)),
        // Exhaustion lowers the attributes before the fight and those added during it.
        [10076] = Changes(
            Loss(Own, E_Speed), Loss(Own, E_Attack), Loss(Own, E_MagAttack),
            Loss(Added, E_Speed), Loss(Added, E_Attack), Loss(Added, E_MagAttack)),

        // Attributes that grow with the number of women or men of the side who are on their feet.
        [10053] = Changes(ForEach(SexEnum.E_Female, E_Attack)),
        [10054] = Changes(ForEach(SexEnum.E_Female, E_MagAttack)),
        [10055] = Changes(ForEach(SexEnum.E_Male, E_Defence)),
        [10056] = Changes(ForEach(SexEnum.E_Male, E_MagDefence)),

        // Attributes that grow with the health that the fighter has lost.
        [10000] = Changes(ForWounds(E_Defence)),
        [10075] = Changes(ForWounds(E_MagDefence)),
        [10087] = Changes(Change.Rate(E_Crit, static buff => buff.group.IsAdd() ? Wounds(buff) + buff.Whole : buff.AmountOf(Wounds(buff)))),
        [20033] = Changes(Change.Rate(E_DamReduce, static buff =>
            buff.group.IsAdd() ? Wounds(buff) + buff.Whole : Wounds(buff) * 100 * buff.Share * buff.Level)),
    };

    static HeroAttrSheet Own(RoleData data) => data.attr;
    static HeroAttrSheet Added(RoleData data) => data.attrEx;
    static float Wounds(BuffBase buff) => buff.bearer.data.subHpRate;

    /// <summary>Share of the attribute before the fight.</summary>
    static Change Part(HeroAttrEnum attr) => Change.Attr(attr, buff => buff.AmountOf(buff.bearer.data.attr[attr]));
    static Change ForEach(SexEnum sex, HeroAttrEnum attr) =>
        Change.Attr(attr, buff => buff.AmountOf(buff.bearer.data.attr[attr]) * buff.bearer.Team.CountLive(sex));
    static Change Loss(Func<RoleData, HeroAttrSheet> sheet, HeroAttrEnum attr) => Change.Attr(sheet, attr, buff => -sheet(buff.bearer.data)[attr] * buff.Share);
    static Change ForWounds(HeroAttrEnum attr) =>
        Change.Attr(attr, static buff => buff.group.IsAdd() ? buff.bearer.data.subHp + buff.Whole : buff.AmountOf(buff.bearer.data.subHp));
}
