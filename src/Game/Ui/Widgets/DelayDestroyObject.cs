namespace Qelmarch.Game;

/// <summary>Gives something from a pool back after a while: the mark where the player has tapped.</summary>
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
}
