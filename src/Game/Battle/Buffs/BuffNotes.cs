/*
 * Looks up a buff's id in a fixed table and logs the matching text, filled in with the numbers,
 * only while DebugX.openLog is on.
 */
namespace Qelmarch.Game;

/// <summary>Lines of the debug log about buffs that begin or end. {0} is the amount of the change, {1} the value of the buff as a share.</summary>
static class BuffNotes
{
    /// <summary>
    /// A null Ends keeps the end of such a buff out of the log. Texts may leave out {0} or {1},
    /// because string.Format ignores arguments without a place.
    /// </summary>
    static readonly Dictionary<uint, (string Begins, string? Ends)> Lines = new()
    {
        [BuffKinds.CritChance] = ("提高暴击率+{0}", null),
        [BuffKinds.InnerAttack] = ("内功提高={0} buffvalue2={1}", null),
        [BuffKinds.DamageDealt] = ("额外伤害++{0}", "额外伤害--{0}"),
        [BuffKinds.DamageReduction] = ("减伤++{0}", null),
        [BuffKinds.NormalAttackDamage] = ("普攻额外伤害++{0}", "普攻额外伤害--{0}"),
        [BuffKinds.DamageReductionLimit] = ("减伤上限++{0}", null),
        [BuffKinds.BothDefences] = ("双抗", null),
        [BuffKinds.DamageToBurning] = ("灼烧增伤++{0}", "灼烧增伤---{0}"),
        [BuffKinds.NormalAttackRatio] = ("修改普攻系数++{0}", "修改普攻系数--{0}"),
        [BuffKinds.UltimateRatio] = ("修改奥义系数++{0}", "修改奥义系数--{0}"),
        [BuffKinds.ChaseRatio] = ("修改追打系数++{0}", "修改追打系数--{0}"),
        [BuffKinds.DamageReductionByWounds] = ("生命越低减伤越高++{0}", "生命越低减伤越高--"),
    };

    public static void Write(BuffBase buff, float amount, bool begins)
    {
        if (!DebugX.openLog || !Lines.TryGetValue(buff.id, out (string Begins, string? Ends) line)) return;
        // For an amount of 5, DamageDealt gives 额外伤害++5 at its beginning and 额外伤害--5 at its end;
        // CritChance logs only its beginning.
        if ((begins ? line.Begins : line.Ends) is { } text) DebugX.Log(string.Format(text, amount, buff.Share));
    }

    public static void WriteBurning(RoleBase role)
    {
        if (DebugX.openLog) DebugX.Log($"灼烧{role.camp}");
    }
}
