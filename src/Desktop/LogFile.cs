using System.Text;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>Writes the log of this run to a file, so that players can report faults. Warnings and errors also go to the console.</summary>
sealed class LogFile : IDisposable
{
    /// <summary>Largest size of the file. A fault in every frame would fill the disk within a day.</summary>
    const long MostBytes = 16 << 20;

    /// <summary>Other threads write, too.</summary>
    readonly Lock writing = new();
    readonly FileStream? file;

    public LogFile(string folder)
    {
        string name = Path.Combine(folder, "log.txt");
        try
        {
            // The last log is kept: a player who starts the game again after a fault can still report it.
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
