using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

// Automatic walking to the nearest monster, and jumps.
public sealed partial class ClickToMove
{
    /// <summary>Seconds that the role stands still before it walks to a monster by itself.</summary>
    const float IdleSeconds = 1;
    /// <summary>Most seconds that a jump to a monster takes.</summary>
    const float MaxJumpSeconds = 1.5f;
    const float JumpSecondsPerUnit = .1f;
    /// <summary>Units to which a jump rises over the straight line to its end.</summary>
    const float JumpHeight = 2.5f;
    /// <summary>Units between a monster and the place where a jump to it ends.</summary>
    const float LandingDistance = 2;

    /// <summary>Monsters that the role failed to reach. They are left out until it reaches another one.</summary>
    readonly List<Monster2D> exceptTargets = [];
    /// <summary>The monster to which the role walks by itself; null when the player chose the way.</summary>
    Monster2D? autoLockTarget;
    /// <summary>Time at which the role was last busy, in seconds since the start of the game.</summary>
    double lastBusyTime;
    /// <summary>Place where the last jump ends.</summary>
    Vector2 landing;
    /// <summary>False while <see cref="RoleRelax"/> holds automatic walking back.</summary>
    bool roleFree = true;

    /// <summary>True while the role walks, works, or is about to be sent somewhere.</summary>
    public bool IsBusy => isPressed || agent.IsWalking || CGameRoot.SystemIsOn(SystemEnum.Progress);

    /// <summary>Holds automatic walking back until the role's next walk, map or fight, or lets it begin after a second.</summary>
    [Promised]
    public void RoleRelax(bool free)
    {
        roleFree = free;
        if (free) lastBusyTime = Clock.SinceStart;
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
            lastBusyTime = Clock.SinceStart;
            return;
        }
        if (Clock.SinceStart - lastBusyTime <= IdleSeconds || mapdata is not { } map) return;
        autoLockTarget = map.GetNearMonster2D(agent.Position, exceptTargets);
        if (autoLockTarget != null)
        {
            GoTo(autoLockTarget);
            return;
        }
        // No monster is left that the role can reach on foot.
        exceptTargets.Clear();
        if (map.GetNearMonster2D(agent.Position, exceptTargets) is { } nearest) JumpTo(nearest);
    }

    /// <summary>Jumps to the ground in front of a monster.</summary>
    void JumpTo(Monster2D target)
    {
        if (WalkArea.Current is not { } area) return;
        Vector2 away = agent.Position - target.Position;
        if (away.Length() > 1e-5f) away = Vector2.Normalize(away);
        JumpTo(area.Nearest(target.Position + away * LandingDistance), MaxJumpSeconds);
    }

    /// <summary>Flies in an arc over everything that lies between.</summary>
    public void JumpTo(Vector2 end, float maxSeconds) => Run(FlyToPos(agent.Position, end, maxSeconds));

    IEnumerator FlyToPos(Vector2 begin, Vector2 end, float maxSeconds)
    {
        float seconds = Math.Min(Vector2.Distance(begin, end) * JumpSecondsPerUnit, maxSeconds);
        agent.Stop();
        landing = end;
        IsJump = true;
        agent.PlayAnimation(AnimationType.Jump, end - begin);
        AudioManager.Instance.PlaySound(Sounds.Jump);
        for (float passed = 0; passed < seconds; passed += Clock.Step)
        {
            float share = passed / seconds, height = JumpHeight * MathF.Sin(MathF.PI * share);
            Object.WorldPosition = new(Vector2.Lerp(begin, end, share) + new Vector2(0, height), 0);
            yield return null;
        }
        Object.WorldPosition = new(end, 0);
        agent.PlayAnimation(AnimationType.Idle, end - begin);
        AudioManager.Instance.PlaySound(Sounds.Land);
        yield return null;   // contacts at the landing place must still see the jump
        IsJump = false;
    }

    /// <summary>Ends a jump when the role touches a monster on the way: the fight hides the map, and the jump wouldn't go on after it.</summary>
    protected override void OnDisabled()
    {
        if (!IsJump) return;
        Object.WorldPosition = new(landing, 0);
        IsJump = false;
    }
}
