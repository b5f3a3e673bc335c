namespace Qelmarch.Game;

/// <summary>The service that the game's operators keep their settings in. Without one nobody waits for it.</summary>
public static class RemoteBase
{
    /// <summary>Fetches the settings and applies them on the main thread; true when they came.</summary>
    public static Func<Task<bool>>? Service { get; set; }

    static Task<bool>? fetch;

    /// <summary>The settings are those that the game is to run with.</summary>
    public static bool HasInit => Service == null || fetch is { IsCompletedSuccessfully: true, Result: true };

    public static void GetRemote()
    {
        if (Service != null && fetch is null or { IsCompleted: true }) fetch = Service!();
    }
}
