namespace Qelmarch.Game;

/// <summary>Leaves fading copies of a running figure behind it.</summary>
public sealed class RoleGhost : Component
{
    const float GhostSeconds = 1;
    /// <summary>Opacity of a new copy, from 0 to 255.</summary>
    const byte GhostAlpha = 110;

    double last;

    /// <summary>Seconds of game time between two copies.</summary>
    [Setting] public float Duration = .2f;
    [Setting] public bool IsShow;
    /// <summary>The figure to copy; null for the one on its own object.</summary>
    [Setting] public SpriteRenderer? Role;

    protected override void OnStart()
    {
        Role ??= Object.GetAbove<SpriteRenderer>();
        last = Clock.Now;
    }

    protected override void OnUpdate()
    {
        if (!IsShow || !Role.Exists() || Role.Sprite == null || Clock.Now < last + Duration) return;
        last = Clock.Now;
        SceneObject runner = Role.Object;
        // Beside its own object, so that the copies disappear with the map.
        var ghost = new SceneObject("Ghost", Object.Parent) { Layer = runner.Layer, WorldPosition = runner.WorldPosition };
        ghost.LocalScale = new(runner.World2D.M11, runner.World2D.M22, 1);
        SkiaSharp.SKColor colour = Role.Colour.WithAlpha(GhostAlpha);
        var likeness = ghost.Add(new SpriteRenderer { Sprite = Role.Sprite, FlipX = Role.FlipX, Order = Role.Order, Colour = colour });
        ghost.Add<DelayDestroySpriteRender>().Init(likeness, GhostSeconds);
    }
}
