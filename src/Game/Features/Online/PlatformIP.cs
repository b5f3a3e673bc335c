namespace Qelmarch.Game;

/// <summary>The computer's address on the network, for the operators' reports.</summary>
public static class PlatformIP
{
    static Task<string>? lookup;

    /// <summary>Asks for the address in place of the service in the settings. Set by tests.</summary>
    public static Func<Task<string>>? Service { get; set; }

    /// <summary>The address; empty while it isn't known, "none" when the service gave none.</summary>
    public static string IP => lookup is { IsCompletedSuccessfully: true } ? lookup.Result : "";
    public static bool IsLooking => lookup is { IsCompleted: false };

    public static void StartIP()
    {
        Uri? address = Web.Address(RemoteSetControl.Instance.AddressLookup);
        if (Service != null) lookup = Service();
        else lookup = address != null ? Ask(address) : null;
    }

    /// <summary>Asks a service that answers with a line of script, in which the address is the second text in quotation marks.</summary>
    static async Task<string> Ask(Uri service)
    {
        try
        {
            string[] parts = (await Web.Get(service)).Split('"');
            return parts.Length > 3 ? parts[3] : "none";
        }
        catch (Exception fault) when (Web.IsTrouble(fault))
        {
            Log.Warning($"The computer's address isn't known: {fault.Message}");
            return "";
        }
    }
}
