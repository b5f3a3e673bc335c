namespace Qelmarch.Game;

/// <summary>Fades a picture until it is destroyed.</summary>
public sealed class DelayDestroySpriteRender : DelayDestroyGo
{
    SpriteRenderer? picture;
    byte alpha;

    public void Init(SpriteRenderer renderer, float seconds)
    {
        picture = renderer;
        alpha = renderer.Colour.Alpha;
        Init(seconds);
    }

    protected override void OnUpdate()
    {
        if (picture.Exists()) picture.Colour = picture.Colour.WithAlpha((byte)Math.Clamp(Left / (DelayTime * 1.1f) * alpha, 0, 255));
        base.OnUpdate();
    }

    // The time would begin anew when a map is shown again after a fight.
    protected override void OnDisabled() => Object.Destroy();
}
