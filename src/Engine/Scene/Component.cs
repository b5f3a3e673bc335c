using System.Collections;
using System.Runtime.CompilerServices;

namespace Qelmarch.Engine;

/// <summary>
/// A part of an object that makes it do something. Override the methods that you need; the engine calls no others. On an inactive object only
/// OnCreated and OnDestroyed are called.
/// </summary>
public abstract class Component
{
    bool enabled = true;
    /// <summary>True once OnCreated was called.</summary>
    bool awake;
    bool live;
    /// <summary>True once OnStart was called.</summary>
    internal bool Started;
    /// <summary>True once the component was removed from its object, or destroyed with it.</summary>
    internal bool IsGone;
    /// <summary>Lists of calls in which the component stands.</summary>
    internal Hooks Listed;

    public SceneObject Object { get; private set; } = null!;

    /// <summary>Switch of the component, besides that of its object.</summary>
    [Setting]
    public bool Enabled { get => enabled; set { enabled = value; Refresh(); } }

    /// <summary>True when the component is enabled and its object is active.</summary>
    public bool IsLive => live;

    /// <summary>Called before the call that adds it returns. Other parts of the same page or copy are there already.</summary>
    protected internal virtual void OnCreated() { }
    /// <summary>Called each time IsLive becomes true.</summary>
    protected internal virtual void OnEnabled() { }
    /// <summary>Called once, before the first update.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>Called when all updates of the frame are done.</summary>
    protected internal virtual void OnAfterUpdate() { }
    /// <summary>Called every 0.02 seconds of game time.</summary>
    protected internal virtual void OnFixedStep() { }
    /// <summary>
    /// Called after the updates of a frame in which something of the interface has changed, to place children and set the own size. It is repeated
    /// until nothing changes any more, so set only values that differ.
    /// </summary>
    protected internal virtual void OnLayout() { }
    protected internal virtual void OnDisabled() { }
    protected internal virtual void OnDestroyed() { }

    public T? Get<T>() where T : class => Object.Get<T>();

    /// <summary>Starts a routine that ends with this object. It can be stopped by the name of its method.</summary>
    public Routine Run(IEnumerator steps, [CallerArgumentExpression(nameof(steps))] string name = "") => Routines.Run(Object, steps, name);
    public void Stop(string name) => Routines.Stop(Object, name);

    /// <summary>Removes this component from its object.</summary>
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

    /// <summary>Calls the component. A fault in it is logged and doesn't stop the others.</summary>
    internal void Guard(Action<Component> call)
    {
        try { call(this); }
        catch (Exception fault) { Log.Fault(fault, $"{GetType().Name} of {Object}"); }
    }
}
