namespace Qelmarch.Desktop;

/// <summary>
/// Whoever starts the game a second time wants to see it, not to hear that it runs: the second one rings, the first comes forward.
/// </summary>
sealed class Doorbell : IDisposable
{
    const string Bell = "bell";

    readonly FileSystemWatcher? watcher;

    /// <param name="answer">Called on another thread.</param>
    public Doorbell(string folder, Action answer)
    {
        try
        {
            watcher = new FileSystemWatcher(folder, Bell);
            watcher.Created += (_, _) => answer();
            watcher.EnableRaisingEvents = true;
        }
        catch (Exception fault) when (fault is IOException or ArgumentException) { }   // no folder, or the system watches too many already
    }

    public static void Ring(string folder)
    {
        string bell = Path.Combine(folder, Bell);
        File.Delete(bell);
        File.Create(bell).Dispose();
        File.Delete(bell);
    }

    public void Dispose() => watcher?.Dispose();
}
