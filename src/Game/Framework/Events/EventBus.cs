namespace Qelmarch.Game;

/// <summary>
/// Delivers events to listeners that the sender doesn't know. A delayed event is delivered once after the frame, however often it was fired, in the
/// order of the last time. A fault in a listener is logged and doesn't stop the others.
/// </summary>
/// <param name="oldestFirst">
/// True when delayed events reach owners in the order in which they registered; false for the reverse order, which all other events have.
/// </param>
/// <param name="mustSucceed">True for delayed events that are fired again in each frame until no listener fails.</param>
public sealed class EventBus<TId, TArgs>(bool oldestFirst = false, Func<TId, bool>? mustSucceed = null) where TId : struct where TArgs : class
{
    sealed class Listener(object owner)
    {
        public readonly object Owner = owner;
        public Action<TArgs?>[] Handlers = [];
    }

    // Arrays are replaced, never changed, so that listeners can register and unregister while an event is delivered.
    readonly Dictionary<TId, Listener[]> listeners = [];
    /// <summary>Events whose fault was logged, and which are fired again in each frame.</summary>
    readonly HashSet<TId> failing = [];
    /// <summary>Delayed events, in the order in which they will be delivered.</summary>
    readonly List<TId> waiting = [];

    /// <summary>Registers a handler. Handlers of one owner run in the order in which they were registered.</summary>
    public void Register(TId id, object owner, Action<TArgs?> handler)
    {
        Listener[] all = listeners.GetValueOrDefault(id, []);
        Listener? own = Array.Find(all, listener => listener.Owner.Equals(owner));
        if (own == null)
        {
            own = new Listener(owner);
            listeners[id] = [.. all, own];
        }
        own.Handlers = [.. own.Handlers, handler];
    }

    public void Register(TId id, object owner, Action handler) => Register(id, owner, _ => handler());

    /// <summary>Removes all handlers of an owner.</summary>
    public void Unregister(object owner)
    {
        foreach ((TId id, Listener[] all) in listeners)
        {
            if (Array.Find(all, listener => listener.Owner.Equals(owner)) is not { } own) continue;
            own.Handlers = [];
            if (all.Length == 1) listeners.Remove(id);
            else listeners[id] = [.. all.Where(listener => listener != own)];
        }
    }

    /// <summary>Delivers an event at once.</summary>
    public void Fire(TId id, TArgs? args = null) => Deliver(id, args, oldestFirst: false);

    /// <summary>Delivers an event after the frame. Events with arguments can't be joined with others, and are delivered at once.</summary>
    public void Firedelay(TId id, TArgs? args = null)
    {
        if (!listeners.ContainsKey(id)) return;
        if (args != null)
        {
            Fire(id, args);
            return;
        }
        waiting.Remove(id);
        waiting.Add(id);
    }

    /// <summary>Delivers the delayed events of this frame. What listeners fire with delay meanwhile is delivered in the next one.</summary>
    public void Update()
    {
        if (waiting.Count == 0) return;
        TId[] due = [.. waiting];
        waiting.Clear();
        foreach (TId id in due)
        {
            if (Deliver(id, null, oldestFirst)) failing.Remove(id);
            else if (mustSucceed?.Invoke(id) == true)
            {
                failing.Add(id);
                Firedelay(id);
            }
        }
    }

    bool Deliver(TId id, TArgs? args, bool oldestFirst)
    {
        if (!listeners.TryGetValue(id, out Listener[]? all)) return true;
        bool fine = true;
        for (int i = 0; i < all.Length; i++)
            foreach (Action<TArgs?> handler in all[oldestFirst ? i : all.Length - 1 - i].Handlers)
            {
                try { handler(args); }
                catch (Exception fault)
                {
                    fine = false;
                    if (!failing.Contains(id)) Log.Fault(fault, $"A listener of event {id}");
                }
            }
        return fine;
    }

    /// <summary>Owners and events of all listeners, for tests that look for listeners that were never removed.</summary>
    internal IEnumerable<string> Owners => listeners.SelectMany(static entry => entry.Value.Select(listener => $"{listener.Owner} to {entry.Key}"));

    internal void Clear()
    {
        listeners.Clear();
        waiting.Clear();
        failing.Clear();
    }
}
