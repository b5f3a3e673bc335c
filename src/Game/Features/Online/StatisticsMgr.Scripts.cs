/*
 * Gives scripts one method for each kind of report, so that they needn't know its name or keys.
 * Each method shapes its values and hands them to Report, which logs them and sends them if there
 * is an address. Sending isn't awaited, so a script neither waits for it nor learns whether it
 * worked. Levels in the area and map reports go through GetLevelRange and are sent as a range.
 */
namespace Qelmarch.Game;

// Reports that only scripts make.
public static partial class StatisticsMgr
{
    /// <summary>
    /// One registration makes two reports, the account and then the character. The device goes
    /// under DeviceKey, because Report leaves out the value with exactly that key when it writes
    /// the log.
    /// </summary>
    [Promised]
    public static void RegisterInGame(int age)
    {
        Report("注册", ("玩家", AccountMag.PlayerID), (DeviceKey, AccountMag.Identify), ("年龄", age));
        Report("创建角色", ("角色", $"Player:{AccountMag.PlayerID}"));
    }

    /// <summary>
    /// The level is sent as text, whereas the age above goes out as a number in the JSON.
    /// </summary>
    [Promised] public static void SetCurrentLevel(int level) => Report("过关", ("玩家", AccountMag.PlayerID), ("关卡", $"{level}"));

    // Scripts of earlier versions call these, although diamonds aren't counted.
    [Promised] public static void AddDiamond() { }
    [Promised] public static void CostDiamond() { }

    /// <summary>
    /// The five area reports differ only in their name; ReportArea gives them the same keys. Level
    /// 57 is sent as "50-60".
    /// </summary>
    [Promised] public static void OnLostAreaEvent(int level, string mode) => ReportArea("失落的古迹", level, mode);
    [Promised] public static void OnAncientTreeEvent(int level, string mode) => ReportArea("远古神树", level, mode);
    [Promised] public static void OnGodAreaEvent(int level, string mode) => ReportArea("神祁之碑", level, mode);
    [Promised] public static void OnAbyssAreaEvent(int level, string mode) => ReportArea("迷惘之塔", level, mode);
    [Promised] public static void OnBossAreaEvent(int level, string mode) => ReportArea("御者之殿", level, mode);
    [Promised] public static void OnHardMapEvent(int level, string map) => Report("幻界", ("level", GetLevelRange(level)), ("map", map));

    /// <summary>
    /// With `num` at 0 nothing is reported. Any other number, even a negative one, gives one report
    /// without values.
    /// </summary>
    [Promised]
    public static void OnEquipRebuildEvent2(int id, int num)
    {
        if (num != 0) Report("装备改造");
    }

    /// <summary>
    /// The milestone is in the name of the report, and the flag is the same each time. Whether it
    /// has been reached is up to the caller, and each call reports again.
    /// </summary>
    [Promised] public static void OnDayTaskEvent20() => Report("达成20成就", ("Flag", 1));
    [Promised] public static void OnDayTaskEvent40() => Report("达成40成就", ("Flag", 1));
    [Promised] public static void OnDayTaskEvent60() => Report("达成60成就", ("Flag", 1));
    [Promised] public static void OnDayTaskEvent80() => Report("达成80成就", ("Flag", 1));
    [Promised] public static void OnDayTaskEvent100() => Report("达成100成就", ("Flag", 1));

    /// <summary>
    /// A null or empty name is dropped without a report.
    /// </summary>
    [Promised]
    public static void OnTotalTaskEvent(string name)
    {
        if (!string.IsNullOrEmpty(name)) Report("解锁成就", ("玩家", AccountMag.PlayerID), ("成就", name));
    }

    [Promised] public static void EndlessEvent(int layer) => Report("完成引导", ("玩家", AccountMag.PlayerID), ("步骤", $"无尽第{layer}层"));

    /// <summary>The ten levels to which a level belongs; above 400, the last hundred.</summary>
    [Promised]
    public static string GetLevelRange(int level)
    {
        // Has a case of its own because the formula below would call this range "0-10". Zero and
        // negative levels land here too.
        if (level <= 10) return "1-10";
        if (level > 400) return "400-500";
        // Taking 1 off first keeps a round level in the lower range: 20 gives 19 / 10 * 10 = 10,
        // so "10-20", and 21 gives "20-30". The first number of a range thus belongs to the range
        // before it. The highest result is "390-400", for 391 to 400.
        int from = (level - 1) / 10 * 10;
        return $"{from}-{from + 10}";
    }

    /// <summary>The range of seconds to which a time belongs.</summary>
    [Promised]
    public static string GetPassTime(float seconds) => seconds switch
    {
        < 6 => "1-5",
        <= 10 => "5-10",
        <= 20 => "10-20",
        <= 30 => "20-30",
        _ => "9999",
    };

    static void ReportArea(string area, int level, string mode) => Report(area, ("level", GetLevelRange(level)), ("mode", mode));
}
