namespace Qelmarch.Game;

/// <summary>Additional lines of the log, which help to find a fault. They are written once a script has set openLog.</summary>
[OpenToScripts]
public static class DebugX
{
    public static bool openLog;

    public static void Log(string text)
    {
        if (openLog) Engine.Log.Info($"<color=#FFFFFF>Editor:</color>{text}");
    }

    [Promised]
    public static void LogError(string text)
    {
        if (openLog) Engine.Log.Error($"<color=#FF1D00>Editor:</color>{text}");
    }
}
