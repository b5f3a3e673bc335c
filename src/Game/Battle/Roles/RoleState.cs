using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Motion of a fighter's body after hits: flying, sliding, lying and returning. No turn begins meanwhile, and chases wait for some of
/// these motions.
/// </summary>
public sealed partial class RoleState(RoleBase role)
{
    /// <summary>Distance from a goal, in fight units, at which a fighter has arrived.</summary>
    const float Near = .01f;
    const float HurtSeconds = .5f, TopSeconds = .2f, GroundSeconds = 1, GetUpSeconds = .8f, MissSeconds = 1;
    /// <summary>Speed of the walk back to the station. It takes a second divided by this, however long it is.</summary>
    const float ReturnSpeed = 2;
    /// <summary>Speed of a fighter who is thrown away: the flight takes a second divided by this.</summary>
    const float ThrowSpeed = 10;
    /// <summary>Speed of a fighter who is thrown to the ground: the fall takes a second divided by this.</summary>
    const float SlamSpeed = 15;
    /// <summary>Share of the remaining way that a fighter who is thrown up covers per second.</summary>
    const float RiseSpeed = 10;
    /// <summary>Share of the remaining way that a fighter who is pushed back covers per second.</summary>
    const float SlideSpeed = 10;
    /// <summary>Share of the remaining way that a fighter who bounces off the ground covers per second.</summary>
    const float ReboundSpeed = 8;
    const float Gravity = 9.8f;
    /// <summary>Factor of the gravity for a fighter who falls out of the air.</summary>
    const float LightFall = 5;
    /// <summary>Factor of the gravity for a fighter who has bounced off the ground.</summary>
    const float HeavyFall = 15;
    /// <summary>Fight units by which a fighter bounces after a free fall.</summary>
    const float LightBounce = .5f;
    /// <summary>Fight units by which a fighter bounces who was thrown to the ground.</summary>
    const float HeavyBounce = 1;

    /// <summary>Time at which the present motion began.</summary>
    double since;
    Vector2 from, to;
    /// <summary>True when the fighter has bounced off the ground and falls for the last time.</summary>
    bool bounced;

    public ERoleOneState One { get; private set; }
    /// <summary>Effect of the last hit on the body.</summary>
    public OneStateEnum Attach { get; private set; }
    /// <summary>Height of the ground at the station.</summary>
    public float GroundY => role.StandPosition.Y;

    float Elapsed => (float)(role.Time - since);
    bool IsHome => Vector2.Distance(role.Position, role.StandPosition) < Near;
    bool IsInAir => role.Position.Y > GroundY + Near;

    public void Stand() => Enter(ERoleOneState.Normal, role.Position);

    /// <summary>Lets a fighter who dies in the air fall to the ground.</summary>
    public void Collapse()
    {
        if (IsInAir) Enter(ERoleOneState.FlyDownFree, OnGround(role.Position));
        else Stand();
    }

    public void WalkHome()
    {
        if (!IsHome) RunHome();
    }

    void RunHome() => Enter(ERoleOneState.ResetNormal, role.StandPosition, SkillManager.Run);

    /// <summary>Plays the reaction to a hit or a miss, unless the fighter flies or lies.</summary>
    public void React(ERoleOneState state, string clip)
    {
        if (role.IsDead || One is not (ERoleOneState.Normal or ERoleOneState.Hurt or ERoleOneState.Miss)) return;
        role.Play(clip, replay: true);
        if (One == ERoleOneState.Normal) Enter(state, role.Position);
    }

