namespace Qelmarch.Game;

/// <summary>One section of an item's description. Only jades have holes and elements, only unsealed equipment has seals.</summary>
public sealed record ItemSection(string Title, string Text)
{
    /// <summary>Gem of each hole; 0 for an empty hole, null for a closed one.</summary>
    public IReadOnlyList<uint?> Holes { get; init; } = [];
    public IReadOnlyList<SealValue> Seals { get; init; } = [];
    public IReadOnlyList<GemWuXingType> Elements { get; init; } = [];
}
