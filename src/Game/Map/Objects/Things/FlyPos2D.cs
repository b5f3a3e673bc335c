using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A fly point: it carries the role to the other point with the same number.</summary>
public sealed class FlyPos2D : Plant2D
{
    [Ref(typeof(ResGameResInfo))] const uint Spring = 11200007;
    const float Foot = -.1f, Width = 1.5f, Height = .5f, PrepareSeconds = 1, LongestSeconds = .6f;

    const float Near = 1;

    bool isArmed;

    /// <summary>Number that two fly points share.</summary>
    public int flyId => Place.Id;

    /// <summary>The role has to walk onto it.</summary>
    public override float GetRadio => .3f;

    protected override bool IsPlant() => true;

    protected override float? OnPlant(SceneObject look)
    {
        MapLook.Effect(look, Line, Spring, Foot, scale: Width);
        return Height;
    }

    /// <summary>Arms the point, unless the role has just landed here or only passes: a jump would throw it back again and again.</summary>
    protected override void OnTrigger() => isArmed = Map.HasEnterMap && ClickToMove.Instance is { IsJump: false } role && IsNear(role.agent.Goal);

    /// <summary>A tap starts the jump even when the role has just landed here.</summary>
    public override void OnReached(ClickToMove role) => isArmed = true;

    protected override void OnUpdate()
    {
        if (isArmed && ClickToMove.Instance is { IsJump: false } role && IsNear(role.agent.Position)) Prepare(role);
    }

    bool IsNear(Vector2 place) => Vector2.Distance(Position, place) < Near;

    void Prepare(ClickToMove role)
    {
        isArmed = false;
        role.RoleStopMove();
        ProgressSys.Show(GameUtil.GetText(MapTexts.Jump), PrepareSeconds, true, isReady =>
        {
            if (isReady && Map.gridMapMgr?.mapData?.GetFlyPos(this) is { } end) role.JumpTo(end.Position, LongestSeconds);
        });
    }
}
