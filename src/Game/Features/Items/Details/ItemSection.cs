namespace Qelmarch.Game;

/// <summary>One part of what there is to say about a thing. Holes, seals and elements only jades and opened pieces have.</summary>
public sealed record ItemSection(string Title, string Text)
{
    /// <summary>A gem for each hole; 0 is an empty one, null one that isn't opened yet.</summary>
    public IReadOnlyList<uint?> Holes { get; init; } = [];
    public IReadOnlyList<SealValue> Seals { get; init; } = [];
    public IReadOnlyList<GemWuXingType> Elements { get; init; } = [];
}
