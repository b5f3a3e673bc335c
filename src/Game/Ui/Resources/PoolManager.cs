namespace Qelmarch.Game;

/// <summary>
/// The pools of everything that a scene shows more than once: figures, effects, things that fall. An object out of use waits,
/// hidden, for the next request.
/// </summary>
public sealed class PoolManager : TUSingleton<PoolManager>
{
    readonly Dictionary<(string Bundle, string Name), ObjectPool> pools = [];
    readonly List<(string, string)> over = [];

    /// <summary>Null when nothing is known by that name.</summary>
    /// <param name="stay">What it is made of stays through a change of scene.</param>
    public ObjectBaseRes? Create(string bundle, string name, bool stay = false)
    {
        if (pools.TryGetValue((bundle, name), out ObjectPool? pool)) return pool.Take();
        if (Prefabs.Make(bundle, name, Object) is not { } template) return null;
        template.Active = false;
        Assets.Keep(bundle, stay);
        return (pools[(bundle, name)] = new(bundle, template)).Take();
    }

    /// <summary>Between map and fight: ends the pools of which nothing is in use, and forgets pictures that nobody looks at.</summary>
    public void CleanUnused()
    {
        End(static pool => !pool.IsUsed);
        Assets.MakeRoom();
    }

    /// <summary>Ends all of them, with everything that is in use.</summary>
    public void Clear() => End(static _ => true);

    protected override void OnUpdate() => End(static pool => pool.IsForgotten);

    void End(Func<ObjectPool, bool> which)
    {
        foreach (((string, string) name, ObjectPool pool) in pools)
        {
            pool.ForgetLost();
            if (which(pool)) over.Add(name);
        }
        foreach ((string, string) name in over)
        {
            pools.Remove(name, out ObjectPool? pool);
            pool!.End();
        }
        over.Clear();
    }
}
