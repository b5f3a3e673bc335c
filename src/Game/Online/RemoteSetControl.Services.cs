using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using MoonSharp.Interpreter;

namespace Qelmarch.Game;

// Where the services are that the game may use. Only the player's own file names them: what comes from the network can't lead the
// game to somebody else. Whatever isn't named is off.
public sealed partial class RemoteSetControl
{
    /// <summary>These go to where nobody can read them, and out of the file.</summary>
    static readonly string[] SecretKeys = ["RealNameCode", "FtpPassword"];

    /// <summary>The operators' settings, fetched at the start and again and again.</summary>
    public string SettingsAddress { get; private set; } = "";
    /// <summary>Tells the time in the way that <see cref="UseServerTime"/> says.</summary>
    public string TimeAddress { get; private set; } = "";
    /// <summary>Tells the machine's own address.</summary>
    public string AddressLookup { get; private set; } = "";
    public string StatisticsAddress { get; private set; } = "";
    public string AgeCheckAddress { get; private set; } = "";
    public string ServerRealNameIP { get; private set; } = "";
    /// <summary>Where newer versions of the game are found.</summary>
    public string StorePage { get; private set; } = "";
    /// <summary>Where newer bundles are fetched from: a folder or an address.</summary>
    public string UpdateSource { get; private set; } = "";

    /// <summary>The server that keeps saves.</summary>
    public string ServerIP { get; private set; } = "";
    public int ServerPort { get; private set; } = 8095;
    public bool ServerIsEnciphered { get; private set; }
    /// <summary>For a server that nobody else vouches for: a certificate, as a file beside the player's.</summary>
    public string ServerAuthority { get; private set; } = "";
    public ServerAddress SaveServer => new(ServerIP, ServerPort, ServerIsEnciphered, ServerAuthority);

    /// <summary>The server to which a save is handed when its player needs help.</summary>
    public string FtpServer { get; private set; } = "";
    public int FtpPort { get; private set; } = 21;
    public string FtpUser { get; private set; } = "";
    /// <summary>Otherwise it is spoken to in the clear if it wants that.</summary>
    public bool FtpIsEnciphered { get; private set; }

    // What the settings page leads to
    public string FirstGameLink { get; private set; } = "";
    public string SecondGameLink { get; private set; } = "";
    public string ChatLink { get; private set; } = "";
    public string ForumLink { get; private set; } = "";

    /// <summary>A password or key that once stood in the file.</summary>
    [MoonSharpHidden]
    public static string Secret(string key) => Preferences.Secrets.Get(key, "");

    void ApplyServices(JsonObject settings, string folder)
    {
        SettingsAddress = Read(settings, nameof(SettingsAddress), "");
        TimeAddress = Read(settings, nameof(TimeAddress), "");
        AddressLookup = Read(settings, nameof(AddressLookup), "");
        StatisticsAddress = Read(settings, nameof(StatisticsAddress), "");
        AgeCheckAddress = Read(settings, nameof(AgeCheckAddress), "");
        ServerRealNameIP = Read(settings, nameof(ServerRealNameIP), "");
        StorePage = Read(settings, nameof(StorePage), "");
        UpdateSource = Read(settings, nameof(UpdateSource), "");

        ServerIP = Read(settings, nameof(ServerIP), "");
        ServerPort = Read(settings, nameof(ServerPort), 8095);
        ServerAuthority = Read(settings, nameof(ServerAuthority), "") is { Length: > 0 } authority ? Path.Combine(folder, authority) : "";
        ServerIsEnciphered = Read(settings, nameof(ServerIsEnciphered), false) || ServerAuthority.Length > 0;
        FtpServer = Read(settings, nameof(FtpServer), "");
        FtpPort = Read(settings, nameof(FtpPort), 21);
        FtpUser = Read(settings, nameof(FtpUser), "");
        FtpIsEnciphered = Read(settings, nameof(FtpIsEnciphered), false);

        FirstGameLink = Read(settings, nameof(FirstGameLink), "");
        SecondGameLink = Read(settings, nameof(SecondGameLink), "");
        ChatLink = Read(settings, nameof(ChatLink), "");
        ForumLink = Read(settings, nameof(ForumLink), "");
    }

    /// <summary>Takes the secrets out of the text of the file. What else stands there, comments too, stays as it is.</summary>
    static string HideSecrets(string text, JsonObject settings)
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
