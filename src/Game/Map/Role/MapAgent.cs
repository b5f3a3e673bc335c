using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Walks a figure over the map and turns it to where it goes.</summary>
public class MapAgent : PathAgent
{
    /// <summary>Share of a direction's length from which on it counts as left, right, up or down.</summary>
    const float Slant = .3f;

    /// <summary>Name of the clip that the figure plays; empty for none.</summary>
    string played = "";

    /// <summary>The figure that moves; null while it isn't there.</summary>
    public Animator? Animator
    {
        get;
        set
        {
            field = value;
            played = "";
        }
    }

    /// <summary>True when the figure sits whenever it doesn't walk.</summary>
    public bool Sits { get; set; }

    public EMapDir moveDir { get; private set; } = EMapDir.down;

    /// <summary>Turns the figure and plays a movement.</summary>
    /// <param name="towards">Direction of any length.</param>
    public void PlayAnimation(AnimationType movement, Vector2 towards)
    {
        moveDir = GetActorDir(towards);
        PlayAnimation(movement);
    }

    public void Face(EMapDir side)
    {
        moveDir = side;
        PlayAnimation(AnimationType.Idle);
    }

    /// <summary>Plays a movement without turning.</summary>
    /// <param name="anew">True to begin a movement again that is played already.</param>
    public void PlayAnimation(AnimationType movement, bool anew = false)
    {
        if (movement == AnimationType.Idle && Sits) movement = AnimationType.Sit;
        string clip = MapClips.Of(movement, moveDir);
        if (!Animator.Exists() || clip == played && !anew) return;
        played = clip;
        Animator.CrossFade(clip);
    }

    /// <summary>The side to which a figure looks that moves in this direction.</summary>
    public virtual EMapDir GetActorDir(Vector2 way)
    {
        var side = EMapDir.center;
        if (way.X < -Slant) side = EMapDir.left;
        else if (way.X > Slant) side = EMapDir.right;
        if (way.Y > Slant) side += (int)EMapDir.top;
        else if (way.Y < -Slant) side += (int)EMapDir.down;
        return side;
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
