using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Phase of a cast, such as the approach or the hit.</summary>
abstract class AttackPhase(RoleBase role, SkillInstance skill)
{
    double begun = -1;

    protected RoleBase Role => role;
    protected SkillInstance Skill => skill;
    protected abstract float Duration { get; }
    protected float Elapsed => (float)(role.battle.Now - begun);

    /// <summary>Runs a step. False when the phase is over.</summary>
    public bool Update()
    {
        if (begun < 0)
        {
            begun = role.battle.Now;
            Start();
        }
        if (Elapsed < Duration)
        {
            Move();
            return true;
        }
        End();
        return false;
    }

    protected virtual void Start() { }
    protected virtual void Move() { }
    protected virtual void End() { }
}

/// <summary>Wind-up before a chase or a team skill.</summary>
sealed class AttackStartPhase(RoleBase role, SkillInstance skill) : AttackPhase(role, skill)
{
    const float ChaseSeconds = .3f, TeamSkillSeconds = 1;

    protected override float Duration => Skill.skillType == SkillTypeEnum.E_Chase ? ChaseSeconds : TeamSkillSeconds;

    protected override void Start()
    {
        if (Skill.skillType == SkillTypeEnum.E_Passive) Role.battle.scene.ShowSplash(Skill);
    }
}

/// <summary>Dash to another position.</summary>
abstract class AttackDash(RoleBase role, SkillInstance skill) : AttackPhase(role, skill)
{
    Vector2 from;

    protected override float Duration => .1f;
    protected abstract Vector2 To { get; }

    protected override void Start() => from = Role.Position;
    protected override void Move() => Role.Position = Vector2.Lerp(from, To, Elapsed / Duration);
    protected override void End() => Role.Position = To;
}

sealed class AttackApproachPhase(RoleBase role, SkillInstance skill) : AttackDash(role, skill)
{
    protected override Vector2 To => Skill.SkillCastPos;

    protected override void Start()
    {
        base.Start();
        if (Skill.CastPlace is CastPlace.FirstTarget or CastPlace.RowOfTarget) Role.SortingOrder = Skill.skillTargets[0].SortingOrder + 1;
    }
}

sealed class AttackLeavePhase(RoleBase role, SkillInstance skill) : AttackDash(role, skill)
{
    protected override Vector2 To => Role.StandPosition;

    protected override void Start()
    {
        base.Start();
        Role.SortingOrder = Role.StandingOrder;
        Role.Play(SkillManager.Idle);
    }
}

/// <summary>Movement with the hit, which lands at a share of the movement's length. So that length matters also without a scene.</summary>
sealed class AttackHitPhase(RoleBase role, SkillInstance skill) : AttackPhase(role, skill)
{
    readonly float length = skill.MovementSeconds;

    protected override float Duration => length + (Skill.row.data.shill_move ? SkillEvtFlush.Seconds : 0);

    protected override void Start()
    {
        ResSkillInfo row = Skill.row.data;
        IBattleScene scene = Role.battle.scene;
        SkillEvtMgr timeline = Role.battle.timeline;
        float landing = row.hit_time * length;

        if (row.animation.Length > 0) Role.Play(row.animation, replay: true);
        if (row.conjure_clip != 0) scene.PlaySound(row.conjure_clip);
        // The caster's own effect begins with the movement, or with the hit when the caster has left the station.
        float conjureDelay = Skill.CastPlace == CastPlace.Own ? 0 : landing;
        if (row.conjure_fx != 0) timeline.Add(new SkillEvtFx(Skill, row.conjure_fx, at: null, row.conjure_follow), conjureDelay);
        if (row.fly_fx != 0) timeline.Add(new SkillEvtFx(Skill, row.fly_fx, Role.target.GetFlyFxPos(Skill), follow: false), landing);
        if (row.shill_move) timeline.Add(new SkillEvtFlush(Skill), landing);
        timeline.Add(new SkillEvtHit(Skill), landing);
    }
}
