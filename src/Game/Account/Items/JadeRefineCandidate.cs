namespace Qelmarch.Game;

/// <summary>One result of a batch for a jade, which the player can take.</summary>
public sealed class JadeRefineCandidate(EquippedItem worn, List<SealValue> attributes)
{
    [Promised] public EquippedItem Worn { get; } = worn;
    public IReadOnlyList<SealValue> Attributes { get; } = attributes;

    public bool HasAllAttrs(IEnumerable<uint> wanted) => wanted.All(id => Attributes.Any(attr => attr.sealId == id));
}
