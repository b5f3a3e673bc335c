using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Points from the role to where the task goes on.</summary>
public sealed class TaskArrow : Component
{
    [Ref(typeof(ResGameResInfo))] const uint Arrow = 11200010;
    const float Ahead = .85f, Size = .7f;
    /// <summary>Where somebody's face would be under it, it goes a step farther, or passes beside the whole crowd.</summary>
    const float Step = .15f, Farthest = 1.6f, Pace = 4;
    static readonly float[] Beside = [0, .6f, -.6f];
    /// <summary>It turns about his belt: above his head and below his feet is as far as at his side.</summary>
    const float Belt = .3f, Taller = .35f;
    /// <summary>Whoever talks to somebody stands so near him; and it doesn't point from behind him.</summary>
    const float Found = 1.5f, Before = Found - Ahead;

    SceneObject? arrow;
    SceneObject tip = null!;

    public bool IsAt(Vector2 place) => arrow is { Active: true } && Vector2.Distance(new(tip.WorldPosition.X, tip.WorldPosition.Y), place) < Size / 2;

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
        float far = way.Length();
        if (far > 0) way /= far;
        arrow.LocalAngle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        arrow.LocalPosition = new(0, Belt + Taller * MathF.Max(0, way.Y), 0);

        // Nor does it lie over who is talking.
        Vector2? free = Attention.IsOnTheScene ? null : FreeOfFaces(arrow);
        arrow.Active = free is { } place && far > place.X + Before;
        Vector3 rest = new Vector3(free ?? new(Ahead, 0), 0) - tip.LocalPosition;
        tip.LocalPosition += rest * Math.Min(1, Pace * Clock.Step / Math.Max(rest.Length(), float.Epsilon));
    }

    /// <summary>Ahead and to the side, and not over the sign that it leads to. Null: there are people everywhere.</summary>
    static Vector2? FreeOfFaces(SceneObject arrow)
    {
        foreach (float side in Beside)
            for (float ahead = Ahead; ahead <= Farthest; ahead += Step)
                if (arrow.ToWorld(new(ahead, side)) is var place && !HasFaceAt(place) && TaskSigns.At(place, Size) == null) return new(ahead, side);
        return null;

        static bool HasFaceAt(Vector2 place) => MapSceneSys.Instance.gridMapMgr?.HasFaceAt(place) == true;
    }

    SceneObject Make()
    {
        var holder = new SceneObject("TaskArrow", Object);
        // Before him, not under his feet.
        tip = new SceneObject("Tip", holder) { LocalPosition = new(Ahead, 0, 0), LocalScale = new(Size, Size, 1) };
        MapLook.Effect(tip, Get<FootLine>()!, Arrow, above: MapSky.Bright);
        return holder;
    }
}
