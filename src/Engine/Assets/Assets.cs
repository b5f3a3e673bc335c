using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// What the game shows and plays, by bundle and name or by "bundle/name". Case doesn't matter; what isn't there is null.
/// Files come from bundles. Pictures and sounds are made at their first use.
/// </summary>
public static partial class Assets
{
    /// <summary>Seconds that assets stay in memory after their bundle was returned.</summary>
    const float IdleSeconds = 15;
    const float SweepSeconds = 1;
    /// <summary>
    /// Seconds without a change after which pictures are painted for a new window size. A window passes through many sizes while it is dragged.
    /// </summary>
    const float SettleSeconds = .4f;

    sealed class BundleHold
    {
        /// <summary>Calls of Keep that weren't taken back.</summary>
        public int Count;
        /// <summary>True when the bundle is kept through a change of scene.</summary>
        public bool Stays;
        /// <summary>Game time of the last return.</summary>
        public double Returned;
    }

    static readonly Dictionary<string, BundleHold> Holds = new(StringComparer.OrdinalIgnoreCase);
    static double lastSweep, lastResize;

    static Assets() => Screen.Resized += static () => lastResize = Clock.SinceStart;

    /// <summary>The files of the game.</summary>
    public static IAssetSource? Source { get; set; }
    /// <summary>Makes what bundles name but don't hold. What the last one has made is forgotten.</summary>
    public static IAssetMaker? Maker
    {
        get;
        set
        {
            field = value;
            Sprites.Clear();
            Films.Clear();
            Sounds.Clear();
        }
    }

    /// <summary>Moves an image to the graphics card. Null: images stay in memory.</summary>
    public static Func<SKImage, SKImage>? Upload { get; set; }

    /// <summary>Pixels of a picture for each unit of the interface.</summary>
    public static float Density { get; private set; } = 1;

    /// <summary>True while something that was asked for isn't there yet. Things that are new on the screen are asked for when a frame is drawn.</summary>
    public static bool IsPainting => BackgroundWork.IsBusy;

    /// <summary>Bytes of all pictures, movements and sounds in memory.</summary>
    public static long MadeBytes => Supply.Bytes;

    /// <summary>Keeps pictures that took long to paint for the next run, until <see cref="EndKeeping"/>.</summary>
    public static void KeepPictures(string folder) => PictureStore.Open(folder, Maker?.Version ?? "");
    public static void EndKeeping() => PictureStore.Close();

    public static byte[]? Bytes(string bundle, string name) => Source?.Read(bundle, name);

    /// <summary>Keeps everything of a bundle that has been made, until it is returned as often as it was held.</summary>
    /// <param name="stay">Also keeps it through a change of scene.</param>
    public static void Keep(string bundle, bool stay = false)
    {
        if (!Holds.TryGetValue(bundle, out BundleHold? hold)) Holds[bundle] = hold = new() { Stays = stay };
        hold.Count++;
    }

    /// <summary>Takes back calls of Keep. More returns than calls do no harm.</summary>
    public static void Return(string bundle, int times = 1)
    {
        if (!Holds.TryGetValue(bundle, out BundleHold? hold) || hold.Count == 0) return;
        hold.Count = Math.Max(0, hold.Count - times);
        hold.Returned = Clock.Now;
    }

    /// <summary>Takes back all calls of Keep but those with `stay`. Called when a scene ends.</summary>
    public static void ReturnAll(bool evenStaying = false)
    {
        foreach ((string bundle, BundleHold hold) in Holds) if (evenStaying || !hold.Stays) Holds.Remove(bundle);
    }

    /// <summary>Drops what isn't used within the next second. Called before something large is loaded.</summary>
    public static void MakeRoom() => Supply.ChangeScene();

    /// <param name="strictly">A returned bundle counts as free at once, not only after `IdleSeconds`.</param>
    internal static bool IsHeld(string bundle, bool strictly) =>
        Holds.TryGetValue(bundle, out BundleHold? hold) && (hold.Count > 0 || !strictly && Clock.Now - hold.Returned <= IdleSeconds);

    /// <summary>Called once a frame.</summary>
    internal static void Step()
    {
        BackgroundWork.Deliver();
        // The first frames don't wait: the game may begin one frame before its window opens.
        bool isStart = Clock.Frame <= 2;
        if (isStart || Clock.SinceStart - lastResize >= SettleSeconds) Density = DensityFor(Screen.Scale);

        bool isClockReset = Clock.Now < lastSweep;
        if (!isClockReset && Clock.Now - lastSweep < SweepSeconds) return;
        lastSweep = Clock.Now;
        Supply.Sweep();
    }

    /// <summary>Rounded up to eighths, so that windows of nearly the same size share their pictures.</summary>
    static float DensityFor(float scale) => Math.Clamp(MathF.Ceiling(scale * 8 - .01f) / 8, 1, 4);

    /// <summary>Logs that an asset is missing. Callers remember the null, so each is logged once.</summary>
    static T? Missing<T>(string kind, string path) where T : class
    {
        if (Maker != null) Log.Warning($"There is no {kind} \"{path}\".");
        return null;
    }

    internal static (string Bundle, string Name) Split(string path)
    {
        int end = path.LastIndexOf('/');
        return end < 0 ? ("", path) : (path[..end], path[(end + 1)..]);
    }
}
