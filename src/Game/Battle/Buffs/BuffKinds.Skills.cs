namespace Qelmarch.Game;

// Buffs that change energy, cool-downs and casts.
static partial class BuffKinds
{
    static Dictionary<uint, BuffKind> Skills => new()
    {
        [BuffIds.Energy] = Does(static buff => buff.bearer.battle.AddEnergy(buff.bearer.camp, (int)buff.AmountOf(100))),
        [BuffIds.EnergyRate] = new()
        {
            Start = static buff => buff.bearer.Team.energyRate += buff.Value,
            End = static buff => buff.bearer.Team.energyRate -= buff.Value,
        },
        [BuffIds.UltimatePrice] = Changes(ByValue(static data => data.EsoEnergyRate)),
        [BuffIds.FixedUltimatePrice] = Changes(ByValue(static data => data.EsoEnergyRate)),

        [10047] = Does(static buff => buff.bearer.skills.AddNormalCasts(1)),
        [10089] = Does(static buff => buff.bearer.target.ClearNormalTarget()),
        [20010] = AnotherCast(SkillTypeEnum.E_Esoteric),
        [20011] = AnotherCast(SkillTypeEnum.E_Normal),
        [10079] = Does(static buff => buff.bearer.skills.ClearEsoSkillCD()),
        [20013] = new()
        {
            Start = static buff =>
            {
                buff.Given = (int)buff.Value;
                buff.bearer.skills.SetEsoSkillCDTime(buff.Given);
            },
            End = static buff => buff.bearer.skills.SetEsoSkillCDTime(-buff.Given),
        },

        [10090] = Changes(new Change(
            static (buff, amount) => buff.bearer.hurt.stateNeg.nocontrol += (int)amount,
            static (buff, amount) => buff.bearer.hurt.stateNeg.nocontrol -= (int)amount,
            static buff => buff.Value)),
        [20016] = Changes(ByWhole(static data => data.burnRoundEx)),
        [20021] = Does(static buff => buff.bearer.buffs.RemoveTypeBuff(BuffTypeEnum.E_ControlBuff)),
        [20024] = Does(static buff =>
        {
            if (!buff.bearer.buffs.RemoveTypeBuff(BuffTypeEnum.E_ControlBuff, count: buff.Whole))
                buff.bearer.buffs.RemoveTypeBuff(BuffTypeEnum.E_Debuff, count: buff.Whole);
        }),
    };

    /// <summary>Chance that a cast is followed by another one.</summary>
    static BuffKind AnotherCast(SkillTypeEnum type)
    {
        return Changes(new Change((buff, amount) => Add(buff.bearer, amount), (buff, amount) => Add(buff.bearer, -amount), static buff => buff.Value));

        void Add(RoleBase role, float chance)
        {
            if (role.skills.mSkillList.FirstOrDefault(skill => skill.skillType == type && skill.row.data.is_first) is { } skill) skill.castExRate += chance;
        }
    }
}
