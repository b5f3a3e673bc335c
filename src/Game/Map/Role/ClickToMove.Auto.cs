using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

// Automatic walking to the nearest monster, and jumps.
public sealed partial class ClickToMove
{
    const float IdleSeconds = 1, LongestJumpSeconds = 1.5f, JumpSecondsPerUnit = .1f, JumpHeight = 2.5f;
    /// <summary>Units between a monster and the place where a jump to it ends.</summary>
    const float LandingDistance = 2;

    /// <summary>Monsters that the role failed to reach. They are left out until it reaches another one.</summary>
    readonly List<Monster2D> exceptTargets = [];
    Monster2D? autoLockTarget;
    double roleAutoBeginTime;
    bool roleFree = true;

    /// <summary>True while the role walks, works, or is about to be sent somewhere.</summary>
    public bool IsBusy => isPressed || agent.IsWalking || CGameRoot.SystemIsOn(SystemEnum.Progress);

    /// <summary>Holds automatic walking back until the role's next walk, map or fight, or lets it begin after a second.</summary>
    [Promised]
    public void RoleRelax(bool free)
    {
        roleFree = free;
        if (free) roleAutoBeginTime = Clock.SinceStart;
    }

    /// <summary>Ends the walk to a monster that automatic walking has chosen.</summary>
    public void onStopAuto()
    {
        if (autoLockTarget != null) RoleStopMove();
        autoLockTarget = null;
    }

    void UpdateRoleAuto()
    {
        roleFree |= agent.IsWalking || !mCanMove;
        bool isFree = roleFree && Map.autoMove && mCanMove && !CGameRoot.HasSystemOn() && !IsBusy;
        if (!isFree)
        {
            roleAutoBeginTime = Clock.SinceStart;
            return;
        }
        if (Clock.SinceStart - roleAutoBeginTime <= IdleSeconds || mapdata is not { } map) return;
        autoLockTarget = map.GetNearMonster2D(agent.Position, exceptTargets);
        if (autoLockTarget != null) GoTo(autoLockTarget);
        else
        {
            exceptTargets.Clear();
            if (map.GetNearMonster2D(agent.Position, exceptTargets) is { } far) JumpTo(far);
        }
    }

    void JumpTo(Monster2D target)
    {
        if (WalkArea.Current is not { } area) return;
        Vector2 away = agent.Position - target.Position;
        if (away.Length() > 1e-5f) away = Vector2.Normalize(away);
        JumpTo(area.Nearest(target.Position + away * LandingDistance), LongestJumpSeconds);
    }

    /// <summary>Flies in an arc over everything that lies between.</summary>
    public void JumpTo(Vector2 end, float longestSeconds) => Run(FlyToPos(agent.Position, end, longestSeconds));

    IEnumerator FlyToPos(Vector2 begin, Vector2 end, float longestSeconds)
    {
        float seconds = Math.Min(Vector2.Distance(begin, end) * JumpSecondsPerUnit, longestSeconds);
        agent.Stop();
        IsJump = true;
        agent.PlayAnimation(AnimationType.Jump, end - begin);
        AudioManager.Instance.PlaySound(Sounds.Jump);
        for (float passed = 0; passed < seconds; passed += Clock.Step)
        {
            float share = passed / seconds;
            Object.WorldPosition = new(Vector2.Lerp(begin, end, share) + new Vector2(0, JumpHeight * MathF.Sin(MathF.PI * share)), 0);
            yield return null;
        }
        Object.WorldPosition = new(end, 0);
        agent.PlayAnimation(AnimationType.Idle, end - begin);
        AudioManager.Instance.PlaySound(Sounds.Land);
        yield return null;   // contacts at the landing place must still see the jump
        IsJump = false;
    }
}
