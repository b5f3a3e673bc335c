namespace Qelmarch.Game;

/// <summary>
/// Who fires and who listens don't know each other. A delayed event is delivered once after the frame, however often it was
/// fired; its place in the order is that of the last time. A listener that fails is logged and stops nobody else.
/// </summary>
/// <param name="oldestFirst">Delayed events reach the oldest owner first. Everything else reaches the newest first.</param>
/// <param name="mustSucceed">Delayed events that are tried again, frame by frame, as long as a listener fails.</param>
public sealed class EventBus<TId, TArgs>(bool oldestFirst = false, Func<TId, bool>? mustSucceed = null) where TId : struct where TArgs : class
{
    sealed class Listener(object owner)
    {
        public readonly object Owner = owner;
        public Action<TArgs?>[] Handlers = [];
    }

    // Arrays are replaced, never changed: whoever is walking one may register and unregister as he likes.
    readonly Dictionary<TId, Listener[]> listeners = [];
    readonly HashSet<TId> failing = [];
    readonly List<TId> waiting = [];

    /// <summary>The handlers of one owner run in the order in which he registered them.</summary>
    public void Register(TId id, object owner, Action<TArgs?> handler)
    {
        Listener[] all = listeners.GetValueOrDefault(id, []);
        Listener? own = Array.Find(all, listener => listener.Owner.Equals(owner));
        if (own == null) listeners[id] = [.. all, own = new Listener(owner)];
        own.Handlers = [.. own.Handlers, handler];
    }

    public void Register(TId id, object owner, Action handler) => Register(id, owner, _ => handler());

    /// <summary>Forgets everything this owner listens to.</summary>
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

    /// <summary>Delivers at once.</summary>
    public void Fire(TId id, TArgs? args = null) => Deliver(id, args, oldestFirst: false);

    /// <summary>Delivers after the frame. An event with content can't be joined with others and is delivered at once.</summary>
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

    /// <summary>The delayed events of this frame. What their listeners fire with delay waits for the next one.</summary>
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

    /// <summary>Who listens to what, for tests that look for somebody left behind.</summary>
    internal IEnumerable<string> Owners => listeners.SelectMany(static entry => entry.Value.Select(listener => $"{listener.Owner} to {entry.Key}"));

    internal void Clear()
    {
        listeners.Clear();
        waiting.Clear();
        failing.Clear();
    }
}
