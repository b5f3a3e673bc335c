using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>What happened in this run, for whoever reports a fault. What is wrong is shown on the console too.</summary>
sealed class LogFile : IDisposable
{
    readonly StreamWriter? file;

    public LogFile(string folder)
    {
        try { file = new(Path.Combine(folder, "log.txt")) { AutoFlush = true }; }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Console.Error.WriteLine($"No log is kept: {fault.Message}"); }
        Log.Written += Write;
    }

    void Write(LogLevel level, string text)
    {
        string line = $"{DateTime.Now:HH:mm:ss} {level,-7} {text}";
        lock (this) file?.WriteLine(line);   // the painter's threads report too
        if (level != LogLevel.Info) Console.Error.WriteLine(line);
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }
}
