namespace Qelmarch.Game;

/// <summary>Returns its object to a pool after some seconds.</summary>
public sealed class DelayDestroyObject : DelayDestroyGo
{
    ObjectBaseRes? pooled;

    public void Init(ObjectBaseRes what, float seconds)
    {
        pooled = what;
        Init(seconds);
    }

    protected override void OnEnd()
    {
        ObjectBaseRes? done = pooled;
        pooled = null;
        Init(0);
        done?.Return();
    }

    // The effect would begin anew when a map is shown again after a fight.
    protected override void OnDisabled() => OnEnd();
}
