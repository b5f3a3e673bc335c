namespace Qelmarch.Desktop;

/// <summary>
/// Whoever starts the game a second time wants to see it, not to hear that it runs: the second one rings, the first comes forward.
/// </summary>
sealed class Doorbell : IDisposable
{
    const string Bell = "bell";
    const int PatienceMilliseconds = 1000;

    readonly FileSystemWatcher? watcher;

    /// <param name="answer">Called on another thread. False when the game is about to end and nobody comes any more.</param>
    public Doorbell(string folder, Func<bool> answer)
    {
        try
        {
            watcher = new FileSystemWatcher(folder, Bell);
            watcher.Created += (_, rung) => Answer(rung.FullPath, answer);
            watcher.EnableRaisingEvents = true;
        }
        catch (Exception fault) when (fault is IOException or ArgumentException) { }   // no folder, or the system watches too many already
    }

    static void Answer(string bell, Func<bool> answer)
    {
        try { if (answer()) File.Delete(bell); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }   // it will ring again
    }

    /// <summary>Whether somebody comes: who does takes the bell away.</summary>
    public static bool Ring(string folder)
    {
        string bell = Path.Combine(folder, Bell);
        File.Delete(bell);
        File.Create(bell).Dispose();
        bool comes = SpinWait.SpinUntil(() => !File.Exists(bell), PatienceMilliseconds);
        File.Delete(bell);
        return comes;
    }

    public void Dispose() => watcher?.Dispose();
}
