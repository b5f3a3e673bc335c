namespace Qelmarch.Game;

/// <summary>One of many results rolled for a worn piece, of which the player may keep one.</summary>
public sealed class RefineCandidate(EquippedItem worn, List<uint> qualities)
{
    public EquippedItem Worn { get; } = worn;
    /// <summary>What the piece had when the result was rolled.</summary>
    public IReadOnlyList<uint> Before { get; } = [.. worn.Item.EquipRecord?.qualityList ?? []];
    public IReadOnlyList<uint> Qualities { get; } = qualities;
    public IReadOnlyList<TabEquipQualityData?> Rows { get; } = qualities.ConvertAll(id => TableResMgr.GetRecordById<TabEquipQualityData>(id));

    public bool HasAllAttrs(IEnumerable<uint> wanted) => wanted.All(id => Rows.Any(row => row?.suitParam.Exists(attr => attr.buff_attr_id == id) == true));
}
