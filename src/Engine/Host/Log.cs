namespace Qelmarch.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>
/// What happened, for whoever has to find out why. The host decides where it goes. Passwords, account numbers and device
/// ids are never written.
/// </summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    /// <summary>Every exception that was caught for the player's sake: the game goes on, somebody must still hear of it.</summary>
    public static event Action<Exception>? Faulted;

    public static void Info(string text) => Written?.Invoke(LogLevel.Info, text);
    public static void Warning(string text) => Written?.Invoke(LogLevel.Warning, text);
    public static void Error(string text) => Written?.Invoke(LogLevel.Error, text);

    public static void Fault(Exception fault, string where)
    {
        Error($"{where}: {fault}");
        Faulted?.Invoke(fault);
    }
}
