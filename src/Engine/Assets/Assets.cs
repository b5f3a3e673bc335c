using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// What the game shows and plays, by bundle and name or by "bundle/name". Case doesn't matter; what isn't there is null.
/// Files come from bundles, pictures and sounds are made when somebody uses them.
/// </summary>
public static partial class Assets
{
    /// <summary>Seconds that things stay after the last return of their bundle.</summary>
    const float IdleSeconds = 15;
    const float SweepSeconds = 1;
    /// <summary>A window that is being dragged passes through many sizes; only the one that stays is worth painting for.</summary>
    const float SettleSeconds = .4f;

    sealed class Hold
    {
        public int Count;
        public bool Stays;
        public double Returned;
    }

    static readonly Dictionary<string, Hold> Holds = new(StringComparer.OrdinalIgnoreCase);
    static double swept, resized;

    static Assets() => Screen.Resized += static () => resized = Clock.SinceStart;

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

    /// <summary>Where the host keeps the pixels that are drawn; without one, where they are.</summary>
    public static Func<SKImage, SKImage>? Upload { get; set; }

    /// <summary>Pixels of a picture for each unit of the interface.</summary>
    public static float Density { get; private set; } = 1;

    /// <summary>Something that was wanted isn't there yet. A frame has to be drawn before new things on the screen count.</summary>
    public static bool IsPainting => BackgroundWork.IsBusy;

    /// <summary>What all pictures, movements and sounds weigh that are there now.</summary>
    public static long MadeBytes => Supply.Bytes;

    /// <summary>Keeps pictures that took long to paint for the next run, until <see cref="EndKeeping"/>.</summary>
    public static void KeepPictures(string folder) => PictureStore.Open(folder, Maker?.Version ?? "");
    public static void EndKeeping() => PictureStore.Close();

    public static byte[]? Bytes(string bundle, string name) => Source?.Read(bundle, name);

    /// <summary>Keeps everything of a bundle that has been made, until it is returned as often as it was held.</summary>
    /// <param name="stay">Also keeps it through a change of scene.</param>
    public static void Keep(string bundle, bool stay = false)
    {
        if (!Holds.TryGetValue(bundle, out Hold? hold)) Holds[bundle] = hold = new() { Stays = stay };
        hold.Count++;
    }

    /// <summary>One return too many does nothing.</summary>
    public static void Return(string bundle, int times = 1)
    {
        if (!Holds.TryGetValue(bundle, out Hold? hold) || hold.Count == 0) return;
        hold.Count = Math.Max(0, hold.Count - times);
        hold.Returned = Clock.Now;
    }

    /// <summary>A scene is over: nobody holds anything any more but what stays.</summary>
    public static void ReturnAll(bool evenStaying = false)
    {
        foreach ((string bundle, Hold hold) in Holds) if (evenStaying || !hold.Stays) Holds.Remove(bundle);
    }

    /// <summary>Something large is over, and the next needs the room: what isn't used within a second goes.</summary>
    public static void MakeRoom() => Supply.ChangeScene();

    /// <param name="strictly">What was returned is over, and doesn't stay for whoever may come next.</param>
    internal static bool IsHeld(string bundle, bool strictly) =>
        Holds.TryGetValue(bundle, out Hold? hold) && (hold.Count > 0 || !strictly && Clock.Now - hold.Returned <= IdleSeconds);

    /// <summary>Once a frame.</summary>
    internal static void Step()
    {
        BackgroundWork.Deliver();
        // A game may begin one frame before its window is there.
        if (Clock.SinceStart - resized >= SettleSeconds || Clock.Frame <= 2) Density = DensityFor(Screen.Scale);
        if (Clock.Now - swept < SweepSeconds && Clock.Now >= swept) return;
        swept = Clock.Now;
        Supply.Sweep();
    }

    /// <summary>In eighths, so that windows of nearly one size share their pictures.</summary>
    static float DensityFor(float scale) => Math.Clamp(MathF.Ceiling(scale * 8 - .01f) / 8, 1, 4);

    /// <summary>Told once: what is asked for again is known to be nothing.</summary>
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
