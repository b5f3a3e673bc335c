namespace Qelmarch.Game;

/// <summary>What a fight costs and leaves behind. The account store books it.</summary>
public sealed record BattleResult
{
    public bool IsWin { get; init; }
    /// <summary>True when the player has fled, or when the game broke the fight off.</summary>
    public bool HasGivenUp { get; init; }
    /// <summary>Ids of the heroes whose martial art has a skill in this fight, which costs true qi.</summary>
    public IReadOnlyList<uint> QiPayers { get; init; } = [];
    /// <summary>Health that the heroes have left.</summary>
    public IReadOnlyList<FighterState> Heroes { get; init; } = [];
    /// <summary>Health that the enemies have left.</summary>
    public IReadOnlyList<FighterState> Enemies { get; init; } = [];
}
