/*
 * Defines the buffs that act on energy, cool-downs, extra casts and other buffs. Some act once
 * through `Start`; others last, and undo themselves through `End` or a `Change`. Energy and its
 * rate belong to the side, so they reach the bearer's whole team.
 */
namespace Qelmarch.Game;

// Buffs that change energy, cool-downs and casts.
static partial class BuffKinds
{
    /// <summary>
    /// `EnergyRate` reads `Value` again at its end, so the two readings must agree. Both ultimate
    /// prices add to `EsoEnergyRate`; `BuffManager.Lay` refuses the plain one while the fixed one
    /// is carried.
    /// </summary>
    static Dictionary<uint, BuffKind> Skills => new()
    {
        [BuffIds.Energy] = Does(static buff => buff.bearer.battle.AddEnergy(buff.bearer.camp, Calculator.WholePart(buff.AmountOf(100)))),
        [BuffIds.EnergyRate] = new()
        {
            Start = static buff => buff.bearer.Team.energyRate += buff.Value,
            End = static buff => buff.bearer.Team.energyRate -= buff.Value,
        },
        [BuffIds.UltimatePrice] = Changes(ByValue(static data => data.EsoEnergyRate)),
        [BuffIds.FixedUltimatePrice] = Changes(ByValue(static data => data.EsoEnergyRate)),

        [ExtraNormalAttack] = Does(static buff => buff.bearer.skills.AddNormalCasts(1)),
        [ForgetsTarget] = Does(static buff => buff.bearer.target.ClearNormalTarget()),
        [AnotherUltimate] = AnotherCast(SkillTypeEnum.E_Esoteric),
        [AnotherNormalAttack] = AnotherCast(SkillTypeEnum.E_Normal),
        [UltimateIsReady] = new()
        {
            Start = static buff => buff.bearer.skills.ClearEsoSkillCD(),
            IsUsedUp = static buff => buff.bearer.skills.GetEsoSkillCD() > 0,
        },
        [UltimateCoolDown] = new()
        {
            Start = static buff =>
            {
                // Kept so that the end takes back the same whole number: 2.7 gives 2, then -2.
                buff.Given = (int)buff.Value;
                buff.bearer.skills.SetEsoSkillCDTime(buff.Given);
            },
            End = static buff => buff.bearer.skills.SetEsoSkillCDTime(-buff.Given),
        },

        [DebuffsCannotBeResisted] = Changes(new Change(
            static (buff, amount) => buff.bearer.hurt.stateNeg.nocontrol += (int)amount,
            static (buff, amount) => buff.bearer.hurt.stateNeg.nocontrol -= (int)amount,
            static buff => buff.Value)),
        [LongerFires] = Changes(ByWhole(static data => data.burnRoundEx)),
        [EndsControl] = Does(static buff => buff.bearer.buffs.RemoveTypeBuff(BuffTypeEnum.E_ControlBuff)),
        [EndsOneDebuff] = Does(static buff =>
        {
            // The result tells whether a control buff went; only if none did are ordinary debuffs
            // removed.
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
            // Changes only the first skill of this type whose row is marked `is_first`. A fighter
            // without one is left as is, both at the start and at the end.
            if (role.skills.mSkillList.FirstOrDefault(skill => skill.skillType == type && skill.row.data.is_first) is { } skill) skill.castExRate += chance;
        }
    }
}