    public void Update()
    {
        switch (One)
        {
            case ERoleOneState.Normal:
                since = role.Time;
                Attach = OneStateEnum.E_None;
                break;
            case ERoleOneState.Hurt:
                if (Elapsed >= HurtSeconds) Enter(ERoleOneState.ResetNormal, role.StandPosition);
                break;
            case ERoleOneState.Miss:
                if (Elapsed >= MissSeconds) Enter(ERoleOneState.ResetNormal, role.StandPosition);
                break;
            case ERoleOneState.ResetNormal:
                if (GoStraight(ReturnSpeed)) role.ResetToStand();
                break;
            case ERoleOneState.FloatingUp:
                if (GoEased(RiseSpeed, hurries: true)) Enter(ERoleOneState.FloatingTop, to);
                break;
            case ERoleOneState.FloatingTop:
                if (Elapsed >= TopSeconds) FallFreely();
                break;
            case ERoleOneState.Fly:
                if (GoStraight(ThrowSpeed)) FallFreely();
                break;
            case ERoleOneState.FlyDownFree:
                if (Fall(LightFall)) Bounce(LightBounce);
                break;
            case ERoleOneState.FlyDownForce:
                if (GoStraight(SlamSpeed)) Bounce(HeavyBounce);
                break;
            case ERoleOneState.HitDownGround:
                ContinueBounce();
                break;
            case ERoleOneState.Ground:
                if (Elapsed >= GroundSeconds) Enter(ERoleOneState.GetUp, role.Position, SkillManager.GetUp);
                break;
            case ERoleOneState.GetUp:
                if (Elapsed < GetUpSeconds) break;
                if (IsHome) role.ResetToStand();
                else RunHome();
                break;
            case ERoleOneState.GoBack:
                if (GoEased(SlideSpeed)) Enter(ERoleOneState.GoBackOver, to);
                break;
            case ERoleOneState.GoBackOver:
                if (Elapsed >= HurtSeconds) RunHome();
                break;
        }
    }

    void FallFreely() => Enter(ERoleOneState.FlyDownFree, OnGround(role.Position), SkillManager.FloatingDown);

    void Bounce(float height) => Enter(ERoleOneState.HitDownGround, role.Position + new Vector2(0, height), SkillManager.Falling);

    /// <summary>Lets a fighter rise off the ground and fall again. Fallen fighters stay down.</summary>
    void ContinueBounce()
    {
        if (role.IsDead)
        {
            role.Position = OnGround(role.Position);
            Stand();
        }
        else if (!bounced)
        {
            if (!GoEased(ReboundSpeed, hurries: true)) return;
            bounced = true;
            since = role.Time;
            to = OnGround(to);
        }
        else if (Fall(HeavyFall))
            Enter(Attach == OneStateEnum.E_Back ? ERoleOneState.GoBackOver : ERoleOneState.Ground, role.Position, SkillManager.Falling);
    }

    void Enter(ERoleOneState state, Vector2 target, string? clip = null)
    {
        One = state;
        since = role.Time;
        from = role.Position;
        to = target;
        bounced = false;
        if (clip != null) role.Play(clip);
    }

    /// <summary>Moves straight to the goal. True on arrival.</summary>
    bool GoStraight(float speed)
    {
        float part = Vector2.Distance(role.Position, to) < Near ? 1 : Math.Min(Elapsed * speed, 1);
        role.Position = part < 1 ? Vector2.Lerp(from, to, part) : to;
        return part >= 1;
    }

    /// <summary>Moves to the goal and slows down on the way. True on arrival.</summary>
    /// <param name="hurries">True to move twice as fast over the last unit.</param>
    bool GoEased(float speed, bool hurries = false)
    {
        float left = Vector2.Distance(role.Position, to);
        if (left <= Near)
        {
            role.Position = to;
            return true;
        }
        if (hurries && left < 1) speed *= 2;
        role.Position = Vector2.Lerp(role.Position, to, Math.Min(speed * role.Step, 1));
        return false;
    }

    /// <summary>Falls faster and faster. True on the ground.</summary>
    bool Fall(float gravityFactor)
    {
        float y = role.Position.Y - Gravity * Elapsed * gravityFactor * role.Step;
        role.Position = role.Position with { Y = Math.Max(y, to.Y) };
        return y <= to.Y;
    }

    Vector2 OnGround(Vector2 at) => at with { Y = GroundY };
}
