namespace Qelmarch.Game;

/// <summary>Takes its object away after a while. How long an animation runs is known only once it has begun: that counts from the next time on.</summary>
public class DelayDestroyGo : Component
{
    double endsAt;
    float duration;

    protected float DelayTime { get; private set; } = 1;
    protected float Left => (float)(endsAt - Clock.Now);

    /// <summary>Before the object's first frame. 0: as long as its animation.</summary>
    public void Init(float seconds) => duration = seconds;

    protected virtual void OnEnd()
    {
        duration = 0;
        Object.Destroy();
    }

    protected override void OnEnabled() => endsAt = Clock.Now + DelayTime;

    protected override void OnStart()
    {
        if (!Utility.equalZero(duration)) DelayTime = duration;
        else if (Object.GetBelow<Animator>() is { Seconds: > 0 } animator) DelayTime = animator.Seconds;
    }

    protected override void OnUpdate() { if (Left < 0) OnEnd(); }
}

/// <summary>A picture that fades until it goes: the trail behind a runner.</summary>
public sealed class DelayDestroySpriteRender : DelayDestroyGo
{
    SpriteRenderer? picture;
    byte alpha;

    public void Init(SpriteRenderer renderer, float seconds)
    {
        (picture, alpha) = (renderer, renderer.Colour.Alpha);
        Init(seconds);
    }

    protected override void OnUpdate()
    {
        if (picture.Exists()) picture.Colour = picture.Colour.WithAlpha((byte)Math.Clamp(Left / (DelayTime * 1.1f) * alpha, 0, 255));
        base.OnUpdate();
    }
}
