namespace Qelmarch.Engine;

/// <summary>
/// Something that is made when it is first used, on another thread. It is dropped when it hasn't been used for a while and its bundle isn't held, and
/// made again when needed.
/// </summary>
abstract class Supply
{
    /// <summary>Seconds that an asset stays after its last use.</summary>
    const float IdleSeconds = 15;
    /// <summary>Seconds that an asset with StaysLong stays after its last use.</summary>
    const float LongIdleSeconds = 180;
    /// <summary>Bytes in memory from which everything is dropped after half the time.</summary>
    const long CrowdedBytes = 128 << 20;

    /// <summary>Seconds after a change of scene. What isn't used in them belonged to the old scene.</summary>
    const float SceneSeconds = 1;

    static readonly List<Supply> Made = [];
    /// <summary>Game time of the last change of scene.</summary>
    static double sceneChanged = double.NegativeInfinity;

    /// <summary>Game time of the last use.</summary>
    double lastUse;
    /// <summary>Pixels for each unit with which the asset was made; 0 while it isn't in memory.</summary>
    float density;
    /// <summary>Size in memory.</summary>
    int bytes;
    /// <summary>Job that makes the asset; null when none does.</summary>
    BackgroundWork.Job? job;

    protected Supply(string bundle, string name) => (Bundle, Name) = (bundle, name);

    public string Bundle { get; }
    public string Name { get; }

    internal static long Bytes
    {
        get
        {
            long all = 0;
            foreach (Supply supply in Made) all += supply.bytes;
            return all;
        }
    }

    /// <summary>Makes the asset with `density` pixels for each unit. Called on another thread.</summary>
    protected abstract (int Bytes, Action Deliver) Make(float density);
    protected abstract void Release();
    /// <summary>True when the asset is made anew for another size of window.</summary>
    protected virtual bool FollowsDensity => true;
    /// <summary>True for small things that are needed at once: they outlive their scene and stay for minutes.</summary>
    protected virtual bool StaysLong => false;

    /// <summary>Has the asset made, and keeps it in memory. Called at each use, and ahead of the first one.</summary>
    public void Want()
    {
        lastUse = Clock.Now;
        bool isMade = density == Assets.Density || density > 0 && !FollowsDensity;
        if (isMade) return;
        if (job == null) job = Order(Assets.Density);
        else job.Ask();
    }

    BackgroundWork.Job Order(float wanted) =>
        BackgroundWork.Do($"{Bundle}/{Name}", () =>
        {
            (int size, Action deliver) = Make(wanted);
            return (size, Deliver);

            void Deliver()
            {
                if (density == 0) Made.Add(this);
                job = null;
                density = wanted;
                lastUse = Clock.Now;
                bytes = size;
                deliver();
            }
        });

    /// <summary>Tells that a scene has ended. What the next one doesn't use is dropped soon.</summary>
    internal static void ChangeScene() => sceneChanged = Clock.Now;

    /// <summary>Drops what hasn't been used for a while.</summary>
    internal static void Sweep()
    {
        float idleFactor = Bytes > CrowdedBytes ? .5f : 1;
        bool isNewSceneSettled = Clock.Now - sceneChanged >= SceneSeconds;
        for (int i = Made.Count - 1; i >= 0; i--)
        {
            Supply supply = Made[i];
            bool isOfOldScene = isNewSceneSettled && supply.lastUse <= sceneChanged && !supply.StaysLong;
            float idleSeconds = (supply.StaysLong ? LongIdleSeconds : IdleSeconds) * idleFactor;
            bool isIdle = Clock.Now - supply.lastUse >= idleSeconds;
            if ((isOfOldScene || isIdle) && !Assets.IsHeld(supply.Bundle, strictly: isOfOldScene)) supply.Drop();
        }
    }

    /// <summary>Frees the asset now, unless it is being made. For large things that surely aren't needed any more.</summary>
    public void Drop()
    {
        if (job != null || !Made.Remove(this)) return;
        density = 0;
        Release();
    }
}
