using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Walks somebody over the map, and has him look where he goes.</summary>
public class MapAgent : PathAgent
{
    /// <summary>A direction counts from this share of its length on.</summary>
    const float Slant = .3f;

    string played = "";

    /// <summary>The figure that moves; without one nothing is seen of it.</summary>
    public Animator? Animator
    {
        get;
        set => (field, played) = (value, "");
    }

    /// <summary>Whenever he doesn't walk.</summary>
    public bool Sits { get; set; }

    public EMapDir moveDir { get; private set; } = EMapDir.down;

    public void PlayAnimation(AnimationType deed, Vector2 towards)
    {
        moveDir = GetActorDir(towards);
        PlayAnimation(deed);
    }

    /// <summary>Stands and looks that way.</summary>
    public void Face(EMapDir side)
    {
        moveDir = side;
        PlayAnimation(AnimationType.Idle);
    }

    /// <summary>The same side as before.</summary>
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

/// <summary>Everybody but the player looks in four directions only.</summary>
public sealed class RoleAgent : MapAgent
{
    public override EMapDir GetActorDir(Vector2 way) => Facing(way);

    /// <summary>Half way between two sides is still up, to the right, or down.</summary>
    public static EMapDir Facing(Vector2 way)
    {
        if (Math.Abs(way.X) <= way.Y || way == Vector2.Zero) return EMapDir.top;
        if (way.X > 0) return -way.Y <= way.X ? EMapDir.right : EMapDir.down;
        return way.Y <= way.X ? EMapDir.down : EMapDir.left;
    }
}
