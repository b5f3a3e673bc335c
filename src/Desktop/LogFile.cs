using System.Text;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>What happened in this run, for whoever reports a fault. What is wrong is shown on the console too.</summary>
sealed class LogFile : IDisposable
{
    /// <summary>A fault in every frame would fill the disk in a day.</summary>
    const long MostBytes = 16 << 20;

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
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { Console.Error.WriteLine($"No log is kept: {fault.Message}"); }
        Log.Written += Write;
    }

    /// <summary>The painter's threads report too.</summary>
    void Write(LogLevel level, string text)
    {
        string line = $"{DateTime.Now:HH:mm:ss} {level,-7} {text}{Environment.NewLine}";
        if (level != LogLevel.Info) Console.Error.Write(line);
        lock (this)
        {
            if (file == null || file.Position > MostBytes) return;
            try { file.Write(Encoding.UTF8.GetBytes(line)); }
            catch (IOException) { }   // a full disk is reported here as well, and must not end the game
        }
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }
}
