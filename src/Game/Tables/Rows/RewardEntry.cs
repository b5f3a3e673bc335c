namespace Qelmarch.Game;

/// <summary>A reward: an item with its count, and a number and a text for the page that shows it.</summary>
[OpenToScripts]
public sealed class RewardEntry(uint id, long count, uint value = 0)
{
    public uint id = id;
    public long count = count;
    /// <summary>A number that only the page that made the entry uses.</summary>
    public uint value = value;
    public string? text;

    public RewardEntry(Reward reward) : this(reward.id, reward.count) { }
}
