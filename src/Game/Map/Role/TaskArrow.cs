using System.Numerics;

namespace Qelmarch.Game;

/// <summary>An arrow on the ground beside the role. It points to the goal of the current task, or to the passage towards it.</summary>
public sealed class TaskArrow : Component
{
    [Ref(typeof(ResGameResInfo))] const uint Arrow = 11200010;
    /// <summary>Units from the role's feet to the arrow.</summary>
    const float Distance = .85f;
    const float Size = .7f;
    /// <summary>The arrow is hidden when the goal is nearer than this, in units.</summary>
    const float NearGoal = 1.5f;

    SceneObject? arrow;

    /// <summary>Null when there is nothing to point to.</summary>
    public SceneObject? Target { get; set; }

    protected override void OnAfterUpdate()
    {
        Vector3 way = Target.Exists() ? Target.WorldPosition - Object.WorldPosition : Vector3.Zero;
        bool isShown = way.Length() > NearGoal;
        if (isShown) arrow ??= Make();
        if (arrow == null) return;
        arrow.Active = isShown;
        arrow.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
    }

    SceneObject Make()
    {
        var holder = new SceneObject("TaskArrow", Object);
        var tip = new SceneObject("Tip", holder) { LocalPosition = new(Distance, 0, 0), LocalScale = new(Size, Size, 1) };
        MapLook.AddEffect(tip, Get<FootLine>()!, Arrow, above: FootLine.Ground);
        return holder;
    }
}
