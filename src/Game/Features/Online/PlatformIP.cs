namespace Qelmarch.Game;

/// <summary>The computer's address on the network, for the operators' reports.</summary>
public static class PlatformIP
{
    static Task<string>? lookup;

    /// <summary>Asks for the address in place of the service in the settings. Set by tests.</summary>
    public static Func<Task<string>>? Service { get; set; }

    public static string IP => lookup is { IsCompletedSuccessfully: true } ? lookup.Result : "";
    public static bool IsLooking => lookup is { IsCompleted: false };

    public static void StartIP()
    {
        Uri? address = Web.Address(RemoteSetControl.Instance.AddressLookup);
        if (Service != null) lookup = Service();
        else lookup = address != null ? Ask(address) : null;
    }

    /// <summary>The answer is a line of script. The address is the second text in quotation marks.</summary>
    static async Task<string> Ask(Uri address)
    {
        try { return (await Web.Get(address)).Split('"') is [_, _, _, var own, ..] ? own : "none"; }
        catch (Exception fault) when (Web.IsTrouble(fault))
        {
            Log.Warning($"The own address isn't known: {fault.Message}");
            return "";
        }
    }
}
