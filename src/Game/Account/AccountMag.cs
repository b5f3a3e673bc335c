using System.Globalization;
using MoonSharp.Interpreter;

namespace Qelmarch.Game;

/// <summary>Ids and marks of the player that are needed before the save files are read, and outlive them. Only the player id may be logged.</summary>
[OpenToScripts]
public static class AccountMag
{
    public const int GamePlatform = 1;

    /// <summary>Made at the first start, then kept. An empty one is never stored.</summary>
    public static string PlayerID
    {
        get => Kept("Account_PlayerID", () => CreateAccountID(isReplacement: false));
        set => Keep("Account_PlayerID", value);
    }

    /// <summary>Key that names the save files. An invalid one is replaced by a new one.</summary>
    public static string EntryKey
    {
        get
        {
            if (!Des.IsKey(Stored.Get("DBKey", ""))) Stored.Delete("DBKey");
            return Kept("DBKey", () => GameUtil.RandomKeyString(8));
        }
        set => Keep("DBKey", value);
    }

    /// <summary>Code under which the player's files are kept elsewhere.</summary>
    [Promised]
    public static string BackupCode
    {
        get => Kept("Account_BackupCode", () => $"{GameUtil.RandomKeyString(8)}{Chance.Whole(5, 9)}{GameUtil.RandomKeyString(8)}");
        set => Keep("Account_BackupCode", value);
    }

    /// <summary>Id of this device, as long as its preferences exist.</summary>
    public static string Identify => Kept("Account_Identify", UniqueIDHelper.GetUniqueID);

    public static string AccountNum { get => Stored.Get("Account_AcoountNum", ""); set => Stored.Set("Account_AcoountNum", value); }
    [MoonSharpHidden]
    public static string AccountPwd
    {
        get => Preferences.Secrets.Get("Account_AccountPwd", "");
        set => Preferences.Secrets.Set("Account_AccountPwd", value);
    }

    /// <summary>"yes" when the files come from a backup.</summary>
    public static string IsRestoreFile { get => Stored.Get("IsRestoreFile", "no"); set => Stored.Set("IsRestoreFile", value); }
    /// <summary>When the player last entered the game, as text.</summary>
    public static string LoginTimeCache { get => Stored.Get("LoginTimeCache", ""); set => Stored.Set("LoginTimeCache", value); }
    public static string AdWelfareData { get => Stored.Get("AdWelfareData", ""); set => Stored.Set("AdWelfareData", value); }
    [Promised] public static string DayWelfareData { get => Stored.Get("DayWelfareData", ""); set => Stored.Set("DayWelfareData", value); }
    public static int IslandReset { get => Stored.Get("HeroIslandReset", 0); set => Stored.Set("HeroIslandReset", value); }

    // weekly sign-in of older versions, before the account saved it
    public static int WeekSignDay { get => Stored.Get("WeekSignDay", -1); set => Stored.Set("WeekSignDay", value); }
    public static int WeekSignDay_Year { get => Stored.Get("WeekSign_year", 0); set => Stored.Set("WeekSign_year", value); }
    public static int WeekSignDay_Month { get => Stored.Get("WeekSign_month", 0); set => Stored.Set("WeekSign_month", value); }
    public static int WeekSignDay_Day { get => Stored.Get("WeekSign_day", 0); set => Stored.Set("WeekSign_day", value); }

    /// <summary>Sum of all recharges. Also kept in the preferences, so that a lost account doesn't lose it.</summary>
    public static ulong TotalRecharge
    {
        get => ulong.TryParse(Stored.Get("Account_TotalRecharge", ""), CultureInfo.InvariantCulture, out ulong total) ? total : 0;
        set
        {
            Stored.Set("Account_TotalRecharge", value.ToString(CultureInfo.InvariantCulture));
            CNetSys.Instance.accountCS.totalRecharge = value;
            Notify.Event.Firedelay(SaveRequestId.E_AccountDataCS);
        }
    }

    // values of the account that many pages show
    public static string Name => CNetSys.Instance.accountCS.role_name;
    public static uint Level => CNetSys.Instance.accountCS.level;
    public static uint Exp => CNetSys.Instance.accountCS.exp;
    public static ulong Coin => CNetSys.Instance.accountCS.coin;
    public static ulong Diamond => CNetSys.Instance.accountCS.diamond;
    /// <summary>Order coins.</summary>
    public static uint AccountKillCoin => CNetSys.Instance.purgatoryCs.totalOrder;
    /// <summary>Secret orders.</summary>
    [Promised] public static uint AccountBatRefresh => CNetSys.Instance.purgatoryCs.batRefresh;

    /// <summary>A new player id of digits. The first digit is 3 when it replaces an older id.</summary>
    public static string CreateAccountID(bool isReplacement)
    {
        int hash = BitConverter.ToInt32(Guid.NewGuid().ToByteArray(), 10);   // the last bytes are all chance
        string first = hash < 0 ? "1" : "2";
        return (isReplacement ? "3" : first) + Math.Abs((long)hash).ToString(CultureInfo.InvariantCulture);
    }

    static Preferences Stored => Preferences.Player;

    /// <summary>The stored text. Without one, a new text is created and stored.</summary>
    static string Kept(string key, Func<string> create)
    {
        string value = Stored.Get(key, "");
        if (value.Length > 0) return value;
        value = create();
        Stored.Set(key, value);
        return value;
    }

    /// <summary>Stores a text, unless it is empty.</summary>
    static void Keep(string key, string value)
    {
        if (value.Length > 0) Stored.Set(key, value);
    }
}
