using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Motion of a fighter's body after hits: flying, sliding, lying and returning. No turn begins meanwhile, and chases wait for some of
/// these motions.
/// </summary>
public sealed partial class RoleState(RoleBase role)
{
    const float Near = .01f, Gravity = 9.8f;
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
    const float LightFall = 5, HeavyFall = 15;

    double since;
    Vector2 from, to;
    bool bounced;

    public ERoleOneState One { get; private set; }
    /// <summary>Effect of the last hit on the body.</summary>
    public OneStateEnum Attach { get; private set; }
    /// <summary>Height of the ground at the station.</summary>
    public float GroundY => role.StandPosition.Y;

    float Elapsed => (float)(role.Time - since);
    bool IsHome => Vector2.Distance(role.Position, role.StandPosition) < Near;

    public void Stand() => Enter(ERoleOneState.Normal, role.Position);

    /// <summary>Lets a fighter who dies in the air fall to the ground.</summary>
    public void Collapse()
    {
        if (role.Position.Y > GroundY + Near) Enter(ERoleOneState.FlyDownFree, OnGround(role.Position));
        else Stand();
    }

    public void WalkHome()
    {
        if (!IsHome) Enter(ERoleOneState.ResetNormal, role.StandPosition, SkillManager.Run);
    }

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
            case ERoleOneState.Hurt when Elapsed >= HurtSeconds:
            case ERoleOneState.Miss when Elapsed >= MissSeconds:
                Enter(ERoleOneState.ResetNormal, role.StandPosition);
                break;
            case ERoleOneState.ResetNormal when GoStraight(ReturnSpeed):
                role.ResetToStand();
                break;
            case ERoleOneState.FloatingUp when GoEased(RiseSpeed, hurries: true):
                Enter(ERoleOneState.FloatingTop, to);
                break;
            case ERoleOneState.FloatingTop when Elapsed >= TopSeconds:
            case ERoleOneState.Fly when GoStraight(ThrowSpeed):
                Enter(ERoleOneState.FlyDownFree, OnGround(role.Position), SkillManager.FloatingDown);
                break;
            case ERoleOneState.FlyDownFree when Fall(LightFall):
                Enter(ERoleOneState.HitDownGround, role.Position + new Vector2(0, BounceLight), SkillManager.Falling);
                break;
            case ERoleOneState.FlyDownForce when GoStraight(SlamSpeed):
                Enter(ERoleOneState.HitDownGround, role.Position + new Vector2(0, BounceHeavy), SkillManager.Falling);
                break;
            case ERoleOneState.HitDownGround:
                HitGround();
                break;
            case ERoleOneState.Ground when Elapsed >= GroundSeconds:
                Enter(ERoleOneState.GetUp, role.Position, SkillManager.GetUp);
                break;
            case ERoleOneState.GoBack when GoEased(SlideSpeed):
                Enter(ERoleOneState.GoBackOver, to);
                break;
            case ERoleOneState.GetUp when Elapsed >= GetUpSeconds && IsHome:
                role.ResetToStand();
                break;
            case ERoleOneState.GetUp when Elapsed >= GetUpSeconds:
            case ERoleOneState.GoBackOver when Elapsed >= HurtSeconds:
                Enter(ERoleOneState.ResetNormal, role.StandPosition, SkillManager.Run);
                break;
        }
    }

    void HitGround()
    {
        if (role.IsDead)
        {
            role.Position = OnGround(role.Position);
            Stand();
        }
        else if (!bounced)
        {
            if (!GoEased(ReboundSpeed, hurries: true)) return;
            (bounced, since, to) = (true, role.Time, OnGround(to));
        }
        else if (Fall(HeavyFall))
            Enter(Attach == OneStateEnum.E_Back ? ERoleOneState.GoBackOver : ERoleOneState.Ground, role.Position, SkillManager.Falling);
    }

    void Enter(ERoleOneState state, Vector2 target, string? clip = null)
    {
        (One, since, from, to, bounced) = (state, role.Time, role.Position, target, false);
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
        role.Position = Vector2.Lerp(role.Position, to, Math.Min(speed * role.Step * (hurries && left < 1 ? 2 : 1), 1));
        return false;
    }

    bool Fall(float speed)
    {
        float y = role.Position.Y - Gravity * Elapsed * speed * role.Step;
        role.Position = role.Position with { Y = Math.Max(y, to.Y) };
        return y <= to.Y;
    }

    Vector2 OnGround(Vector2 at) => at with { Y = GroundY };
}
