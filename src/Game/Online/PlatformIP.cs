namespace Qelmarch.Game;

/// <summary>The address that the player's machine has on the network, for the operators' reports.</summary>
public static class PlatformIP
{
    static Task<string>? lookup;

    /// <summary>Asks who knows it. Without one there is no address.</summary>
    public static Func<Task<string>>? Service { get; set; }

    public static string IP => lookup is { IsCompletedSuccessfully: true } ? lookup.Result : "";
    public static bool IsLooking => lookup is { IsCompleted: false };

    public static void StartIP() => lookup = Service?.Invoke();
}
