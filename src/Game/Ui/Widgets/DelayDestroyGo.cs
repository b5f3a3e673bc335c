namespace Qelmarch.Game;

/// <summary>Destroys its object after some seconds. The length of an animation, known only once it runs, counts from the next time on.</summary>
public class DelayDestroyGo : Component
{
    double endsAt;
    float duration;

    protected float DelayTime { get; private set; } = 1;
    protected float Left => (float)(endsAt - Clock.Now);

    /// <summary>Sets the time in seconds before the object's first frame; 0 takes the length of its animation.</summary>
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
