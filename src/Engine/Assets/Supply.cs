namespace Qelmarch.Engine;

/// <summary>
/// Something that is known at once and made when it is first used, on another thread. When nobody holds its bundle or has
/// used it for a while it goes, and is made again for whoever comes later.
/// </summary>
abstract class Supply
{
    /// <summary>Seconds that it stays after its last use, if nobody holds its bundle.</summary>
    const float UsualIdle = 15, LongIdle = 180;
    /// <summary>Beyond so many bytes everything goes twice as soon.</summary>
    const long Plenty = 128 << 20;

    /// <summary>What nobody uses so soon after a change of scene belonged to the old one.</summary>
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

    /// <summary>Works it out at this many pixels for each unit, on another thread.</summary>
    protected abstract (int Bytes, Action Deliver) Make(float density);
    protected abstract void Release();
    /// <summary>Looks better when it is made anew for a larger window.</summary>
    protected virtual bool FollowsDensity => true;
    /// <summary>Needed at once when it is needed again, and light: it outlives its scene, and stays for minutes.</summary>
    protected virtual bool StaysLong => false;

    /// <summary>Whoever is about to need it asks ahead; whoever uses it says so each time.</summary>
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

    /// <summary>One scene is over, and the next needs the room: whatever isn't used again goes soon.</summary>
    internal static void ChangeScene() => changed = Clock.Now;

    /// <summary>Lets go of what hasn't been used for a while.</summary>
    internal static void Sweep()
    {
        float patience = Bytes > Plenty ? .5f : 1;
        bool isSettled = Clock.Now - changed >= SceneSeconds;
        for (int i = Made.Count - 1; i >= 0; i--)
        {
            Supply supply = Made[i];
            bool isOver = isSettled && supply.used <= changed && !supply.StaysLong;
            float idle = (supply.StaysLong ? LongIdle : UsualIdle) * patience;
            if (supply.coming != null || !isOver && Clock.Now - supply.used < idle || Assets.IsHeld(supply.Bundle, isOver)) continue;
            supply.Drop();
        }
    }

    /// <summary>Lets go of it now. For what is large and surely over.</summary>
    public void Drop()
    {
        if (coming != null || !Made.Remove(this)) return;
        density = 0;
        Release();
    }
}
