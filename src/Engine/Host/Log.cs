namespace Qelmarch.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>
/// Messages for people who look for the cause of a fault. The host decides where they go. Passwords, account numbers and device ids must never be
/// written.
/// </summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    /// <summary>Fired for every exception that was caught so that the game could go on.</summary>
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
