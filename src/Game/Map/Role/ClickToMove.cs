using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// The player's role on the map. Taps send him somewhere, and what he reaches he uses. Taps are in ClickToMove.Taps.cs, what he does by himself
/// in ClickToMove.Auto.cs; whom he is on his way to says <see cref="Aim"/>.
/// </summary>
public sealed partial class ClickToMove : TUSingleton<ClickToMove>, IWalker, ITouch
{
    internal const float BodyRadius = .35f, BodyHeight = .3f;

    public MapAgent agent { get; private set; } = null!;
    public Collider roleCollider { get; private set; } = null!;
    /// <summary>A leap carries him: he neither listens nor bumps into anybody.</summary>
    public bool IsJump { get; private set; }
    /// <summary>Off while he is being put somewhere, or called into a fight.</summary>
    public bool mCanMove { get; private set; }

    /// <summary>Whoever comes back to where he was isn't drawn into a fight again, nor carried off by a cloud, before he has taken a step.</summary>
    Vector2 startedAt;

    static MapSceneSys Map => MapSceneSys.Instance;
    static MapData? mapdata => Map.gridMapMgr?.mapData;

    /// <summary>Puts the hero that the player walks with on the map.</summary>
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

    /// <summary>Where the task goes on; null for nowhere.</summary>
    public void ShowTaskTips(SceneObject? target) => Get<TaskArrow>()!.Target = target;

    public void RoleStopMove() => agent.Stop();
    public void SetRoleCanMove(bool canMove) => mCanMove = canMove;
    public void EnableRoleCollider(bool enable) => (roleCollider.Enabled, startedAt) = (enable, agent.Position);

    protected override void OnUpdate()
    {
        if (IsJump) return;
        if (CGameRoot.HasSystemOn2())
        {
            Aim.Meet(Incident.Page);
            RoleStopMove();
        }
        UpdateRoleAuto();
        if (Aim.Now?.Whom is { } plant && mCanMove && !IsBusy && !CGameRoot.HasSystemOn2()) GoTo(plant);
        ReadTaps();
        LightUpPointed();
    }

    /// <summary>Somebody stands in his way, or something lies there.</summary>
    void ITouch.OnEntered(Collider other)
    {
        if (other.Object.Layer == MapLayers.Picked || other.Object.GetAbove<Plant2D>() is not { } plant) return;
        if (plant is Monster2D or FlyPos2D && agent.Position == startedAt) return;
        if (plant is Monster2D foe)
        {
            if (MapSceneSys.Instance.LetsGo(plant.uid)) return;
            if (!IsJump) RoleStopMove();
            if (plant is MonsterBoss2D or MonsterSealed2D && MainGamePageSys.Instance.autoMove) return;
            if (foe == Aim.Now?.Whom) Aim.Meet(Incident.There);
            agent.PlayAnimation(AnimationType.Idle, plant.Position - agent.Position);
        }
        plant.Tigger();
    }
}
