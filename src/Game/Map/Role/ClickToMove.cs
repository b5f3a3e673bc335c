using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The player's role on the map. It walks where the player taps, uses what it reaches, and fights monsters that it touches.</summary>
public sealed partial class ClickToMove : TUSingleton<ClickToMove>, IWalker, ITouch
{
    /// <summary>Radius of the circle with which the role touches map objects, in units.</summary>
    internal const float BodyRadius = .35f;
    /// <summary>Units from the role's feet up to the middle of the circle with which the role touches map objects.</summary>
    internal const float BodyHeight = .3f;

    public MapAgent agent { get; private set; } = null!;
    public Collider roleCollider { get; private set; } = null!;
    /// <summary>True while the role jumps: taps and automatic walking wait, and contacts don't stop the role.</summary>
    public bool IsJump { get; private set; }
    /// <summary>False while the map changes or a fight begins.</summary>
    public bool mCanMove { get; private set; }

    /// <summary>Place where the role last began to touch map objects. Monsters and fly points there only react after its first step.</summary>
    Vector2 startedAt;
    RoleGhost trail = null!;

    static MapSceneSys Map => MapSceneSys.Instance;
    static MapData? mapdata => Map.gridMapMgr?.mapData;

    /// <summary>Puts a hero on the map as the player's role.</summary>
    public static ClickToMove Create(uint heroId, Vector2 place, SceneObject map)
    {
        var role = new SceneObject($"Actor_{heroId}", map) { Tag = "Player", LocalPosition = new(place, 0) };
        Animator? figure = MapFigure.Create(heroId, role) ?? MapFigure.Create(ResHeroData.MainHero, role);
        role.Add(new CircleCollider { Radius = BodyRadius, Offset = new(0, BodyHeight), Enabled = false });
        role.Add(new MapAgent { Animator = figure, MaxSpeed = Map.roleSpeed });
        role.Add(new Covered { Figure = figure?.Get<SpriteRenderer>() });
        if (figure != null) role.Add<FootLine>().Add(figure.Get<SpriteRenderer>()!);
        role.Add<Footsteps>();
        role.Add<TaskArrow>();
        role.Add(new RoleGhost { Role = figure?.Get<SpriteRenderer>() });
        return role.Add<ClickToMove>();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        agent = Get<MapAgent>()!;
        roleCollider = Get<Collider>()!;
        trail = Get<RoleGhost>()!;
        UIInputSys.Instance.Walker = this;
    }

    protected override void OnDestroyed()
    {
        if (UIInputSys.Instance?.Walker == this) UIInputSys.Instance.Walker = null;
        base.OnDestroyed();
    }

    /// <param name="target">What the task arrow points to; null hides it.</param>
    public void ShowTaskTips(SceneObject? target) => Get<TaskArrow>()!.Target = target;

    public void RoleStopMove() => agent.Stop();
    public void SetRoleCanMove(bool canMove) => mCanMove = canMove;

    /// <summary>Lets the role touch map objects, or not.</summary>
    public void EnableRoleCollider(bool enable)
    {
        startedAt = agent.Position;
        roleCollider.Enabled = enable;
    }

    protected override void OnUpdate()
    {
        trail.IsShow = IsJump || agent.IsWalking && Map.IsHurried;
        if (IsJump) return;
        if (CGameRoot.HasSystemOn2()) RoleStopMove();
        UpdateRoleAuto();
        ReadTaps();
        LightUpPointed();
    }

    void ITouch.OnEntered(Collider other)
    {
        bool isAreaForTaps = other.Object.Layer == MapLayers.Picked;
        if (isAreaForTaps || other.Object.GetAbove<Plant2D>() is not { } plant) return;
        bool hasMoved = agent.Position != startedAt;
        if (plant is Monster2D monster) Touch(monster, hasMoved);
        else if (hasMoved || plant is not FlyPos2D) plant.Tigger();
    }

    void Touch(Monster2D monster, bool hasMoved)
    {
        if (!hasMoved || Map.LetsGo(monster.uid)) return;
        if (!IsJump) RoleStopMove();
        if (monster is MonsterBoss2D && Map.autoMove) return;
        agent.PlayAnimation(AnimationType.Idle, monster.Position - agent.Position);
        monster.Tigger();
    }
}
