namespace Qelmarch.Game;

/// <summary>
/// Takes its object away after a while. How long an animation runs is known only once it has begun: that counts from the next
/// time on.
/// </summary>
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

    protected override void OnUpdate()
    {
        if (Left < 0) OnEnd();
    }
}
