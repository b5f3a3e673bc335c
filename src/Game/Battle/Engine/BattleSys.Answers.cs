namespace Qelmarch.Game;

// How our side ends a ward of the other while its bearer stands.
public sealed partial class BattleSys
{
    /// <summary>Nobody ends what he hasn't seen at work.</summary>
    const int FirstAnswer = 2;
    const int HandsInHand = 2;
    internal const int Strikers = 3, StrikersOfEach = 2;
    /// <summary>Energy for whoever has ended it.</summary>
    const int Breath = 50;

    WardAnswer answer;
    int answersFrom;
    /// <summary>Who has done his part in this round, and whose ultimate the player has called for after a round without any.</summary>
    readonly HashSet<RoleBase> parts = [], called = [];
    /// <summary>In this round somebody has struck its bearer, or used his ultimate.</summary>
    bool isTouched, hasBurst;
    /// <summary>What they have lived by has just come to nothing: none of them has the nerve for an ultimate in this round.</summary>
    bool isGaping;

    /// <summary>For the whole last round nobody of ours has used his ultimate, though there was a ward to end.</summary>
    public bool HasHeldBack { get; private set; }

    void ExpectAnswer(SkillInstance ward)
    {
        if (ward.role.camp != CampType.E_RED) return;
        answer = setup.answer(ward);
        answersFrom = Math.Max((halfRounds + 1) / 2, FirstAnswer);   // the slowest lay theirs when a round has just begun
        foreach (RoleBase role in blue.roles) role.skills.FoilsFrom = answer == WardAnswer.Ultimate && setup.foils(role.resId, ward) ? answersFrom : 0;
    }

    /// <summary>After every skill that has landed.</summary>
    internal void TryAnswer(SkillInstance skill, RoleBase[] struck)
    {
        if (red.teamSkill is not { } ward || Round < answersFrom) return;
        RoleBase by = skill.role;
        isTouched |= !by.IsEnemy && struck.Contains(ward.role);
        if (answer switch
        {
            WardAnswer.Ultimate => skill.skillType == SkillTypeEnum.E_Esoteric && by.skills.Foils,
            WardAnswer.Spread => skill.main_skillid == ward.main_skillid && by == ward.role && struck.Length == 1
                && blue.roles.TrueForAll(static role => !role.IsDead),
            WardAnswer.HeldBack => skill.skillType == SkillTypeEnum.E_Esoteric && called.Remove(by),
            WardAnswer.HandInHand => HasAimed && blue.Hands >= HandsInHand,
            WardAnswer.Power or WardAnswer.Magic => HasAimed && !by.IsEnemy && struck.Contains(ward.role)
                && skill.Force == (answer == WardAnswer.Power ? FeatureEnum.E_Power : FeatureEnum.E_Magic) && parts.Add(by) && parts.Count >= Strikers,
            WardAnswer.BothForces => HasAimed && !by.IsEnemy && struck.Contains(ward.role) && parts.Add(by)
                && parts.CountBy(static role => role.feature).Count(static force => force.Value >= StrikersOfEach) > 1,
            _ => false,
        }) Foil(ward, by.IsEnemy ? struck.FirstOrDefault(static role => !role.IsEnemy) ?? blue.LiveRoles()[0] : by);
    }

    /// <summary>As a round begins: what the last one has shown.</summary>
    void CloseAnswers()
    {
        if (answer == WardAnswer.LeftAlone && red.teamSkill is { } ward && Round > answersFrom && !isTouched && HasAimed && SelectedTarget != ward.role
            && blue.HasLive) Foil(ward, blue.LiveRoles()[^1]);
        HasHeldBack = red.teamSkill != null && Round > answersFrom && !hasBurst;
        parts.Clear();
        isTouched = hasBurst = isGaping = false;
    }

    /// <summary>They stand there gaping, and ours get their breath back.</summary>
    void Foil(SkillInstance ward, RoleBase by)
    {
        isGaping = true;
        foreach (RoleBase role in red.LiveRoles()) role.skills.BreakUltimate(isFar: role == ward.role);
        EndTeamSkill(CampType.E_RED, by);
        AddEnergy(CampType.E_BLUE, Breath);
        var gape = new SkillBuffGroup { id = BuffIds.Daze, rate = 100, round = 2 };
        foreach (RoleBase role in red.LiveRoles()) role.buffs.AddBuff(by, null, gape.id, gape);
    }
}
