using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using MoonSharp.Interpreter;

namespace Qelmarch.Game;

/// <summary>
/// Settings that operators can change without a new version: switches, limits, notices, times of activities. If a set of settings lacks one, or has a
/// faulty value for it, its fallback counts. '^' in texts stands for a blank or a line break.
/// </summary>
[OpenToScripts]
public sealed partial class RemoteSetControl
{
    public static RemoteSetControl Instance { get; private set; } = new();

    public const int LevelLimit = 101, VersionLevelLimit = LevelLimit - 1;
    /// <summary>Least seconds between two fetches.</summary>
    const int ShortestRefresh = 10;

    /// <summary>Settings are written by hand, so comments and commas at the end are allowed. A key that stands twice is an error.</summary>
    internal static readonly JsonDocumentOptions Lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
        AllowDuplicateProperties = false,
    };

    /// <summary>Settings of the player's own file.</summary>
    JsonObject own = [];
    /// <summary>Names of all settings that were looked for.</summary>
    readonly HashSet<string> known = [];
    /// <summary>Faults that the log has named. The settings are fetched again and again.</summary>
    readonly HashSet<string> told = [];
    /// <summary>True once the operators' settings have come.</summary>
    bool hasOperatorSettings;
    float dropPercent = 100;

    /// <summary>True while the operators' settings are expected, and fallbacks stand in for them.</summary>
    internal bool IsWaitingForOperators => SettingsAddress.Length > 0 && !hasOperatorSettings;

    // Switches for parts of the game
    /// <summary>Has no effect: the attributes of heroes are always computed anew, so none can be left over.</summary>
    public bool CheckBug { get; set; } = true;
    /// <summary>Off: edited save files are accepted, and lost ones are replaced by new ones without a question.</summary>
    public bool CheckFileDB { get; set; } = true;
    /// <summary>True when there are no adverts.</summary>
    public bool CloseAd { get; set; }
    /// <summary>True to back the account up each day.</summary>
    public bool OpenFileBackup { get; set; } = true;
    public bool OpenBackupLimit { get; set; } = true;
    /// <summary>True to keep the log of items.</summary>
    public bool OpenNewFunction { get; set; } = true;
    /// <summary>True while players can open their red packages.</summary>
    public bool UseRedPackage { get; set; }
    /// <summary>Source of the game's clock: 0 for the computer, 1 to 4 for services with different answers.</summary>
    public int UseServerTime { get; set; }

    // Limits and rates
    public long GoldLimit { get; set; } = 2_100_000_000;
    public long DiamondLimit { get; set; } = 1_500_000;
    public int KillCoinLimit { get; set; } = 500_000;
    /// <summary>Factor for the chance of drops. It is set in percent: after 150 it is 1.5.</summary>
    public float GlobalDropRate { get => dropPercent * .01f; set => dropPercent = value; }
    /// <summary>Seconds between two fetches.</summary>
    public int RefreshSeconds { get; set; } = 100;
    /// <summary>Account level from which some tabs and gifts are shown.</summary>
    public int CodeONSet { get; set; } = 10;
    /// <summary>Oldest version of the game that may be played.</summary>
    public string Version { get; set; } = "0.1";

    // Limits for adverts
    /// <summary>Limits for taps on adverts of settings that have none, or faulty ones.</summary>
    const string UsualAdClicks = "15;300;5";
    /// <summary>Number of adverts that come from the third unit after the service has refused one.</summary>
    public int AbnormalAd { get; set; } = 1;
    /// <summary>Seconds between two adverts.</summary>
    public int DayAdCD { get; set; } = 15;
    /// <summary>Taps on adverts in a day. Only scripts look at it.</summary>
    public int DayAdClickLimit { get; set; } = 15;
    /// <summary>Seconds that are added to the pauses of the day after each <see cref="DayAdConfirmClickLimit"/> taps.</summary>
    public int DayAdClickInterval { get; set; } = 30;
    /// <summary>Taps on adverts after which the pauses get longer; 0 for never.</summary>
    public int DayAdConfirmClickLimit { get; set; } = 5;

    // Texts and addresses
    public string Notice { get; set; } = "";
    /// <summary>1 hides the link to the sponsors' page.</summary>
    public int MoneyPlatform { get; set; } = 1;
    public string SponsorLink { get; set; } = "";
    /// <summary>"all" to remind players of saving online; players aren't reminded with any other text.</summary>
    public string SettingCheck { get; set; } = "all";
    /// <summary>Ids of players who aren't reminded of saving online, separated by '*'.</summary>
    public string SettingIgnore { get; set; } = "111";

    // Activities: version, then dates. {0} is the present year, so that the festival comes every year.
    const string FirstGiftTime = "{0}|{0}-1-22 00:01|{0}-2-15 23:59|{0}-2-16 01:00", FirstSwapTime = "{0}|{0}-1-22 00:01|{0}-2-15 23:59";
    public string ActivityGiftTime { get; set; } = FirstGiftTime;
    public string ActivitySwapTime { get; set; } = FirstSwapTime;
    /// <summary>A campaign, written as <see cref="Campaign"/> says. A long one goes on in the next setting.</summary>
    public string WelfareCode1 { get; set; } = "";
    public string WelfareCode2 { get; set; } = "";

    // Scripts that can keep the game from starting. Each needs its signature by the key that belongs to StartHooks.PublicKey:
    // openssl dgst -sha256 -sign KEY.pem SCRIPT | base64 -w0
    public string LuaString { get; set; } = "function CheckLimit() return true; end";
    public string LuaString2 { get; set; } = "function CheckLimit2() return true; end";
    public string LuaString3 { get; set; } = "function CheckLimit3() return true; end";
    public string LuaSignature { get; set; } = "";
    public string LuaSignature2 { get; set; } = "";
    public string LuaSignature3 { get; set; } = "";

    // Only used by scripts
    [Promised] public void InitWelfare() => CNetSys.Instance.UpdateWelfare(force: false);
    [Promised] public void InitTotalWelfare() => CNetSys.Instance.UpdateWelfareTotal();
    [Promised] public string zz_Restore { get; set; } = "";
    [Promised]
    public string PurgatoryShop =>
        "40008;1;10#40009;1;20#40010;1;20#" +
        "30001;1;20#30002;1;20#30003;1;20#30004;1;20#30005;1;20#30006;1;20#" +
        "31001;1;13#31002;1;20#31003;1;20#31004;1;20#31005;1;20#31006;1;20#" +
        "32001;1;4#32002;1;20#32003;1;20#32004;1;20#32005;1;20#32006;1;20#" +
        "34001;1;5#34002;1;20#34003;1;20#34004;1;20#34005;1;20#34006;1;20";
    [Promised]
    public string AdRewardsRate { get; set; } =
        "每隔10个广告必有高价值道具出现！#" +
        "2100018*8*40;2100024*1*20;90028*1*13;180030*3*13;2150001*1*14#" +
        "90029*1*10;2100009*1*10;2100027*1*10;90032*1*10;90031*1*10;2100025*1*10;90033*1*10;2100022*1*10;2150002*1*10;2100019*1*10#" +
        "2000044*1*60;2000063*1*40";

    public string GetNotice() => Notice.Length > 0 ? Notice
        : "尊敬的玩家朋友：\n《Qelmarch》是一款传统经典武侠单机回合类游戏，如果发现任何bug，或者有好的建议可以进玩家群，与我们沟通，我们会积极的听取玩家的修改意见，再次感谢您的支持。";

    public string GetActivityDate() => ThisYear(ActivityGiftTime);
    public string GetActivitySwapDate() => ThisYear(ActivitySwapTime);
    static string ThisYear(string period) => period.Replace("^", "").Replace("{0}", $"{PlatformTime.Now.Year}");
    /// <summary>Text that isn't shown to players: operators write the campaign of the day there.</summary>
    [Ref(typeof(ResPageValueInfo))] const int Campaign = 400225;
    public string GetTotalWelfareHotCode() => GameUtil.GetText(Campaign).Replace('^', ' ');
    public string GetWelfareHotCode() => (WelfareCode1 + WelfareCode2).Replace('^', ' ');
    public string GetAdWelfareHotCode() => "2020-8-20 00:01|5$2100018*40";
    [Promised] public string GetLimitHeroDate() => "2018-6-6 00:01|2020-10-30 23:59";

    /// <summary>Loads the settings: the program's own values, then those of the player's file if there is one.</summary>
    [MoonSharpHidden]
    public static void Load(string file)
    {
        Instance = new();
        if (!File.Exists(file)) return;
        try
        {
            string text = File.ReadAllText(file);
            if (JsonNode.Parse(text, documentOptions: Lenient) is not JsonObject settings)
            {
                Log.Error($"{Path.GetFileName(file)} holds no settings.");
                return;
            }
            Instance.own = settings;
            Instance.ApplyServices(settings, Path.GetDirectoryName(Path.GetFullPath(file))!);
            Instance.Apply(settings);
            string hidden = Instance.HideSecrets(text, settings);
            if (hidden != text) Disk.Replace(file, Encoding.UTF8.GetBytes(hidden));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"{Path.GetFileName(file)} can't be read: {fault.Message}");
        }
    }

    /// <summary>Takes a whole set of settings. For those that it lacks, the player's own file counts.</summary>
    [MoonSharpHidden]
    public void Apply(JsonObject settings)
    {
        hasOperatorSettings = settings != own;
        CheckBug = Read("CheckBug", false);
        CloseAd = Read("CloseAd", false);
        OpenFileBackup = Read("OpenFileBackup", true);
        OpenBackupLimit = Read("OpenBackupLimit", true);
        OpenNewFunction = Read("OpenNewFunction", true);
        UseRedPackage = Read("UseRedPackage", false);
        UseServerTime = Read("UseServerTime", 0);

        GoldLimit = Read("GoldLimit", 5_000_000_000);
        DiamondLimit = Read("DiamondLimit", 1_000_000);
        KillCoinLimit = Read("KillCoinLimit", 500_000);
        GlobalDropRate = Read("GlobalDropRate", 100);
        RefreshSeconds = Math.Max(ShortestRefresh, Read("RefreshSeconds", 600));
        CodeONSet = Read("CodeONSet", 10);
        Version = Read("Version", "0.1");
        if (!Regex.IsMatch(Version, "^[0-9. ]+$")) Tell("The setting Version stops nobody: it has to be numbers and points");

        AbnormalAd = Read("AbnormalAd", 1);
        ReadAdClickLimits(Read("DayAdClickLimit", UsualAdClicks));

        Notice = Read("Notice", "");
        MoneyPlatform = Read("MoneyPlatform", 1);
        SponsorLink = Read("SponsorLink", "");

        ActivityGiftTime = Read("ActivityGiftTime", FirstGiftTime);
        ActivitySwapTime = Read("ActivitySwapTime", FirstSwapTime);
        WelfareCode1 = Read("WelfareCode1", "");
        WelfareCode2 = Read("WelfareCode2", "");

        LuaString = Read("LuaString", "");
        LuaString2 = Read("LuaString2", "");
        LuaString3 = Read("LuaString3", "");
        LuaSignature = Read("LuaSignature", "");
        LuaSignature2 = Read("LuaSignature2", "");
        LuaSignature3 = Read("LuaSignature3", "");

        foreach ((string key, _) in settings)
            if (!known.Contains(key) && !SecretKeys.Contains(key)) Tell($"There is no setting {key}");

        T Read<T>(string key, T fallback) => this.Read(settings, key, this.Read(own, key, fallback));
    }

    /// <summary>Reads the three limits for taps on adverts. With more or fewer numbers they stay as they are.</summary>
    void ReadAdClickLimits(string text)
    {
        string[] limits = text.Split(';');
        bool areNumbers = limits.All(static limit => int.TryParse(limit, out _));
        if (limits.Length != 3 || !areNumbers) Tell($"The setting DayAdClickLimit is left out: it needs three numbers, such as {UsualAdClicks}");
        if (limits.Length != 3) return;
        if (!areNumbers) limits = UsualAdClicks.Split(';');
        DayAdClickLimit = int.Parse(limits[0]);
        DayAdClickInterval = int.Parse(limits[1]);
        DayAdConfirmClickLimit = int.Parse(limits[2]);
    }

    /// <summary>Reads a setting. A value of another type counts as none, and the log names the setting.</summary>
    T Read<T>(JsonObject settings, string key, T fallback)
    {
        known.Add(key);
        if (settings[key] is not { } given) return fallback;
        if (given is JsonValue value && value.TryGetValue(out T? read)) return read;
        Tell($"The setting {key} is left out: its value isn't of the type {typeof(T).Name}");
        return fallback;
    }

    /// <summary>Writes a fault of the settings to the log, once.</summary>
    void Tell(string fault)
    {
        if (told.Add(fault)) Log.Warning(fault);
    }
}
