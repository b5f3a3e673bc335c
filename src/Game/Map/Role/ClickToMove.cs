using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The player's role on the map. Taps send him somewhere, and what he reaches he uses.</summary>
public sealed partial class ClickToMove : TUSingleton<ClickToMove>, IWalker
{
    /// <summary>A tapped point counts as reached from here.</summary>
    const float PointReach = .1f;

    public MapAgent agent { get; private set; } = null!;
    public Collider roleCollider { get; private set; } = null!;
    /// <summary>A leap carries him: he neither listens nor bumps into anybody.</summary>
    public bool IsJump { get; private set; }
    /// <summary>Off while he is being put somewhere, or called into a fight.</summary>
    public bool mCanMove { get; private set; }

    bool isPressed;

    /// <summary>Puts the hero that the player walks with on the map.</summary>
    public static ClickToMove Create(uint heroId, Vector2 place, SceneObject map)
    {
        var role = new SceneObject($"Actor_{heroId}", map) { Tag = "Player", LocalPosition = new(place, 0) };
        Animator? figure = MapFigure.Create(heroId, role) ?? MapFigure.Create(ResHeroData.MainHero, role);
        role.Add(new CircleCollider { Radius = .35f, Offset = new(0, .3f), Enabled = false });
        role.Add(new MapAgent { Animator = figure, MaxSpeed = MapSceneSys.Instance.roleSpeed });
        if (figure != null) role.Add<FootLine>().Add(figure.Get<SpriteRenderer>()!);
        return role.Add<ClickToMove>();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        (agent, roleCollider) = (Get<MapAgent>()!, Get<Collider>()!);
        UIInputSys.Instance.Walker = this;
    }

    protected override void OnDestroyed()
    {
        if (UIInputSys.Instance?.Walker == this) UIInputSys.Instance.Walker = null;
        base.OnDestroyed();
    }

    public void RoleStopMove() => agent.Stop();

    public void SetRoleCanMove(bool canMove) => mCanMove = canMove;

    public void EnableRoleCollider(bool enable) => roleCollider.Enabled = enable;

    protected override void OnUpdate()
    {
        if (IsJump) return;
        if (CGameRoot.HasSystemOn2()) RoleStopMove();
        if (Pointer.IsOverInterface || !Input.HasTouch)
        {
            isPressed = false;
            return;
        }
        isPressed |= Input.Pressed(0);
        if (isPressed && Input.Released(0)) Clickmove(Input.PointPosition);
    }

    /// <summary>Goes where the player has tapped, or to whom.</summary>
    public void Clickmove(Vector2 pixel)
    {
        if (CameraFollow.theCamera?.ToWorld(pixel) is not { } place || WalkArea.Current is not { } area) return;
        if (area.IsWalkable(place) && mCanMove) agent.SetDestination(place, PointReach);
    }

    // What the stick and the hand ask for.
    bool IWalker.HasReach => false;
    void IWalker.Reach() { }
    void IWalker.WalkTo(Vector2 pixel) => Clickmove(pixel);
    void IWalker.Stop() => RoleStopMove();

    void IWalker.Step(Vector2 way)
    {
        if (mCanMove && !IsJump) agent.SetDestination(agent.Position + way, PointReach);
    }
}
