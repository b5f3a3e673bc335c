using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Walks a figure over the map and turns it to where it goes.</summary>
public class MapAgent : PathAgent
{
    /// <summary>Share of a direction's length from which on it counts as left, right, up or down.</summary>
    const float Slant = .3f;

    string played = "";

    /// <summary>The figure that moves; null while it isn't there.</summary>
    public Animator? Animator
    {
        get;
        set => (field, played) = (value, "");
    }

    /// <summary>True when the figure sits whenever it doesn't walk.</summary>
    public bool Sits { get; set; }

    public EMapDir moveDir { get; private set; } = EMapDir.down;

    public void PlayAnimation(AnimationType deed, Vector2 towards)
    {
        moveDir = GetActorDir(towards);
        PlayAnimation(deed);
    }

    public void Face(EMapDir side)
    {
        moveDir = side;
        PlayAnimation(AnimationType.Idle);
    }

    /// <summary>Plays a movement without turning.</summary>
    public void PlayAnimation(AnimationType deed, bool anew = false)
    {
        string clip = MapClips.Of(deed == AnimationType.Idle && Sits ? AnimationType.Sit : deed, moveDir);
        if (!Animator.Exists() || clip == played && !anew) return;
        played = clip;
        Animator.CrossFade(clip);
    }

    public virtual EMapDir GetActorDir(Vector2 way)
    {
        int across = way.X < -Slant ? 1 : way.X > Slant ? 2 : 0;
        return (EMapDir)(across + (way.Y > Slant ? 3 : way.Y < -Slant ? 6 : 0));
    }

    public override void Stop()
    {
        base.Stop();
        PlayAnimation(AnimationType.Idle);
    }

    protected override void OnUpdate()
    {
        if (!IsWalking) return;
        base.OnUpdate();
        if (IsWalking && Velocity != Vector2.Zero) PlayAnimation(AnimationType.Move, MovingDirection);
    }
}

/// <summary>The agent of monsters and NPCs, who look in four directions only.</summary>
public sealed class RoleAgent : MapAgent
{
    public override EMapDir GetActorDir(Vector2 way) => Facing(way);

    /// <summary>A direction half way between two sides counts as up, right or down.</summary>
    public static EMapDir Facing(Vector2 way)
    {
        if (Math.Abs(way.X) <= way.Y || way == Vector2.Zero) return EMapDir.top;
        if (way.X > 0) return -way.Y <= way.X ? EMapDir.right : EMapDir.down;
        return way.Y <= way.X ? EMapDir.down : EMapDir.left;
    }
}
