namespace Qelmarch.Game;

/// <summary>Pools of objects that scenes use again and again. Returned objects are hidden until the next request.</summary>
public sealed class PoolManager : TUSingleton<PoolManager>
{
    readonly Dictionary<(string Bundle, string Name), ObjectPool> pools = [];
    readonly List<(string, string)> over = [];

    /// <summary>Takes an object. Null when there is nothing by that name.</summary>
    /// <param name="stay">True when its bundle stays loaded when the scene changes.</param>
    public ObjectBaseRes? Create(string bundle, string name, bool stay = false)
    {
        if (pools.TryGetValue((bundle, name), out ObjectPool? pool)) return pool.Take();
        if (Prefabs.Make(bundle, name, Object) is not { } template) return null;
        template.Active = false;
        Assets.Keep(bundle, stay);
        pool = new(bundle, template);
        pools.Add((bundle, name), pool);
        return pool.Take();
    }

    /// <summary>Frees unused pools and pictures between map and fight.</summary>
    public void CleanUnused()
    {
        End(static pool => !pool.IsUsed);
        Assets.MakeRoom();
    }

    /// <summary>Frees all pools with their objects.</summary>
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
