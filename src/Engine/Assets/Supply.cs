namespace Qelmarch.Engine;

/// <summary>
/// Something that is made when it is first used, on another thread. It is dropped when it hasn't been used for a while and its bundle isn't held, and
/// made again when needed.
/// </summary>
abstract class Supply
{
    /// <summary>Seconds that something stays after its last use.</summary>
    const float IdleSeconds = 15;
    /// <summary>Seconds that something with StaysLong stays after its last use.</summary>
    const float LongIdleSeconds = 180;
    /// <summary>Bytes in memory from which everything is dropped after half the time.</summary>
    const long CrowdedBytes = 128 << 20;

    /// <summary>Seconds after a change of scene. What isn't used in them belonged to the old scene.</summary>
    const float SceneSeconds = 1;

    static readonly List<Supply> Made = [];
    static double changed = double.NegativeInfinity;

    double used;
    float density;
    int weight;
    BackgroundWork.Job? coming;

    protected Supply(string bundle, string name) => (Bundle, Name) = (bundle, name);

    public string Bundle { get; }
    public string Name { get; }

    internal static long Bytes
    {
        get
        {
            long all = 0;
            foreach (Supply supply in Made) all += supply.weight;
            return all;
        }
    }

    /// <summary>Makes it with `density` pixels for each unit. Called on another thread.</summary>
    protected abstract (int Bytes, Action Deliver) Make(float density);
    protected abstract void Release();
    /// <summary>True when it has to be made anew for another size of window.</summary>
    protected virtual bool FollowsDensity => true;
    /// <summary>True for small things that are needed at once: they outlive their scene and stay for minutes.</summary>
    protected virtual bool StaysLong => false;

    /// <summary>Has it made. Called at each use, which keeps it in memory, and ahead of the first one.</summary>
    public void Want()
    {
        used = Clock.Now;
        if (density == Assets.Density || density > 0 && !FollowsDensity) return;
        if (coming == null) coming = Order(Assets.Density);
        else coming.Ask();
    }

    BackgroundWork.Job Order(float wanted) =>
        BackgroundWork.Do($"{Bundle}/{Name}", () =>
        {
            (int bytes, Action deliver) = Make(wanted);
            return (bytes, () =>
            {
                if (density == 0) Made.Add(this);
                (coming, density, used, weight) = (null, wanted, Clock.Now, bytes);
                deliver();
            });
        });

    /// <summary>Tells that a scene has ended. What the next one doesn't use is dropped soon.</summary>
    internal static void ChangeScene() => changed = Clock.Now;

    /// <summary>Drops what hasn't been used for a while.</summary>
    internal static void Sweep()
    {
        float patience = Bytes > CrowdedBytes ? .5f : 1;
        bool isSettled = Clock.Now - changed >= SceneSeconds;
        for (int i = Made.Count - 1; i >= 0; i--)
        {
            Supply supply = Made[i];
            bool isOver = isSettled && supply.used <= changed && !supply.StaysLong;
            float idle = (supply.StaysLong ? LongIdleSeconds : IdleSeconds) * patience;
            if (supply.coming != null || !isOver && Clock.Now - supply.used < idle || Assets.IsHeld(supply.Bundle, isOver)) continue;
            supply.Drop();
        }
    }

    /// <summary>Drops it now. For large things that surely aren't needed any more.</summary>
    public void Drop()
    {
        if (coming != null || !Made.Remove(this)) return;
        density = 0;
        Release();
    }
}
