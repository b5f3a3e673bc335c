namespace Qelmarch.Engine;

/// <summary>
/// Something that is known at once and made when it is first used, on another thread. When nobody holds its bundle or has
/// used it for a while it goes, and is made again for whoever comes later.
/// </summary>
abstract class Supply
{
    static readonly List<Supply> Made = [];

    double used;
    float density;
    bool coming;

    protected Supply(string bundle, string name) => (Bundle, Name) = (bundle, name);

    public string Bundle { get; }
    public string Name { get; }

    /// <summary>Works it out at this many pixels for each unit, on another thread.</summary>
    protected abstract (int Bytes, Action Deliver) Make(float density);
    protected abstract void Release();
    /// <summary>Looks better when it is made anew for a larger window.</summary>
    protected virtual bool FollowsDensity => true;

    /// <summary>Whoever is about to need it asks ahead; whoever uses it says so each time.</summary>
    public void Want()
    {
        used = Clock.Now;
        if (coming || density == Assets.Density || density > 0 && !FollowsDensity) return;
        coming = true;
        Order(Assets.Density);
    }

    void Order(float wanted) =>
        Workshop.Do($"{Bundle}/{Name}", () =>
        {
            (int bytes, Action deliver) = Make(wanted);
            return (bytes, () =>
            {
                if (density == 0) Made.Add(this);
                (coming, density, used) = (false, wanted, Clock.Now);
                deliver();
            });
        });

    /// <summary>Lets go of what hasn't been used since.</summary>
    internal static void Sweep(double since)
    {
        for (int i = Made.Count - 1; i >= 0; i--)
        {
            Supply supply = Made[i];
            if (supply.coming || supply.used > since || Assets.IsHeld(supply.Bundle)) continue;
            supply.density = 0;
            supply.Release();
            Made.RemoveAt(i);
        }
    }
}
