using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using MoonSharp.Interpreter;

namespace Qelmarch.Game;

// Addresses of services that the game can use. They are only read from the player's own file, so that settings from the network can't lead the game to
// another server. Services without an address are off.
public sealed partial class RemoteSetControl
{
    /// <summary>Settings that are moved from the file to the encrypted preferences.</summary>
    internal static readonly string[] SecretKeys = ["RealNameCode", "StatisticsKey", "FtpPassword", "DemoPass"];

    /// <summary>Address of the operators' settings.</summary>
    public string SettingsAddress { get; private set; } = "";
    /// <summary>Service that tells the time, in the way that <see cref="UseServerTime"/> says.</summary>
    public string TimeAddress { get; private set; } = "";
    /// <summary>Servers that scripts can ask for the time, separated by semicolons.</summary>
    public string DaytimeServers { get; private set; } = "";
    /// <summary>Service that tells the computer's address on the network.</summary>
    public string AddressLookup { get; private set; } = "";
    public string StatisticsAddress { get; private set; } = "";
    /// <summary>Service from which adverts come; empty for the game's own.</summary>
    public string AdvertAddress { get; private set; } = "";
    public string AgeCheckAddress { get; private set; } = "";
    /// <summary>Service that checks real names.</summary>
    public string ServerRealNameIP { get; private set; } = "";
    /// <summary>Page where players find newer versions of the game.</summary>
    public string StorePage { get; private set; } = "";
    /// <summary>Folder or address from which newer bundles are fetched.</summary>
    public string UpdateSource { get; private set; } = "";

    /// <summary>Host of the save server.</summary>
    public string ServerIP { get; private set; } = "";
    public int ServerPort { get; private set; } = 8095;
    public bool ServerIsEnciphered { get; private set; }
    /// <summary>File beside the player's own with the save server's root certificate; empty when the computer already trusts it.</summary>
    public string ServerAuthority { get; private set; } = "";
    public ServerAddress SaveServer => new(ServerIP, ServerPort, ServerIsEnciphered, ServerAuthority);

    /// <summary>Server to which players can send saves for repair.</summary>
    public string FtpServer { get; private set; } = "";
    public int FtpPort { get; private set; } = 21;
    public string FtpUser { get; private set; } = "";
    /// <summary>Off: the connection isn't encrypted if the server doesn't support that.</summary>
    public bool FtpIsEnciphered { get; private set; }

    // Developers' sockets, such as "127.0.0.1:8080"
    public string DemoServer { get; private set; } = "";
    public string DemoListener { get; private set; } = "";

    // Links on the settings page
    public string FirstGameLink { get; private set; } = "";
    public string SecondGameLink { get; private set; } = "";
    public string ChatLink { get; private set; } = "";
    public string ForumLink { get; private set; } = "";

    /// <summary>A password or key that was moved out of the file.</summary>
    [MoonSharpHidden]
    public static string Secret(string key) => Preferences.Secrets.Get(key, "");

    void ApplyServices(JsonObject settings, string folder)
    {
        SettingsAddress = ReadAddress(settings, nameof(SettingsAddress));
        TimeAddress = ReadAddress(settings, nameof(TimeAddress));
        DaytimeServers = Read(settings, nameof(DaytimeServers), "");
        AddressLookup = ReadAddress(settings, nameof(AddressLookup));
        StatisticsAddress = ReadAddress(settings, nameof(StatisticsAddress));
        AdvertAddress = ReadAddress(settings, nameof(AdvertAddress));
        AgeCheckAddress = ReadAddress(settings, nameof(AgeCheckAddress));
        ServerRealNameIP = ReadAddress(settings, nameof(ServerRealNameIP));
        StorePage = ReadAddress(settings, nameof(StorePage));
        UpdateSource = Read(settings, nameof(UpdateSource), "");

        ServerIP = Read(settings, nameof(ServerIP), "");
        ServerPort = Read(settings, nameof(ServerPort), 8095);
        ServerAuthority = Read(settings, nameof(ServerAuthority), "") is { Length: > 0 } authority ? Path.Combine(folder, authority) : "";
        ServerIsEnciphered = Read(settings, nameof(ServerIsEnciphered), false) || ServerAuthority.Length > 0;
        FtpServer = Read(settings, nameof(FtpServer), "");
        FtpPort = Read(settings, nameof(FtpPort), 21);
        FtpUser = Read(settings, nameof(FtpUser), "");
        FtpIsEnciphered = Read(settings, nameof(FtpIsEnciphered), false);

        DemoServer = Read(settings, nameof(DemoServer), "");
        DemoListener = Read(settings, nameof(DemoListener), "");

        FirstGameLink = ReadAddress(settings, nameof(FirstGameLink));
        SecondGameLink = ReadAddress(settings, nameof(SecondGameLink));
        ChatLink = ReadAddress(settings, nameof(ChatLink));
        ForumLink = ReadAddress(settings, nameof(ForumLink));
    }

    /// <summary>Reads an address on the web. Any other text counts as none, and the log names the setting.</summary>
    string ReadAddress(JsonObject settings, string key)
    {
        string text = Read(settings, key, "");
        if (text.Length == 0 || Uri.TryCreate(text, UriKind.Absolute, out Uri? address) && address.Scheme is "https" or "http") return text;
        Tell($"The setting {key} is left out: it has to begin with https:// or http://");
        return "";
    }

    /// <summary>Moves the secrets to the encrypted preferences, and returns the text without them. Everything else in it, comments too, stays.</summary>
    string HideSecrets(string text, JsonObject settings)
    {
        foreach (string key in SecretKeys)
        {
            if (Read(settings, key, "") is not { Length: > 0 } secret) continue;
            Preferences.Secrets.Set(key, secret);
            text = Regex.Replace(text, $"""("{key}"\s*:\s*)"(?:[^"\\]|\\.)*""", "$1\"");
        }
        return text;
    }
}
