namespace Qelmarch.Game;

/// <summary>One buff that somebody carries. What it does is its kind's affair.</summary>
public sealed class BuffBase
{
    readonly BuffKind kind;
    /// <summary>What each of its changes has added.</summary>
    readonly float[] amounts;
    int lived;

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
    /// <summary>How it was laid: value, chance, rounds.</summary>
    public readonly SkillBuffGroup group;

    public uint id => row.data.id;
    /// <summary>Good or bad, as what was to be laid: a bad one may lay the loss of something good in its place.</summary>
    public BuffTypeEnum Type => (TableResMgr.GetRecordById<ResBuffData>(group.id) ?? row).type;
    /// <summary>Whoever loses by it has another word for it.</summary>
    public string ToldName => group.buff_value < 0 ? row.name2 : row.name;
    /// <summary>Whoever walks a list of buffs may meet some that have ended on the way.</summary>
    public bool IsActive { get; private set; }
    /// <summary>Laid in this round.</summary>
    internal bool IsFresh { get; private set; } = true;
    internal bool MindsFire => kind.MindsFire;

    internal int Level { get; }
    /// <summary>What the moment that laid it has handed over: how much life was stolen in vain.</summary>
    internal float Passed { get; }
    /// <summary>What its start has really given, for its end to take back.</summary>
    internal int Given { get; set; }

    /// <summary>The group's value as it stands, and as a share.</summary>
    internal int Whole => (int)group.buff_value;
    internal float Share => group.buff_value * .01f;
    /// <summary>A plain amount, or a share that grows with the skill.</summary>
    internal float Value => group.IsAdd() ? Whole : Calculator.CalBuffValue(Share, Level);
    /// <summary>A plain amount, or such a share of something.</summary>
    internal float Of(float basis) => group.IsAdd() ? Whole : Calculator.CalBuffDamg(basis, Share, Level);

    internal void Begin()
    {
        IsActive = true;
        Change();
        kind.Start?.Invoke(this);
    }

    internal void End()
    {
        IsActive = false;
        for (int i = 0; i < amounts.Length; i++) kind.Changes[i].TakeBack(this, amounts[i]);
        kind.End?.Invoke(this);
    }

    /// <summary>Somebody has caught fire, or burns no longer.</summary>
    internal void Reweigh()
    {
        for (int i = 0; i < amounts.Length; i++) kind.Changes[i].TakeBack(this, amounts[i]);
        Change();
    }

    void Change()
    {
        // All of them first: one must not count what the other has just added.
        for (int i = 0; i < amounts.Length; i++) amounts[i] = kind.Changes[i].By(this);
        for (int i = 0; i < amounts.Length; i++) kind.Changes[i].Add(this, amounts[i]);
    }

    /// <summary>How many it lasts; 0: until something ends it.</summary>
    int Rounds => id == BuffIds.Burning && group.mRound > 0 ? group.mRound + (int)caster.data.burnRoundEx : group.mRound;
    internal int RoundsLeft => Rounds == 0 ? 0 : Rounds - lived;

    /// <summary>A round begins. False: its time is over.</summary>
    internal bool LivesOn()
    {
        IsFresh = false;
        if (group.is_one && lived > 0) return false;
        if (Rounds != 0 && ++lived >= Rounds) return false;
        if (kind.EachRound && !bearer.IsDown) kind.Start?.Invoke(this);
        return true;
    }
}
