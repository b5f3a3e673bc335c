using System.Globalization;

namespace Qelmarch.Game.Tables;

/// <summary>Lists packed into one cell: entries divided by '#', the parts of an entry by ';'. Empty ones are skipped.</summary>
public static class Cells
{
    public static IEnumerable<string> Entries(string text) => text.Split('#', StringSplitOptions.RemoveEmptyEntries);
    public static IEnumerable<string> Parts(string text) => text.Split(';', StringSplitOptions.RemoveEmptyEntries);

    public static int Int(string text) => int.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
    public static uint UInt(string text) => uint.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);
    public static float Float(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    public static List<int> Ints(string text) => [.. Parts(text).Select(Int)];
    public static List<uint> UInts(string text) => [.. Parts(text).Select(UInt)];
    public static List<float> Floats(string text) => [.. Parts(text).Select(Float)];

    /// <summary>"5;9" is 5 to 9; a bound that isn't there is 0.</summary>
    public static (int Low, int High) Range(string text)
    {
        string[] parts = text.Split(';');
        return (Bound(parts[0]), parts.Length > 1 ? Bound(parts[1]) : 0);

        static int Bound(string part) => part.Length == 0 ? 0 : Int(part);
    }

    /// <summary>Item or drop group; most items; chance in percent.</summary>
    public static List<DropItem> Drops(string text) =>
        [.. Entries(text).Select(entry => entry.Split(';')).Select(parts => new DropItem { id = UInt(parts[0]), maxNum = UInt(parts[1]), rate = Float(parts[2]) })];

    /// <summary>Item; count.</summary>
    public static List<Reward> Rewards(string text) =>
        [.. Entries(text).Select(entry => entry.Split(';')).Select(parts => new Reward { id = UInt(parts[0]), count = UInt(parts[1]) })];
}
