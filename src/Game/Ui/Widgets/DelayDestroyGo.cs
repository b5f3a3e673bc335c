namespace Qelmarch.Game;

/// <summary>
/// Destroys its object some seconds after it was switched on: one second the first time. The set time, or the length of the animation, is read in the
/// first frame and counts when the object is switched on again.
/// </summary>
public class DelayDestroyGo : Component
{
    double endsAt;
    float duration;

    /// <summary>Seconds from the switching on to the end.</summary>
    protected float DelayTime { get; private set; } = 1;
    /// <summary>Seconds that are left.</summary>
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
