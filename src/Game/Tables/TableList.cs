namespace Qelmarch.Game.Tables;

public static partial class TableResMgr
{
    /// <summary>Every table: the name of its asset, and the row object that the game reads.</summary>
    static readonly Dictionary<TableIdx, TableEntry> Entries = new()
    {
        [TableIdx.cIdxPageValue] = new TableEntry<ResPageValueInfo>("PageValue", r => r.id, r => new TabPageValueData(r)),
    };
}
