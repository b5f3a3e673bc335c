namespace Qelmarch.Game;

/// <summary>Buff on a fighter. Its kind says what it does.</summary>
public sealed class BuffBase
{
    readonly BuffKind kind;
    /// <summary>Amount that each change has added.</summary>
    readonly float[] amounts;
    /// <summary>Rounds that have begun since the buff was laid.</summary>
    int roundsLived;

    internal BuffBase(ResBuffData row, RoleBase bearer, RoleBase caster, SkillInstance? skill, SkillBuffGroup group, float passed)
    {
        (this.row, this.bearer, this.caster, this.skill, this.group, Passed) = (row, bearer, caster, skill, group, passed);
        kind = BuffKinds.Of(id);
        amounts = new float[kind.Changes.Length];
        Level = skill is { row.data.can_lvup: true } ? skill.level : 1;
    }

    public readonly ResBuffData row;
    public readonly RoleBase bearer, caster;
    public readonly SkillInstance? skill;
    /// <summary>Value, chance and rounds with which it was laid.</summary>
    public readonly SkillBuffGroup group;

    public uint id => row.data.id;
    /// <summary>Type of the buff that was to be laid. The row may be another buff that was laid in its place.</summary>
    public BuffTypeEnum Type => (TableResMgr.GetRecordById<ResBuffData>(group.id) ?? row).type;
    /// <summary>Name of the buff; rows have a second one for values below 0.</summary>
    public string ShownName => group.buff_value < 0 ? row.name2 : row.name;
    public string ShownDescription => group.buff_value < 0 ? row.desc2 : row.desc;
    /// <summary>False once the buff has ended. Copies of the list may still hold it.</summary>
    public bool IsActive { get; private set; }
    /// <summary>True until the next round begins.</summary>
    internal bool IsFresh { get; private set; } = true;
    internal bool DependsOnFire => kind.DependsOnFire;
    internal bool IsUsedUp => kind.IsUsedUp?.Invoke(this) == true;

    internal int Level { get; }
    /// <summary>Amount that the moment handed over, such as health that was stolen in excess.</summary>
    internal float Passed { get; }
    /// <summary>Amount that the start has given, so that the end can take it back.</summary>
    internal int Given { get; set; }

    /// <summary>Value of the group as a whole number.</summary>
    internal int Whole => (int)group.buff_value;
    /// <summary>Value of the group, a percentage, as a share.</summary>
    internal float Share => group.buff_value * .01f;
    /// <summary>Amount, or a share that grows with the level of the skill.</summary>
    internal float Value => group.IsAdd() ? Whole : Calculator.CalBuffValue(Share, Level);
    /// <summary>Amount, or a share of `basis` that grows with the level of the skill.</summary>
    internal float AmountOf(float basis) => group.IsAdd() ? Whole : Calculator.CalBuffDamg(basis, Share, Level);

    internal void Begin()
    {
        IsActive = true;
        Change();
        BuffNotes.Write(this, amounts.FirstOrDefault(), begins: true);
        kind.Start?.Invoke(this);
    }

    internal void End()
    {
        IsActive = false;
        BuffNotes.Write(this, amounts.FirstOrDefault(), begins: false);
        for (int i = 0; i < amounts.Length; i++) kind.Changes[i].TakeBack(this, amounts[i]);
        kind.End?.Invoke(this);
    }

    /// <summary>Computes the changes anew after a fighter has caught fire or stopped burning.</summary>
    internal void Recompute()
    {
        for (int i = 0; i < amounts.Length; i++) kind.Changes[i].TakeBack(this, amounts[i]);
        Change();
    }

    void Change()
    {
        // All amounts are computed first: they must not include each other.
        for (int i = 0; i < amounts.Length; i++) amounts[i] = kind.Changes[i].AmountOf(this);
        for (int i = 0; i < amounts.Length; i++) kind.Changes[i].Add(this, amounts[i]);
    }

    /// <summary>Rounds that the buff lasts; 0 when it has no end of its own.</summary>
    int Rounds => id == BuffIds.Burning && group.mRound > 0 ? group.mRound + (int)caster.data.burnRoundEx : group.mRound;
    internal int RoundsLeft => Rounds == 0 ? 0 : Rounds - roundsLived;

    /// <summary>Begins a round. False when the buff has to end.</summary>
    internal bool BeginRound()
    {
        IsFresh = false;
        if (group.is_one && roundsLived > 0) return false;
        if (Rounds != 0)
        {
            roundsLived++;
            if (roundsLived >= Rounds) return false;
        }
        if (kind.EachRound && !bearer.IsDown) kind.Start?.Invoke(this);
        return true;
    }
}
