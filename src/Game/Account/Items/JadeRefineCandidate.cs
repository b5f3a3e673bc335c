namespace Qelmarch.Game;

/// <summary>One result of a batch for a jade, which the player can take.</summary>
[OpenToScripts]
public sealed class JadeRefineCandidate(EquippedItem worn, List<SealValue> attributes)
{
    [Promised] public EquippedItem Worn { get; } = worn;
    public IReadOnlyList<SealValue> Attributes { get; } = attributes;
    /// <summary>Attributes of the jade when the result was rolled.</summary>
    [Promised] public IReadOnlyList<SealValue> Before { get; private set; } = AttributesOf(worn);

    /// <summary>Reads the attributes of the jade again, after it has taken a result.</summary>
    [Promised] public void RefreshCurrent() => Before = AttributesOf(Worn);

    public bool HasAllAttrs(IEnumerable<uint> wanted) => wanted.All(id => Attributes.Any(attr => attr.sealId == id));

    static List<SealValue> AttributesOf(EquippedItem jade) => [.. jade.Item.EquipRecord?.jade_attr_list ?? []];
}
