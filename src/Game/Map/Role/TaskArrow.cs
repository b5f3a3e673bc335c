using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Points from the role to where the task goes on.</summary>
public sealed class TaskArrow : Component
{
    [Ref(typeof(ResGameResInfo))] const uint Arrow = 11200010;
    const float Ahead = .85f, Size = .7f;
    /// <summary>It turns about his belt: above his head and below his feet is as far as at his side.</summary>
    const float Belt = .3f, Taller = .35f;
    /// <summary>Whoever talks to somebody stands so near him.</summary>
    const float Found = 1.5f;

    SceneObject? arrow;

    /// <summary>Null: nothing to point at.</summary>
    public SceneObject? Target { get; set; }

    protected override void OnAfterUpdate()
    {
        if (!Target.Exists())
        {
            if (arrow != null) arrow.Active = false;
            return;
        }
        arrow ??= Make();
        Vector3 way = Target.WorldPosition - Object.WorldPosition;
        arrow.Active = way.Length() > Found && !CGameRoot.SystemIsOn(SystemEnum.Story);   // nor does it lie over who is talking
        arrow.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        arrow.LocalPosition = new(0, Belt + Taller * MathF.Max(0, way.Y / way.Length()), 0);
    }

    SceneObject Make()
    {
        var holder = new SceneObject("TaskArrow", Object);
        // Before him, not under his feet.
        var tip = new SceneObject("Tip", holder) { LocalPosition = new(Ahead, 0, 0), LocalScale = new(Size, Size, 1) };
        MapLook.Effect(tip, Get<FootLine>()!, Arrow, above: MapSky.Bright);
        return holder;
    }
}
