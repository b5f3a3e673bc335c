namespace Qelmarch.Game;

/// <summary>A service of which there is one instance, in the first scene.</summary>
public abstract class TUSingleton<T> : Component where T : TUSingleton<T>
{
    public static T Instance { get; private set; } = null!;

    protected override void OnCreated()
    {
        if (!Instance.Exists()) Instance = (T)this;
    }

    protected override void OnDestroyed() => Notify.Event.Unregister(this);
}
