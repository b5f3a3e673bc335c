namespace Qelmarch.Desktop;

/// <summary>
/// Lets a second start of the game bring the running one's window forward. The second program creates a file, and the first deletes it as an answer.
/// </summary>
sealed class SingleInstanceSignal : IDisposable
{
    const string FileName = "second-start";
    const int PatienceMilliseconds = 1000;

    readonly FileSystemWatcher? watcher;

    /// <param name="answer">Called on another thread. False when the game is about to end.</param>
    public SingleInstanceSignal(string folder, Func<bool> answer)
    {
        try
        {
            watcher = new FileSystemWatcher(folder, FileName);
            watcher.Created += (_, created) => Answer(created.FullPath, answer);
            watcher.EnableRaisingEvents = true;
        }
        catch (Exception fault) when (fault is IOException or ArgumentException) { }   // no folder, or the system watches too many already
    }

    static void Answer(string signal, Func<bool> answer)
    {
        try { if (answer()) File.Delete(signal); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }   // the second program tries again
    }

    /// <summary>True when a running game has answered.</summary>
    public static bool CallRunningGame(string folder)
    {
        string signal = Path.Combine(folder, FileName);
        File.Delete(signal);
        File.Create(signal).Dispose();
        bool isAnswered = SpinWait.SpinUntil(() => !File.Exists(signal), PatienceMilliseconds);
        File.Delete(signal);
        return isAnswered;
    }

    public void Dispose() => watcher?.Dispose();
}
