using System.Text;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>What happened in this run, for whoever reports a fault. What is wrong is shown on the console too.</summary>
sealed class LogFile : IDisposable
{
    /// <summary>A fault in every frame would fill the disk in a day.</summary>
    const long MostBytes = 16 << 20;

    /// <summary>The painter's threads report too.</summary>
    readonly Lock writing = new();
    readonly FileStream? file;

    public LogFile(string folder)
    {
        string name = Path.Combine(folder, "log.txt");
        try
        {
            // Whoever starts again after a fault would lose what there is to report.
            if (File.Exists(name)) File.Move(name, Path.Combine(folder, "log.last.txt"), overwrite: true);
            file = new(name, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"No log is kept: {fault.Message}");
        }
        Log.Written += Write;
    }

    void Write(LogLevel level, string text)
    {
        string line = $"{DateTime.Now:HH:mm:ss} {level,-7} {text}{Environment.NewLine}";
        lock (writing)
        {
            // A full disk or a closed terminal must not end the game by way of its log.
            try { if (file?.Position < MostBytes) file.Write(Encoding.UTF8.GetBytes(line)); }
            catch (IOException) { }
            try { if (level != LogLevel.Info) Console.Error.Write(line); }
            catch (IOException) { }
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }
}
