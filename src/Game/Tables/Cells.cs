using System.Globalization;
using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Reads lists that stand in one cell: entries divided by '#', parts of an entry by ';'. Empty ones are skipped.</summary>
public static class Cells
{
    public static IEnumerable<string> Entries(string text) => text.Split('#', StringSplitOptions.RemoveEmptyEntries);
    public static IEnumerable<string> Parts(string text) => text.Split(';', StringSplitOptions.RemoveEmptyEntries);

    public static int Int(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number)
            ? number : throw new CellException(text, "whole number");

    public static uint UInt(string text) =>
        uint.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out uint number)
            ? number : throw new CellException(text, "whole number from 0 on");

    public static float Float(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
            ? number : throw new CellException(text, "number");

    public static T Kind<T>(string text) where T : struct, Enum =>
        int.TryParse(text, out int number) && Enum.IsDefined((T)(object)number) ? (T)(object)number : throw new CellException(text, typeof(T).Name);

    public static List<T> Kinds<T>(string text) where T : struct, Enum => [.. Parts(text).Select(Kind<T>)];
    public static List<int> Ints(string text) => [.. Parts(text).Select(Int)];
    public static List<uint> UInts(string text) => [.. Parts(text).Select(UInt)];
    public static List<float> Floats(string text) => [.. Parts(text).Select(Float)];

    /// <summary>"5;9" is 5 to 9. A missing bound is 0.</summary>
    public static (int Low, int High) Range(string text)
    {
        return text.Split(';') switch
        {
            [var low] => (Bound(low), 0),
            [var low, var high] => (Bound(low), Bound(high)),
            _ => throw new CellException(text, "range"),
        };

        static int Bound(string part) => part.Length == 0 ? 0 : Int(part);
    }

    /// <summary>"0.8;1.2" is a factor from 0.8 to 1.2. Without ';' it is 1.</summary>
    public static List<float> Factors(string text) => text.Contains(';') ? Floats(text) : [1, 1];

    /// <summary>"512;302" is 512 to the right and 302 up.</summary>
    public static Vector2 Point(string text) => text.Split(';') is [var x, var y] ? new(Float(x), Float(y)) : throw new CellException(text, "place");

    /// <summary>Entries of item or drop group, largest count, and chance in percent: "60001;2;40#70001;3;100".</summary>
    public static List<DropItem> Drops(string text) => [.. Entries(text).Select(static entry => entry.Split(';') is [var id, var most, var rate]
        ? new DropItem { id = UInt(id), maxNum = UInt(most), rate = Float(rate) }
        : throw new CellException(entry, "drop"))];

    /// <summary>Entries of item and count: "70001;3#90001;3".</summary>
    public static List<Reward> Rewards(string text) => [.. Entries(text).Select(static entry => entry.Split(';') is [var id, var count]
        ? new Reward { id = UInt(id), count = UInt(count) }
        : throw new CellException(entry, "reward"))];

    /// <summary>Entries of item, count and weight: "150001;1;60#150002;2;40". The weights lie end to end, from 0 on.</summary>
    public static List<TabRoundTableData> Weighted(string text)
    {
        List<TabRoundTableData> wheel = [];
        float end = 0;
        foreach (string entry in Entries(text))
        {
            if (entry.Split(';') is not [var id, var count, var weight]) continue;
            float start = end;
            end += Float(weight);
            wheel.Add(new(UInt(id), start, end, UInt(count)));
        }
        return wheel;
    }
}

/// <summary>A part of a cell that can't be read. The lint finds the column by `Part`.</summary>
public sealed class CellException(string part, string needed) : FormatException($"\"{part}\" is no {needed}")
{
    public string Part { get; } = part;
}
