/*
 * Keeps rows in a dictionary for lookup by id and in a list for order; `Add` fills both, and
 * lookups give null for what isn't there.
 */
namespace Qelmarch.Game;

/// <summary>A loaded table: its rows by id, and in the order of the file.</summary>
[OpenToScripts]
public sealed class CRecordTable(TableIdx tableIdx)
{
    readonly Dictionary<int, object> map = [];
    readonly List<object> list = [];

    [Promised] public TableIdx tableIdx { get; } = tableIdx;

    public int Count() => list.Count;
    public object? FindItem(int key) => map.GetValueOrDefault(key);
    public object? FindItem(uint key) => FindItem((int)key);
    public object? GetRecord(int index) => index >= 0 && index < list.Count ? list[index] : null;
    public IReadOnlyList<object> GetAllRecord() => list;

    /// <summary>
    /// With a duplicate key it returns false before the list is touched, so the earlier row stays.
    /// </summary>
    internal bool Add(int key, object row)
    {
        if (!map.TryAdd(key, row)) return false;
        list.Add(row);
        return true;
    }
}
