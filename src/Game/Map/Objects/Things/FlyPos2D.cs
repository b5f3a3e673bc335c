using System.Numerics;

namespace Qelmarch.Game;

/// <summary>A fly point: it carries the role to the other point with the same number.</summary>
public sealed class FlyPos2D : Plant2D
{
    [Ref(typeof(ResGameResInfo))] const uint Spring = 11200007;
    /// <summary>Height of the effect's picture over the object's place, in units.</summary>
    const float EffectHeight = -.1f;
    const float EffectScale = 1.5f, Height = .5f;
    /// <summary>Seconds that the role waits before it jumps.</summary>
    const float PrepareSeconds = 1;
    const float MaxJumpSeconds = .6f;
    /// <summary>Units from the point at which the role counts as standing on it.</summary>
    const float OnPoint = 1;

    /// <summary>True when the role jumps as soon as it stands here.</summary>
    bool isArmed;

    /// <summary>Number that two fly points share.</summary>
    public int flyId => Place.Id;

    /// <summary>The role has to walk onto it.</summary>
    public override float GetRadio => .3f;

    protected override bool IsPlant() => true;

    protected override float? OnPlant(SceneObject look)
    {
        MapLook.AddEffect(look, Line, Spring, EffectHeight, scale: EffectScale);
        return Height;
    }

    /// <summary>Arms the point when the role walks to it. A role that lands here would jump back at once, and one that only passes goes on.</summary>
    protected override void OnTrigger() => isArmed = Map.HasEnterMap && ClickToMove.Instance is { IsJump: false } role && IsAt(role.agent.Goal);

    /// <summary>A tap starts the jump even when the role has just landed here.</summary>
    public override void OnReached(ClickToMove role) => isArmed = true;

    protected override void OnUpdate()
    {
        if (isArmed && ClickToMove.Instance is { IsJump: false } role && IsAt(role.agent.Position)) PrepareJump(role);
    }

    bool IsAt(Vector2 place) => Vector2.Distance(Position, place) < OnPoint;

    void PrepareJump(ClickToMove role)
    {
        isArmed = false;
        role.RoleStopMove();
        if (CGameRoot.HasSystemOn2()) return;   // a page that has opened in this frame would be closed
        ProgressSys.Show(GameUtil.GetText(MapTexts.Jump), PrepareSeconds, true, isReady =>
        {
            if (isReady && Map.gridMapMgr?.mapData?.GetFlyPos(this) is { } end) role.JumpTo(end.Position, MaxJumpSeconds);
        });
    }
}
