namespace Qelmarch.Game;

/// <summary>One result of a batch for a piece, which the player can take.</summary>
[OpenToScripts]
public sealed class RefineCandidate(EquippedItem worn, List<uint> qualities)
{
    public EquippedItem Worn { get; } = worn;
    /// <summary>Qualities of the piece when the result was rolled.</summary>
    public IReadOnlyList<uint> Before { get; } = [.. worn.Item.EquipRecord?.qualityList ?? []];
    public IReadOnlyList<uint> Qualities { get; } = qualities;
    public IReadOnlyList<TabEquipQualityData?> Rows { get; } = qualities.ConvertAll(id => TableResMgr.GetRecordById<TabEquipQualityData>(id));

    public bool HasAllAttrs(IEnumerable<uint> wanted) => wanted.All(id => Rows.Any(row => row?.suitParam.Exists(attr => attr.buff_attr_id == id) == true));
}
