using System.Collections;
using System.Runtime.CompilerServices;

namespace Qelmarch.Engine;

/// <summary>
/// What an object can do. Override what you need: the engine calls only what is there. A component of an inactive object
/// hears nothing but that it was created and destroyed.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    bool awake, live;
    internal bool Started, IsGone;
    internal Hooks Listed;

    public SceneObject Object { get; private set; } = null!;

    /// <summary>Its own switch, beside that of its object.</summary>
    [Setting]
    public bool Enabled { get => enabled; set { enabled = value; Refresh(); } }

    /// <summary>Switched on, on an active object.</summary>
    public bool IsLive => live;

    /// <summary>At once, before whoever adds it goes on. The object's other parts of the same template are there.</summary>
    protected internal virtual void OnCreated() { }
    /// <summary>Each time it becomes live.</summary>
    protected internal virtual void OnEnabled() { }
    /// <summary>Once, before its first update.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>When every update of the frame is done.</summary>
    protected internal virtual void OnAfterUpdate() { }
    /// <summary>Every 0.02 s of scaled time.</summary>
    protected internal virtual void OnFixedStep() { }
    /// <summary>
    /// After the updates of a frame in which something of the interface has changed: time to place children and to fit one's own
    /// size. Called again until nothing moves any more, so set only what differs.
    /// </summary>
    protected internal virtual void OnLayout() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine that ends with this object. It can be stopped by the name of its method.</summary>
    public Routine Run(IEnumerator steps, [CallerArgumentExpression(nameof(steps))] string name = "") => Routines.Run(Object, steps, name);
    public void Stop(string name) => Routines.Stop(Object, name);

    /// <summary>Takes this component off its object.</summary>
    public void Destroy() => Object.Detach(this);

    internal void Join(SceneObject owner) => Object = owner;

    internal void Wake()
    {
        if (awake || IsGone) return;
        awake = true;
        Guard(static part => part.OnCreated());
        Refresh();
    }

    internal void Refresh()
    {
        bool now = awake && enabled && !IsGone && Object.IsActive;
        if (live == now) return;
        live = now;
        if (!now)
        {
            Guard(static part => part.OnDisabled());
            return;
        }
        World.List(this);
        Guard(static part => part.OnEnabled());
    }

    internal void Leave()
    {
        if (IsGone) return;
        if (live)
        {
            live = false;
            Guard(static part => part.OnDisabled());
        }
        IsGone = true;
        if (awake) Guard(static part => part.OnDestroyed());
    }

    /// <summary>A fault in one component must not take the others with it.</summary>
    internal void Guard(Action<Component> call)
    {
        try { call(this); }
        catch (Exception fault) { Log.Fault(fault, $"{GetType().Name} of {Object}"); }
    }
}
